namespace Vexils.World.Stories;

// What others think of the player, for errands after which it shall be as before. Nothing tells it yet.
public abstract partial class Errand
{
    protected ScriptArray? planet_relation_list;
    protected ScriptArray? relation_list;
    protected ScriptArray? ship_id_list;

    private static IEnumerable<Character> Pilots => Galaxy.starList.SelectMany(star => star.allActorsList)
        .Where(ship => ship.owner <= OwnerType.Vize && ship.shipType <= TShipType.Pirate && !ship.isPlayer);

    private static IEnumerable<Planet> Peoples => Galaxy.starList.SelectMany(star => star.planetList)
        .Where(planet => planet.owner != OwnerType.None);

    protected void RecordRelations()
    {
        (ship_id_list, relation_list, planet_relation_list) = (newarray(0), newarray(0), newarray(0));
        foreach (var ship in Pilots)
        {
            ArrayAdd(ship_id_list, ship.id);
            ArrayAdd(relation_list, RelationToVexil(ship, Player));
        }

        foreach (var planet in Peoples)
            ArrayAdd(planet_relation_list, RelationToVexil(planet, Player));
    }

    /// <param name="more">What is added for a job well done.</param>
    protected void RestoreRelations(int more = 0)
    {
        if (ship_id_list is null || relation_list is null || planet_relation_list is null)
            return;

        var known = ship_id_list.Zip(relation_list).ToDictionary(each => (long)each.First, each => (int)each.Second);
        foreach (var ship in Pilots.Where(ship => known.ContainsKey(ship.id)))
            SetRelationToVexil(ship, Player, known[ship.id] + more);
        foreach (var (planet, relation) in Peoples.Zip(planet_relation_list))
            SetRelationToVexil(planet, Player, (int)relation + more);
    }
}
