using Vexils.Game.Space;
using Vexils.Game.Space.Viewing;
using Vexils.Game.Ui.Hud.Overlay;

namespace Vexils.Game.Ui.Hud.Shortcuts;

/// <summary>The player's partners. Their faces lead the camera to them.</summary>
public sealed class UIPartnersPanel : SidePanel
{
    private const int PARTNER_HIGHLIGHTING_TIME_IN_SECONDS = 5;

    private readonly PennantButton allPartners = new("", Icon.Partner) { Width = Length.Fill };
    private readonly PennantButton orderAll = new("", Icon.Talk)
    {
        Width = Length.Fill, Height = Sizes.SmallButtonHeight, IsActive = false,
        Click = () => Orders.OrderAllPartners(),
    };
    private readonly Column partnersTable = new() { Width = Length.Fill, Gap = 6 };
    private List<PartnerSlot> partnerSlots = [];
    private Character? currentPartner;
    private bool areAllChosen;

    public UIPartnersPanel(Player player) : base(player, "UI_ShortcutPanel_Partners")
    {
        allPartners.Click = ShowAllPartners;
        Rows.Add(partnersTable, allPartners, orderAll);
    }

    protected override bool IsEmpty => partnerSlots.Count == 0;

    public PartnerSlot? GetSlotByActor(Character partner) => partnerSlots.Find(slot => slot.character == partner);

    protected override void Forget() => (currentPartner, areAllChosen) = (null, false);

    protected override void Read()
    {
        var partners = Player.PartnersArray().Select(partnership => partnership.slave).ToList();
        if (!partners.SequenceEqual(partnerSlots.Select(slot => slot.character)))
        {
            partnerSlots = partners.ConvertAll(
                partner => new PartnerSlot(partner) { Click = () => SetPartnerCallback(partner) });
            partnersTable.Replace(partnerSlots.SelectMany(slot => new Widget[] { slot, slot.Actions }));
        }

        foreach (var slot in partnerSlots)
            slot.Show(Player, slot.character == currentPartner);
        (allPartners.IsActive, allPartners.Face.Text) =
            (partners.Count > 1, "UI_ShortcutPanel_PartnersAll".Translate());
        (orderAll.IsActive, orderAll.Face.Text) =
            (areAllChosen && partners.Count > 1, "UI_ShortcutPanel_PartnersTalk".Translate());
        Pennant.Show(Icon.Partner, $"{partners.Count}");
        Say(IsEmpty ? "UI_ShortcutPanel_PartnersEmpty".Translate() : "");
    }

    private static void Warn(string key) => UIManager.Instance.ShowPopupMessage(MessagePopup.NEGATIVE, key.Translate());

    private void SetPartnerCallback(Character partner)
    {
        if (!Orders.CanSetDecision(verbose: true))
            return;

        if (partner.CurrentStar != Player.CurrentStar)
            Warn("UI_ShortCutPanel_Warning_PartnerOutOfSystem");
        else if (partner.IsLanded())
            Warn("UI_ShortCutPanel_Warning_PartnerIsLanded");
        else
            OnSetCamera(partner);
    }

    private void OnSetCamera(Character partner)
    {
        (currentPartner, areAllChosen) = (partner, false);
        UpdatePanel();
        UISpace.Instance?.Highlight([partner], PARTNER_HIGHLIGHTING_TIME_IN_SECONDS);
        if (TheMovie.Instance.FindMovieObject(partner) is { } visual)
            SpaceCameraController.Instance?.SetFollowTarget(visual.gameObject);
    }

    private void ShowAllPartners()
    {
        (currentPartner, areAllChosen) = (null, true);
        UpdatePanel();
        UISpace.Instance?.Highlight(partnerSlots.Select(slot => slot.character), PARTNER_HIGHLIGHTING_TIME_IN_SECONDS);
        if (SpaceCameraController.Instance is { IsFarView: false } eye)
            eye.SwitchMinimap();
    }
}
