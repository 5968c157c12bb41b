using Vexils.Game.Art.Flags;

namespace Vexils.Game.Art.Views;

/// <summary>An owner's flag on its pole: beside names, on the map, in lists.</summary>
public sealed class FlagView : Widget
{
    public FlagView(Owner? owner = null, float width = 36) => (Owner, Width, Height) = (owner, width, width * .6f);

    public Owner? Owner { get; set; }

    protected override void Draw(Canvas canvas)
    {
        if (Owner is { } owner)
            canvas.DrawFlag(owner, Bounds);
    }
}
