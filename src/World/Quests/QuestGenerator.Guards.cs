using Vexils.World.Characters.Greetings;

namespace Vexils.World.Quests;

// What the player keeps safe until a day: the planet's star, or a ship.
internal sealed partial class QuestGenerator
{
    private const int PiratesOfGang = 2;

    private QuestInfo? TryGetDefSystemQuest()
    {
        if (here.RurerInSystem() || here.shipTypeCount[TShipType.Pirate] < PiratesOfGang)
            return null;

        int? found = PickRow(QuestType.DefSystem, Config.defSystemDataList, hostPlanet.rnd + galaxy.turn, row =>
            FitsHost(row.PlanetRace) && FitsHost(row.OnlyPirate)
            && GreetingConditions.In(row.Status, self.propStatusType));
        return found is { } row
            ? NewQuest(QuestType.DefSystem, row, DaysOnGuard(QuestType.DefSystem), hostPlanet.star)
            : null;
    }

    private QuestInfo? TryGetDefShipQuest()
    {
        const int StarsAround = 20;
        for (int i = 0; i <= Math.Min(StarsAround, here.starDist.Length - 1); i++)
        {
            var star = here.starDist[i].star;
            if (!IsOnMap(star) || star.RurerInSystem() || star.shipTypeCount[TShipType.Pirate] < PiratesOfGang)
                continue;

            foreach (var ship in star.allActorsReadOnly)
            {
                if (IsWorthGuarding(ship)
                    && PickRow(QuestType.DefShip, Config.defShipDataList, Mood, row => Fits(row, ship)) is { } row)
                {
                    return NewQuest(QuestType.DefShip, row, DaysOnGuard(QuestType.DefShip), ship);
                }
            }
        }

        return null;
    }

    private bool IsWorthGuarding(Character ship)
    {
        const int DaysToStay = 6;
        const float SoundHull = 0.6f;
        var partners = ServiceLocator.Get<IGlobalBrainService>();
        return ship.shipType is TShipType.Vexil or TShipType.Transport
            && ship != self && !ship.isPlayer && ship.scriptShip is null && !ship.IsQuestTarget()
            && ship.owner == hostPlanet.owner
            && (ship.CurrentStar == here || ship.ship.homePlanet == hostPlanet)
            && !partners.IsMySlave(self, ship) && !partners.IsMySlave(ship, self)
            && hostPlanet.RelationToActorType(ship) > RelationType.War
            && !(ship.OrderType == GlobalTaskType.JumpToStar && ship.TurnBeforeEndOrder() < DaysToStay)
            && ship.ship.propHull.hitPoints >= SoundHull * ship.ship.propHull.GetSize();
    }

    private bool Fits(DefShipData row, Character ship) =>
        FitsHost(row.PlanetRace) && FitsHost(row.OnlyPirate)
        && row.InThisSystem == (ship.CurrentStar == here)
        && GreetingConditions.In(row.ShipType, ship.characterType);
}
