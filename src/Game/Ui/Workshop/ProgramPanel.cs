using Vexils.Game.Ui.Hud.Overlay;

namespace Vexils.Game.Ui.Workshop;

/// <summary>What scrap is worth: a jammer program, if there is a place for it. Cubits buy one at once.</summary>
public sealed class ProgramPanel : Panel
{
    private readonly Paragraph about = new(colour: Palette.Straw);
    private readonly Label count = new NoteLabel { Anchor = Anchor.Left };
    private readonly Column places = new() { Width = Length.Fill, Gap = Sizes.SmallGap };

    public ProgramPanel()
    {
        Rod = Palette.Gold;
        Add(
            new TitleLabel("UI_Workshop_JammerProgram".Translate(), TitleSize.Panel),
            about,
            new Rule { Margin = (0, 6) },
            new Row
            {
                Width = Length.Fill,
                Items = [new TitleLabel("UI_Workshop_InHold".Translate()) { Width = Length.Fill }, count],
            },
            places, Actions,
            new Heading("UI_Workshop_Disks".Translate()) { Margin = (0, 14, 0, 0) },
            new Paragraph("UI_Workshop_AboutDisks".Translate(), TextSize.Note, Palette.Dim),
            Disks);
    }

    public Column Actions { get; } = new() { Width = Length.Fill };

    /// <summary>Programs for cubits.</summary>
    public Grid Disks { get; } = new() { Gap = Sizes.SmallGap };

    public void Show(IReadOnlyCollection<JammerProgram> aboard, int needed)
    {
        int most = PlayerController.MostJammerPrograms;
        about.Text = "UI_Jammer_ProgramTab_Info_Description".Localize("<Count>", $"{needed}");
        // War bases give more than there are places for.
        count.Text = aboard.Count > most ? $"{aboard.Count}"
            : "UI_Workshop_ProgramPlaces".Localize("<Number>", $"{aboard.Count}", "<Count>", $"{most}");
        places.Replace(aboard.GroupBy(program => program.programType).Select(kind => Place(SignIcons.Of(kind.Key),
            kind.First().propName + (kind.Count() > 1 ? $" × {kind.Count()}" : ""), Palette.Cubits, Palette.Bone)));
        if (aboard.Count < most)
            places.Add(Place(Icon.Program, "UI_Workshop_RoomForProgram".Translate(), Palette.Faint, Palette.Faint));
    }

    private static Plate Place(Icon icon, string text, Colour colour, Colour textColour) =>
        new(Cloths.Patch with { Border = Colour.Clear })
        {
            Width = Length.Fill, Height = 50, Padding = (18, 0),
            Items =
            [
                new Row
                {
                    Anchor = Anchor.Left, Gap = 18,
                    Items =
                    [
                        new IconView(icon, 26, colour),
                        new StrongLabel(text, colour: textColour) { Anchor = Anchor.Left },
                    ],
                },
            ],
        };
}
