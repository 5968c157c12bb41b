using Vexils.Game.Art.Views;
using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Hud.Overlay;
using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Talks;

/// <summary>
/// Something to say. An offer also shows what it is about and what that does; what can't be had stays readable, and
/// tells why.
/// </summary>
public sealed class AnswerButton : PennantButton
{
    public const float LineHeight = 50;

    private const float FigureWidth = 136;

    private readonly string? reason;

    public AnswerButton(Answer answer, int number, Action<Answer> choose) : base(answer.text)
    {
        (Answer, Width, Height) = (answer, Length.Fill, LineHeight);
        (reason, Click) = (answer.WhyNot(), () => choose(answer));
        Shortcut = number < 10 ? Key.D0 + number : Key.None;
        this.AsSpot(SpotName.Answer,
            about => about?.Equals(answer.key) == true || about?.Equals(answer.Subject) == true);
        string? details = answer.Details ?? (answer.Subject as Item)?.propFullDescription;
        (Hint, IsEnabled) = (reason, reason is null && answer.ValidAction());
        Face.Kind = answer.IsMain ? PennantKind.Gold : PennantKind.Plain;
        Face.Style = Fonts.Strong(TextSize.Value);
        Face.ShowsKey = false;
        if (answer.Subject is { } subject)
            Face.Emblem = Sign(subject);
        Face.Emblem = new TitleLabel(number < 10 ? $"{number}" : "", TitleSize.Small, Colour)
        {
            Width = 22, Anchor = Anchor.Left,
        };
        if (details is not null)
        {
            (Face.Note, Face.WrapsNote) = (details, true);
            (Height, MinHeight) = (Length.Auto, LineHeight + 12);
        }

        Face.End = End();
    }

    public Answer Answer { get; }

    /// <summary>It has become possible since it was made, or impossible.</summary>
    public bool IsOutdated => Answer.WhyNot() != reason;

    /// <summary>Chosen with the arrows, not yet said.</summary>
    public bool IsLit
    {
        set => Face.IsSelected = value;
    }

    private Colour Colour => Answer.IsMain && IsEnabled ? Palette.OnLight : Palette.Dim;

    public static Label Heading(string text) =>
        new NoteLabel(text, TextSize.Label) { Width = FigureWidth, Align = Anchor.Right };

    protected override bool OnClick(Vector2 point)
    {
        if (reason is not null)
            UIManager.Instance.ShowPopupMessage(MessagePopup.NEGATIVE, reason);
        return base.OnClick(point);
    }

    /// <summary>A closer look at whoever the answer names.</summary>
    protected override bool OnRightClick(Vector2 point) =>
        Answer.Subject is Character pilot
        && Orders.SetOrderScanCharacter(pilot);

    private static Widget Sign(object subject) => subject switch
    {
        Character pilot => new StillView(Pictures.Of(pilot)) { Width = 42, Height = 46, Anchor = Anchor.Left },
        Item item => new StillView(Pictures.Of(item)) { Width = 44, Height = 44, Anchor = Anchor.Left },
        ItemType kind => new IconPatch(IconResolver.GetItemTypeIcon(kind), 46) { Anchor = Anchor.Left },
        _ => new IconPatch(SignOf(subject), 46) { Anchor = Anchor.Left },
    };

    private static Icon SignOf(object subject) => subject switch
    {
        ProgramType program => SignIcons.Of(program),
        Illness illness => IllnessConfig.Instance.IsStimulant(illness) ? Icon.Medicine : Icon.Illness,
        RurerSeries series => Icons.ChargeOf(IconResolver.GetFlag(series)),
        _ => Icon.Talk,
    };

    private Row End()
    {
        var end = new Row { Gap = 14, Anchor = Anchor.Left };
        if (Answer.Amount is { } amount)
            end.Add(new PlainLabel(amount, TextSize.Row, Colour) { Anchor = Anchor.Left });
        foreach (var figure in Answer.Figures)
            end.Add(new StrongLabel(Numbers.Grouped(figure), TextSize.Value, IsEnabled ? Palette.Bone : Palette.Faint)
            {
                Width = FigureWidth - end.Gap, Align = Anchor.Right, Anchor = Anchor.Left,
            });
        if (Answer.Note is { } note)
            end.Add(new PlainLabel(note, TextSize.Row, Colour) { Anchor = Anchor.Left });
        if (Answer.Figures.Length == 0 && Answer.Deed is { Price: var price } && price != default)
            end.Add(new PriceView { Price = price, IsOnLight = Answer.IsMain && IsEnabled, IsFaint = !IsEnabled });
        return end;
    }
}
