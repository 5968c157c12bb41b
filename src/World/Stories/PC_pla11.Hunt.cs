/*
 * Drives the ships around the case and checks each day whether the errand can still succeed. The
 * states give each kind of ship its turn: CarryAway flies the transport to quest_star2, hunters go
 * after the case, and a ship that has won it jumps and lands at the ruler's planet. A carrier
 * without the case leaves through LeaveWithoutCase, and one that arrives with it ends the errand
 * through LoseCase.
 */
namespace Vexils.World.Stories;

// The case's way, and the ships that carry it or are after it.
public sealed partial class PC_pla11
{
    /// <summary>
    /// The place of StateLand in the order of the State calls, counted from 0. It must change if a
    /// state is added before it.
    /// </summary>
    private const int Landing = 5;

    private void AddStates()
    {
        State("StateNew");
        State("StateFree", ActorState.BrainFirst, turn: () =>
        {
            if (!ItemExist(AnimalCase!))
                ShipOut();
        });
        State("StateAttack", ActorState.FollowGroup, nameof(GroupNew), "DialogAttackers", () => Hunt(AnimalCase!),
            attacks: [nameof(GroupNew)]);
        State("StateFreeT", ActorState.Stay, talk: "DialogTransport", turn: CarryAway);
        State("StateJump", ActorState.JumpToStar, nameof(StarNew), "DialogTransport", () =>
        {
            if (!LeaveWithoutCase() && endState)
                ChangeState(Landing);
        });
        State("StateLand", ActorState.Land, nameof(PlanetNew), "DialogTransport", () =>
        {
            if (!LeaveWithoutCase() && endState)
                LoseCase(text: 139);
        });
    }

    protected override void NextDay()
    {
        // After the exchange the case is gone for good, so the checks below would fail the errand.
        // From here only the statue and the deadline matter.
        if (item_delivered != 0)
        {
            if (!ItemExist(GoldStatue!))
                Lose(text: 130);
            else if (IsLate)
                Lose(text: 128, GoldStatue);
            return;
        }

        // Set daily to match where the case is: 1 while the player holds it, otherwise 0.
        NoDropItem(AnimalCase!, HasCase ? 1 : 0);
        if (!ItemExist(AnimalCase!))
            Lose(text: 129);
        else if (IsLate)
            Lose(text: 128, AnimalCase);
        else if (GroupCount(GroupPB) == 0)
            Lose(text: 127, AnimalCase);
        else if (HasCase)
            CallHunters(GroupAttackers, TShipType.Transport);
    }

    private void Lose(int text, ScenarioItem? left = null)
    {
        // Passed only if the item still exists and must be let go by the script.
        if (left is not null)
            ReleaseItemFromScript(left);
        NoComeRurerToStar(StarNew, 0);
        Fail(Text(text, Name(PlanetNew)));
    }

    private bool LeaveWithoutCase()
    {
        if (ItemIn(AnimalCase!, currentShip!))
            return false;

        ShipOut();
        return true;
    }

    private void CarryAway()
    {
        // The null check comes first because LeaveWithoutCase relies on currentShip.
        if (currentShip is not { } transport || LeaveWithoutCase())
            return;

        // A landing anywhere but on PlanetNew means the case has been brought away. On PlanetNew
        // itself the ship takes off in the next branch.
        if (GetShipPlanet(transport) is { } planet && planet != PlanetNew)
        {
            OrderLock(transport, 0);
            LoseCase(text: 131);
        }
        else if (!ShipInNormalSpace(transport))
        {
            OrderTakeOff(transport);
        }
        else if (ShipInStar(transport, quest_star2) && NearCivilPlanet(transport) is { } goal)
        {
            OrderLanding(transport, goal);
        }
        else
        {
            OrderJump(transport, quest_star2!, false);
        }
    }

    /// <summary>The ship has taken it where it should not go.</summary>
    private void LoseCase(int text)
    {
        // The item is destroyed here, which is why Lose gets none to release.
        if (GetItemFromShip(currentShip, AnimalCase) is { } animal)
            FreeItem(animal);
        ShipOut();
        Lose(text);
    }
}
