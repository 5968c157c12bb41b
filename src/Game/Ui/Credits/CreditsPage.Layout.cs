/*
 * Builds and paints the credits page: the curtain's hem, a hanging cloth with the list on it, a
 * roll over either end of the cloth, and the way back. The page's constructor calls Build once,
 * which stacks these layers from back to front. List gathers the texts by numbered keys and then
 * the licences from their folder, while the static Draw methods paint the layers from the box they
 * are given.
 */
namespace Vexils.Game.Ui.Credits;

public sealed partial class CreditsPage
{
    private const float ClothLeft = 96, ClothWidth = 620, RollHeight = 52, RollInset = 64;
    private const float LeftWidth = 282, SmallPrint = 15;

    private static readonly Colour litRoll = Palette.LitCloth.Mix(Palette.Dim, .25f);

    /// <summary>
    /// The rolls are a layer of their own after the cloth, since they have to cover the ends of the
    /// list. The cloth's padding keeps the list between the middles of the two rolls. Click and
    /// Escape both destroy the page, and its OnDestroyed then shows again what it had covered.
    /// </summary>
    private void Build() => Add(
        new Sketch(DrawValance) { Width = Length.Fill, Height = Length.Fill, Floats = true },
        new Sketch(DrawCloth)
        {
            X = ClothLeft, Width = ClothWidth, Height = Length.Fill, Padding = (0, RollInset),
            Items = [new WoundList(List()) { Width = Length.Fill, Height = Length.Fill }],
        },
        new Sketch(DrawRolls) { X = ClothLeft, Width = ClothWidth, Height = Length.Fill },
        new MainButton("UI_BottomBar_Back".Translate(), Icon.Back, KeyCap.NameOf(Key.Escape), PennantKind.Plain)
        {
            Shortcut = Key.Escape, Click = Destroy,
        });

    /// <summary>Parts with their lines, as many as there are texts, and then what the law wants to be said.</summary>
    private static Column List()
    {
        var list = new Column { Width = Length.Fill, Gap = 6 };
        // Parts count from 1 and end at the first missing heading, so the numbers must have no
        // gap: with headings 1, 2 and 4 the fourth part isn't shown.
        for (int part = 1; LocalizationManager.Has($"Credits_{part}_0"); part++)
        {
            list.Add(Title($"Credits_{part}_0".Translate()));
            // Lines likewise end at the first gap. Line splits each at a colon with a space: "A:
            // B" fills two columns, while "A" and "A: B: C" stay whole in the middle.
            for (int line = 1; LocalizationManager.Has($"Credits_{part}_{line}"); line++)
                list.Add(Line($"Credits_{part}_{line}".Translate()));
        }

        list.Add(new NoteLabel("Credits_Last".Translate()) { Anchor = Anchor.Top, Margin = (0, 40, 0, 30) },
            Title("Credits_Licences".Translate()));
        // The file system promises no order, hence the sorting. An empty line parts the
        // paragraphs, so the files need plain line feeds. The folder has to exist, or GetFiles
        // throws.
        foreach (var file in Directory.GetFiles(Path.Combine(ConfigFile.DataFolder, "licences"), "*.txt").Order())
            list.Add(Licence(File.ReadAllText(file).Split("\n\n", StringSplitOptions.TrimEntries)));
        return list;
    }

    private static TitleLabel Title(string text) =>
        new(text, TitleSize.Small, Palette.Gold) { Anchor = Anchor.Top, Margin = (0, 34, 0, 12) };

    /// <summary>What somebody did, and who it was; or only the latter.</summary>
    private static Widget Line(string text) => text.Split(": ") is [var deed, var name]
        ? new Row
        {
            Width = Length.Fill, Gap = 22,
            Items =
            [
                new PlainLabel(deed, TextSize.Value, Palette.Dim) { Width = LeftWidth, Align = Anchor.Right },
                new StrongLabel(name, TextSize.Value) { Width = Length.Fill },
            ],
        }
        : new StrongLabel(text, TextSize.Speech) { Anchor = Anchor.Top };

