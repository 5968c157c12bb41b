/*
 * Handles Shu's return as a pirate and the station that waits beside a black hole. ReturnShu buys
 * and equips the ship, and HuntPlayer steers it after the player with the help of Chase.
 * FoundCentre builds the station, KeepHoleOpen renews its hole while supplies are still on the
 * way, and LeaveThroughHole ends its stay. CheckCentre then reads BK_enters_BH to decide whether
 * the station left or was destroyed. The hole is known by hole_id and hole_create_turn together,
 * so the two must change together.
 */
namespace Vexils.World.Stories;

// Shu's insurance office: a station beside a black hole of its own. Whoever closes it has Shu for an enemy.
public sealed partial class PC_fem_vexils
{
    /// <summary>
    /// Equip promotes up to this rank: a ship at rank 1 is promoted three times, and one at 4 or
    /// above not at all.
    /// </summary>
    private const int ShuRank = 4;

    /// <summary>1 to come back, 2 after the player, 3 gone.</summary>
    private int shu_state;
    /// <summary>
    /// Kept after the ship is gone, because ReturnShu still has to ask whether the player killed
    /// it.
    /// </summary>
    private long shu_id;

    /// <summary>1 while the station is leaving through its hole, 2 once it has.</summary>
    private int BK_enters_BH;
    private long hole_id;
    private int hole_create_turn;

    /// <summary>1 once the player was told to keep away.</summary>
    private int center_warning;

    /// <summary>1 once the player has followed into the hole all the same.</summary>
    private int player_intruder;

    /// <summary>
    /// Being in hyperspace is not enough, as the player may be on an ordinary jump; the order must
    /// point at this very hole.
    /// </summary>
    private static bool IsPlayerInside(BlackHole hole) => ShipInHyperSpace(Player) && ShipOrderObj(Player) == hole;

    private void ReturnShu()
    {
        if (shu_state == 1)
        {
            // The state moves on before the purchase, so a later call does not buy a second Shu.
            shu_state = 2;
            if (FindShipyard() is { } planet
                && BuyAs(planet, OwnerType.PirateClan, (RaceType)Globals.shu_race, () => BuyPirate(planet)) is { } shu)
            {
                shu_id = shu.id;
                Equip(shu, Text(304));
                TransferShip(shu, ShipStar(Player));
                // Membership is how the second branch notices the loss: an empty group in state 2
                // means that Shu is gone.
                ShipJoin(GroupOriginalShu, shu);
            }
        }
        else if (shu_state == 2 && !In(GroupOriginalShu).Any())
        {
            shu_state = 3;
            if (HasKilled(shu_id))
                Achieve(AchievementType.SHU);
        }
    }

    private static void Equip(Character shu, string hull)
    {
        // A negative result means there is no such hull. The refit is skipped then, but name,
        // skills and rank are still given.
        if (FindBonusByName(hull) is >= 0 and var mark)
        {
            SpecialToEquipment(mark, shu.ship.propHull!);
            ShipRefit(shu, 500, 1_000_000);
            ShipImproveItems(shu, 30);
        }

        SetName(shu, Globals.shu_name);
        ShipSkill(shu, SkillType.Accuracy, 6);
        ShipSkill(shu, SkillType.Mobility, 6);
        ShipSkill(shu, SkillType.Technical, 6);
        for (int rank = (int)GetShipPirateRank(shu); rank < ShuRank; rank++)
            shu.ScriptIncPirateRank();
        NoTargetToShip(shu, true);
    }

    private void HuntPlayer()
    {
        var shu = currentShip!;
        // A player who is landed or in hyperspace cannot be followed, so the hunt is handed over
        // to ShuIsFree and no order is given here.
        if (!ShipInNormalSpace(Player) && !ShipIsTakeoff(Player))
        {
            ChangeState(ShuIsFree);
            return;
        }

        if (ShipInPrison(shu) != 0)
        {
            OrderNone(shu);
        }
        else if (!ShipInNormalSpace(shu))
        {
            Mend(shu);
            OrderTakeOff(shu);
        }
        else if (ShipInStar(shu, ShipStar(Player)))
        {
            OrderFollowShip(shu, Player, FollowType.Min, true);
        }
        else
        {
            Chase(shu, ShipStar(Player));
        }
    }

    /// <summary>
    /// Tries a direct jump, then refuelling nearby, then a jump to a star on the way. When nothing
    /// works, as with low fuel in a system of the Klings, the ship is moved straight to the
    /// player's star, so the hunt cannot get stuck.
    /// </summary>
    private static void Chase(Character shu, Star star)
    {
        if (ShipCanJump(shu, ShipStar(shu), star))
            OrderJump(shu, star, false);
        else if (ShipFuelLow(shu) && StarOwner(ShipStar(shu)) != StarOwners.Klings && NearCivilPlanet(shu) is { } pump)
            OrderLanding(shu, pump);
        else if (!ShipFuelLow(shu) && FindNextStar(shu, star) is { } next)
            OrderJump(shu, next, false);
        else
            TransferShip(shu, star);
    }

