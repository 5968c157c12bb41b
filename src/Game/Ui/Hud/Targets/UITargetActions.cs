using Vexils.Game.Space.Hand;
using Vexils.Game.Ui.GalaxyMap;
using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Ui.Hud.Targets;

/// <summary>The orders about one thing in space: the gold one first, hostile ones last.</summary>
public sealed partial class UITargetActions : Column
{
    private const float ButtonGap = 6;

    public UITargetActions() => (Width, Gap, IsActive) = (Length.Fill, ButtonGap, false);

    private static Player Player => GameController.Instance.player!;

    /// <summary>Gold for the first order of the panel.</summary>
    private PennantKind Next => IsActive ? PennantKind.Plain : PennantKind.Gold;

    /// <summary>What the guide leads to is the gold order, and the only one.</summary>
    protected override void Update()
    {
        if (Guide.Instance.Found?.Widget is not PennantButton { Face.Kind: not PennantKind.Gold } order
            || !order.IsWithin(this))
            return;
        foreach (var other in GetAllBelow<PennantButton>().Where(IsGold))
            other.Face.Kind = PennantKind.Plain;
        order.Face.Kind = PennantKind.Gold;
    }

    protected override bool OnKey(Key key)
    {
        if (key != Key.Enter || GetAllBelow<PennantButton>().FirstOrDefault(IsGold) is not { } next)
            return false;
        next.Press();
        return true;
    }

    public void ShowForShip(Character actor, bool isEnemy)
    {
        if (isEnemy)
            AddAttack(actor, PennantKind.Gold, AutoAttack(actor, "UI_Target_Auto", PennantKind.Plain));
        var distance = Order("UI_Target_Distance", Icon.Distance, () => Orders.SetOrderFollow(actor, FollowType.Max));
        distance.Hint = "UI_Target_TipDistance".Translate();
        var approach = Order(
            "UI_Target_Approach", Icon.Approach, () => Orders.SetOrderFollow(actor, FollowType.Approach), Next);
        AddRow(approach.AsSpot(SpotName.Approach, actor), distance.AsSpot(SpotName.Distance, actor));
        var talk = new OrderButton("UI_Target_Talk", Icon.Talk, () => Orders.SetOrderTalkToActor(actor))
        {
            Obstacle = Orders.WhyNoTalk(actor),
        };
        if (actor is Rurer kling && !actor.IsRurerBoss())
            talk.Hint ??= kling.WhyNoWords(Player)
                ?? "UI_Target_TipIntercom".Localize("<Count>", $"{Player.GetProgramCount(ProgramType.Intercom)}");
        AddRow(
            talk.AsSpot(SpotName.Talk, actor),
            Order("UI_Target_Scan", Icon.Scan, () => Orders.SetOrderScanCharacter(actor)).AsSpot(SpotName.Scan, actor));
        if (!isEnemy)
            AddAttack(actor, PennantKind.Hostile, AutoAttack(actor, "UI_Target_Auto", PennantKind.Hostile));
    }

    public void ShowForPlanet(Planet planet)
    {
        if (planet.IsLandingAllowed(Player))
            AddRow(Land(planet));
        AddRow(Approach(planet, planet.Position));
    }

    public void ShowForStation(SpaceBase station)
    {
        if (station.IsLandingAllowed(Player))
            AddRow(Land(station));
        AddRow(Approach(station, station.Position), AutoAttack(station, "Attack_Key", PennantKind.Hostile));
    }

    public void ShowForModule(TechLevelStation station)
    {
        var connect = Order(station.isAlive ? "UI_Target_Enter" : "UI_Target_Connect", Icon.Program,
            () => Orders.SetOrderConnectToTechLevelStation(station), Next);
        if (!station.isAlive)
            connect.Click = () => AskToConnect(station);
        AddRow(connect.AsSpot(SpotName.Connect, station),
            Explanation("UI_ActivateTechLevelStation", "TechLevelStationDescription", Icon.Beacon));
        AddRow(Approach(station, station.Position));
    }

    public void ShowForBlackHole(BlackHole hole)
    {
        if (hole.Type == BlackHole.Ordinary)
            AddRow(FlyThrough(hole));
    }

    public void ShowForAsteroid(Asteroid asteroid) => AddAttack(asteroid, PennantKind.Gold, null);

    public void ShowForContainer(SpaceContainer container)
    {
        var loot = Order("UI_Target_Loot", Icon.Loot, () =>
            Orders.SetOrderTakeDrop(container, withMove: true), Next);
        (loot.Face.IsSelected, loot.Hint) = (Player.GoingToTakeItem(container), "UI_Target_TipLoot".Translate());
        loot.AsSpot(SpotName.Loot, container);
        if (container.item is { } item && !Orders.CanLift(item))
        {
            string why = Player.ship.CargoHook is not null ? "UI_Target_TipOvercap"
                : Player.ship.SlotCount(SlotType.CargoHook) > 0 ? "UI_Target_TipNoHook"
                : "UI_Target_TipNoHookMount";
            string reason = why.Localize("<Size>", $"{item.GetSize()}",
                "<Free>", $"{Math.Max(0, Player.ship.FreeSpace())}",
                "<Power>", $"{Player.ship.CalculateCargohookPowerSelf()}");
            Add(new Paragraph(reason, TextSize.Label, Palette.Warning) { Margin = (6, 0, 6, 4) });
            loot.Hint = null;
            loot.SetCost(IAPManager.GetPremiumItemPrice(IAPManager.OverweightPickUp, GameCurrency.CUBITS_REAL));
            AddRow(loot);
            AddRow(LootAll(container));
        }
        else
        {
            AddRow(loot, LootAll(container));
        }

        AddRow(Approach(container, container.Position), Attack(container, PennantKind.Hostile));
        AddWeaponsMenu();
    }

