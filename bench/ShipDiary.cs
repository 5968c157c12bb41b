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

    /// <summary>The chance to win at the start of each attack that the ship made.</summary>
    public List<float> Odds { get; } = [];

    /// <summary>The same, added up over all who were after that target.</summary>
    public List<float> JointOdds { get; } = [];

    /// <summary>Where the ship was last seen, doing what and against whom.</summary>
    public string LastSeen { get; private set; } = "";

    /// <summary>What each cargo would fetch at its market, as a share of its price where it was loaded.</summary>
    public List<float> Margins { get; } = [];

    public void Observe()
    {
        GlobalTask? goal = actor.brain?.globalTask;
        string doing = goal?.GetType().Name.Replace("Task", "") ?? (actor.IsLanded() ? "Docked" : "Idle");

        daysStill = actor.inSpace && actor.Position == lastPlace ? daysStill + 1 : 0;
        daysDamaged = actor.HPPercent < 50 ? daysDamaged + 1 : 0;
        LongestStill = Math.Max(LongestStill, daysStill);
        LongestDamaged = Math.Max(LongestDamaged, daysDamaged);
        lastPlace = actor.Position;
        NoteFight(goal);
        if (goal is TradeTask trade && Doings.LastOrDefault() != doing)
            NoteCargo(trade.planet);

        Doings.Add(doing);
        StarStatus status = actor.CurrentStar.status;
        LastSeen = $"{doing}/{(status.battle ? "battle" : status.owners)}/{actor.GetEnemy()?.shipType}";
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
            JointOdds.Add(actor.CurrentStar.allActorsList
                .Where(other => other.GetOrderObject() == target).Sum(other => other.ChanceToWin(target)));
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
