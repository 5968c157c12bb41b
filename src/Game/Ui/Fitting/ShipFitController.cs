/*
 * Hosts the parts page and the hull page under one row of tabs and shows one of them at a time.
 * Each change of tab runs through Open, which notes the group, marks it as watched, switches the
 * pages, clears their choices and asks for a refresh. The parts page can change the tab as well,
 * through the callback it is given.
 */
using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Stages;
using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Fitting;

/// <summary>The player's own ship: what is fitted where, and what else lies in the hold.</summary>
public sealed class ShipFitController : GameScreen
{
    private const float GlowRadius = 1.3f;

    private readonly GroupTabs tabs;
    private readonly PartsPage parts;
    private readonly HullPage hulls = new();

    /// <param name="subject">Something in the hold to begin with; unless given, the weapons.</param>
    public ShipFitController(Item? subject = null) : base(ScreenType.FIT)
    {
        tabs = new GroupTabs("UI_Fitting_Hold".Translate(), Open).AsSpots(SpotName.ShipGroup);
        parts = new PartsPage(group => tabs.Open(group));
        Add(parts, hulls, tabs);
        // Opening a tab uses both pages, so they must exist by now. The subject is chosen only
        // afterwards, because Open clears the choice.
        tabs.Open(subject is null ? ToggleEquipGroups.Weapons : ToggleEquipGroups.Goods);
        if (subject is not null)
            parts.Choose(subject);
    }

    /// <summary>The open tab.</summary>
    public ToggleEquipGroups propState { get; private set; }

    protected internal override Stage CreateStage()
    {
        var stage = base.CreateStage();
        stage.Spawn(new GlowLook(Colour.Rgb(0x243246), GlowRadius), new Vector3(-.1f, .3f, -10));
        return stage;
    }

    protected override void Refresh()
    {
        if (hulls.IsActive)
            hulls.Refresh();
        else
            parts.Refresh();
        // A tab is marked when its group has news or holds something that is almost worn out.
        foreach (var group in Enum.GetValues<ToggleEquipGroups>())
            tabs.Mark(group, Player.fitTabUpdated[(int)group] || Player.ship.HasAlmostDeadItems(group));
    }

    private void Open(ToggleEquipGroups group)
    {
        propState = group;
        Player.SetInventoryTabWatched(group);
        hulls.IsActive = group == ToggleEquipGroups.Hull;
        parts.IsActive = !hulls.IsActive;
        hulls.Open();
        parts.Open(group);
        RefreshSoon();
    }
}
