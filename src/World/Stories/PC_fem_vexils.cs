namespace Vexils.World.Stories;

/// <summary>
/// The Lost and Found: up to five vexils of the People who return what others have lost, and spy for the Five Flags.
/// They have beacons to place, a diplomat to follow and insurers to find. Nothing tells yet what a vexil thinks of the
/// player: until then they have kind words at best, and the jobs wait. Nor does anything note whom the player has shot
/// down, be it one of them, the diplomat or Shu.
/// </summary>
public sealed partial class PC_fem_vexils : GameScenario
{
    private const int Capacity = 5;

    /// <summary>From this attitude on the squad has more for the player than cold words.</summary>
    private const int Friendly = 10;

    private const int HighestWelcomeRank = 5;
    private const int ShipPriority = 10;
    private const int PortPriority = 15;

    private int GroupNew, GroupFem, GroupTransports, GroupEnemies, GroupDiplo, GroupSupply;
    private int GroupShuCenter, GroupOriginalShu;
    private Planet? PlanetNew;
    private Star? StarNew;
    private ScenarioItem? BeaconContainer;
    private ScenarioItem? HybridDroid;

    private Mission quest_status;

    /// <summary>What the squad thinks of the player, reckoned anew each day.</summary>
    private int max_relation = 100;

    /// <summary>1 once the player has killed one of them or turned against them.</summary>
    private int player_hate;

    /// <summary>1 once the player has chosen the pirates, 2 once they have said thanks.</summary>
    private int pirate_side_chosen;

    /// <summary>1 while a first refusal stands, 2 once they have asked again.</summary>
    private int second_try;
    private int mission_briefing;
    private int second_mission_refused;
    private int third_mission_refused;

    /// <summary>The planet whose government waits for a report, by its id.</summary>
    private long gov_planet;
    private int gov_reward1;
    private int gov_reward2;

    public PC_fem_vexils()
        : base(nameof(PC_fem_vexils))
    {
        AddStates();
        AddTalks();
        AddPages();
        AddReplies();
    }

    private static bool IsPlayerHereInSpace(Character ship) =>
        ShipInStar(Player, ShipStar(ship)) && ShipInNormalSpace(ship) && ShipInNormalSpace(Player);

    private enum Mission
    {
        None,
        Beacons,
        BeaconsPlaced = 3,
        BeaconsLost,
        Escort,
        Failed,
        JourneyOver,
        FollowerFound,
        Investigation,
        Trusted,
        Supply,
        SupplyLost,
        CentreFound,
        CentreDestroyed,
    }

    private bool HasSecondMission =>
        quest_status == Mission.BeaconsPlaced && second_mission_refused == 0 && gov_reward1 == 1;

    private bool HasThirdMission => quest_status == Mission.Trusted && third_mission_refused == 0;

    private IEnumerable<Character> Squad => In(GroupFem);

    public override void Init() => Globals.shu_name = CT("Script.PC_part5.Shu");

    public override void DialogBegin()
    {
        if (GetTalkShip() is { } ship && Squad.Contains(ship))
            SpeakUp(ship);
        if (GetShipPlanet(Player) is { } planet && planet.id == gov_planet && TalkOfGovernment() is { } talk)
            AddDialogOverride(talk, PortPriority);
        if (GetShipRuins(Player) is { shipType: TShipType.PirateBase } && pirate_side_chosen == 1)
            AddDialogOverride("DialogPB", PortPriority);
    }

    private IEnumerable<Character> In(int group) =>
        ships.Where(role => role.group == group).Select(role => role.actor);

    private void SpeakUp(Character ship)
    {
        if (max_relation < Friendly)
        {
            AddDialogOverride("DialogHate", ShipPriority);
            return;
        }

        if (TalkByAI() || ShipIsPartner(ship) == Player)
            return;

        if (quest_status == Mission.FollowerFound)
            AddDialogOverride("DialogReport", ShipPriority);
        if (second_try == 1 && !CoalitionDefeated() && IsWelcomeHere && Trust(ship) >= 30)
            AddDialogOverride("DialogSecondTry", ShipPriority);
        if (HasThirdMission)
            Offer(Globals.shu_extra_mission != 0 ? 251 : 261);
        if (HasSecondMission)
            Offer(164);
    }

    private void Offer(int text) => AddDialogInject("DialogNextMission", "", Key(text), priority: 1, replace: false);

    private string? TalkOfGovernment() => quest_status switch
    {
        Mission.CentreDestroyed when gov_reward2 == 0 => "DialogStoryComplete",
        Mission.Investigation => report_failed == 0 ? "DialogPlanetSuccess" : "DialogPlanetFail",
        Mission.JourneyOver => diplo_try == 0 && ControlledSystems(StarOwners.Normals) > 1
            ? "DialogPlanetRepeat" : "DialogSuccess2",
        Mission.BeaconsPlaced when gov_reward1 == 0 => "DialogPlanet1",
        _ => null,
    };
}
