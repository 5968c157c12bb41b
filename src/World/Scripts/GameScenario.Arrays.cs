namespace Vexils.World.Scripts;

// Lists, dice, ids and names.
public abstract partial class GameScenario
{
    protected static ScriptArray newarray(int capacity) => new(capacity);

    protected static void ArrayAdd(ScriptArray array, object value) => array.Add(value as ScriptVar ?? new(value));

    /// <summary>The place of a value of the same kind, or -1.</summary>
    protected static int ArrayFind(ScriptArray array, object value) =>
        Array.FindIndex([.. array], item => item?.Equals(value) == true);

    /// <summary>The place of an id in a rising list, or -1.</summary>
    protected static int ArrayFindInSorted(ScriptArray array, long id) =>
        Math.Max(-1, Array.BinarySearch([.. array.Select(item => (long)item)], id));

    /// <summary>Shuffles lists of the same length, all in the same way.</summary>
    protected static void ArrayRandomize(int range, params ScriptArray[] arrays)
    {
        int[] places = [.. Enumerable.Range(0, arrays[0].Length)];
        places.SelfOrderBy(_ => Rnd(0, range));
        Array.ForEach(arrays, array => array.Reorder(places));
    }

    /// <summary>One pass that takes the smallest key to the front, and its value along.</summary>
    protected static void ArraySortPartial(int start, ScriptArray array, ScriptArray keys)
    {
        for (int i = keys.Length - 1; i >= start; i--)
        {
            if ((long)keys[i] >= keys[i - 1])
                continue;

            (keys[i], keys[i - 1]) = (keys[i - 1], keys[i]);
            (array[i], array[i - 1]) = (array[i - 1], array[i]);
        }
    }

    /// <summary>Both bounds are included.</summary>
    protected static int Rnd(int min, int max) => MyRnd.RndOut(min, max, ref Galaxy.rndOut);

    protected static T Rnd<T>(T min, T max)
        where T : struct, Enum => MyRnd.RndOut(min, max, ref Galaxy.rndOut);

    /// <summary>-1 for what has none.</summary>
    protected static long Id(object? what) => what switch
    {
        ScriptVar value => Id(value.GetRawObject()),
        Constellation sector => sector.FId,
        SuperClass each => each.id,
        _ => -1,
    };

    /// <summary>The part of the id that counts up, without the part that says what it is.</summary>
    protected static int IdCounter(object? what) => (int)Id(what);

    protected static string Name(object? what) => what switch
    {
        Character ship => ship.Name,
        Star star => star.name,
        Planet planet => planet.Name,
        Asteroid asteroid => asteroid.name,
        Constellation sector => sector.FName,
        Item item => item.propName,
        _ => "<NameError>",
    };

    protected static string ShortName(object? what) => what is Item item ? item.GetShortName() : Name(what);

    protected static void SetName(object? what, string name)
    {
        switch (what)
        {
            case Character ship:
                ship.name = name;
                break;
            case Star star:
                star.name = name;
                break;
            case Planet planet:
                planet.name = name;
                break;
            case Item item:
                item.SetName(name);
                break;
        }
    }

    protected static void Tips(int tip) => Globals.gtips |= 1 << tip;

    protected static bool TipsState(int tip) => (Globals.gtips & (1 << tip)) != 0;
}
