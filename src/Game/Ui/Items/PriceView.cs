namespace Vexils.Game.Ui.Items;

/// <summary>What something costs or brings: each sum after the sign of its currency.</summary>
public sealed class PriceView : Row
{
    private readonly Label credits = new StrongLabel { Anchor = Anchor.Left };
    private readonly Label cubits = new StrongLabel { Anchor = Anchor.Left };
    private readonly Label nodes = new StrongLabel { Anchor = Anchor.Left };
    private readonly Label or = new StrongLabel("UI_Price_Or".Translate(), colour: Palette.Dim)
    {
        Anchor = Anchor.Left, IsActive = false,
    };

    private readonly IconView nodeSign = new(Icon.Nodes, 19, Palette.Nodes);
    private readonly IconView creditSign = new(Icon.Credits, 19, Palette.Credits);
    private readonly IconView cubitSign = new(Icon.Cubits, 19, Palette.Cubits);

    public PriceView()
    {
        (Gap, Anchor) = (6, Anchor.Left);
        cubitSign.Margin = (8, 0, 0, 0);
        Add(creditSign, credits, or, cubitSign, cubits, nodeSign, nodes);
    }

    public Price Price
    {
        get;
        set
        {
            if (value == field)
                return;

            field = value;
            (credits.Text, cubits.Text, nodes.Text) = (Sum(value.Credits), Sum(value.Cubits), Sum(value.Nodes));
        }
    }

    /// <summary>Either the credits or the cubits are paid, not both.</summary>
    public bool IsChoice { get => or.IsActive; init => or.IsActive = value; }

    /// <summary>On gold and on chosen cloth.</summary>
    public bool IsOnLight { get; set; }

    public bool IsFaint { get; set; }

    protected override void Update()
    {
        var player = GameController.Instance.player;
        Show(credits, creditSign, Price.Credits, Palette.Credits, Price.Credits > player?.propMoney);
        Show(cubits, cubitSign, Price.Cubits, Palette.Cubits, Price.Cubits > player?.propPlatinum);
        Show(nodes, nodeSign, Price.Nodes, Palette.Nodes,
            player is not null && Price.Nodes > 0 && Price.Nodes > Price.NodesAtHand(player));
    }

    private static string Sum(int sum) => sum < 0 ? $"+{Numbers.Grouped(-sum)}" : Numbers.Grouped(sum);

    private void Show(Label label, IconView sign, int sum, Colour colour, bool isTooDear)
    {
        label.IsActive = sign.IsActive = sum != 0;
        label.Colour = isTooDear ? IsOnLight ? Palette.LossOnLight : Palette.Hostile
            : IsOnLight ? Palette.OnLight
            : IsFaint ? Palette.Faint
            : sum < 0 ? Palette.Friendly
            : Palette.Bone;
        sign.Colour = IsOnLight ? Palette.OnLight : IsFaint ? Palette.Faint : colour;
    }
}
