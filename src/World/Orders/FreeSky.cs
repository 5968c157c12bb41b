namespace Vexils.World.Orders;

/// <summary>How many of the charted stars are free. Nobody charts more while too many of them are occupied.</summary>
public readonly record struct FreeSky(int Charted, int Free)
{
    private const int MayBeOccupied = 4;

    /// <summary>A map of up to so many stars may always grow.</summary>
    private const int SmallMap = 20;

    public int Needed => Charted - MayBeOccupied;

    public bool AllowsCharting => Free >= Needed || Charted <= SmallMap;

    public static FreeSky Count()
    {
        var charted = Galaxy.Instance.starList.FindAll(star => star.VisibleOnMap);
        return new FreeSky(charted.Count, charted.Count(IsFree));
    }

    /// <summary>To a member of the clan its stars are no enemy's.</summary>
    public static bool IsFree(Star star) => star.GetOwner() switch
    {
        StarOwners.Normals => true,
        StarOwners.Pirates => GameController.Instance.player?.owner == OwnerType.PirateClan,
        _ => false,
    };
}
