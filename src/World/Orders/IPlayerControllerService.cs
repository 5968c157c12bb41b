namespace Vexils.World.Orders;

/// <summary>
/// The player's hand in the world. An order says whether it was taken, tells the player why not where there is
/// something to tell, and changes nothing before the next day is started.
/// </summary>
public partial interface IPlayerControllerService : IService
{
    void Init(Player captain);

    /// <summary>True between days, unless a save is being prepared.</summary>
    bool CanSetDecision(bool verbose);

    /// <summary>Starts the next day; during a day, makes it the last. The callback hears whether one begins.</summary>
    void StartMovie(Action<bool>? started = null);

    /// <summary>Days go by, or the ship is between two stars: there is a flight that can be stopped.</summary>
    bool IsUnderWay { get; }

    /// <summary>Ends the flight with the running day. False if there is none to end.</summary>
    bool StopFlight();

    /// <summary>No day follows by itself, not even if the last is only being wound up.</summary>
    void NextTurnStop();

    /// <summary>The government has called for the player, and begins to talk by itself.</summary>
    bool GotoGov { get; set; }

    /// <summary>Whether the ship could leave its port now. If not, the player is told why.</summary>
    bool CheckTakeOff();

    /// <summary>Something fitted is broken, and this port would mend it.</summary>
    bool CouldRepairBeforeTakeOff();

    void TakeOff();

    /// <summary>Plans the way within the star from a port. Like a jump, it begins with the take-off.</summary>
    bool SetOrderAfterTakeOff(GlobalTask next);

    /// <summary>Lays the route to the player's goal again, from where other orders have led.</summary>
    bool GoOnToGoal();

    void GiveUpGoal();

    /// <summary>Takes the player to the screen of a port, or to space.</summary>
    void SwitchContextTo(IHasSpaceport? port, Action<bool>? done = null);

    /// <summary>The new star can be seen: the game is saved, and a route of several jumps goes on.</summary>
    void ArriveAfterJump();

    /// <summary>
    /// The port can be seen. Nobody stays in one that has fallen, and a jump that was paid for before a save is made.
    /// </summary>
    void EnterPort();

    bool SetOrderMoveTo(Vector2 position);

    bool SetOrderFollow(Character actor, FollowType distance);

    bool SetOrderLand(IHasSpaceport port);

    /// <summary>
    /// Marks a container for picking up and flies there, or takes both back. What the ship can't lift is offered for
    /// cubits.
    /// </summary>
    bool SetOrderTakeDrop(SpaceContainer container, bool withMove);

    /// <summary>
    /// All within the radar that hook and hold can take together. If there is more, it is what is worth most for its
    /// size.
    /// </summary>
    IReadOnlyList<SpaceContainer> FindLoot();

    /// <summary>Marks all that, and goes for the nearest.</summary>
    bool SetOrderTakeAll();

    /// <summary>The hold has room for it and the hook is strong enough.</summary>
    bool CanLift(Item item);

    /// <summary>During a flight of several days the new course is set when the running day is over.</summary>
    /// <param name="inStar">The port, ship or jammer there to which the ship goes on by itself.</param>
    LayRouteResult SetJumpToStar(Star star, bool verbose, SuperClass? inStar = null);

    /// <summary>The player was asked about a deadly star, and wants to go there.</summary>
    void Dare(Star star);

    /// <summary>Buys a charge of the instant jump for cubits and uses it. False if nothing was bought.</summary>
    bool BuyInstantJump(Star star);

    /// <summary>Uses a charge to be at any charted star tomorrow, without fuel, even out of a port.</summary>
    bool PremiumJumpToStar(Star star);

    /// <summary>Pays for a constellation and opens it on the map.</summary>
    bool BuyMapSector(Constellation constellation, GameCurrency currency);

    /// <summary>Through an open black hole, which costs no fuel. Others are guarded.</summary>
    bool SetOrderJumpBlackhole(BlackHole hole);

    /// <summary>Drops the order and every mark. False if there was nothing to drop.</summary>
    bool TakeBackCourse();

    void ResetPlayerDecision();

    /// <summary>Hands the path that the present order would take to the film.</summary>
    void SendPathToMovie();

    /// <summary>Says whether the afterburner runs now. A worn or missing engine can't start it.</summary>
    bool SwitchForsage();

    bool SetPremiumOverdriveEnabled(bool enabled);

    /// <summary>Buys a pack of overdrive charges for cubits and switches the overdrive on.</summary>
    bool BuyInstantOverdrive();

    /// <summary>Whether the ship has weapons, and laws that let it fire at the target.</summary>
    bool CouldAttack(ITargetObject target);

    /// <summary>Every weapon at the target, and after it from day to day until one of the two is gone.</summary>
    bool SetOrderAttackAuto(ITargetObject target);

    /// <summary>Every sound weapon at the target, and after it, one day at a time.</summary>
    bool SetOrderCasualAttack(ITargetObject target);

    /// <summary>Aims one weapon at the target, or takes it off again.</summary>
    bool SetOrderWeaponTarget(Weapon weapon, ITargetObject target);

    bool SetOrderClearAttack();

    bool SetOrderClearWeaponsTargets(List<Weapon> weapons);

    bool RemoveFromTargets(ITargetObject target);

    bool IsPlayerTarget(ITargetObject target);

    /// <summary>The klings in radar range on which a program can be run.</summary>
    IEnumerable<Rurer> ProgramTargets();

    /// <summary>Runs a battle program on whatever was picked. True if a charge was spent, even in vain.</summary>
    bool TryToRunProgram(ProgramType program, ILogicObject target);

    bool SetOrderScanCharacter(Character actor);

    /// <summary>Why the ship can't be called, in the player's language, or none.</summary>
    string? WhyNoTalk(Character actor);

    /// <summary>Calls a ship within the radar's range, or a partner wherever in the star.</summary>
    bool SetOrderTalkToActor(Character actor);

    bool OrderAllPartners();

    /// <summary>Somebody wants an answer of the player, who hears of it in a talk.</summary>
    void ActorTalksToPlayer(Call call);

    /// <summary>A talk that somebody else makes up.</summary>
    void CustomTalksToPlayer(Character actor, Action<DialogContext> injection);

    /// <summary>The ship's adviser introduces herself.</summary>
    void RiredazGreetsPlayer();

    void TruceWithActor(Character actor);

    void RemoveAttackMarksFrom(Character actor);

    void RemovePickUpMark(SpaceContainer container);

    bool DropBomb();

    bool ActivateZavudidozozi();

    bool ActivateTransmitter();

    bool CreateBlackHole();

    /// <summary>Puts the disguise on as that series, or takes off the one that is on.</summary>
    bool SetChameleon(RurerSeries series);

    bool DeactivateChameleon();

    /// <summary>Takes that series' disguise off if it is on; otherwise puts it on in place of any other.</summary>
    bool SwitchChameleon(RurerSeries series);

    void DropDominatorAttackOrders();

    void GameOver();

    /// <summary>The film has shown the player's explosion to its end.</summary>
    void OnDeathFxEnd();

    /// <summary>Asks the dead player how to come back.</summary>
    void ShowPlayerGameOverWindow();
}
