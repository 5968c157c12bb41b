namespace Vexils.Game.Ui.Hud.Overlay;

/// <summary>
/// A name's claim to room on the screen. It keeps its spot while it can, and fades where none is free.
/// </summary>
public sealed class Caption
{
    public const float LineHeight = 18;

    /// <summary>A hidden name needs this much more room to come back, or it would flicker at the limit.</summary>
    private const float Breathing = 5;

    private bool hasRoom;

    public Rect Box { get; private set; }

    /// <summary>Which of the offered spots it stands in.</summary>
    public int Spot { get; private set; }

    public float Opacity { get; private set; }

    public void Reset() => (Opacity, Spot, hasRoom) = (0, 0, false);

    /// <param name="spots">The best first.</param>
    /// <param name="insists">
    /// It is pointed at: it is shown even if it has to stand over something, and doesn't leave from under the hand.
    /// </param>
    public void Place(List<Rect> taken, ReadOnlySpan<Rect> spots, bool isWanted, bool insists)
    {
        int found = isWanted && !(insists && hasRoom) ? FreeSpot(taken, spots) : -1;
        if (found < 0 && isWanted && insists)
            found = Math.Min(Spot, spots.Length - 1);

        if (found >= 0 && found != Spot)
            (Spot, Opacity) = (found, 0);
        hasRoom = found >= 0;
        Box = spots[Math.Min(Spot, spots.Length - 1)];
        Opacity = Opacity.FadedTo(hasRoom);
        if (hasRoom)
            taken.Add(Box);
    }

    private static bool IsFree(List<Rect> taken, Rect box)
    {
        if (box.X < 0 || box.Y < 0 || box.Right > Screen.Width || box.Bottom > Screen.Height)
            return false;
        foreach (var other in taken)
        {
            if (other.Overlaps(box))
                return false;
        }

        return true;
    }

    private int FreeSpot(List<Rect> taken, ReadOnlySpan<Rect> spots)
    {
        for (int i = 0; i < spots.Length; i++)
        {
            var room = hasRoom && i == Spot ? spots[i] : spots[i].Inside((-Breathing, -1));
            if (IsFree(taken, room))
                return i;
        }

        return -1;
    }
}
