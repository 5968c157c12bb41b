namespace Vexils.Bench;

/// <summary>What one ship was seen to do, looked at once a day.</summary>
internal sealed class ShipDiary(Character actor)
{
    private Vector2 lastPlace;
    private int daysStill;
    private int daysDamaged;
    private Character? lastTarget;

    public Character Actor => actor;
    public string Kind { get; } = actor.owner == OwnerType.PirateClan ? $"Clan{actor.shipType}" : $"{actor.shipType}";
    public List<string> Doings { get; } = [];
    public List<string> Lines { get; } = [];
    public int LongestStill { get; private set; }
    public int LongestDamaged { get; private set; }

    /// <summary>The chance to win at the start of each fight that the ship picked.</summary>
    public List<float> Odds { get; } = [];

    /// <summary>What each cargo would fetch at its market, as a share of its price where it was loaded.</summary>
    public List<float> Margins { get; } = [];

    public void Observe()
    {
        GlobalTask? goal = actor.brain?.globalTask;
        string doing = goal?.GetType().Name.Replace("Task", "") ?? (actor.IsLanded() ? "Docked" : "Idle");

        // A ship without a goal rests while nobody watches; that is thrift, not a fault.
        bool shouldMove = goal is not null || actor.ship.dSpeed() == 0 || Sight.IsVisible(actor);
        daysStill = shouldMove && actor.inSpace && actor.Position == lastPlace ? daysStill + 1 : 0;
        daysDamaged = actor.HPPercent < 50 ? daysDamaged + 1 : 0;
        LongestStill = Math.Max(LongestStill, daysStill);
        LongestDamaged = Math.Max(LongestDamaged, daysDamaged);
        lastPlace = actor.Position;
        NoteFight(goal);
        if (goal is TradeTask trade && Doings.LastOrDefault() != doing)
        {
            NoteCargo(trade.planet);
        }

        Doings.Add(doing);
        string place = actor.port?.Name ?? $"{actor.Position:F1}";
        Lines.Add($"{Galaxy.Instance.turn,5} {actor.CurrentStar.name,-12} {place,-16} {doing,-10}"
            + $" {NameOf(goal?.OrderObject),-28} hull {actor.HPPercent,3} room {actor.ship.FreeSpace(),4}"
            + $" money {actor.money,7}{(actor.inFear ? " afraid" : "")}{(actor.IsAttacking() ? " fires" : "")}");
    }

    private static string NameOf(object? thing) => thing switch
    {
        Character other => $"{other.shipType} {other.Name}{(other.IsLanded() ? " (landed)" : "")}",
        Planet planet => planet.Name,
        Star star => star.name,
        _ => "",
    };

    private void NoteFight(GlobalTask? goal)
    {
        var target = goal is AttackTask or RobberyTask ? goal.OrderObject as Character : null;
        if (target is { isAlive: true } && target != lastTarget)
        {
            Odds.Add(actor.ChanceToWin(target));
        }

        lastTarget = target;
    }

    private void NoteCargo(Planet market)
    {
        for (ItemType kind = ItemType.Food; kind <= ItemType.Narcotics; kind++)
        {
            if (actor.ship.GetGoods(kind).count > 0)
            {
                float cost = actor.ShopGoodsPurchasePrice(kind, actor.port ?? actor.prevPort);
                Margins.Add(actor.ShopGoodsSellPrice(kind, market) / cost);
            }
        }
    }
}
