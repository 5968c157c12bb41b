/*
 * Plays PC_part3, in which the player carries a beacon to a station and the klings it calls lay
 * siege. The constructor takes the job at Base and keeps the station the news came from.
 * CallKlings then starts the siege for the two tests that need it. One lets the station fall and
 * collects from the clan, one keeps it standing until the postcard comes and collects from clan
 * and government, and the last sells the beacon and asks for another.
 */
using Vexils.World.Tests.Characters;
using Vexils.World.Tests.Scripts;
using static Vexils.World.Tests.Stories.ClanMember;

namespace Vexils.World.Tests.Stories;

public sealed class PostcardTests : IDisposable
{
    private const int DaysOfSiege = 60;

    private readonly TestGame game = TestGame.Start();
    private readonly SpaceBase station;

    /// <summary>
    /// The job has to be taken before NewsFrom is read, since it is the job's news that comes from
    /// the station. The cast fails if anything but a space base sent it.
    /// </summary>
    public PostcardTests()
    {
        game.Galaxy.constellationList.ForEach(sector => sector.FVisible = true);
        game.JoinClan(rank: 2, points: 450);
        StoryTalk.At(Base).Say($"{Hall}Job", "Script_PC_part3_70", "Script_PC_part3_91");
        station = (SpaceBase)NewsFrom;
    }

    private Player Player => game.Player;

    private int Things => Player.ship.GetAllItems().Count;

    private bool HasBeacon => Player.ship.GetAllItems().Exists(item => item.propName == "Birdcall");

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_beacon_calls_klings_who_end_the_station_and_the_clan_pays()
    {
        Assert.Equal(["Again", "Buy"], AnswersAtBase());
        CallKlings();
        Assert.Equal((false, 36), (HasBeacon, station.CurrentStar.allActorsList.Count(ship => ship is Rurer)));

        Player.MoveToStar(station.CurrentStar.starDist[1].star);
        // The limit is 63 days, three more than the siege lasts.
        game.PlayUntil(() => !station.isAlive, DaysOfSiege + 3);
        game.PlayDays(1);
        // Counted after the station's fall and before the talk, so the three extra items can only
        // be the clan's pay.
        int things = Things;
        StoryTalk.At(Base).Say($"{Hall}Done", "Script_PC_part3_79", "Script_PC_part3_92");

        Assert.Equal((PirateRankType.Skipper, things + 3), (Player.pirateRank, Things));
        game.PlayDays(1);
        Assert.Null(ServiceLocator.Get<IScenarioService>().GetScenario("PC_part3"));
    }

    [Fact]
    public void Whoever_holds_out_until_the_post_comes_is_paid_by_both()
    {
        Player.CheatTakeOff();
        game.PlayDays(1);
        var government = Host;
        StoryTalk.At(government).Say($"{Government}Called", "Script_PC_part3_93", "Script_PC_part3_152",
            "Script_PC_part3_96", "Script_PC_part3_97", "Script_PC_part3_98");

        CallKlings();
        // Day 0 counts too, so this plays 61 days, one more than the siege. Health is restored
        // before each of them, because damage left from the day before would add up and end the
        // station early.
        for (int day = 0; day <= DaysOfSiege; day++)
        {
            station.RestoreFullHealth(false);
            game.PlayDays(1);
        }

        // The crew has read the postcard, and the button waits until the player is out of the port.
        Player.CheatLand(station);
        game.PlayDays(1);
        Assert.True(Player.isAlive);
        Player.CheatTakeOff();
        game.PlayDays(2);
        Assert.False(station.isAlive);

        // Taken before both talks: the two items expected at the end are what the clan and the
        // government give together.
        int things = Things;
        StoryTalk.At(Base).Say($"{Hall}Done", "Script_PC_part3_80");
        Assert.Empty(AnswersAtBase());

        // Nobody has to call on a government to get on in the clan, and its thanks can wait.
        game.PlayDays(1);
        game.SaveAndLoad();
        Assert.Equal(["Points", "Stars", "Buy"], AnswersAtBase());
        // The planet from before the load belongs to the old galaxy, so its id is used to find the
        // new one.
        government = game.Galaxy.IdToPlanet(government.id)!;
        StoryTalk.At(government).Say($"{Government}Postcard", "Script_PC_part3_75");
        Assert.Equal((PirateRankType.Skipper, things + 2), (Player.pirateRank, Things));
        game.PlayDays(1);
        Assert.Null(ServiceLocator.Get<IScenarioService>().GetScenario("PC_part3"));
    }

    [Fact]
    public void A_beacon_that_was_sold_is_replaced_so_it_brings_next_to_nothing()
    {
        int money = Player.propMoney;
        game.Orders.Sell(Player.ship.GetAllItems().Find(item => item.propName == "Birdcall")!);
        Assert.False(HasBeacon);
        Assert.InRange(Player.propMoney - money, 0, 1);

        StoryTalk.At(Base).Say($"{Hall}Again", "Script_PC_part3_70", "Script_PC_part3_91");

        // Saving first shows that the new beacon is kept in the save as well as handed over.
        game.SaveAndLoad();
        Assert.True(HasBeacon);
    }

    /// <summary>
    /// The beacon needs no command: being at the station's star for a day is enough to use it up
    /// and bring the ships.
    /// </summary>
    private void CallKlings()
    {
        Player.CheatTakeOff();
        Player.MoveToStar(station.CurrentStar);
        game.PlayDays(1);
    }
}
