using Vexils.Game.Art.Views;

namespace Vexils.Game.Ui.Hud.Shortcuts;

/// <summary>
/// A partner's face, name and whereabouts. One who can't be seen from here is dimmed; one who is chosen can be called.
/// </summary>
public sealed class PartnerSlot : PennantButton
{
    private readonly StillView avatar;
    private readonly Label title = new StrongLabel { Width = Length.Fill };
    private readonly Label place = new NoteLabel(size: TextSize.Label) { Width = Length.Fill };

    public PartnerSlot(Character partner) : base(kind: PennantKind.Straight)
    {
        (character, Width, Height) = (partner, Length.Fill, 66);
        avatar = new StillView(Pictures.Of(partner)) { Width = Length.Fill, Height = Length.Fill };
        var frame = new Plate(Cloths.Patch) { Width = 46, Height = 57, Padding = 1, Items = [avatar] };
        var words = new Column { Width = Length.Fill, Anchor = Anchor.Left, Gap = -3, Items = [title, place] };
        Add(new Row { Width = Length.Fill, Anchor = Anchor.Left, Padding = (5, 0), Gap = 12, Items = [frame, words] });
        Actions = new Row
        {
            Width = Length.Fill, Gap = 6, IsActive = false,
            Items =
            [
                Action("UI_Target_Talk", Icon.Talk, () => Orders.SetOrderTalkToActor(partner)),
                Action("UI_Target_Scan", Icon.Scan, () => Orders.SetOrderScanCharacter(partner)),
            ],
        };
    }

    public Character character { get; }

    /// <summary>Stands below the slot while its partner is chosen.</summary>
    public Row Actions { get; }

    public void Show(Player player, bool isChosen)
    {
        bool isAway = character.CurrentStar != player.CurrentStar, isInSight = !isAway && !character.IsLanded();
        Actions.IsActive = isChosen && isInSight;
        title.Text = character.Name;
        place.Text = isAway ? "UI_ShortcutPanel_PartnerAway".Localize("<Star>", character.CurrentStar.name)
            : (isInSight ? "UI_ShortcutPanel_PartnerHere" : "UI_ShortcutPanel_PartnerLanded").Translate();
        Face.IsSelected = isChosen && isInSight;
        title.Colour = Face.IsSelected ? Palette.OnLight : isInSight ? Palette.Bone : Palette.Faint;
        place.Colour = Face.IsSelected ? Palette.NoteOnLight : Palette.Dim;
        avatar.Tint = isInSight ? Colour.White : Palette.Faint;
    }

    private static PennantButton Action(string key, Icon icon, Action click) => new(key.Translate(), icon)
    {
        Width = Length.Fill, Height = Sizes.SmallButtonHeight, Click = click,
    };
}
