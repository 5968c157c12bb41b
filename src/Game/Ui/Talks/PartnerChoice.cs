using Vexils.Game.Art.Views;

namespace Vexils.Game.Ui.Talks;

/// <summary>
/// The faces of the player's partners, and after the last one all of them. Only who is here can be called.
/// </summary>
public sealed class PartnerChoice : Row
{
    private const float FaceWidth = 58, FaceHeight = 72;

    private readonly Player player;
    private readonly List<Character?> choices;
    private readonly int current;

    /// <param name="spokenTo">None when it is all of them.</param>
    public PartnerChoice(Player player, Character? spokenTo)
    {
        this.player = player;
        choices = [.. player.PartnersArray().Select(partnership => partnership.slave), null];
        current = choices.IndexOf(spokenTo);
        (Gap, Anchor) = (10, Anchor.Left);
        if (choices.Count < 3)
            return;

        Add(Arrow(Icon.Back, -1));
        foreach (var partner in choices)
            Add(Choice(partner));
        Add(Arrow(Icon.Forward, 1));
    }

    /// <summary>Turns to the next who can be called. False where there is only one.</summary>
    public bool Step(int way)
    {
        if (choices.Count < 3)
            return false;
        int next = current;
        do next = (next + way + choices.Count) % choices.Count;
        while (!IsHere(choices[next]));
        Call(choices[next]);
        return true;
    }

    private bool IsHere(Character? partner) =>
        partner is null || (partner.CurrentStar == player.CurrentStar && !partner.IsLanded());

    private void Call(Character? partner)
    {
        if (choices.IndexOf(partner) != current)
            GameScreens.Instance.Show(new SpaceTalk(new CharacterDialog(partner)));
    }

    private PennantButton Arrow(Icon icon, int way) =>
        new("", icon, PennantKind.Straight) { Width = 40, Height = FaceHeight, Click = () => Step(way) };

    private PennantButton Choice(Character? partner)
    {
        var button = new PennantButton("", partner is null ? Icon.Partner : null, PennantKind.Straight)
        {
            Width = FaceWidth, Height = FaceHeight, IsEnabled = IsHere(partner), Click = () => Call(partner),
            Hint = partner?.Name ?? "UI_SpaceTalk_AllPArtners".Translate(),
        };
        button.Face.IsSelected = partner == choices[current];
        if (partner is not null)
        {
            button.Add(new StillView(Pictures.Of(partner))
            {
                Width = FaceWidth - 6, Height = FaceHeight - 6, Anchor = Anchor.Centre,
                Tint = IsHere(partner) ? Colour.White : Palette.Faint,
            });
        }

        return button;
    }
}
