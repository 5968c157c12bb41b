using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Ui;

/// <summary>All colours of the interface. Hulls, heads and planets keep their own beside their shapes.</summary>
public static class Palette
{
    // Cloth and what is sewn on it.
    public static readonly Colour Ink = Rgb(0x0A0E15);
    public static readonly Colour Cloth = Rgb(0x171E2A);
    public static readonly Colour ClothBottom = Rgb(0x10151E);
    public static readonly Colour LitCloth = Rgb(0x263143);
    public static readonly Colour Thread = Rgb(0xC9B88A);

    /// <summary>Where a thing lies behind glass; it darkens to ink.</summary>
    public static readonly Colour Case = Rgb(0x1C2A44);
    public static readonly Colour Wood = Rgb(0xD2B67E);
    public static readonly Colour DarkWood = Rgb(0x967C52);

    // Text and icons on dark cloth.
    public static readonly Colour Bone = Rgb(0xF1E9DA);
    public static readonly Colour Straw = Rgb(0xD8C9A4);
    public static readonly Colour Dim = Rgb(0xA4ACB8);
    public static readonly Colour Faint = Rgb(0x6B7585);

    // Text on gold and on selected cloth, which is light.
    public static readonly Colour OnLight = Rgb(0x1A1710);
    public static readonly Colour NoteOnLight = Rgb(0x5E4A26);
    public static readonly Colour GainOnLight = Rgb(0x2E7D55);
    public static readonly Colour LossOnLight = Rgb(0xA8362A);

    // Gold means "you": your flag, your path, your next step.
    public static readonly Colour Gold = Rgb(0xF2B950);
    public static readonly Colour DeepGold = Rgb(0xD99A36);

    // What is counted.
    public static readonly Colour Credits = Rgb(0xF3D48A);
    public static readonly Colour Cubits = Rgb(0x7FD4E8);
    public static readonly Colour Nodes = Rgb(0xBE9BE6);

    // How things stand.
    public static readonly Colour Friendly = Rgb(0x7CC7A0);
    public static readonly Colour Neutral = Rgb(0xA9B7C6);
    public static readonly Colour Warning = Rgb(0xF08C3C);
    public static readonly Colour Hostile = Rgb(0xEC6550);

    // Around letters that stand over space, and over the game while a window is open.
    public static readonly Colour Outline = Rgb(0x080B11).Fade(.45f);
    public static readonly Colour Dusk = Rgb(0x05080D);

    public static Colour Of(Owner owner) => owner switch
    {
        Owner.Dirud => Rgb(0xD2934E),
        Owner.Duvivu => Rgb(0xA3BE5A),
        Owner.People => Rgb(0x5B9BE0),
        Owner.Zur => Rgb(0xC27FD0),
        Owner.Vize => Rgb(0x45BFAE),
        Owner.Ravuvu => Rgb(0xF0583C),
        Owner.Zodire => Rgb(0xE6DE5A),
        Owner.Ruvaru => Rgb(0x9AD4F5),
        Owner.Clan => Rgb(0xB8485A),
        Owner.You => Gold,
        _ => throw new ArgumentOutOfRangeException(nameof(owner), owner, "No such owner."),
    };
}

/// <summary>How the pieces of cloth are painted.</summary>
public static class Cloths
{
    public static readonly Paint Banner = new(Palette.Cloth.Fade(.96f))
    {
        Bottom = Palette.ClothBottom.Fade(.96f), Border = Palette.Thread.Fade(.22f), ShadowWidth = 26, Weave = .016f,
    };

    /// <summary>A dark patch for an icon, a face or a number to lie on.</summary>
    public static readonly Paint Patch = new(Palette.Ink.Fade(.7f)) { Border = Palette.Thread.Fade(.4f) };

    /// <summary>Under a few words that lie over a picture.</summary>
    public static readonly Paint Scrap =
        new(Palette.ClothBottom.Fade(.84f)) { Border = Palette.Thread.Fade(.14f) };

    /// <summary>What has not unrolled yet of a banner.</summary>
    public static readonly Paint Roll = new(Palette.LitCloth.Mix(Palette.Dim, .2f))
    {
        Bottom = Palette.Ink, Border = Palette.Thread.Fade(.4f), ShadowWidth = 12,
    };

    public static readonly Paint Hoop = Banner with { Top = Palette.ClothBottom.Fade(.95f), Border = Clear };
    public static readonly Paint Tooltip =
        Banner with { Top = Palette.LitCloth, Bottom = Palette.Cloth, ShadowWidth = 14 };

