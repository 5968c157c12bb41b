using Vexils.World.Tutorial.Tasks;
using static Vexils.World.Tutorial.TutorialScenarioStates;

namespace Vexils.World.Tutorial;

/// <summary>
/// Moves the first hour on. Whatever it depends on is asked of the world, between two days, so that a save may come at
/// any time.
/// </summary>
public sealed partial class TutorialService : ITutorialService, IRoflPriority, ISerializable, IDisposable
{
    /// <summary>What the insurers pay for the first hull.</summary>
    public const int Allowance = 2000;

    private const int DaysToReward = 3;

    private TutorialScenarioStates state = None;
    private bool shownRiredazDialog;

    public bool playerAgreedToStartTutorial { get; private set; }

    public bool finished { get; private set; }

    public bool WasDeclined => finished && !playerAgreedToStartTutorial;

    public Spot? Next => !IsTutorialActive() ? null
        : !Player.isAlive ? new(SpotName.FreeTow)
        : Answer is { } answer ? new(SpotName.Answer, answer.key)
        : state is StateResurrection or StateLayRouteSecond && !IsArmed && TradeTasks.WayToWeapon() is { } way ? way
        : Player.IsLanded() ? new(SpotName.TakeOff)
        : IsFight && !IsPirateAttacked ? new(SpotName.AutoAttack, Pirate)
        : Player.OrderType == GlobalTaskType.None && !IsBesidePirate ? new(SpotName.QuestRoute, Quest)
        : new(SpotName.NextDay);

    private static Player Player => GameController.Instance.player!;

    private static IPlayerControllerService Orders => ServiceLocator.Get<IPlayerControllerService>();

    /// <summary>The first hunt of the game, also when it is over.</summary>
    private static QuestInfo? Quest => ServiceLocator.Get<IQuestService>().GetActorQuests(Player)
        .FirstOrDefault(quest => quest.type == QuestType.KillShip);

    /// <summary>The one thing to be said, where somebody waits for it.</summary>
    private Answer? Answer => (state == StateStartDialog || Front.Flow.IsSpaceChatActive)
        && ServiceLocator.Get<IDialogService>().GetDialog() is { finished: false, Answers: [var only] } ? only : null;

    private bool IsFight => state is StateAttack or Battle;

    /// <summary>Near enough to see him, also for whoever has sold the radar.</summary>
    private bool IsBesidePirate => Player is { isAlive: true, inSpace: true } && Pirate is { } pirate
        && Vector2.Distance(Player.Position, pirate.Position) <= Player.Earshot;

    /// <summary>Some sell their only weapon on the way to him.</summary>
    private static bool IsArmed => Player.ship.NotBrokenEquipedWeapons() > 0;

    private bool IsPirateAttacked => Player.GetAttackMarks().Any(mark => mark.target == Pirate);

    /// <summary>Nobody fires at a beginner, unless he is in a fight or aims at somebody else.</summary>
    private bool IsSpared => !IsFight
        && !Player.GetAttackMarks().Any(mark => mark.target is Character target && target != Pirate);

    public void OnInstalled()
    {
        // Before the player's own evening, which draws a course only if the flight stops.
        GameTimeController.Subscribe(this);
        EventManager.AddListener<PlayerSpaceOrderChangedEvent>(_ => Greet());
    }

    public void Dispose()
    {
        GameTimeController.Unsubscribe(this);
        EventManager.RemoveListenersByTarget(this);
    }

    public bool IsTutorialActive() => !finished && (state != None || currentStep >= 0);

    public TutorialScenarioStates GetTutorialState() => state;

    public void SetPlayerAgreed(bool agreed) => (playerAgreedToStartTutorial, finished) = (agreed, !agreed);

    public void StartTutorial()
    {
        if (!playerAgreedToStartTutorial || finished)
            return;
        state = StateStartDialog;
        Player.SetNoTarget(true);
        Player.SetNoTalk(true);
        BringPirate();
        Front.Telemetry.LogEvent("START_TUTORIAL");
    }