    /// <summary>
    /// Split gives at least one piece, even for an empty file, so there is a first paragraph to
    /// serve as the heading.
    /// </summary>
    private static LazyRow Licence(string[] paragraphs) => new(new Column
    {
        Width = Length.Fill, Padding = (44, 14, 44, 22), Gap = 8,
        Items =
        [
            new StrongLabel(paragraphs[0], TextSize.Value),
            .. paragraphs.Skip(1).Select(static text => new Paragraph(text, SmallPrint, Palette.Dim)),
        ],
    });

    /// <summary>The upper hem of the stage's curtain.</summary>
    private static void DrawValance(Canvas canvas, Rect box)
    {
        const int folds = 7, pieces = 14;
        // Seven folds of 14 pieces make 98 steps and so 99 points; two more close the cloth above
        // the screen's edge. The hem is a view into the same memory, so setting its points shapes
        // the cloth.
        Span<Vector2> cloth = stackalloc Vector2[folds * pieces + 3], hem = cloth[1..^1];
        (cloth[0], cloth[^1]) = (new(0, -20), new(box.Width, -20));
        for (int i = 0; i < hem.Length; i++)
        {
            // The hem hangs at 46 where folds meet and at 90 in the middle of each. The last
            // point, 98, is a multiple of 14 and ends at 46 again.
            hem[i] = new(box.Width * i / (folds * pieces),
                46 + 44 * MathF.Sin(MathF.PI * (i % pieces) / pieces));
        }

        canvas.Polygon(cloth, Palette.Dusk);
        // This moves the cloth's own points up for the stitches, so the cloth has to be drawn
        // before it.
        foreach (ref var point in hem)
            point.Y -= 11;
        canvas.Line(hem, 1.4f, Palette.Thread.Fade(.45f), new Dash(16, .62f));
    }

    private static void DrawCloth(Canvas canvas, Rect box)
    {
        // The cloth ends at the middle of each roll, which hides its edges.
        box = box.Inside((0, RollInset));
        canvas.Box(box, Cloths.Banner);
        foreach (float x in (ReadOnlySpan<float>)[box.X + 15, box.Right - 15])
            canvas.Line(new(x, box.Y), new(x, box.Bottom), 1.4f, Palette.Thread.Fade(.45f), new Dash(16, .62f));
    }

    private static void DrawRolls(Canvas canvas, Rect box)
    {
        const float shade = 110;
        // The list fades into the cloth's colour over 110 units before it reaches a roll: from 174
        // up to 64 at the top. RollInset serves as a Y by itself, so the box must start at 0.
        canvas.Gradient(box with { Y = RollInset, Height = shade }, Palette.Cloth, Palette.Cloth.Fade(0));
        canvas.Gradient(box with { Y = box.Bottom - RollInset - shade, Height = shade }, Palette.Cloth.Fade(0),
            Palette.Cloth);
        foreach (float y in (ReadOnlySpan<float>)[RollInset, box.Bottom - RollInset])
        {
            var roll = Rect.Around(new(box.Centre.X, y), new(box.Width + 14, RollHeight));
            canvas.Box(roll, new Paint(Palette.Cloth) { ShadowWidth = 22 });
            // The upper half brightens towards the middle and the lower darkens away from it. Both
            // meet in litRoll, which makes the flat box look round.
            canvas.Gradient(roll with { Height = RollHeight / 2 }, Palette.Cloth, litRoll);
            canvas.Gradient(roll with { Y = y, Height = RollHeight / 2 }, litRoll, Palette.Ink);
            // The rod is 44 wider than the roll and so stands out by 22 on either side, just where
            // the diamonds are put.
            canvas.Fill(Rect.Around(roll.Centre, new(roll.Width + 44, 5)), Palette.Gold);
            canvas.Diamond(new(roll.X - 22, y), 8, Palette.Gold);
            canvas.Diamond(new(roll.Right + 22, y), 8, Palette.Gold);
        }
    }
}
