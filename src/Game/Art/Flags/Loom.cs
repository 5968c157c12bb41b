namespace Vexils.Game.Art.Flags;

/// <summary>Weaves one cloth for each owner, when it is first asked for, and keeps it.</summary>
internal sealed class Loom(int width, int height, Action<Owner> weave)
{
    private readonly Dictionary<Owner, RenderTarget> woven = [];

    public RenderTarget ClothOf(Owner owner)
    {
        if (woven.TryGetValue(owner, out var cloth))
            return cloth;
        woven[owner] = cloth = RenderTarget.ForColour(width, height);
        using (cloth.DrawOn(Colour.Clear))
            weave(owner);
        cloth.MakeMipmaps();
        return cloth;
    }
}
