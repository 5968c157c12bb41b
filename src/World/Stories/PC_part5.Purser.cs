namespace Vexils.World.Stories;

// The purser: how he takes off, where he flees, and what becomes of him there.
public sealed partial class PC_part5
{
    private const int DaysInYear = 365;
    private const int Sentence = 100;

    /// <summary>In percent; from then on he flies with his afterburner.</summary>
    private const int HeavyDamage = 61;

    private string ataman_name = "";
    private RaceType ataman_race;

    private Character? Purser => GroupToShip(GroupAtaman);

    private void NamePeople()
    {
        Globals.shu_name = CT("Script.PC_part5.Shu");
        ataman_race = Rnd(RaceType.Dirud, RaceType.Vize);
        var race = KindCasts.RaceToOwner(ataman_race);
        ataman_name = LocalizationManager.GetCharacterName(
            race, TShipType.Pirate, Rnd(1, LocalizationManager.GetNamesCount(race, TShipType.Pirate)));
    }

    /// <summary>He leaves the sanatorium with two who help him in his shop.</summary>
    private void StartlePurser()
    {
        quest_state = Stage.Flight;
        if (BuyClansman(100, ataman_race, new(500, 1_000_000, 30), PirateRankType.Ataman, 6, 6, 6) is { } purser)
        {
            int mark = FindBonusByName(CT(Key(390)));
            if (mark >= 0)
                SpecialToEquipment(mark, purser.ship.propHull!);
            var artefact = CreateArt(ItemType.ArtefactSpeed, OwnerType.People)!;
            purser.ship.propHull!.ChangeSize(Math.Max(0, ItemSize(artefact) - ShipFreeSpace(purser)));
            AddItemToShip(purser, artefact);
            ShipSkill(purser, SkillType.Leadership, 6);
            SetName(purser, ataman_name);
            Begin(GroupAtaman, purser);
        }

        Begin(GroupHenchman, BuyClansman(100, ataman_race, new(400, 500_000, 5), PirateRankType.Rough, 5, 3));
        Begin(GroupHenchman, BuyClansman(100, ataman_race, null, PirateRankType.Rough, 5, 3));

        void Begin(int group, Character? ship)
        {
            if (ship is null)
                return;

            TransferShip(ship, quest_planet);
            ShipJoin(group, ship);
            OrderTakeOff(ship);
        }
    }

    private void SteerPurser()
    {
        if (Purser is not { } purser)
            return;

        if (GetShipPlanet(purser) is { } planet)
        {
            if (planet == quest_planet || quest_state == Stage.Bargain)
                OrderTakeOff(purser);
            else if (planet == quest_planet2)
                ReceivePurser(purser);
        }
        else if (ShipInStar(purser, quest_planet?.star))
        {
            OrderJump(purser, quest_planet2!.star, absolute: true);
        }
        else if (quest_state == Stage.Bargain || (quest_state == Stage.Accepted
            && (Partner is not null || shu_choice == 0)))
        {
            Circle(purser);
        }
        else
        {
            OrderLanding(purser, quest_planet2!);
            OrderForsage(purser, HullDamage(purser) >= HeavyDamage);
        }
    }

    /// <summary>The prison takes him in, or the government with which he has come to terms.</summary>
    private void ReceivePurser(Character purser)
    {
        OrderNone(purser);
        if (quest_state is Stage.Flight or Stage.ThrownOut)
        {
            quest_state = Stage.InPrison;
            ShipInPrison(purser, Sentence * DaysInYear);
            Ether(Text(323, Name(quest_planet2), Name(purser), Sentence), quest_planet2);
        }
        else if (quest_state == Stage.Accepted)
        {
            quest_state = Stage.Spared;
            ataman_spared = 1;
            Globals.agent_counter++;
            Hide(purser);
            Ether(Text(398, Name(quest_planet2), Name(quest_planet2?.star)), quest_planet2);
        }
    }

    /// <summary>He flies round his prison while it is argued what becomes of him.</summary>
    private void Circle(Character purser)
    {
        const int Distance = 100;
        var (x, y) = (CurTurn() % 4) switch { 0 => (1, 0), 1 => (0, 1), 2 => (-1, 0), _ => (0, -1) };
        OrderMove(purser, CoordX(quest_planet2) + x * Distance, CoordY(quest_planet2) + y * Distance, absolute: true);
    }

    /// <summary>A pirate of the clan, landed where he was built; none in a galaxy without planets.</summary>
    /// <param name="outfit">None for a ship as it comes.</param>
    /// <param name="skills">Accuracy, mobility and technical skill.</param>
    private static Character? BuyClansman(
        int science, RaceType race, Outfit? outfit, PirateRankType rank, params int[] skills)
    {
        if (FindShipyard(science) is not { } yard)
            return null;

        return BuyAs(yard, OwnerType.PirateClan, race, () =>
        {
            var ship = BuyPirate(yard)!;
            if (outfit is not null)
            {
                ShipRefit(ship, outfit.Hull, outfit.Money);
                ShipImproveItems(ship, outfit.Improvements);
            }

            foreach (var (skill, value) in skills.Index())
                ShipSkill(ship, (SkillType)skill, value);
            while (GetShipPirateRank(ship) < rank)
                RaisePirateRank(ship);
            return ship;
        });
    }

    private sealed record Outfit(int Hull, int Money, int Improvements);
}
