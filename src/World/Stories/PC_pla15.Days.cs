/*
 * Moves the errand along day by day through quest_state: 0 while the crew gathers, then Assembled,
 * Ceremony and Fight. NextDay checks for losses first and takes at most one step a day, while the
 * states of the ships read quest_state and camera_start to act in time with it.
 */
namespace Vexils.World.Stories;

// From the search to the party, and how it can go wrong.
public sealed partial class PC_pla15
{
    private const int DaysToPrepare = 2;

    protected override void NextDay()
    {
        if (quest_failed != 0)
            return;

        if (IsSomebodyLost())
        {
            Lose(text: 282);
        }
        else if (quest_state is Assembled or Ceremony or Fight && GroupCount(GroupRuler) == 0)
        {
            // The or pattern binds tighter than &&, so the empty group counts in all three states.
            Lose(text: 281);
        }
        else if (quest_state == 0 && IsCrewThere())
        {
            Assemble();
        }
        else if (quest_state == Assembled && prepare_turn + DaysToPrepare < CurTurn())
        {
            (quest_state, camera_start) = (Ceremony, CurTurn());
            if (IsPlayerThere)
                Ether(Text(276, Name(GroupToShip(GroupPeople))), StarNew);
        }
        else if (quest_state == Ceremony && IsPlayerThere)
        {
            if (CurTurn() == camera_start + 2)
                Ether(Text(306, Name(GroupToShip(GroupBambai)), Name(GroupToShip(GroupLiner))), StarNew);
            else if (CurTurn() == camera_start + 3)
                Ether(Text(305, Name(GroupToShip(GroupRuler)), Name(GroupToShip(GroupBambai))), StarNew);
        }
    }

    private bool IsPlayerThere => ShipInStar(Player, StarNew) && ShipInNormalSpace(Player);

    private bool IsSomebodyLost() =>
        (quest_state <= Fight && Crew.Append(GroupAdvisor).Any(group => GroupCount(group) == 0))
        || (quest_state is Assembled or Ceremony
            && (GroupCount(GroupLiner) + linerOut == 0 || GroupCount(GroupBambai) < 2));

    private bool IsCrewThere() => hired.Sum() == PlacesNeeded && IsPlayerThere
        && Array.TrueForAll(Crew, group => GetShipPlanet(GroupToShip(group)!) == PlanetNew);

    private void Assemble()
    {
        (quest_state, prepare_turn) = (Assembled, CurTurn());
        Send(PlanetNew, PlanetNew!.race, HullType.Diplomat, GroupRuler);
        Send(PlanetNew, PlanetNew.race, HullType.Liner, GroupLiner);
        for (int time = 0; time < 2; time++)
        {
            if (BuyAs(PlanetNew, PlanetNew.owner, RaceType.Dirud, () => BuyPirate(PlanetNew)) is { } pirate)
                ShipJoin(GroupBambai, pirate);
        }

        // Comes after the pirates have joined, so that they are counted too.
        foreach (int group in new[] { GroupRuler, GroupLiner, GroupBambai })
        {
            for (int number = 0; number < GroupCount(group); number++)
                NoTargetToShip(GroupShip(group, number), true);
        }

        Ether(Text(277), PlanetNew);
    }

    private void Lose(int text)
    {
        // Stops NextDay from the next day on, so Fail is told once.
        quest_failed = 1;
        NoComeRurerToStar(StarNew, 0);
        Fail(Text(text, Name(PlanetNew)));
    }
}
