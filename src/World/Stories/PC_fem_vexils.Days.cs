/*
 * Moves the missions on by one day. NextTurn runs the daily checks in a fixed order, and
 * quest_status tells them which job is at what stage. CheckEscort may end the journey, and the
 * NameGovernment call for JourneyOver comes after it, so the player can hear where to report on
 * the same day. NameGovernment keeps the chosen planet in gov_planet and marks the matching
 * gov_message field as told.
 */
namespace Vexils.World.Stories;

// What a day brings to the missions.
public sealed partial class PC_fem_vexils
{
    private static readonly int[] ReportWeights = [150, 200, 15, 90, 75];

    private int invite_for_third_mission;

    // 1 once the player knows to whom to report: of the beacons, the journey, the inquiry, the end of Shu's centre.
    private int gov_message1;
    private int gov_message2;
    private int gov_message3;
    private int gov_message4;

    public override void NextTurn()
    {
        BalanceMender();
        LookAfterSquad();
        Invite();
        CheckSupply();
        ReturnShu();
        SendSupply();
        if (investigation_start_date + 30 < CurTurn())
            NameGovernment(Mission.Investigation, ref gov_message3, 248);
        CheckCentre();
        NameGovernment(Mission.CentreDestroyed, ref gov_message4, 303);
        CheckEscort();
        NameGovernment(Mission.JourneyOver, ref gov_message2, 182);
        PlaceBeacon();
        CheckBeacons();
        NameGovernment(Mission.BeaconsPlaced, ref gov_message1, 137);
    }

    /// <summary>
    /// Fallen means that the owner of gov_planet lies beyond Vize in the enum. Without a
    /// TalkOfGovernment the planet is not looked at.
    /// </summary>
    private bool HasGovernmentFallen =>
        TalkOfGovernment() is not null && IdToPlanet(gov_planet) is { owner: > OwnerType.Vize };

    private static bool HasKilled(long ship)
    {
        // Goes back from the newest event and stops at the first one older than two days, so it
        // relies on the events being in order of date.
        for (int deed = GalaxyEvents() - 1; deed >= 0 && GalaxyEventDate(deed) >= CurTurn() - 2; deed--)
        {
            if (IsKillOf(deed, ship))
                return true;
        }

        return false;
    }

    private void Invite()
    {
        // Twice agent_counter must reach Rank: at Rank 5 a count of 2 is too low (4 < 5) and 3 is
        // enough.
        if (invite_for_third_mission != 0 || Globals.shu_extra_mission == 0 || quest_status != Mission.Trusted
            || max_relation < Friendly || Rank > HighestWelcomeRank || 2 * Globals.agent_counter < Rank
            || ControlledSystems(StarOwners.Normals) <= 15)
        {
            return;
        }

        invite_for_third_mission = 1;
        Ether(Text(250, Globals.shu_name));
    }

    /// <summary>
    /// Once a job is done, some government wants to hear of it. If there is none or it has fallen, the search goes on.
    /// </summary>
    private void NameGovernment(Mission after, ref int isNamed, int text)
    {
        if (quest_status != after || (isNamed != 0 && !HasGovernmentFallen))
            return;

        var places = newarray(0);
        var here = ShipStar(Player);
        BuildListOfQuestPossibleLocations(places, here, 1, 255);
        StarListToTransitPlanetList(places, here, here, tolerance: 60, ReportWeights);
        // Without a planet the flag and gov_planet stay as they are, so the next day's call
        // searches again.
        if ((Planet?)places[0] is not { } planet)
            return;

        (gov_planet, isNamed) = (planet.id, 1);
        Ether(after == Mission.JourneyOver ? Text(text, Name(planet))
            : Text(text, [ShipName(Player), .. NameAndStar(planet)]), planet);
    }

    private void CheckEscort()
    {
        bool isRunning = quest_status is Mission.Escort or Mission.JourneyOver or Mission.FollowerFound
            or Mission.Investigation;
        if (isRunning && (CoalitionDefeated() || player_hate == 1))
        {
            quest_status = Mission.Failed;
            Ether(Text(CoalitionDefeated() ? 336 : 127));
        }

        if (quest_status != Mission.Escort || In(GroupDiplo).Any())
            return;

        // The diplomat is no longer in the group. A kill is tested first, then a follower, where
        // -1 counts as well as a real id. Otherwise the journey is over, and clearing gov_message2
        // lets NameGovernment choose a planet later in the same turn.
        if (HasKilled(diplo_id))
        {
            quest_status = Mission.Failed;
            Ether(Text(202));
        }
        else if (suspicious_ship_id != 0)
        {
            quest_status = Mission.FollowerFound;
            Ether(Text(206));
            Ether(Text(205));
        }
        else
        {
            (quest_status, gov_message2, gov_planet) = (Mission.JourneyOver, 0, 0);
        }
    }
}
