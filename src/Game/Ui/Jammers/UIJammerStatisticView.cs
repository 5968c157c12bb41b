namespace Vexils.Game.Ui.Jammers;

/// <summary>How many of the galaxy's jammers are on, could be on, and are broken.</summary>
public sealed class UIJammerStatisticView : Column
{
    private readonly Row head;
    private readonly Label all = new NoteLabel { Anchor = Anchor.Left };
    private readonly Meter meter = new()
    {
        Height = 10, Colour = Palette.Gold, ChangeColour = Palette.Cubits, Margin = (0, 4),
    };
    private readonly Fact on, off, broken;

    public UIJammerStatisticView()
    {
        (Width, Gap) = (Length.Fill, 6);
        (on, off, broken) = (Count("UI_Jammer_CountOn", Palette.Gold), Count("UI_Jammer_CountOff", Palette.Cubits),
            Count("UI_Jammer_CountBroken", Palette.Faint));
        head = new Row
        {
            Width = Length.Fill, Items = [new TitleLabel("UI_Jammer_All".Translate()) { Width = Length.Fill }, all],
        };
        Add(head, meter, on, off, broken);
    }

    public void Refresh(bool hasTitle)
    {
        var galaxy = Galaxy.Instance;
        float stations = Math.Max(1, galaxy.techLevelStations.Count);
        int running = galaxy.GetActiveJammersCount(), waiting = galaxy.GetRepairedJammersCount();
        (head.IsActive, all.Text) = (hasTitle, $"{galaxy.techLevelStations.Count}");
        (meter.Count, meter.Value, meter.After) = ((int)stations, running / stations, (running + waiting) / stations);
        (on.Value.Text, off.Value.Text) = ($"{running}", $"{waiting}");
        broken.Value.Text = $"{galaxy.GetBrokenJammersCount()}";
    }

    private static Fact Count(string name, Colour colour)
    {
        var fact = new Fact(name.Translate());
        fact.AddChild(new ColourMark(colour)).SiblingIndex = 0;
        return fact;
    }

    private sealed class ColourMark : Widget
    {
        private readonly Colour colour;

        public ColourMark(Colour colour) => (this.colour, Width, Height, Anchor) = (colour, 20, 16, Anchor.Left);

        protected override void Draw(Canvas canvas) => canvas.Diamond(canvas.Snap(Bounds.Centre), 6, colour);
    }
}