    public void TakeQuest()
    {
        if (Pirate is null)
            BringPirate();
        ServiceLocator.Get<IQuestService>().TakeFirstHunt(Player, Host, Pirate!);
        GameController.Instance.introActive = false;
        state = StateLayRouteFirst;
    }

    public bool IsInAmbush(Character pirate) =>
        state == StateLayRouteFirst && pirate.id == pirateId && Player is { isAlive: true, inSpace: true };

    public bool IsFirstHunt(QuestInfo quest) =>
        quest is { type: QuestType.KillShip, obj: Character prey } && prey.id == pirateId;

    public void FinishTutorial()
    {
        if (state == StateStartDialog)
            TakeQuest();
        if (state >= StateResurrection && !shownRiredazDialog)
        {
            PayForHull();
            Front.Notices.ShowPopupMessage(
                MessagePopup.POSITIVE, "UI_Tutorial_Insured".Localize("<Money>", $"{Allowance}"));
        }

        (state, currentStep, finished) = (None, -1, true);
        Player.SetNoTarget(false);
        Player.SetNoTalk(false);
        DismissMissiles();

        // The player may have left him behind in another star.
        if (Galaxy.Instance.IdToActor(pirateId) is { } pirate)
            Release(pirate);

        // Whoever speaks to a beginner just now makes room for the usual talk.
        ServiceLocator.Get<IDialogService>().GetDialog()?.SetFinished();
        Player.port?.GenerateStartWeaponInShopForPlayer(Player, Player.ship.homePlanet);
        ServiceLocator.Get<IQuestService>().FinishTutorialQuest();
    }

    public void OnPlayerTurnStart(int turn)
    {
        if (state == None)
            return;
        if (IsOver())
        {
            bool isRewarded = Quest is { complete: true } or { successful: true };
            FinishTutorial();
            if (isRewarded)
                Front.Telemetry.LogEvent("COMPLETE_TUTORIAL");
            return;
        }

        state = StateOfTheEvening();
        Player.SetNoTarget(IsSpared);
        if (IsFight)
            Rouse(Pirate!);
        Greet();
    }

    public void OnPlayerTurnEnd()
    {
        if (state == StateAttack && IsPirateAttacked)
            state = Battle;
        if (state != None)
            Player.SetNoTarget(IsSpared);
    }

    /// <summary>Home again, or gone where nobody leads, or no longer welcome at home.</summary>
    private bool IsOver() => Quest is { } quest && (quest.complete || quest.planet.star != Player.CurrentStar
        || Player.IsWantedAt(quest.planet) || (quest.successful && Player.IsLanded()));

    private TutorialScenarioStates StateOfTheEvening()
    {
        switch (state)
        {
            case > StateStartDialog and < StateLayRouteReward when Quest is { successful: true }:
                DismissMissiles();
                return StateLayRouteReward;
            case StateLayRouteFirst when !Player.isAlive:
                DismissMissiles();
                return StateResurrection;
            case StateResurrection when Player.inSpace:
                return StateLayRouteSecond;
            case StateLayRouteSecond when IsBesidePirate && IsArmed:
                GameTimeController.Instance.SetForcePauseOnPlay();
                return StateAttack;
            case StateAttack or Battle when !IsBesidePirate || !IsArmed:
                return StateLayRouteSecond;
            default:
                return state;
        }
    }

    /// <summary>Once, on the way to the reward, the ship's voice has something to say and to give.</summary>
    private void Greet()
    {
        if (shownRiredazDialog || state != StateLayRouteReward || Player.GetOrderObject() is not Planet
            || Player.TurnBeforeEndOrder() > DaysToReward)
            return;
        PayForHull();
        GameTimeController.Instance.SetForcePauseOnPlay();
        Orders.RiredazGreetsPlayer();
    }

    /// <summary>The first hull is insured, whichever way its captain takes from there.</summary>
    private void PayForHull()
    {
        shownRiredazDialog = true;
        Player.propMoney += Allowance;
    }
}
