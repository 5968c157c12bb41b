namespace Vexils.World.Scripts.Declarations;

/// <summary>How a declared star must lie to an earlier one of the same story.</summary>
public struct ScenarioStarLink()
{
    /// <summary>From these values on, distance and heading don't matter.</summary>
    public const int AnyDistance = 150;
    public const int AnyAngle = 100;

    public int linkStarIndex;

    /// <summary>In degrees, against the way from star 0 to star 1; the range is a percentage of 180 degrees.</summary>
    public int angle;
    public int distMin;
    public int distMax = AnyDistance;
    public int relMin;
    public int relMax = 100;
    public int angleRange = 25;

    /// <summary>A black hole must join the two.</summary>
    public bool hole;

    public void Serialize(SaveArchive archive)
    {
        archive.Value(ref linkStarIndex);
        archive.Value(ref angle);
        archive.Value(ref distMin);
        archive.Value(ref distMax);
        archive.Value(ref relMin);
        archive.Value(ref relMax);
        archive.Value(ref angleRange);
        archive.WideBool(ref hole);
    }
}
