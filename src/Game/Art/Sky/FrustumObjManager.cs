using Raylib_cs;
using Vexils.Game.Art.Effects;

namespace Vexils.Game.Art.Sky;

/// <summary>
/// The decor in view: veils of gas and far stones that drift and turn under the plane of flight, in the colours of
/// the sky. The deeper they lie, the slower they pass.
/// </summary>
public sealed class FrustumObjManager : Renderer
{
    private const int VeilsAcross = 2, SheetSize = 512;

    /// <summary>The shares of cells that hold a veil, and a swarm of stones.</summary>
    private const float VeiledCells = .6f, StonyCells = .4f;

    private static readonly Stratum[] veils = [new(64, 44, new(.2f, -.06f)), new(20, 27, new(.16f, -.08f))];
    private static readonly Stratum[] swarms = [new(34, 21, new(-.08f, .04f)), new(13, 16, new(-.1f, -.03f))];

    private readonly Nebula nebula;
    private Bake? sheet;

    public FrustumObjManager(Nebula nebula) => (this.nebula, Order) = (nebula, DrawOrder.Decor);

    protected override void OnDestroyed() => sheet?.Dispose();

    protected override void Draw(View view)
    {
        sheet ??= new Bake(RenderTarget.ForColour(SheetSize, SheetSize), PaintSheet);
        float presence = Stratum.Presence(view);
        if (presence <= 0 || !sheet.IsDone)
            return;

        Span<(Vector3, Luck)> buffer = stackalloc (Vector3, Luck)[Stratum.MostInView];
        for (int i = 0; i < veils.Length; i++)
        {
            DrawVeils(view, veils[i], presence, buffer);
            DrawSwarms(view, swarms[i], presence, buffer);
        }
    }

    private void PaintSheet(RenderTarget target)
    {
        var shader = ShaderProgram.Flat("veil-sheet");
        shader.Set("seed", nebula.Seed);
        shader.Set("across", VeilsAcross);
        Quad.Draw(shader, 0, 0, target.Width, target.Height);
    }

    private void DrawVeils(View view, Stratum stratum, float presence, Span<(Vector3, Luck)> buffer)
    {
        const int side = SheetSize / VeilsAcross;
        float halfLength = stratum.CellSize * .6f;
        using var _ = ShaderProgram.Flat("veil").Use();
        foreach (var (place, luck) in stratum.InView(view, halfLength, buffer))
        {
            if (luck[0] > VeiledCells)
                continue;
            int shape = (int)(luck[1] * VeilsAcross * VeilsAcross);
            var half = new Vector2(1, .26f) * halfLength * luck.Between(2, .6f, 1) * view.PixelsPerUnit(place);
            float turn = nebula.Slant + .3f * MathF.Sin((float)Clock.Time * .02f + luck[3] * MathF.Tau);
            var ink = nebula.Inks[3].Mix(nebula.Inks[2], luck.Between(5, 0, .35f)).Fade(.2f * presence);
            Raylib.DrawTexturePro(sheet!.Target.Texture,
                new Rectangle(shape % VeilsAcross * side, shape / VeilsAcross * side, side, side),
                new Rectangle(view.ToScreen(place), half * 2), half, -float.RadiansToDegrees(turn), ink);
        }
    }

    /// <summary>Dim and small, so that nobody takes them for something to shoot at.</summary>
    private void DrawSwarms(View view, Stratum stratum, float presence, Span<(Vector3, Luck)> buffer)
    {
        const float reach = 2.6f;
        var paint = nebula.Inks[3].Mix(Palette.Faint, .55f);
        using var shards = new Shards();
        foreach (var (place, luck) in stratum.InView(view, reach, buffer))
        {
            if (luck[0] > StonyCells)
                continue;
            float pixels = view.PixelsPerUnit(place);
            for (int stone = 0; stone < 3 + luck[1] * 6; stone++)
            {
                int lot = 10 * (stone + 1);
                var offset = new Vector3(luck[lot] - .5f, luck[lot + 1] - .5f, luck[lot + 2] - .5f) * reach * 1.4f;
                float turn = luck[lot + 3] * MathF.Tau + (float)Clock.Time * luck.Between(lot + 4, -.4f, .4f);
                shards.Add(stone % 3 == 0 ? ShardShape.Flake : ShardShape.Lump, view.ToScreen(place + offset),
                    (.06f + .16f * Ease.In(luck[lot + 5])) * pixels, turn, MathF.Sin(turn) * .9f, paint,
                        .7f * presence);
            }
        }
    }
}
