/*
 * Plays one small task to its end with the orders a player could give. Follow leads the task, then
 * keeps asking the task service for the next spot and has Obey turn it into an order, until some
 * task is reported as completed. What can be done in port is matched first, and everything else
 * takes off and goes to ObeyInSpace. All state but the talk window lives in the global services,
 * so a game with a player must be running before an instance is made.
 */
using Vexils.World.Tests.Talks;

namespace Vexils.World.Tests.Tutorial;

/// <summary>Does whatever a small task points at, with the orders and deeds that the screens give.</summary>
internal sealed class ObedientCaptain
{
    /// <summary>
    /// Sixty spots may be obeyed. If the task is still open then, the 61st spot fails the test
    /// instead of looping forever.
    /// </summary>
    private const int MostSteps = 60;

    private readonly TalkWindow window = new();

    public ObedientCaptain() => EnterHall();

    private static Player Player => GameController.Instance.player!;

    private static IPlayerControllerService Orders => ServiceLocator.Get<IPlayerControllerService>();

    private static DialogContext? Talk => ServiceLocator.Get<IDialogService>().GetDialog();

    /// <summary>Fails where the task isn't offered, leads to nothing or never ends.</summary>
    public void Follow(string id)
    {
        // The task must already be on offer here, so the caller has to prepare a state in which it
        // fits.
        Assert.Equal(id, TaskStage.Tasks.Offered?.Id);
        TaskStage.Tasks.Lead(TaskStage.Task(id));
        List<SpotName> way = [];
        while (TaskStage.Tasks.Completed is null)
        {
            // Checked on each round, because a task can be dropped midway when an obeyed step
            // makes it unfit.
            Assert.True(TaskStage.Tasks.Led?.Id == id, $"{id} lets go after {string.Join(", ", way)}");
            var spot = TaskStage.Tasks.Next;
            Assert.True(
                spot is not null && way.Count < MostSteps, $"{id} leads nowhere after {string.Join(", ", way)}");
            Assert.True(Obey(spot), $"{id}: {spot} can't be done");
            way.Add(spot.Name);
        }

        // The loop ends on any completed task, so this makes sure that it was the right one.
        Assert.Equal(id, TaskStage.Tasks.Completed.Id);
    }

    /// <summary>
    /// The type of what the spot is about picks the order: Buy with an ItemType trades goods, with
    /// Equipment it buys a ware. A known name with an unexpected subject falls through to the last
    /// arm, so it takes off and ends in the exception of ObeyInSpace.
    /// </summary>
    private bool Obey(Spot spot) => spot switch
    {
        (SpotName.NextDay, _) => LiveADay(),
        (SpotName.Answer, { } about) => Say(about),
        (SpotName.Buy, ItemType goods) => Orders.Do(Orders.BuyingGoods(goods, 1)),
        (SpotName.Buy, Equipment ware) => Orders.BuyEquipment(ware),
        (SpotName.Sell, ItemType goods) => Orders.Do(Orders.SellingGoods(goods, 1)),
        (SpotName.Sell, Item item) => Orders.Do(Orders.Selling(item)),
        (SpotName.Fit, Equipment item) => Orders.Do(Orders.Fitting(item)),
        (SpotName.Drop, ItemType goods) => Orders.Do(Orders.Dropping(new Goods(goods, 1))),
        (SpotName.Pack, Equipment item) => Orders.PackEquipment(item),
        (SpotName.RepairAll, _) => Orders.RepairAll(),
        (SpotName.Upgrade, (Equipment item, UpgradeItemFeature feature)) =>
            Orders.Do(Orders.Upgrading(item, feature, SpecialistLevel.Mid)),
        (SpotName.FitModule, (MicroModule module, Equipment item)) => Orders.Do(Orders.BuildingIn(module, item)),
        (SpotName.HandIn, UselessItem find) => Orders.Do(Orders.SpendingOnProgram([find])),
        (SpotName.RaiseSkill, SkillType skill) => Orders.Do(Orders.RaisingSkill(skill)),
        (SpotName.Chart, Constellation sector) => Orders.BuyMapSector(sector, GameCurrency.CREDITS),
        (SpotName.SendProbe, Explorer probe) => Orders.Do(Orders.SendingProbe(probe, orbit: 0)),
        (SpotName.TakeFinds, _) => Orders.Do(Orders.TakingFinds(
            ServiceLocator.Get<IExplorerService>().GetLostItems((Planet)Player.port!)!)),
        _ => LeavePort() && ObeyInSpace(spot),
    };