    private void FoundCentre()
    {
        // If no station could be built, quest_status stays as it was.
        if (BuildRuins(Bound, TShipType.BusinessCenter) is not { } centre)
            return;

        // Passes the shortfall from 200: a free space of 150 gives 50, and 250 gives 0.
        centre.ship.propHull!.ChangeSize(Math.Max(0, 200 - ShipFreeSpace(centre)));
        for (int gun = 0; gun < 5; gun++)
            AddItemToShip(centre, CreateEquipment(ItemType.AtomVision, 40, GalaxyTechLevel(), OwnerType.People)!);
        // Both coordinates shrink to four fifths, 1000 to 800. This comes before OpenHole, which
        // places the hole by the station's position.
        ShipSetCoords(centre, CoordX(centre) * 8 / 10, CoordY(centre) * 8 / 10);
        OpenHole(centre);
        quest_status = Mission.CentreFound;
        ShipJoin(GroupShuCenter, centre);
        Ether(Text(321, Name(centre)), centre);
    }

    private void OpenHole(Character centre)
    {
        // Both ends lie in the same star, at the same point beside the station.
        var hole = HoleCreate2(ShipStar(centre), ShipStar(centre));
        hole.Pos1 = hole.Pos2 = centre.Position + new Vector2(0, 100 * GameConst.elf2scene);
        (hole_id, hole_create_turn) = (hole.id, HoleTurnCreate(hole));
    }

    /// <summary>
    /// An id alone is not enough: a hole with a different creation turn is not taken for the
    /// station's own.
    /// </summary>
    private BlackHole? FindHole(Star star) => Galaxy.blackHoleList.Find(hole =>
        hole.Touches(star) && hole.id == hole_id && HoleTurnCreate(hole) == hole_create_turn);

    /// <summary>
    /// Runs in the station's turn, on currentShip. The armed argument is the state to enter once
    /// the player has intruded; null means that this caller has none.
    /// </summary>
    private void KeepHoleOpen(int? armed)
    {
        var centre = currentShip!;
        if (FindHole(ShipStar(centre)) is not { } hole)
        {
            OpenHole(centre);
        }
        else if (IsPlayerInside(hole))
        {
            OpenHole(centre);
            // Only a warned player becomes an intruder: Max(0, 0) stays 0, Max(0, 1) gives 1, and
            // a 1 is never lowered here.
            player_intruder = Math.Max(player_intruder, center_warning);
        }
        else
        {
            // Dating the hole to the current turn keeps it young. The field and the hole change
            // together, or FindHole would miss it next time.
            hole_create_turn = CurTurn();
            HoleTurnCreate(hole, hole_create_turn);
            if (!In(GroupSupply).Any())
            {
                BK_enters_BH = 1;
                ChangeState(CentreLeaves);
                return;
            }

            // The warning is repeated while center_warning is 0; reply 111 sets it.
            if (center_warning == 0 && IsPlayerHereInSpace(centre) && DistTargets(centre, Player) < FightingDistance)
                Dialog(CentreWarns, centre);
        }

        if (armed is { } state && player_intruder != 0)
            ChangeState(state);
    }

    /// <summary>When its hole closes, the station is gone with it.</summary>
    private void LeaveThroughHole(int? armed)
    {
        var centre = currentShip!;
        if (FindHole(ShipStar(centre)) is not { } hole)
        {
            ShipDestroy(centre);
        }
        else if (IsPlayerInside(hole))
        {
            // The player has taken the hole, so the departure is called off and the station goes
            // back to waiting, where a new hole is opened.
            BK_enters_BH = 0;
            ChangeState(CentreWaits);
            return;
        }

        if (armed is { } state && player_intruder != 0)
            ChangeState(state);
    }

    private void CheckCentre()
    {
        if (quest_status != Mission.CentreFound)
            return;

        if (GroupToShip(GroupShuCenter) is { } centre)
        {
            // Seeing the station outside normal space turns 1 into 2. If it vanishes after that,
            // the supply is lost with it; if it vanishes at 0 or 1, it counts as destroyed.
            if (BK_enters_BH != 0 && !ShipInNormalSpace(centre))
                BK_enters_BH = 2;
        }
        else if (BK_enters_BH == 2)
        {
            quest_status = Mission.SupplyLost;
            Ether(Text(320));
        }
        else
        {
            (quest_status, gov_planet, Globals.shu_center_destroyed) = (Mission.CentreDestroyed, 0, 1);
            Ether(Text(130), isAnew: true);
        }
    }
}
