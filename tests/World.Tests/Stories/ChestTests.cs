/*
 * Plays the chapter PC_part4 from the job to the reward: the vexil named in the news dies, a
 * government asks the player to call, and the chest is settled at the planet the news point to
 * next. The news steer the path, so a day is played wherever a step waits for fresh ones.
 */
using Vexils.World.Tests.Scripts;
using static Vexils.World.Tests.Stories.ClanMember;

namespace Vexils.World.Tests.Stories;

public sealed class ChestTests : IDisposable
{
    private readonly TestGame game = TestGame.Start();

    public ChestTests() => game.JoinClan(rank: 3, points: 700);

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_vexil_is_shot_down_and_a_government_gives_the_chest_back()
    {
        StoryTalk.At(Base).Say($"{Hall}Job", "Script_PC_part4_70", "Script_PC_part4_91");
        Assert.Equal(["Again", "Buy"], AnswersAtBase());
        ((Character)NewsFrom).Die(0, visible: false, Player);
        game.PlayDays(1);
        StoryTalk.At(Base).Say($"{Hall}Vexil", "Script_PC_part4_71");
        var place = Assert.IsType<Planet>(NewsFrom);
        game.SaveAndLoad();

        Player.CheatTakeOff();
        game.PlayDays(1);
        var government = Host;
        StoryTalk.At(government).Say($"{Government}Called", "Script_PC_part4_93");

        int things = Player.ship.GetAllItems().Count;
        // The planet found before the load belongs to the old galaxy, so it is looked up again by
        // its id.
        place = game.Galaxy.IdToPlanet(place.id)!;
        StoryTalk.At(place).Say(
            $"{Government}Chest", "Script_PC_part4_90", "Script_PC_part4_92", "Script_PC_part4_81");
        Assert.Empty(AnswersAt(place));

        // Two modules of seven, and no second present.
        var hall = StoryTalk.At(Base);
        hall.Say($"{Hall}Done");
        var modules = hall.GetAnswers().Select(answer => answer.text).ToHashSet();
        Assert.Equal(7, modules.Count);
        hall.Say("Script_PC_part4_84", "Script_PC_part4_84", "Script_PC_part4_95");
        // The items were counted before the talk at the planet, so three is the net gain of both
        // talks, two of them the modules.
        Assert.Equal((PirateRankType.Rough, things + 3), (Player.pirateRank, Player.ship.GetAllItems().Count));
        game.PlayDays(1);
        Assert.Null(ServiceLocator.Get<IScenarioService>().GetScenario("PC_part4"));
    }
}
