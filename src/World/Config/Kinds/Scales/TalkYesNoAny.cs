namespace Vexils.World.Config.Kinds.Scales;

/// <summary>A condition of the greeting and quest tables.</summary>
public enum TalkYesNoAny
{
    Any,
    Yes,
    No,
}
