using Vexils.Game.Ui.Hud.Shortcuts;

namespace Vexils.Game.Ui.Workshop;

/// <summary>How far a section has come, and what one find would do for it.</summary>
public sealed class SectionPanel : Panel
{
    private const int DaysToWait = 365;

    private readonly Label title = new TitleLabel(size: TitleSize.Panel) { Width = Length.Fill };
    private readonly IconView sign = new(default, 28);
    private readonly Paragraph about = new(colour: Palette.Straw);
    private readonly Meter progress = new() { Height = 10, Colour = Palette.Neutral, Margin = (0, 8) };
    private readonly Fact researched = new("UI_Workshop_Researched".Translate());
    private readonly Fact daysLeft = new("UI_Workshop_DaysLeft".Translate());
    private readonly Fact findsLeft = new("UI_Workshop_FindsLeft".Translate());
    private readonly Paragraph prospect = new(size: TextSize.Note, colour: Palette.Dim);
    private readonly Column find = new() { Width = Length.Fill, Gap = Sizes.SmallGap };

    public SectionPanel()
    {
        Rod = Palette.Gold;
        Add(new Row { Width = Length.Fill, Items = [title, sign] }, about, progress, researched, daysLeft, findsLeft,
            prospect, find, Actions);
    }

    public Column Actions { get; } = new() { Width = Length.Fill };

    public void Show(RurerSeries section, UselessItem? offered)
    {
        var galaxy = Galaxy.Instance;
        float percent = galaxy.GetScienceResult(section).Percent;
        int days = offered is null ? 0 : galaxy.DaysSavedByFind(section, offered.GetSize());
        title.Text = $"FormRuins_SB_Scn_Section{section}".Translate();
        (sign.Icon, sign.Colour) = (UICamoPanel.IconOf(section), UICamoPanel.ColourOf(section));
        about.Text = $"UI_ArmoryResearchInfo_{section}".Translate();
        (progress.Value, progress.After) = (percent / 100, (percent + days * galaxy.SBSpeed(section)) / 100);
        researched.Value.Text = "UI_Unit_Percent".Localize("<Count>", $"{(int)percent}");
        bool isDone = galaxy.SBOpen(section);

        int daysAlone = galaxy.DaysLeft(section);
        daysLeft.IsActive = !isDone;
        daysLeft.Value.Text = Numbers.Grouped(daysAlone);

        // Nobody waits for years, and with finds nobody has to.
        findsLeft.IsActive = daysAlone > DaysToWait;
        findsLeft.Value.Text = "UI_Workshop_About".Localize("<Count>", $"{galaxy.FindsLeft(section)}");
        prospect.IsActive = ScienceBaseDialog.IsProgramOfUse(section);
        prospect.Text = isDone ? "UI_Workshop_SellsNow".Translate()
            : "UI_Workshop_SellsWhenDone".Localize("<Day>", $"{galaxy.DaysSavedByFind(section, size: 1)}");

        find.DestroyChildren();
        if (offered is null)
            return;
        var saves = new Fact("UI_Workshop_Saves".Translate(), $"{days}");
        saves.Value.Colour = Palette.Friendly;
        find.Add(new Rule { Margin = (0, 8) }, new TitleLabel(offered.propName) { Width = Length.Fill, Wraps = true },
            new Paragraph(ItemCard.Of(offered).Story, TextSize.Note, Palette.Dim));
        if (!isDone)
            find.Add(saves);
    }
}