    // Pennants.
    public static readonly Paint Normal = Pennant(0x242E3F, 0x1E2736, Palette.Thread.Fade(.16f));
    public static readonly Paint Hover = Pennant(0x33415A, 0x2A364A, Palette.Gold.Fade(.9f));
    public static readonly Paint Pressed = Pennant(0x141B27, 0x1E2736, Palette.Thread.Fade(.16f));
    public static readonly Paint Disabled = Normal with { Top = Rgb(0x1A212D).Fade(.7f), Bottom = null };
    public static readonly Paint Bare = new(Hover.Top.Fade(0)) { Border = Palette.Gold.Fade(0), Weave = Hover.Weave };
    public static readonly Paint Selected = Pennant(0xE9DDC4, 0xD8CAAC, Palette.Bone.Fade(0));
    public static readonly Paint SelectedHover = Pennant(0xF6ECD8, 0xE4D7BA, Palette.Gold);
    public static readonly Paint Gold = Pennant(0xF2B950, 0xD99A36, Rgb(0xFFE3A0).Fade(.55f), shadow: 16);
    public static readonly Paint GoldHover = Pennant(0xFFD078, 0xE9AC46, Rgb(0xFFF3D0), shadow: 16);
    public static readonly Paint GoldPressed = Pennant(0xC88A2C, 0xD99A36, Rgb(0xFFE3A0).Fade(.3f), shadow: 6);
    public static readonly Paint Hostile = Pennant(0x5A2A2A, 0x462024, Palette.Hostile.Fade(.5f));
    public static readonly Paint HostileHover = Pennant(0x763432, 0x5A282A, Palette.Hostile);
    public static readonly Paint HostilePressed = Pennant(0x381A1C, 0x462024, Palette.Hostile.Fade(.5f));

    /// <summary>A toast, tinted by its kind.</summary>
    public static Paint Ribbon(Colour tint) => Banner with
    {
        Top = Palette.Cloth.Mix(tint, .2f).Fade(.96f), Bottom = Palette.ClothBottom.Mix(tint, .12f).Fade(.96f),
        Border = tint.Fade(.75f), ShadowWidth = 18,
    };

    private static Paint Pennant(int top, int bottom, Colour border, float shadow = 0) =>
        new(Rgb(top)) { Bottom = Rgb(bottom), Border = border, Weave = .012f, ShadowWidth = shadow };
}

/// <summary>The text font in two weights, and our own capitals.</summary>
public static class Fonts
{
    private static readonly FontFace regular = new(EmbeddedFile.Bytes("Regular.ttf"));
    private static readonly FontFace semiBold = new(EmbeddedFile.Bytes("SemiBold.ttf"));
    private static readonly StrokeFace capitals = Capitals.Load(fallback: regular);

    public static TextStyle Plain(float size = TextSize.Row) => new(regular, size);

    /// <summary>For values, names and buttons.</summary>
    public static TextStyle Strong(float size = TextSize.Row) => new(semiBold, size);

    /// <summary>Small capitals need thicker strokes.</summary>
    public static TextStyle Title(float size = TitleSize.Item) =>
        new(capitals, size) { Tracking = .15f, Weight = size <= TitleSize.Small ? .1f : 0 };

    public static TextStyle Logo(float size = TitleSize.Logo) =>
        new(capitals, size) { Tracking = .29f, Weight = .05f, LineHeight = 1 };
}

/// <summary>Font sizes of body text, in units.</summary>
public static class TextSize
{
    public const float Speech = 22;
    public const float Value = 20;
    public const float Row = 18;
    public const float Button = 17;
    public const float Note = 16;
    public const float Label = 15;
    public const float Small = 14;

    /// <summary>Only for one or two digits in a mark.</summary>
    public const float Badge = 12;
}

/// <summary>Heights of capitals in headings, in units.</summary>
public static class TitleSize
{
    public const float Logo = 132;
    public const float Amount = 34;
    public const float Page = 24;
    public const float Panel = 22;
    public const float Item = 18;
    public const float Small = 15;
    public const float Tiny = 12;
}

/// <summary>Where things stand and how large they are, in units.</summary>
public static class Sizes
{
    public const float Margin = 28;
    public const float Gap = 24;
    public const float SmallGap = 8;

    /// <summary>Panels hang between the top bar and the bottom bar, this far from the window's edges.</summary>
    public const float AbovePanels = 128;
    public const float BelowPanels = 130;
    public const float PanelPadding = 24;

    public const float BarHeight = 56;
    public const float ButtonHeight = 48;
    public const float SmallButtonHeight = 36;
    public const float WindowWidth = 560;

    /// <summary>The main button at the bottom right: the next step of the whole game.</summary>
    public const float MainButtonWidth = 290;
    public const float MainButtonHeight = 68;

    public const float SideTabWidth = 185;
    public const float SideTabHeight = 54;

    /// <summary>Where the panels beside the side tabs begin.</summary>
    public const float BesideTabs = Margin + SideTabWidth + 7;
}

/// <summary>How long things take, in seconds. Found by looking at frames side by side.</summary>
public static class Pace
{
    // The interface answers at once and is out of the way before the next click.
    public const float Hover = .09f;
    public const float Press = .06f;
    public const float PanelUnrolls = .22f;
    public const float PanelRollsUp = .14f;
    public const float AimTightens = .18f;
    public const float NumberCounts = .4f;
    public const float Fade = .16f;
    public const float TooltipWaits = .35f;
    public const float ToastStays = 2.6f;

    // Space.
    public const float ShieldFades = .4f;
    public const float Explosion = .7f;
    public const float Warp = .9f;
    public const float Landing = .8f;

    /// <summary>Radians a second. The phase falls, so that waves run from the mast to the free end.</summary>
    public const float PennantWave = -7;
}
