namespace Vexils.Game.Art.Territories;

/// <summary>
/// The owners' cloth on the galaxy map, for the interface. It is baked anew only when an owner changes.
/// </summary>
/// <param name="size">Of the whole map, in units in which neighbouring stars stand about 100 apart.</param>
public sealed class TerritoryMap(Vector2 size) : IDisposable
{
    /// <summary>As many as the shader expects.</summary>
    public const int MostStars = GalaxyGenerator.StarCount;

    private const float PixelsPerUnit = 1.6f;

    private static readonly Vector4 noStar = new(-1e5f, -1e5f, -1, -1);

    /// <summary>Everyone who can hold a star: all owners but the player.</summary>
    private static readonly Vector3[] ownerColours =
    [
        .. from owner in Enum.GetValues<Owner>()
        where owner != Owner.You
        select Palette.Of(owner).ToVector().AsVector3(),
    ];

    private MapStar[] stars = [];
    private Bake? shown, next;

    public Vector2 Size => size;

    public bool IsBaked => shown is not null || next is { IsDone: true };

    /// <summary>The former cloth stays until the new one is whole.</summary>
    public void Show(IReadOnlyList<MapStar> newStars)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(newStars.Count, MostStars);
        if (stars.SequenceEqual(newStars))
            return;
        stars = [.. newStars];
        next?.Dispose();
        next = new Bake(RenderTarget.ForColour((int)(size.X * PixelsPerUnit), (int)(size.Y * PixelsPerUnit)), Paint);
    }

    /// <summary>Bakes at once what would take some frames.</summary>
    public void Finish() => next?.Finish();

    public void Draw(float x, float y, float width, float height, float opacity = 1)
    {
        if (next is { IsDone: true })
        {
            shown?.Dispose();
            (shown, next) = (next, null);
            shown.Target.MakeMipmaps();
        }
        if (shown is not null)
            Quad.Draw(shown.Target, x, y, width, height, Colour.White.Fade(opacity));
    }

    public void Dispose()
    {
        shown?.Dispose();
        next?.Dispose();
    }

    private void Paint(RenderTarget target)
    {
        Span<Vector4> packed = stackalloc Vector4[MostStars];
        packed.Fill(noStar);
        for (int i = 0; i < stars.Length; i++)
            packed[i] = new Vector4(stars[i].Place, (int?)stars[i].Owner ?? -1, stars[i].Constellation);

        var shader = ShaderProgram.Flat("territories");
        shader.Set("size", size);
        shader.Set("stars", packed);
        shader.Set("ownerColours", ownerColours);
        Quad.Draw(shader, 0, 0, target.Width, target.Height);
    }
}
