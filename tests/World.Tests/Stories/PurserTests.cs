using Vexils.World.Tests.Characters;
using Vexils.World.Tests.Scripts;
using static Vexils.World.Tests.Stories.ClanMember;

namespace Vexils.World.Tests.Stories;

public sealed class PurserTests : IDisposable
{
    private const int PurserGroup = 2;

    private readonly TestGame game = TestGame.Start();

    public PurserTests() => game.JoinClan(rank: 4, points: 1000);

    private static Character? Purser => ServiceLocator.Get<IScenarioService>().GetScenario("PC_part5")!
        .ships.Find(role => role.group == PurserGroup)?.actor;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_purser_who_dies_in_prison_without_the_clans_doing_is_paid_for_all_the_same(bool isByKlings)
    {
        StoryTalk.At(Base).Say($"{Hall}Job", "Script_PC_part5_140");
        var sanatorium = (Planet)NewsFrom;
        game.Player.CheatTakeOff();
        game.Player.MoveToStar(sanatorium.star);
        game.PlayDays(2);

        var partner = sanatorium.star.allActorsList.Find(actor => actor.Name == "Shu")!;
        foreach (var guest in (Character[])[game.Player, partner])
            guest.ship.SetPosition(sanatorium.Position, 0);
        StoryTalk.With(partner).Say("Script_PC_part5_139");
        game.PlayUntil(() => Purser?.port is Planet port && port != sanatorium, 40);
        var prison = (Planet)Purser!.port!;
        Assert.DoesNotContain("Done", AnswersAtBase());

        if (isByKlings)
            prison.owner = OwnerType.Rurer;
        else
            Purser.Die(0, visible: false, null);
        game.PlayDays(3);

        Assert.Contains("Done", AnswersAtBase());
    }
}
