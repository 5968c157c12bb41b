using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Art.Sky;

/// <summary>A kind of star: three inks from hot to cool, and its size among the others.</summary>
public sealed record StarKind(Colour[] Inks, float Radius)
{
    /// <summary>From large and mild to small and fierce: the last ones burn hulls from farthest away.</summary>
    public static IReadOnlyList<StarKind> All { get; } =
    [
        New(0xFFD8A8, 0xE8744A, 0xA83C38, 1.9f),
        New(0xFFE4B8, 0xF09048, 0xC04C34, 1.8f),
        New(0xFFF0CC, 0xFFAA58, 0xD85C38, 1.72f),
        New(0xFFF3D6, 0xFFB765, 0xE0663A, 1.65f),
        New(0xFFFAE0, 0xFFD880, 0xE89840, 1.6f),
        New(0xFFFCF0, 0xF4E8B4, 0xB0BC78, 1.6f),
        New(0xFFFFFF, 0xDCE8F0, 0x88A4C0, 1.6f),
        New(0xF4FAFF, 0xA8CCFF, 0x5878D0, 1.75f),
        New(0xF0F0FF, 0xB49CFF, 0x7448C8, 1.55f),
        New(0xFFF0FC, 0xFF98D0, 0xB03C90, 1.5f),
    ];

    /// <summary>A sun that Ruvaru has taken in tow: a cold crust, and its own light in the cracks.</summary>
    public static StarKind Towed { get; } = New(0x24384C, 0x9AD4F5, 0x6CB8E0, 1.7f);

    public Colour Light => Inks.MaxBy(ink => ink.R + ink.G + ink.B);

    private static StarKind New(int hot, int warm, int cool, float radius) =>
        new([Rgb(hot), Rgb(warm), Rgb(cool)], radius);
}
