using Vexils.Game.Art.Stages;
using Vexils.Game.Art.Views;

namespace Vexils.Game.Ui.Hud.Targets;

/// <summary>
/// What a thing in space is, how it is, and what can be done about it. Always in this order: its face or mark with
/// its name, its hull, the facts, then the orders.
/// </summary>
public abstract class TargetPanel : Panel
{
    /// <summary>The highest relation at which a panel warns of an enemy.</summary>
    private const int WarningRelation = 10;

    private readonly Row head = new() { Width = Length.Fill, Gap = 14, Margin = (4, 0), MinHeight = 64 };

    protected TargetPanel()
    {
        (Width, Padding, Gap) = (352, (12, 16, 12, 24), Sizes.SmallGap);
        Add(head, Details, Actions);
    }

    public Column Details { get; } = new() { Width = Length.Fill, Gap = 2, Margin = (6, 0) };

    public UITargetActions Actions { get; } = new();

    protected static Player Player => GameController.Instance.player!;

    protected static bool IsEnemy(int? relation) => relation <= WarningRelation;

    protected static Colour RodOf(Owner? flag, int? relation = null) =>
        IsEnemy(relation) ? Palette.Hostile : flag is { } owner ? Palette.Of(owner) : Palette.Neutral;

    protected IconPatch Mark(Icon icon) => new(icon, 56, Rod) { Anchor = Anchor.Left };

    protected Plate Face(Still portrait) => new(Cloths.Patch with { Border = Rod.Fade(.8f) })
    {
        Width = 56, Height = 69, Padding = 2,
        Items = [new StillView(portrait) { Width = Length.Fill, Height = Length.Fill }],
    };

    /// <param name="isPrey">Somebody pays for its end, and that counts for more than what it thinks.</param>
    protected void SetHead(
        Widget emblem, string name, string kind, Owner? flag = null, int? relation = null, bool isPrey = false)
    {
        var words = new Column
        {
            Width = Length.Fill, Anchor = Anchor.Left,
            Items =
            [
                new TitleLabel(name, TitleSize.Small) { Width = Length.Fill, Wraps = true, Margin = (0, 0, 0, 2) },
                new NoteLabel(kind, TextSize.Label) { Width = Length.Fill, Wraps = true },
            ],
        };
        if (isPrey)
        {
            words.Add(new StrongLabel("UI_Target_Prey".Translate(), TextSize.Label, Palette.Warning));
        }
        else if (relation is { } percent)
        {
            words.Add(new StrongLabel(
                LocalizationManager.GetRelationsName(percent), TextSize.Label, Attitudes.ColourOf(percent)));
        }

        head.Add(emblem, words);
        if (flag is not null)
            head.Add(new FlagView(flag, 28) { Anchor = Anchor.BottomRight, Y = -3 });
    }

    /// <summary>In the place of a flag.</summary>
    protected void AddSign(Icon icon) => head.Add(new IconView(icon, 26, Rod) { Anchor = Anchor.BottomRight });

    /// <summary>Says so, if the thing is too far away to be told about.</summary>
    protected bool IsOnRadar(ITargetObject target)
    {
        if (target == Player || Player.IsEnoughRadar(target))
            return true;
        Details.Add(new Paragraph(
            Player.ExplainRadar("UI_Target_BeyondRadar").Translate(), TextSize.Label, Palette.Warning));
        return false;
    }

    protected void AddHull(int hitPoints, int size) => Details.Add(new Row
    {
        Width = Length.Fill, Gap = 10,
        Items =
        [
            new NoteLabel("UI_Target_Hull".Translate(), TextSize.Label),
            new Meter { Value = (float)hitPoints / size, Height = 9 },
            new StrongLabel($"{Numbers.Grouped(hitPoints)} / {Numbers.Grouped(size)}", TextSize.Label),
        ],
    });

    /// <summary>Short facts, side by side.</summary>
    protected void AddFacts(params (string Key, string Value)[] facts) => Details.Add(new Row
    {
        Width = Length.Fill,
        Items = facts.Select(fact => new Row
        {
            Width = Length.Fill, Gap = Sizes.SmallGap,
            Items = [new NoteLabel(fact.Key.Translate(), TextSize.Label), new StrongLabel(fact.Value, TextSize.Label)],
        }),
    });

    /// <summary>A fact that has a line to itself.</summary>
    protected Fact AddFact(string key, string value) =>
        Details.AddChild(new Fact(key.Translate(), value, TextSize.Label));

    protected static string Percents(float share) =>
        "UI_Unit_Percent".Localize("<Count>", $"{Maths.Round(share * 100)}");
}
