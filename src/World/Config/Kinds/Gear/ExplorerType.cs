namespace Vexils.World.Config.Kinds.Gear;

/// <summary>The kinds of explorer probe.</summary>
public enum ExplorerType
{
    Operon,
    Cerind,
    Tecton,
    Shacklas,
    Neutra,
    Oculus,
}
