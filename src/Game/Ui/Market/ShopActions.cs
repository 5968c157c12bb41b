using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Market;

/// <summary>
/// What can be done with a thing, and above it how much room the hold would have: after the button under the pointer,
/// or else after the first one.
/// </summary>
public sealed class ShopActions : Column
{
    private readonly Player player = GameController.Instance.player!;
    private readonly Label room = new StrongLabel { Anchor = Anchor.Left };
    private readonly Label note = new NoteLabel(size: TextSize.Label) { Anchor = Anchor.Left };
    private readonly Column buttons = new() { Width = Length.Fill, Gap = Sizes.SmallGap };
    private (ShopAction Action, DeedButton Button)[] offers = [];

    /// <param name="showsRoom">A new hull changes more than the room.</param>
    public ShopActions(bool showsRoom = true)
    {
        (Width, Gap) = (Length.Fill, 10);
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
        buttons.Add(new Row
        {
            Width = Length.Fill, Gap = Sizes.SmallGap,
            Items = offers.Where(offer => offer.Action.Weight == Weight.Small).Select(offer => offer.Button),
        });
    }

    protected override void Update()
    {
        if (offers.Length == 0)
            return;
        var (action, _) = Array.Find(offers, offer => offer.Button.IsHovered) is { Button: not null } hovered
            ? hovered : offers[0];
        int free = player.ship.FreeSpace() + action.Room;
        string size = "UI_TopBar_Free".Localize("<Size>", Numbers.Grouped(player.ship.HullSize));
        room.Text = $"{Numbers.Grouped(free)} {size}";
        room.Colour = free < 0 ? Palette.Hostile : Palette.Bone;
        note.Text = action.Note;
    }

    private static DeedButton ButtonOf(ShopAction action)
    {
        var button = new DeedButton(action.Text, action.Icon, action.Deed,
            () => (action.Ask ?? (deed => Orders.Do(deed)))(Counted(action)),
            action.Weight == Weight.Main ? PennantKind.Gold : PennantKind.Plain)
        {
            Height = action.Weight switch { Weight.Main => 58, Weight.Small => 42, _ => 46 },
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
