namespace Vexils.Game.Ui.Captain;

/// <summary>Six skills: what each does now, and what the next level costs.</summary>
public sealed class SkillsPanel : Panel
{
    private readonly Label points = new TitleLabel(size: TitleSize.Panel, colour: Palette.Gold);
    private readonly SkillRow[] rows = [.. Enum.GetValues<SkillType>().Select(skill => new SkillRow(skill))];
    private int chosen = -1;

    public SkillsPanel()
    {
        (Width, Height, Rod, Padding, Gap) = (800, Length.Fill, Palette.Gold, (24, 24, 24, 20), 0);
        Add(
            new Row
            {
                Width = Length.Fill, Gap = 12,
                Items =
                [
                    new TitleLabel("UI_Captain_Skills".Translate(), TitleSize.Panel), new Spacer(), points,
                    new NoteLabel("UI_Captain_FreePoints".Translate()) { Anchor = Anchor.Left },
                ],
            },
            new Rule { Margin = (0, 10, 0, 0) });
        Add(rows);
    }

    public void Show(Player player)
    {
        points.Text = Numbers.Grouped(player.propFreePoints);
        foreach (var row in rows)
            row.Show(player);
    }

    /// <summary>Up and down choose a skill, Enter raises it.</summary>
    protected override bool OnKey(Key key)
    {
        if (key == Key.Enter && chosen >= 0)
        {
            rows[chosen].Raise();
            return true;
        }

        if (key is not (Key.Up or Key.Down))
            return false;
        chosen = Math.Clamp(chosen + (key == Key.Up ? -1 : 1), 0, rows.Length - 1);
        foreach (var (i, row) in rows.Index())
            row.IsChosen = i == chosen;
        return true;
    }
}
