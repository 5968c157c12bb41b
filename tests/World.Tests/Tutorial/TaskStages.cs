/*
 * Brings a running game into a state in which a chosen task fits. SetUp runs the stage kept under
 * the task's id and then has LeaveOnly skip the other tasks, which tests also call alone when they
 * build their own state. The stages are put together from the helpers below and from named entries
 * of ShortcutTable. They work on the global player and his current star, so the order of steps
 * within a stage matters.
 */
namespace Vexils.World.Tests.Tutorial;

/// <summary>For each small task a state in which it fits, made in any new game.</summary>
public static class TaskStages
{
    /// <summary>
    /// The actions run only in SetUp, so they find the player and star of the game running then,
    /// though the table is shared by all games. An id without an entry makes SetUp throw, so a new
    /// task needs a stage here.
    /// </summary>
    private static readonly Dictionary<string, Action> stages = new()
    {
        ["TakeQuest"] = () =>
        {
            // The quest is put straight into the planet the player has landed on, with 100 turns
            // left to reach a planet of another star.
            var town = LandIn(Town);
            (town.currentQuest, town.isQuestGivenAtThisDay) = (new QuestInfo
            {
                type = QuestType.SendLetter, planet = town, endTurn = Galaxy.Instance.turn + 100, summ = 500,
                obj = Here.starDist[1].star.planetList[0],
            }, true);
        },
        ["PlanetLanding"] = () => { },
        ["BuyWeapon"] = () =>
        {
            LandIn(Town).SellEquip(Items.CreateWeapon(ItemType.Blaster, 20, 1, OwnerType.People));
            Player.propMoney = 50_000;
        },
        ["ShipFit"] = () => Orders.UnequipItem(Player.ship.GetEquipedWeapons()[0]),
        ["UpgradeEquipment"] = Rich,
        ["SellUnusedEquipment"] = () => Pack(Items.CreateEq(ItemType.Engine, 10, 1, OwnerType.People)!),
        ["DeastroyAsteroid"] = () =>
        {
            // Take-off comes first, because the asteroid is placed by the player's position in
            // space.
            TakeOff();
            Here.allAsteroids.First(asteroid => asteroid.isAlive).Position = Player.Position + new Vector2(1, 0);
        },
        ["InstallMicromodule"] = () => ShortcutTable.Take("All micro-modules"),
        ["EquipArtefact"] = () => Pack(Items.CreateArtefact(ItemType.ArtefactFuel, OwnerType.People)!),
        ["RepairAll"] = () =>
        {
            Rich();
            ShortcutTable.Take("Everything fitted worn out");
            TakeOff();
        },
        ["LootMinerals"] = () => Drop(Items.CreateGoods(ItemType.Minerals, 3)),
        ["ThrowOutItem"] = () =>
        {
            TakeOff();
            // Always 50 more than fits: with 30 free, 80 are loaded.
            Player.AddGoods(ItemType.Food, Player.ship.FreeSpace() + 50, 0);
        },
        ["PackItem"] = () =>
        {
            Rich();
            // Adds engines one by one until the ship is overloaded, whatever its free space was.
            for (int number = 0; !Player.ship.IsOverloaded(); number++)
                Pack(Items.CreateEq(ItemType.Engine, 100, 1, OwnerType.People)!);
        },
        ["BuyGoods"] = () =>
        {
            LandIn(Town);
            Rich();
        },
        ["SellGoods"] = () =>
        {
            LandIn(Town);
            Player.AddGoods(ItemType.Food, 10, 10);
        },
        ["Jump"] = TakeOff,
        ["PremiumJump"] = () =>
        {
            ShortcutTable.Take("Open the whole map");
            Rich();
            TakeOff();
        },
        ["UpgradeSkill"] = () => ShortcutTable.Take("Points for the next level of each skill"),
        ["HirePartner"] = () =>
        {
            LearnToLead();
            // Bring also takes the player into space, and the best relation makes the vexil
            // willing to listen.
            var vexil = Bring(Town.BuyVexil(100));
            vexil.relations.SetRelationToVexil(Player, 100);

            // What he is offered first would take all of it.
            Player.propMoney = vexil.capital / 8;
        },
        ["JointAttack"] = () =>
        {
            LearnToLead();
            var partner = Bring(Town.BuyVexil(100));
            ServiceLocator.Get<IGlobalBrainService>().SetPartner(Player, partner, 100);
            // Bring runs before the order is given, so the pirate is already near when it is made
            // the target.
            Orders.SetOrderAttackAuto(Bring(Town.BuyPirate()));
        },
        ["ActivateTechLevelStation"] = () =>
        {
            Rich();
            TakeOff();
        },
        ["RepairJammer"] = () =>
        {
            Rich();
            TakeOff();
            // The station must be completed before there is a jammer to repair. The next stage
            // goes one step further and repairs it too, so that only a program is wanting.
            Here.techLevelStation!.Complete();
        },
        ["ActivateJammer"] = () =>
        {
            TakeOff();
            Here.techLevelStation!.Complete();
            Here.techLevelStation.RepairJammer();
            ShortcutTable.Take("A jammer program");
        },
        ["TakeStimulants"] = () =>
        {
            Rich();
            Moor(TShipType.MedicalCenter);
        },
        ["CureIllness"] = () =>
        {
            Rich();
            Player.SetInfection(Illness.Slepoy, 100);
            Moor(TShipType.MedicalCenter);
        },
        ["BuyExplorer"] = () =>
        {
            Rich();
            Moor(TShipType.ScienceBase);
            Stories.MS_SB1_DialogOk = 1;
        },
        ["UseExplorer"] = () => Pack(Items.CreateExplorer(0, Player.owner, 1, default)!),
        ["PlanetHarvesting"] = () =>
        {
            var planet = Here.planetList.First(planet => planet.owner == OwnerType.None);
            // Both the planet's own figure and the explorer service are told that it is fully
            // explored. The call for the latter isn't used through the interface, hence the cast.
            planet.propPlanetExploredSpace = planet.planetSpace;
            ((ExplorerManager)ServiceLocator.Get<IExplorerService>()).SetPlanetExplored(planet);
            TakeOff();
        },
        ["KillDominator"] = () =>
        {
            Arm();
            // Has to come before Bring, or it would remove the new enemy with the rest.
            ClearSky();
            Bring(Town.BuyRurer(TRurerType.K1));
        },
        ["LootNodes"] = () => Drop(Items.CreateProtoplasm(3, natural: true)),
        ["SellNodes"] = () =>
        {
            ShortcutTable.Take("Protoplasm");
            Moor(TShipType.VexilCenter);
        },
        ["BuyChameleon"] = () =>
        {
            Rich();
            Moor(TShipType.PirateBase);
            Stories.MS_PB_DialogOk = 1;
        },
        ["BuyProgram"] = () =>
        {
            Player.propNodCur = 10_000;
            Moor(TShipType.PirateBase);
            Stories.MS_PB_DialogOk = 1;
        },
        ["UseProgram"] = () =>
        {
            Bring(Town.BuyRurer(TRurerType.K1));
            ShortcutTable.Take("Ten of each battle program");
        },
        ["OpenSector"] = () =>
        {
            Rich();
            TakeOff();
        },
        ["FlightToWarBase"] = () =>
        {
            TakeOff();
            ServiceLocator.Get<IAccountService>().GetAccountInfo().JammerQuestState = JammerQuestStartStates.GoToWB;
        },
        ["KillAllPirates"] = () =>
        {
            // The galaxy is too young for what takes a year.
            GameTimeController.Instance.AddDays(300);
            // The day counter and the galaxy's turn move on by the same 300, so that they stay in
            // step.
            Galaxy.Instance.turn += 300;
            Occupy(StarOwners.Pirates, town => town.BuyPirate());
            // Hull strength counts in whether a fight is offered at all, so being unhurt in god
            // mode is not relied on alone.
            Player.ship.propHull!.hitPoints = 5000;
        },
        ["KillAllDominators"] = () =>
        {
            Occupy(StarOwners.Klings, town => town.BuyRurer(TRurerType.K1));
            // Must follow Occupy, which moves the player: Here is now the occupied star, and that
            // is where the group is sent.
            ServiceLocator.Get<ILiberatorService>().Add(new LiberatorGroupAI
            {
                orderList = [new GroupOrder { order = GlobalTaskType.JumpToStar, orderObject = Here }],
            });
        },
        ["LootUselessItems"] = () => Drop(Items.CreateUselessItem("Remains", RurerSeries.Ravuvu, 1)!),
        ["SpendUslessItems"] = () =>
        {
            ShortcutTable.Take("A find of kling make");
            Moor(TShipType.ScienceBase);
            Stories.MS_SB1_DialogOk = 1;
        },
    };

