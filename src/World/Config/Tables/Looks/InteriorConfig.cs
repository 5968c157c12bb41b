namespace Vexils.World.Config.Tables.Looks;

/// <summary>The colour pairs in which the ten figures of the ports are dressed.</summary>
public sealed class InteriorConfig : Config<InteriorConfig>
{
    public InteriorColorPair[] Zur1 = [];
    public InteriorColorPair[] Zur2 = [];
    public InteriorColorPair[] Vize1 = [];
    public InteriorColorPair[] Vize2 = [];
    public InteriorColorPair[] Dirud1 = [];
    public InteriorColorPair[] Dirud2 = [];
    public InteriorColorPair[] Duvivu1 = [];
    public InteriorColorPair[] Duvivu2 = [];
    public InteriorColorPair[] People1 = [];
    public InteriorColorPair[] People2 = [];

    public InteriorColorPair[]? GetColorPairList(MyPrefabType type) => type switch
    {
        MyPrefabType.Zur_01 => Zur1,
        MyPrefabType.Zur_02 => Zur2,
        MyPrefabType.Vize_01 => Vize1,
        MyPrefabType.Vize_02 => Vize2,
        MyPrefabType.Dirud_01 => Dirud1,
        MyPrefabType.Dirud_02 => Dirud2,
        MyPrefabType.Duvivu_01 => Duvivu1,
        MyPrefabType.Duvivu_02 => Duvivu2,
        MyPrefabType.People_01 => People1,
        MyPrefabType.People_02 => People2,
        _ => null,
    };
}