    /// <summary>Beyond the radar nobody knows what else drifts about; there the button says so.</summary>
    private static OrderButton? LootAll(SpaceContainer container)
    {
        bool isFar = !Player.IsEnoughRadar(container);
        int others = Player.ship.CargoHook is null ? 0
            : isFar ? container.CurrentStar.itemsDrop.Count - 1
            : Orders.FindLoot().Count(other => other != container);
        return others == 0 ? null : new OrderButton("UI_Target_LootAll", Icon.Hold, Orders.SetOrderTakeAll)
        {
            Hint = "UI_Target_TipLootAll".Translate(),
            Obstacle = isFar ? Player.ExplainRadar("UI_Target_LootAllFar").Translate() : null,
        };
    }

    public void ShowArtefacts()
    {
        if (Player.HavePortal())
            AddArtefact("UI_Target_OpenBlackHole", Icon.BlackHole, "ArtBlackHole", Orders.CreateBlackHole);
        if (Player.HaveBomb())
            AddArtefact("UI_Target_DropBomb", Icon.Bomb, "ArtBomb", Orders.DropBomb);
        if (Player.HaveBeacon())
            AddArtefact("UI_Target_CallBeacon", Icon.Beacon, "ArtTransmitter", Orders.ActivateTransmitter);
        if (Player.HaveZavudidozozi())
            AddArtefact("UI_Target_ReleaseZavu", Icon.Mender, "ArtZavudidozozi", Orders.ActivateZavudidozozi);
    }

    private static bool IsGold(PennantButton button) => button.Face.Kind == PennantKind.Gold;

    private static PennantButton Pennant(string text, Icon icon, PennantKind kind) =>
        new(text, icon, kind) { Width = Length.Fill, Height = Sizes.SmallButtonHeight };

    private static PennantButton Order(string key, Icon icon, Func<bool> give, PennantKind kind = PennantKind.Plain) =>
        new OrderButton(key, icon, give, kind);

    private static HelpButton Explanation(string titleKey, string textKey, Icon icon) =>
        new(() => UIManager.Instance.ShowInfoWindow(titleKey.Translate(), textKey.Translate(), icon))
    {
        Hint = textKey.Translate(),
    };

    /// <summary>Whoever has no cubits should know before paying that the repair will take some.</summary>
    private static void AskToConnect(TechLevelStation station) => UIManager.Instance.ShowWindow(new UIBuyPremiumItem(
        "UI_ActivateTechLevelStation_Header".Translate(),
        (station.TakesCreditsForRepair ? "" : $"{RepairInCubits(station).Coloured(Palette.Warning)}\n\n")
            + "TechLevelStationDescription".Translate(), Icon.Beacon,
        IAPManager.GetTechlevelStationItemId(station.GetStoreID()), currency =>
        {
            if (Orders.Do(Orders.Activating(station, currency)))
                SpaceSelection.Refresh();
        }, new Spot(SpotName.Connect, station)));

    private static string RepairInCubits(TechLevelStation station) => "UI_Jammer_RepairInCubits".Localize(
        "<Count>", $"{Orders.RepairingJammer(station, GameCurrency.CUBITS_REAL).Price.Cubits}");

    private PennantButton FlyThrough(BlackHole hole)
    {
        var button = Pennant("UI_Target_FlyThrough".Translate(), Icon.Jump, Next);
        var beyond = hole.BeyondFrom(Player.CurrentStar);
        button.Click = () => JumpQuestion.Ask(
            Journey.RiskAt(Player, beyond, Player.ship.FuelTankFuelLevel), beyond, () =>
            {
                if (Orders.SetOrderJumpBlackhole(hole))
                    SpaceSelection.HideSelection();
            });
        return button;
    }

    private PennantButton Land(IHasSpaceport port) =>
        Order("UI_Target_Land", Icon.Land, () => LandingQuestion.Land(port), Next).AsSpot(SpotName.Land, port);

    private PennantButton Approach(ILogicObject thing, Vector2 place) =>
        Order("UI_Target_Approach", Icon.Approach, () => Orders.SetOrderMoveTo(place), Next)
            .AsSpot(SpotName.Approach, thing);

    private void AddArtefact(string key, Icon icon, string artefact, Func<bool> use) => AddRow(
        Order(key, icon, use), Explanation($"Artefacts_{artefact}_Name", $"Artefacts_{artefact}_Description", icon));

    private void AddRow(params PennantButton?[] buttons)
    {
        if (!buttons.Any(button => button is not null))
            return;
        IsActive = true;
        Add(new Row { Width = Length.Fill, Gap = ButtonGap, Items = buttons.OfType<PennantButton>() });
    }
}
