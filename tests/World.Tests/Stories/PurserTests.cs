/*
 * Plays PC_part5 around three characters, whom InStory finds by the group number of their role.
 * MeetPartner takes the job and flies to the sanatorium, and SendPurserToPrison goes on from there
 * until the purser sits in another planet's port. The tests then vary what follows: how the purser
 * dies, what happens when the guards are left alone, and whether the partner was lost on the way.
 */
using Vexils.World.Tests.Characters;
using Vexils.World.Tests.Scripts;
using static Vexils.World.Tests.Stories.ClanMember;

namespace Vexils.World.Tests.Stories;

public sealed class PurserTests : IDisposable
{
    private const int PartnerGroup = 1, PurserGroup = 2, DiplomatGroup = 5;

    private static readonly string[] Teasing = ["Script_PC_part5_163", "Script_PC_part5_165"];

    private readonly TestGame game = TestGame.Start();

    public PurserTests() => game.JoinClan(rank: 4, points: 1000);

    private static Character? Purser => InStory(PurserGroup);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_purser_who_dies_in_prison_without_the_clans_doing_is_paid_for_all_the_same(bool isByKlings)
    {
        var prison = SendPurserToPrison();
        Assert.DoesNotContain("Done", AnswersAtBase());

        // Two deaths without the player's hand in them: the prison planet falls to the klings, or
        // the purser dies with nobody named as the cause.
        if (isByKlings)
            prison.owner = OwnerType.Rurer;
        else
            Purser!.Die(0, visible: false, null);
        game.PlayDays(3);

        Assert.Contains("Done", AnswersAtBase());
    }

    [Fact]
    public void Whoever_leaves_the_guards_alone_hears_each_time_that_the_plan_has_failed()
    {
        var prison = SendPurserToPrison();
        game.PlayDays(1);
        StoryTalk.At(Base).Say($"{Hall}Purser", "Script_PC_part5_167", "Script_PC_part5_169");
        for (int time = 1; time <= 2; time++)
        {
            game.Player.CheatTakeOff();
            game.Player.MoveToStar(prison.star);
            // Both have to be there before the talk: the diplomat out in space, and a partner, who
            // may be missing after the round before.
            game.PlayUntil(() => InStory(DiplomatGroup) is { inSpace: true } && InStory(PartnerGroup) is not null, 20);

            // She explains the plan once, be it before or after a first failure.
            int failures = CountFailures();
            var talk = StoryTalk.With(InStory(PartnerGroup)!);
            // Answer 162 is chosen while it is on offer and 182 otherwise; the two teasing answers
            // follow in either case.
            talk.Say([talk.Offers().Contains(162) ? "Script_PC_part5_162" : "Script_PC_part5_182", .. Teasing]);
            InStory(DiplomatGroup)!.SetEnemy(game.Player);
            game.PlayDays(1);

            game.Player.MoveToStar(prison.star.starDist[^1].star);
            game.PlayUntil(() => CountFailures() > failures, 5);
            // The wait stops on the first day the count rises, so this catches a failure that is
            // reported twice on that day.
            Assert.Equal(failures + 1, CountFailures());
        }

        static int CountFailures() => News.Count(news => news.text == "Script_PC_part5_104".Translate());
    }

    [Theory]
    [InlineData(0, 190)]
    [InlineData(1, 192)]
    public void Whether_the_partner_admits_that_she_was_shot_down_depends_on_whether_she_was(int losses, int reply)
    {
        var partner = MeetPartner(out _);
        // With losses at 1 the partner dies once, a successor turns up within three days, and it
        // is she who is asked and gives reply 192. With 0 the loop is skipped and the first
        // partner gives 190.
        for (; losses > 0; losses--)
        {
            partner.Die(0, visible: false, null);
            game.PlayUntil(() => InStory(PartnerGroup) is not null, 3);
            partner = InStory(PartnerGroup)!;
        }

        var talk = StoryTalk.With(partner);
        talk.Say("Script_PC_part5_198");

        Assert.Equal($"Script_PC_part5_{reply}".Translate(), talk.GetBigText());
    }

    /// <summary>
    /// Gives null when no role has the group, but needs the story to be running, as a missing
    /// scenario is not checked for.
    /// </summary>
    private static Character? InStory(int group) => ServiceLocator.Get<IScenarioService>().GetScenario("PC_part5")!
        .ships.Find(role => role.group == group)?.actor;

    /// <summary>
    /// Player and partner are put right at the sanatorium before the talk that sets the plan going.
    /// The purser may be in the sanatorium's port at first, so only a different planet counts as
    /// the prison.
    /// </summary>
    private Planet SendPurserToPrison()
    {
        var partner = MeetPartner(out var sanatorium);
        foreach (var guest in (Character[])[game.Player, partner])
            guest.ship.SetPosition(sanatorium.Position, 0);
        StoryTalk.With(partner).Say("Script_PC_part5_139");
        game.PlayUntil(() => Purser?.port is Planet port && port != sanatorium, 40);
        return (Planet)Purser!.port!;
    }

    /// <summary>
    /// The sanatorium is whatever planet sent the news, so the job must be taken first. The partner
    /// is in the story after two days at its star.
    /// </summary>
    private Character MeetPartner(out Planet sanatorium)
    {
        StoryTalk.At(Base).Say($"{Hall}Job", "Script_PC_part5_140");
        sanatorium = (Planet)NewsFrom;
        game.Player.CheatTakeOff();
        game.Player.MoveToStar(sanatorium.star);
        game.PlayDays(2);
        return InStory(PartnerGroup)!;
    }
}