    private static Player Player => GameController.Instance.player!;

    /// <summary>
    /// Read anew at each use, so after a jump this and Town belong to the new star.
    /// </summary>
    private static Star Here => Player.CurrentStar;

    /// <summary>
    /// Throws in a star without such a planet, which is why Occupy only picks stars that have one.
    /// </summary>
    private static Planet Town => Here.planetList.First(planet => planet.inNormalOwner);

    private static IItemService Items => ServiceLocator.Get<IItemService>();

    private static IPlayerControllerService Orders => ServiceLocator.Get<IPlayerControllerService>();

    private static StoryGlobals Stories => ServiceLocator.Get<IScenarioService>().Globals;

    /// <summary>Afterwards this task fits, and no other is left.</summary>
    public static void SetUp(string id)
    {
        // The stage goes first, as it may move the turn, and the others have to be skipped
        // relative to the turn it ends on.
        stages[id]();
        LeaveOnly(id);
    }

    /// <summary>Has all others done, long enough ago for those that build on them.</summary>
    public static void LeaveOnly(string id)
    {
        var tasks = ServiceLocator.Get<ITutorialTasksService>();
        // The longest wait after any task that this one builds on, or 0 if it builds on none. With
        // waits of 3 and 10 days at turn 50, the others are skipped at turn 40 and the turn is
        // then put back to 50, so that both waits are over.
        int wait = TutorialTasksService.All.Single(task => task.Id == id)
            .After.Select(before => before.Days).DefaultIfEmpty().Max();
        Galaxy.Instance.turn -= wait;
        foreach (var other in TutorialTasksService.All.Where(task => task.Id != id))
            tasks.Skip(other);
        Galaxy.Instance.turn += wait;
    }

