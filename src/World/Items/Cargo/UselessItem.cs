namespace Vexils.World.Items.Cargo;

/// <summary>Cargo without a function aboard: things for research, things for quests, remains of dominators.</summary>
public sealed class UselessItem() : Equipment(ItemClass.UselessItem, ItemType.UselessItem)
{
    private const string AnyRemains = "Remains";
    private const string RemainsPrefix = "Remains_";
    private const int RemainsDraws = 20;

    public bool isQuestItem;

    public UselessItem(string sysName, RurerSeries series, int arnd) : this() => Init(sysName, series, arnd);

    /// <summary>Whoever is asked to carry it has been told the size of its kind, and found room for that.</summary>
    public UselessItem(string sysName, bool isQuestItem) : this(sysName, RurerSeries.Ravuvu, 0)
    {
        this.isQuestItem = isQuestItem;
        if (isQuestItem)
            size = UselessItemsConfig.Instance.Get(sysName).size;
    }

    private bool NamedAsRemains => sysName?.StartsWith(RemainsPrefix, StringComparison.Ordinal) == true;

    public void Init(string sys, RurerSeries series, int arnd)
    {
        FDS = series;
        sysName = sys == AnyRemains ? DrawRemains(series, arnd) : sys;
        var info = UselessItemsConfig.Instance.Get(sysName);
        owner = NamedAsRemains ? OwnerType.Rurer : info.owner.FirstOrDefault(OwnerType.None);

        var galaxy = Galaxy.Instance;
        var growth = GameUtils.PortionInDiapason(galaxy.techLevel, 3, 7, 0.5f, 3f);
        size = Math.Max(1, Maths.Round(info.size + growth * OwnAmount((0, info.size), 71621723)));

        var grade = galaxy.StrToMoney(info.cost.ToString(), OwnerType.People);
        var price = Maths.Round(grade * OwnShare((0.5f, 1.2f), 13567157));
        var surcharge = GameUtils.PortionInDiapason(size, 10, 100, 1, 6) * (growth * OwnAmount((150, 200), 13567157));
        propCost = MyRnd.Round10(price + galaxy.DifficultyInfo(DifficultyItem.dBalance).Money * surcharge);
        RestoreDuration();
        CalcFragility();
    }

    public void SetQuestFlag(bool value) => isQuestItem = value;

    public bool IsDomicRemains() => owner == OwnerType.Rurer && NamedAsRemains;

    public int GetRemainsNumber() =>
        NamedAsRemains && int.TryParse(sysName.AsSpan(RemainsPrefix.Length), out var number) ? number : -1;

    public override string GetName() => $"UselessItems_{sysName}_Name".Translate();

    public override string GetDescription() => $"UselessItems_{sysName}_Text".Translate();

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.WideBool(ref isQuestItem);
    }

    private static string DrawRemains(RurerSeries series, int seed)
    {
        var drawn = "";
        for (var draw = 0; draw < RemainsDraws; draw++, seed++)
        {
            drawn = RemainsPrefix + MyRnd.RndOut(0, RurerConfig.Instance.RemainsCount, ref seed);
            if (UselessItemsConfig.Instance.Get(drawn).rurerSeries.Contains(series))
                break;
        }

        return drawn;
    }
}