    /// <summary>
    /// An order that is refused gives false and fails in Follow with the way so far, while a spot
    /// unknown here throws.
    /// </summary>
    private bool ObeyInSpace(Spot spot) => spot switch
    {
        (SpotName.Route, Star star) => Orders.SetJumpToStar(star, verbose: false) != LayRouteResult.NoJump,
        (SpotName.JumpAtOnce, Star star) => Orders.BuyInstantJump(star) && LiveADay(),
        (SpotName.Land, IHasSpaceport port) => Orders.SetOrderLand(port),
        (SpotName.Approach, Character actor) => Orders.SetOrderFollow(actor, FollowType.Approach),
        (SpotName.AutoAttack, Character actor) => Orders.SetOrderAttackAuto(actor),
        (SpotName.Attack, ITargetObject target) => Orders.SetOrderCasualAttack(target),
        (SpotName.Loot, SpaceContainer crate) => Orders.SetOrderTakeDrop(crate, withMove: true),
        (SpotName.Talk, Character actor) => Orders.SetOrderTalkToActor(actor),
        (SpotName.Connect, TechLevelStation jammer) => Orders.Do(Orders.Activating(jammer, GameCurrency.CUBITS_REAL)),
        (SpotName.RepairJammer, TechLevelStation jammer) =>
            Orders.Do(Orders.RepairingJammer(jammer, GameCurrency.CUBITS_REAL)),
        (SpotName.LoadProgram, TechLevelStation jammer) =>
            Orders.Do(Orders.LoadingProgram(jammer, Player.ship.GetAllProgram()[0])),
        (SpotName.RunProgram, Rurer kling) =>
            Orders.TryToRunProgram(ProgramsConfig.Instance.BattlePrograms.First(Player.HaveProgram), kling),
        _ => throw new NotSupportedException($"{spot}"),
    };

    /// <summary>
    /// Days don't pass while PlayDay returns false, so chats are closed and the day tried again.
    /// Arrival from a jump comes before EnterHall, which needs to know where the day has ended.
    /// </summary>
    private bool LiveADay()
    {
        LeavePort();
        HangUp();
        while (!GameTimeController.Instance.PlayDay())
            HangUp();
        ThreadHelper.Tick();
        if (Player.inWarp)
            Orders.ArriveAfterJump();
        EnterHall();
        return true;
    }

    /// <summary>A no to whoever has asked for something.</summary>
    private void HangUp()
    {
        while (window.IsSpaceChatActive)
            window.Leave();
    }

    private bool LeavePort()
    {
        Player.CheatTakeOff();
        return true;
    }

    /// <summary>
    /// In space, or where the port has no dialog, nothing happens.
    /// </summary>
    private void EnterHall()
    {
        if (Player.IsLanded())
            PortDialog.Of(Player.port!)?.Init();
    }

    /// <summary>Or else goes back to the first page, where it can be said.</summary>
    private bool Say(object about)
    {
        // Going back to the first page counts as success though nothing has been said yet. Follow
        // then asks for the next spot again, and each such detour uses up one of its steps. On the
        // first page, a missing answer is a failure.
        var answers = Talk!.GetAnswers();
        if (Array.Find(answers, answer => about.Equals(answer.key) || about.Equals(answer.Subject)) is { } said)
            Talk.Choose(said);
        else if (Talk.canGoBack)
            Talk.Restart();
        else
            return false;
        return true;
    }
}
