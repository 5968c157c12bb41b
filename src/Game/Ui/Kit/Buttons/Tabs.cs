namespace Vexils.Game.Ui.Kit.Buttons;

/// <summary>Tabs of equal width in a row, of which one is chosen.</summary>
public class Tabs : Row
{
    public Tabs() => (Width, Gap) = (Length.Fill, Sizes.SmallGap);

    /// <summary>Bare in a bar.</summary>
    public PennantKind Kind { get; init; } = PennantKind.Straight;

    public PennantToggle AddTab(string text, Icon? icon, Action chosen) => AddChild(new PennantToggle(text, icon, Kind)
    {
        Group = 1, Width = Length.Fill, Height = 44, Anchor = Anchor.Left, Chosen = chosen,
        Face = { IsCentred = true },
    });
}

/// <summary>
/// The parts of one screen, down its left edge. They stand in the same place on every screen, and can also be reached
/// by Tab and by their digit.
/// </summary>
public class SideTabs : Column
{
    public SideTabs() => (X, Y, Width, Gap) = (Sizes.Margin, 190, Sizes.SideTabWidth, Sizes.SmallGap);

    public PennantToggle AddTab(string text, Icon icon, Action chosen) => AddChild(new PennantToggle(text, icon)
    {
        Group = 1, Width = Length.Fill, Height = Sizes.SideTabHeight, Chosen = chosen,
    });

    protected override bool OnKey(Key key)
    {
        var tabs = Children.OfType<PennantToggle>().Where(tab => tab.IsActive).ToList();
        if (tabs.Count == 0)
            return false;
        int step = Keyboard.IsDown(Key.Shift) ? tabs.Count - 1 : 1;
        int next = key == Key.Tab ? (tabs.FindIndex(tab => tab.IsOn) + step) % tabs.Count : key - Key.D1;
        if (next < 0 || next >= tabs.Count)
            return false;
        tabs[next].Press();
        return true;
    }
}
