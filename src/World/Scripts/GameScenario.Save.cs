namespace Vexils.World.Scripts;

// Talks and states come from the constructor; a save knows them by their numbers.
public abstract partial class GameScenario
{
    public virtual void Serialize(SaveArchive archive)
    {
        archive.Ref(ref currentShip);
        Globals.SerializeNumbers(archive);
        propSkipGreetings = archive.Value(propSkipGreetings);
        archive.Value(ref endState);
        propCurrentDialog = archive.Value(propCurrentDialog);
        propCurrentAnswer = archive.Value(propCurrentAnswer);
        archive.Dropped<int>(lastVersion: 2);
        archive.Optionals(ships);
        archive.Values(new List<int>());
        archive.Optionals(starList);
        archive.Optionals(placeList);
        archive.Optionals(groupList);
        Globals.SerializeArrays(archive);
        archive.Text(name);
        archive.Texts([]);
    }

    /// <summary>After a load: takes up the links that are not saved, and lets go of ships that are gone.</summary>
    internal void Resume()
    {
        var members = new ScriptMembers(this);
        stateList.ForEach(state => state.LinkVariables(members));
        ships.RemoveAll(role => role?.actor is null);

        // A ship keeps its part as well, and there must be only one of each.
        for (int i = 0; i < ships.Count; i++)
        {
            if (ships[i].actor.scriptShip is { } own && own.script == this)
                ships[i] = own;
        }
    }
}
