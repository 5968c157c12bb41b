namespace Vexils.World.Items.Exploring;

/// <summary>A probe that explores a planet day by day until nothing is left or it wears out.</summary>
public sealed class Explorer() : Equipment(ItemClass.Explorer, ItemType.Satellite)
{
    /// <summary>The row of the probe table that it was made from.</summary>
    public int explorerType;

    public Planet? planet;
    public int place;
    public float wear;
    public int waterSpeed;
    public int landSpeed;
    public int hillSpeed;

    /// <summary>The durability lost in a day of exploring.</summary>
    public float brokFactor;

    public bool idle;
    public int speed;
    public Player? player;

    public ExplorerType propType { get; set; }

    public float propDurability => duration / FullDuration;

    /// <summary>The days of exploring before it breaks.</summary>
    public int DaysOfWork => propBroken ? 0 : brokFactor > 0 ? (int)MathF.Ceiling(duration / brokFactor) : int.MaxValue;

    public bool propBroken => duration <= 0f;

    public int propSpeed => propBroken ? 0 : speed;

    public bool propIdle
    {
        get => idle;
        set => idle = value;
    }

    public void Init(int infoIndex, OwnerType owner, int rnd, ExplorerType type)
    {
        player = GameController.Instance.player;
        propType = type;
        explorerType = infoIndex;
        this.owner = owner;
        name = "";
        planet = null;
        place = 0;
        explotable = false;

        var data = ExplorerConfig.Instance.GetData(infoIndex);
        var growth = GameUtils.PortionInDiapason(Galaxy.Instance.techLevel, 3, 7, 1f, 1.5f);
        size = Maths.Round(data.Size / 2 + MyRnd.RndOut(0, data.Size, ref rnd) * growth);
        propCost = DrawPrice(data.Cost, ref rnd);
        wear = GameConst.Instance.StandartToInt(data.Wear, 1, 10, 30, rnd * 1732239877) * 0.1f;
        RestoreDuration();
        brokFactor = data.brokeFactor * (FullDuration / data.hp);
        speed = 1;
        idle = true;
        CalcFragility();
    }

    /// <summary>Works for a day and returns the space explored.</summary>
    public int ExplorePlanet()
    {
        if (propBroken)
        {
            idle = true;
            return 0;
        }

        propDuration -= brokFactor;
        if (propBroken)
            ServiceLocator.Get<IPlayerMessageService>().AddExploreNews(BrokenInPlanet());

        return speed;
    }

    public void TurnOn(Planet planet)
    {
        // A probe that was made with the galaxy is older than the player.
        player ??= GameController.Instance.player;
        player?.RemoveFromStorage(this, false);
        idle = false;
        this.planet = planet;
    }

    public void TurnOff()
    {
        if (!idle)
        {
            ServiceLocator.Get<IPlayerMessageService>().AddExploreNews(IdleInfo(), this);
            idle = true;
        }
    }

    public string IdleInfo() => "Items_Satellite_IdleInfo".Localize(
        "<Planet>", planet?.Name ?? "", "<Name>", propName, "<Size>", $"{size}");

    public string BrokenInPlanet() =>
        "Items_Satellite_BrokenInUse".Localize("<Planet>", planet?.Name ?? "", "<Name>", propName);

    public override string GetName() => $"Items_Satellite_{explorerType}_Name".Translate();

    public override string GetDescription() => $"Items_Satellite_{explorerType}_Text".Translate();

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref explorerType);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref planet);
        archive.Value(ref place);
        archive.Value(ref wear);
        archive.Value(ref waterSpeed);
        archive.Value(ref landSpeed);
        archive.Value(ref hillSpeed);
        archive.Value(ref brokFactor);
        if (archive.Version <= 4)
        {
            ReadOldEnding(archive);
            return;
        }

        archive.Value(ref idle);
        propType = archive.Value(propType);
        archive.Value(ref speed);
        archive.Ref(ref player);
    }

    private void ReadOldEnding(SaveArchive archive)
    {
        archive.Skip(2 * sizeof(float));
        archive.Value(ref speed);
        archive.Value(ref idle);
        archive.Ref(ref player);
        propType = archive.Value(propType);
    }

    private int DrawPrice(StandartCount grade, ref int rnd)
    {
        var galaxy = Galaxy.Instance;
        var price = Maths.Round(
            galaxy.StrToMoney(grade.ToString(), OwnerType.People) * MyRnd.RndFloatOut(1, 2, ref rnd));
        var surcharge = MyRnd.RndOut(150, 200, ref rnd) * GameUtils.PortionInDiapason(galaxy.techLevel, 3, 7, 1, 3)
            * GameUtils.PortionInDiapason(size, 10, 50, 2, 1) / galaxy.DifficultyInfo(DifficultyItem.dBalance).MoneyLow;
        return MyRnd.Round10(price + surcharge);
    }
}
