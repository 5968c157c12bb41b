namespace Vexils.World.Stories;

// The governments would rather thank a captain who has helped them before than the clan. Their agent waits near by.
public sealed partial class PC_part6
{
    /// <summary>To the agent. Once, after the promotion, he waits a little farther away.</summary>
    private const int LongestWay = 60, LongestWayToThanks = 70;

    /// <summary>Which races send him, in percent of the way.</summary>
    private static readonly int[] Reluctance = [150, 200, 100, 90, 75];

    private Planet? gov_planet;

    /// <summary>1 once a meeting had to be moved.</summary>
    private int change_loc;
    private int gov_talk;

    // 1 once the promoted captain is expected, and has the agent's present, and his hull.
    private int gov_reward_call, gov_reward, gov_hull;

    private bool IsAgentWaiting => gov_reward_call != 0 && (gov_reward == 0 || gov_hull == 0) && !CoalitionDefeated();

    protected override void NextDay()
    {
        if (quest_taken == 0)
            return;

        int thanks = Globals.khan_counter;
        Ether(thanks == 0 ? Text(156, req_quests)
            : thanks < req_quests ? Text(155, req_quests, thanks) : Text(154, req_quests));
        if (gov_reward_call != 0)
            Invite(place => Text(89, place.Name, place.star.name), place => Text(121, place.star.name, place.Name));
        else if (Globals.agent_counter > 2 && gov_talk == 0)
            Invite(place => Text(174, place.star.name, place.Name), place => Text(153, place.Name, place.star.name));
    }

    private void Invite(Func<Planet, string> invitation, Func<Planet, string> move)
    {
        if (gov_planet is { owner: > OwnerType.Vize } lost)
        {
            Ether(Text(120, lost.star.name), lost);
            (gov_planet, change_loc) = (null, 1);
        }

        if (gov_planet is null && ShipInNormalSpace(Player) && FindMeetingPlace() is { } place)
        {
            gov_planet = place;
            Ether(change_loc == 0 ? invitation(place) : move(place), place);
        }
    }

    private Planet? FindMeetingPlace()
    {
        int longest = gov_reward_call != 0 && change_loc == 0 ? LongestWayToThanks : LongestWay;
        var here = ShipStar(Player);
        var places = newarray(0);
        BuildListOfQuestPossibleLocations(places, here, 1, Everywhere);
        return StarListToTransitPlanetList(
            places, here, here, longest, Reluctance, Globals.array_chosen_planets, factor: 0) > 0 ? places[0] : null;
    }

    private void MeetAgent()
    {
        if (gov_reward == 0)
        {
            gov_reward = 1;
            reward_item = GiveEquipment(byGovernment: true);
        }

        Begin(Globals.shu_center_destroyed != 0 ? 17 : 13);
    }

    private void TakeGovernmentHull(int mark)
    {
        gov_hull = 1;
        GiveHull(mark, GetShipPlanet(Player)?.owner);
        DChange(14);
    }
}
