using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Art.Flags;

/// <summary>
/// The flags, each a field of coloured shapes with the owner's charge on it. The hoist is on the left. Colour never
/// stands alone: patterns and charges differ too.
/// </summary>
public static class FlagCloth
{
    public const int Width = 384;
    public const int Height = 192;

    private static readonly Colour night = Rgb(0x10131C);
    private static readonly Colour navy = Rgb(0x21406A);
    private static readonly Colour paper = Rgb(0xE6EAF0);

    private static readonly Loom loom = new(Width, Height, Weave);

    /// <summary>Woven at the first call, which therefore must not stand inside a shader's or a blend's scope.</summary>
    public static RenderTarget Of(Owner owner) => loom.ClothOf(owner);

    private static void Weave(Owner owner)
    {
        var colour = Palette.Of(owner);
        var dark = colour.Mix(night, .72f);
        switch (owner)
        {
            case Owner.Dirud: // a stepped wall
                Field(dark);
                Sew(colour, 0, 0, 150, 0, 150, 64, 110, 64, 110, 128, 70, 128, 70, 192, 0, 192);
                Charge(owner, 230, 112, Palette.Bone);
                break;
            case Owner.Duvivu: // a seed
                Field(colour);
                Sew(dark, 96, 0, 250, 96, 96, 192, 30, 96);
                Charge(owner, 140, 112, Rgb(0xEDF0D0));
                break;
            case Owner.People: // two arrows, in a hurry
                Field(colour);
                Sew(paper, 0, 0, 34, 0, 130, 96, 34, 192, 0, 192);
                Sew(navy, 0, 0, 14, 0, 110, 96, 14, 192, 0, 192);
                Sew(paper, 70, 0, 96, 0, 192, 96, 96, 192, 70, 192, 166, 96);
                Charge(owner, 268, 100, paper);
                break;
            case Owner.Zur: // a calm stripe between two others
                Field(dark);
                Sew(colour, 0, 0, 384, 0, 384, 44, 0, 44);
                Sew(colour, 0, 148, 384, 148, 384, 192, 0, 192);
                Charge(owner, 192, 112, Palette.Bone);
                break;
            case Owner.Vize: // a fold
                Field(dark);
                Sew(colour, 0, 192, 0, 120, 384, 0, 384, 80, 80, 192);
                Charge(owner, 192, 112, Palette.Bone);
                break;
            case Owner.Clan: // torn in two
                Field(Rgb(0x1A171C));
                Sew(colour, 0, 0, 384, 40, 0, 80);
                Sew(colour, 0, 112, 384, 152, 0, 192);
                Charge(owner, 192, 112, colour);
                break;
            case Owner.You: // a sun at the hoist
                Field(Rgb(0xEDB24C));
                Sew(Rgb(0x20242E), 0, 0, 96, 0, 192, 96, 96, 192, 0, 192);
                Sew(Rgb(0xF3ECDA), 112, 0, 138, 0, 234, 96, 138, 192, 112, 192, 208, 96);
                Charge(owner, 66, 118, colour, weight: .5f);
                break;
            default: // machines: one bar, one mark
                Field(Rgb(0x30343C).Mix(colour, .1f));
                Sew(colour, 0, 0, 44, 0, 44, 192, 0, 192);
                Charge(owner, 184, 132, colour);
                break;
        }
    }

    private static void Field(Colour colour) => Sew(colour, 0, 0, Width, 0, Width, Height, 0, Height);

    private static void Sew(Colour colour, params ReadOnlySpan<int> coordinates) =>
        Patch.Sew(new Vector2(Width, Height), new Paint(colour) { Weave = .02f }, coordinates);

    private static void Charge(Owner owner, float x, float size, Colour colour, float weight = 0) =>
        Icons.Draw(Icons.ChargeOf(owner), x, Height / 2, size, colour, weight);
}
