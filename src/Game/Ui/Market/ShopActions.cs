using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Market;

/// <summary>
/// What can be done with a thing, and above it how much room the hold would have: after the button under the pointer,
/// or else after the golden one. Buttons that mean the same have the same place, whatever is for sale.
/// </summary>
public sealed class ShopActions : Column
{
    private const float MainHeight = 58, UsualHeight = 46, SmallHeight = 42;

    private readonly Player player = GameController.Instance.player!;
    private readonly Label room = new StrongLabel { Anchor = Anchor.Left };
    private readonly Label note = new NoteLabel(size: TextSize.Label) { Anchor = Anchor.Left };
    private readonly Column buttons = new() { Width = Length.Fill, Gap = Sizes.SmallGap };
    private (ShopAction Action, DeedButton Button)[] offers = [];

    /// <param name="showsRoom">A new hull changes more than the room, and its panel has none to spare.</param>
    public ShopActions(bool showsRoom = true)
    {
        (Width, Gap) = (Length.Fill, 10);
        if (showsRoom)
            buttons.Height = MainHeight + 2 * UsualHeight + SmallHeight + 4 * Sizes.SmallGap;
        Add(new Row
        {
            IsActive = showsRoom, Width = Length.Fill, Gap = 10,
            Items =
            [
                new NoteLabel("UI_Market_HoldAfter".Translate(), TextSize.Button) { Anchor = Anchor.Left }, room, note,
            ],
        }, buttons);
    }

    public void Show(params IEnumerable<ShopAction> actions)
    {
        offers = [.. actions.Select(action => (action, ButtonOf(action)))];
        buttons.Replace(offers.Where(offer => offer.Action.Weight != Weight.Small).Select(offer => offer.Button));
        buttons.Add(new Spacer(), new Row
        {
            Width = Length.Fill, Gap = Sizes.SmallGap,
            Items = offers.Where(offer => offer.Action.Weight == Weight.Small).Select(offer => offer.Button),
        });
    }

    protected override void Update()
    {
        if (offers.Length == 0)
            return;
        var action = offers.FirstOrDefault(offer => offer.Button.IsHovered).Action
            ?? offers.FirstOrDefault(offer => offer.Action.Weight == Weight.Main).Action ?? offers[0].Action;
        int free = player.ship.FreeSpace() + action.Room;
        string size = "UI_TopBar_Free".Localize("<Size>", Numbers.Grouped(player.ship.HullSize));
        room.Text = $"{Numbers.Grouped(free)} {size}";
        room.Colour = free < 0 ? Palette.Hostile : Palette.Bone;
        note.Text = action.Note;
    }

    /// <summary>No gold for what would leave the ship too heavy to take off.</summary>
    private DeedButton ButtonOf(ShopAction action)
    {
        bool isGold = action.Weight == Weight.Main && player.ship.FreeSpace() + action.Room >= 0;
        var button = new DeedButton(action.Text, action.Icon, action.Deed,
            () => (action.Ask ?? (deed => Orders.Do(deed)))(Counted(action)),
            isGold ? PennantKind.Gold : PennantKind.Plain)
        {
            Height = action.Weight switch { Weight.Main => MainHeight, Weight.Small => SmallHeight, _ => UsualHeight },
        };
        return action.Spot is { } spot ? button.AsSpot(spot.Name, spot.About) : button;
    }

    private static Deed Counted(ShopAction action)
    {
        var deed = action.Deed();
        return action.Event is not { } name ? deed
            : deed with { Happen = deed.Happen + (() => Front.Telemetry.LogEvent(name)) };
    }
}