    private static void Rich()
    {
        ShortcutTable.Take("A million credits");
        ShortcutTable.Take("A thousand cubits");
    }

    private static void TakeOff() => Player.CheatTakeOff();

    /// <summary>
    /// Takes off first so that it also works from another port.
    /// </summary>
    private static Planet LandIn(Planet town)
    {
        Player.CheatTakeOff();
        Player.CheatLand(town);
        return town;
    }

    /// <summary>Out in space beside a station of that kind.</summary>
    private static void Moor(TShipType kind)
    {
        // The label is made from the enum's name, so it has to match an entry of ShortcutTable
        // letter by letter.
        ShortcutTable.Take($"To the nearest {kind}");
        Player.CheatTakeOff();
    }

    private static void Pack(Item item) => Player.AddToStorage(item);

    private static void Drop(Item item)
    {
        // The crate is placed by the player's position, two units off.
        TakeOff();
        var crate = new SpaceContainer(Here, item);
        crate.SetDirectPosition(Player.Position + new Vector2(2, 0));
        Here.AddDropItem(crate);
    }

    /// <summary>Puts a ship near the player's, both in space. It sees him, but can't hit him yet.</summary>
    private static T Bring<T>(T actor) where T : Character
    {
        // The player leaves port first, since the other ship is placed by his position, about 4.6
        // units away.
        TakeOff();
        if (actor.IsLanded())
            actor.TakeOff(IMovieService.STEP_NOW);
        actor.ship.SetPosition(Player.Position + new Vector2(4.5f, 1), 0);
        // Reach is measured only after the ship has been moved. FindAll makes a list of its own,
        // so weapons can be removed while it is gone through.
        actor.ship.GetEquipedWeapons().FindAll(weapon => actor.IsInReach(weapon, Player))
            .ForEach(weapon => actor.RemoveFromStorage(weapon, destroy: true));
        return actor;
    }

    private static void LearnToLead()
    {
        ShortcutTable.Take("Points for the next level of each skill");
        Player.IncSkill(SkillType.Leadership);
    }

    /// <summary>Whoever is hit is gone, and the player can't be hurt.</summary>
    private static void Arm()
    {
        Player.SetGodMode(true);
        // Equal bounds make each hit exactly 5000. Weapons fitted later keep their own damage.
        Player.ship.GetEquipedWeapons().ForEach(weapon => weapon.minDamage = weapon.maxDamage = 5000);
    }

    /// <summary>Nobody else takes part.</summary>
    private static void ClearSky() =>
        Here.allActorsList.FindAll(actor => actor is { isPlayer: false } and not SpaceBase)
            .ForEach(actor => actor.Die(IMovieService.STEP_NOW, visible: false, null));

    /// <summary>A single ship holds the nearest star that can be won and lost.</summary>
    private static void Occupy(StarOwners owners, Func<Planet, Character> create)
    {
        Arm();
        ShortcutTable.Take("Open the whole map");
        // The current star is left out, as are those where the scenario lets no rurer come.
        var star = Here.NearestStar(star => star != Here && star.propStarOwners == StarOwners.Normals
            && !GameScenario.ScriptNoComeRurer(star) && star.planetList.Exists(planet => planet.inNormalOwner))!;
        TakeOff();
        Player.JumpToStar(
            IMovieService.STEP_NOW, star, default, new Vector2(9, 9), wasVisible: false, chargeFuel: false);
        Orders.ArriveAfterJump();
        // Cleared after the arrival and before the new ship comes, so that this ship is the only
        // one left besides the player and the bases.
        ClearSky();
        // Town is read before the star changes hands, while the choice above still guarantees a
        // planet for it.
        Bring(create(Town));
        star.StarCaptured(owners, visible: false);
    }
}
