using Vexils.Game.Ui.Hud.Feed;
using Vexils.Game.Ui.Items;
using Vexils.Game.Ui.Journal;
using static Vexils.World.Tutorial.SpotName;

namespace Vexils.Game.Ui.Guidance;

/// <summary>
/// Finds what the world names. A new spot is a member of <see cref="SpotName"/>, <c>AsSpot</c> on the widget that
/// stands for it, and a line in <see cref="Before"/> that says what leads there.
/// </summary>
public static class Spots
{
    /// <summary>The place itself, or of what has to be clicked first; none while neither can be seen.</summary>
    public static Place? Find(Spot spot)
    {
        for (Spot? next = spot; next is not null; next = Before(next))
        {
            if (SpotMark.Find(next) is { } place)
                return place;
        }

        return null;
    }

    /// <param name="about">What a spot of that name has to be about to mean this very widget.</param>
    public static T AsSpot<T>(this T widget, SpotName name, object? about = null) where T : Widget =>
        widget.AsSpot(name, sought => Equals(sought, about));

    /// <summary>For a widget that stands for a spot only now and then, or for more than one.</summary>
    public static T AsSpot<T>(this T widget, SpotName name, Predicate<object?> isMeant) where T : Widget =>
        widget.AsSpot(name, sought => isMeant(sought) ? Hole.Around(widget.Bounds) : null);

    /// <summary>For the rows of a list, each about its item. Goods are made anew whenever they are shown.</summary>
    /// <param name="itemOf">Finds the item if the spot is about more than that.</param>
    public static ItemList AsSpots(this ItemList list, SpotName name, Func<object?, Item?>? itemOf = null) =>
        list.AsSpot(name, about =>
        {
            var item = itemOf is not null ? itemOf(about)
                : about is ItemType goods ? list.Listed.FirstOrDefault(listed => listed.type == goods)
                : about as Item;
            return item is not null && list.PlaceOf(item) is { } row ? Hole.Around(row) : null;
        });

    /// <summary>For a widget in which many things stand.</summary>
    public static T AsSpot<T>(this T widget, SpotName name, Func<object?, Hole?> outline) where T : Widget
    {
        widget.AddComponent(new SpotMark(name, outline));
        return widget;
    }

    /// <summary>What leads to a spot that isn't on the screen. No way may lead back to where it has been.</summary>
    private static Spot? Before(Spot spot) => spot switch
    {
        (Approach or Attack or AutoAttack or Distance or Talk or Scan or Loot or Land or Connect, _) =>
            spot with { Name = InSpace },
        (Route or JumpAtOnce, _) => spot with { Name = SpotName.Star },
        (QuestRoute, _) => MessageGroups.IsEmpty(PlayerMsgType.Quest)
            ? new(Tab, JournalStates.Quests) : new(Messages, PlayerMsgType.Quest),
        (Tab, JournalStates) => new(BarButton, ScreenType.LOG),
        (SpotName.Star, _) => new(BarButton, ScreenType.GALAXY_MAP),
        (Chart, _) => new(BarButton, ScreenType.GALAXY_MAP),
        (Buy, _) or (Sell, ItemType) => spot with { Name = Ware },
        (Ware, var ware) => new(MarketGroup, GroupOf(ware)),
        (Sell or Fit or Drop or Pack, _) => spot with { Name = InHold },
        (InHold, var item) => new(ShipGroup, GroupOf(item)),
        (RepairAll, _) => new(ShipGroup, ToggleEquipGroups.Weapons),
        (ShipGroup, _) => new(BarButton, ScreenType.FIT),
        (MarketGroup, _) => new(BarButton, ScreenType.SHOP),
        (Upgrade, _) => spot with { Name = Feature },
        (Feature, _) => spot with { Name = Specialist },
        (Specialist or FitModule or HandIn, _) => spot with { Name = OnBench },
        (OnBench, var thing) => new(Tab, thing switch
        {
            UselessItem => ArmoryTab.Program,
            (MicroModule, _) => ArmoryTab.SetMicromodule,
            _ => ArmoryTab.UpgradeItem,
        }),
        (Tab, ArmoryTab) => new(BarButton, ScreenType.ARMORY),
        (RaiseSkill, _) => new(Tab, ScreenType.CHARACTER),
        (Tab, ScreenType screen) => new(BarButton, screen),
        (LoadProgram, _) => spot with { Name = SpotName.JammerProgram },
        (SpotName.JammerProgram or RepairJammer, _) => spot with { Name = Tab },
        (Tab, TechLevelStation) => spot with { Name = Connect },
        (RunProgram, _) => new(BattleProgram),
        (BattleProgram, _) => new(Programs),
        (SendProbe, _) => spot with { Name = Probe },
        (InSpace or NextDay or Programs, _) => new(TakeOff),
        (SpotName.Answer, _) => new(TalkAnew),
        (TakeOff or BarButton or Messages or TalkAnew or Probe or TakeFinds, _) => new(Back),
        _ => null,
    };

    /// <summary>Goods may be named by their kind.</summary>
    private static ToggleEquipGroups GroupOf(object? thing) =>
        Item.GetToggleEquipGroupByType(thing is Item item ? item.type : (ItemType)thing!);
}
