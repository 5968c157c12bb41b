namespace Vexils.World.Scripts;

// Finding in the galaxy what the story's declarations ask for.
public abstract partial class GameScenario
{
    /// <summary>Nobody but the player may shoot at the ships of this group.</summary>
    private const string ProtectedGroup = "grPartner";

    /// <summary>
    /// Finds what the story needs and begins it. False when the galaxy has no room for it; then everything is let go
    /// again.
    /// </summary>
    internal bool Start(Star star, Planet? planet)
    {
        bool isReady = false;
        Try(() => isReady = Link(star, planet));
        if (isReady && Try(Init))
            return true;

        Log.Debug(LogCategoryType.HostLog, "{0} scenario failed to link variables", name);
        LetAllGo();
        OnEnd();
        return false;
    }

    private bool Link(Star star, Planet? planet)
    {
        var declared = ScenarioFilterConfig.Instance.scripts[GetType().Name];
        var members = new ScriptMembers(this);
        starList.AddRange(declared.stars.Select(each => each.Copy()));
        starList[0].star = star;
        if (!new StarSearch(starList, planet).Find())
            return false;

        foreach (var (number, found) in starList.Index())
        {
            members.Bind(found.name, number, found.star);
            Array.ForEach(found.planet, each => members.Bind(each.name, number, each.planet));
        }

        groupList.AddRange(declared.groups.Select(each => each.Copy()));
        foreach (var (number, group) in groupList.Index())
        {
            members.Bind(group.name, number, group);
            group.planet = members.Get<Planet>(group.planetName);
            if (group.planet is null || !Recruit(group, number))
                return false;
        }

        placeList.AddRange(declared.places.Select(each => each.Copy()));
        foreach (var (number, place) in placeList.Index())
        {
            members.Bind(place.name, number, place);
            place.star = members.Get<Star>(place.starName);
            if (place is { type: not ScenarioPlace.AtGroup, objName: not "" })
                place.obj = members.Get<SuperClass>(place.objName);
        }

        foreach (var (number, item) in declared.items.ConvertAll(each => each.Copy()).Index())
        {
            members.Bind(item.name, number, item);
            item.Place(item.pos == "" ? null : members.Get<object>(item.pos), groupList);
        }

        stateList.ForEach(state => state.LinkVariables(members));
        foreach (var role in ships.ToArray())
            ChangeStateImpl(role, role.GetOGroup().state);
        return true;
    }

    private bool Recruit(ScenarioGroup group, int number)
    {
        var free = Recruits.In(group.planet!.star);
        for (int wanted = group.shipMin - (group.addPlayer ? 1 : 0); wanted > 0; wanted--)
        {
            if ((free.Find(ship => ship.AlignedWithFilter(group)) ?? group.planet.BuyForScript(group)) is not { } ship)
                return false;

            free.Remove(ship);
            AddShip(number, ship);
            group.ships.Add(ship);
            if (group.name == ProtectedGroup)
                NoTargetToShip(ship, true);
        }

        if (group.addPlayer)
            AddShip(number, Player);
        return true;
    }
}
