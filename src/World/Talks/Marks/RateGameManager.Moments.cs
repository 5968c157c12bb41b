namespace Vexils.World.Talks.Marks;

// When it is a good moment to ask, and who does.
public sealed partial class RateGameManager
{
    private const int GoodPay = 9999;

    private static Player? Player => GameController.Instance.player;

    public void OnInstalled()
    {
        EventManager.AddListener<QuestEndedEvent>(
            quest => Consider(quest.Status == QuestStatus.Finished, "quest_complete"), runOnMainThread: true);
        EventManager.AddListener<SpaceObjectDestroyedEvent>(
            kill => Consider(
                counter < 1 && kill.Object is Character && kill.Destroyer == Player && IsSafe(), "firstwin"),
            runOnMainThread: true);
        EventManager.AddListener<DeedDoneEvent>(
            done => Consider(
                counter < 1 ? done.Deed.Price.Credits < -GoodPay && IsSafe() : done.Deed.Price.Cubits > 0,
                counter < 1 ? "got_money" : "qubits_spent"),
            runOnMainThread: true);
        EventManager.AddListener<StarChangeOwnerEvent>(
            change => Consider(
                counter > 0 && change.newOwners == StarOwners.Normals && change.star == Player?.CurrentStar,
                "system_freed"),
            runOnMainThread: true);
        EventManager.AddListener<PlayerTakeOffEvent>(_ => TimeToRate = false, runOnMainThread: true);
        EventManager.AddListener<PlayerTurnStartEvent>(_ => AskInSpace(), runOnMainThread: true);
    }

    public void Dispose() => EventManager.RemoveListenersByTarget(this);

    private static bool IsSafe() => Player is { } player && player.CurrentStar.allActorsReadOnly.All(actor =>
        actor == player || actor.IsLanded()
        || (actor.GetEnemy() != player && actor.relations.ToActorType(player) != RelationType.War));

    private void Consider(bool isGoodMoment, string name)
    {
        if (!isGoodMoment || TimeToRate || hasAsked || Account.GameRated || !Front.Flow.HasMarkPage
            || GameController.Instance.IsStaged || ServiceLocator.Get<ITutorialService>().IsTutorialActive()
            || Now < notBefore || GameCalendar.GameDate() < notBeforeInGame)
            return;
        (TimeToRate, condition) = (true, name);
    }

    /// <summary>A friend who happens to be near puts the question, when there is nothing else to think of.</summary>
    private void AskInSpace()
    {
        if (!TimeToRate || Player is not { isAlive: true, inWarp: false, hasRequests: false } player
            || player.IsLanded() || Galaxy.Instance.turn <= player.lastJumpTurn || !IsSafe())
            return;
        var friend = player.CurrentStar.allActorsReadOnly.FirstOrDefault(actor => actor != player
            && actor.IsNormalShip() && !actor.IsLanded() && player.IsEnoughRadar(actor)
            && actor.relations.ToActorType(player) >= RelationType.Good);
        if (friend is not null)
            Orders.CustomTalksToPlayer(friend, Begin);
    }

    /// <summary>The last words, and the present for those who have not had it yet.</summary>
    private static void Thank(RateGameDialog question, string key) => Orders.Do(new Deed(() =>
    {
        question.SayLast(key);
        if (Account.RewardForRate || Player is not { } player)
            return;
        player.Receive(MakePresent(player));
        Account.SetRewardForRate();
    })
    {
        WaitsForDay = true, IsSaved = true,
    });

    /// <summary>A weapon a little better than the best aboard, improved as far as it goes.</summary>
    private static Weapon MakePresent(Player player)
    {
        const int UsualSize = 15, BestLevel = 8;
        var weapons = player.ship.GetWeapons();
        int level = Math.Min(BestLevel, weapons.Select(weapon => weapon.techLevel).DefaultIfEmpty(0).Max() + 1);
        int size = weapons.Count > 0 ? (int)weapons.Average(weapon => weapon.GetSize()) : UsualSize;
        int seed = MyRnd.Rnd(1, 10000);
        var kind = ItemDraws.RndWeaponInfo(seed, (WeaponAvailability)int.MaxValue, level, level);
        var weapon = ServiceLocator.Get<IItemService>().CreateWeapon(kind, size, level, ItemDraws.RndOwner(seed));
        while (weapon.IsUpgradable())
        {
            weapon.Upgrade(
                MyRnd.RndOut01(ref seed) > .5f ? UpgradeItemFeature.WeaponDamage : UpgradeItemFeature.WeaponRange,
                SpecialistLevel.Hight);
        }

        weapon.SetPacked();
        return weapon;
    }
}
