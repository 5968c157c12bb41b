/*
 * Offers tutorial tasks around quests, skills, partners, and stimulants or cures at a medical
 * centre. Each task pairs a condition for fitting with an event that completes it and a next spot
 * to point at. The lambdas ask the live world anew at each call, through the base class and the
 * helpers below, and keep no state. Next counts on what Fits has checked: First(IsWilling) throws
 * when nobody is willing.
 */
namespace Vexils.World.Tutorial.Tasks;

internal sealed class PeopleTasks : TaskTopic
{
    /// <summary>
    /// The array is built once per instance, but its lambdas run later, and On registers a listener
    /// only when its result is invoked. Building it therefore needs no player or star.
    /// </summary>
    public override TutorialTask[] All { get; } =
    [
        new("TakeQuest")
        {
            // Jammer, prison and Quorl quests raise the same event but do not complete this task.
            // Say takes the first key on offer, so the accepting answer stands before the query
            // that leads to it.
            Event = "ContextTask2500_QuestTake",
            Fits = () => Port is Planet && Talk?.CanTakeQuest == true,
            Done = On<PlayerTookQuestEvent>(taken =>
                taken.questType is not (QuestType.JammerActivation or QuestType.Prison)
                && !ServiceLocator.Get<IQuestService>().IsQuorlQuest(taken.questNumber)),
            Next = () => Say("FormGov_I_QuestAccept", "FormGov_I_QueryQuest"),
        },
        new("UpgradeSkill")
        {
            Event = "ContextTask2800_SkillUpgrade", After = [("Jump", 0)],
            Fits = () => NextSkill() is not null,
            Done = On<PlayerSkillEvent>(_ => true),
            Next = () => new(SpotName.RaiseSkill, NextSkill()),
        },
        new("HirePartner")
        {
            Event = "ContextTask2900_TakeMate", After = [("Jump", 0)],
            Fits = () => IsInSpace && Player.propMoney > 0 && Here.allSpaceActorsReadOnly.Any(IsWilling),

            // Whoever has found one without being asked has done it too.
            Done = On<DeedDoneEvent>(_ => Player.propPartnerCount > 0),
            Next = () => Talk?.shipTalk is { } ship && IsWilling(ship)
                ? WayToContract(ship)
                : new(SpotName.Talk, Here.allSpaceActorsReadOnly.First(IsWilling)),
        },
        new("JointAttack")
        {
            Event = "ContextTask3000_CommandToMate", After = [("HirePartner", 0)],
            Fits = () => IsInSpace && Prey() is not null && Partners().Any(),
            Done = On<JointAttackOfferEvent>(offer =>
                offer.Requester == Player && offer.Receiver.masterPartner == Player),
            Next = () => Talk?.shipTalk is { } ship && Partners().Contains(ship)
                ? Say(Prey()!.Name, "Talk_Attack_PlayerOffersAttack")
                : new(SpotName.Talk, Partners().MinBy(partner => Away(partner.Position))),
        },
        new("TakeStimulants")
        {
            Event = "ContextTask3400_TakeDrugs", After = [("Jump", 0)],
            Fits = () => IsAtOrNear(TShipType.MedicalCenter),
            IsWithinMeans = () => Player.StimulantsAt(Ward)
                .Exists(stimulant => Affords(Player.StimulantCost(stimulant, Ward, Galaxy.Instance))),
            Done = On<PlayerIllnessEvent>(change =>
                change.Added && IllnessConfig.Instance.IsStimulant(change.Illness)),
            Next = () => WayToOffer(Station(TShipType.MedicalCenter),
                "FormRuins_MC_Stimulants_MCStimInfo", "FormRuins_MC_Stimulants_PlayerSend"),
        },
        new("CureIllness")
        {
            Event = "ContextTask3500_TherapySickness", After = [("TakeStimulants", 0)],
            Fits = () => Player.IllAndVirus() && IsAtOrNear(TShipType.MedicalCenter),
            IsWithinMeans = () => Player.GetActiveIllness()
                .Any(slot => IllnessConfig.Instance.IsIllness(slot.illness)
                    && Affords(Player.CureCost(slot.illness, Ward, Galaxy.Instance))),
            Done = On<PlayerIllnessEvent>(change => change is { Added: false, SelfHealing: false }
                && IllnessConfig.Instance.IsIllness(change.Illness)),
            Next = () => WayToOffer(Station(TShipType.MedicalCenter),
                "FormRuins_MC_Illnes_PlayerIll", "FormRuins_MC_Illnes_PlayerSend"),
        },
    ];

    /// <summary>
    /// Not null only while Station finds a medical centre, which IsAtOrNear in Fits establishes;
    /// the means must be asked after that.
    /// </summary>
    private static SpaceBase Ward => Station(TShipType.MedicalCenter)!;

    /// <summary>Nobody leads partners without any leadership, so that comes first.</summary>
    private static SkillType? NextSkill() =>
        Player.SkillCur(SkillType.Leadership) > 0 ? Player.FirstIncreasableSkill()
        : Player.CanInkSkill(SkillType.Leadership) ? SkillType.Leadership
        : null;

    /// <summary>
    /// Fits and Next share this test, so whoever makes the task fit can also be pointed at. Next
    /// applies it to the present talk partner too.
    /// </summary>
    private static bool IsWilling(Character actor) =>
        actor.isAlive && Player.IsEnoughRadar(actor) && Negotiation.WouldJoin(Player, actor);

    /// <summary>For half the purse at most, unless that buys no contract.</summary>
    private static Spot? WayToContract(Character vexil)
    {
        const string Contract = "Talk_Partner_PlayerOk";
        // Zero when the contract is not on offer or has no deed, which skips the haggling below.
        // Talk is not null because the caller has just matched it.
        int wages = Talk!.Answers.Find(Contract)?.Deed?.Price.Credits ?? 0;
        // With a purse of 1000, wages of 600 exceed 500, so the player asks for less, provided
        // that 300 still buys some time. Wages of exactly 500 are accepted.
        return wages > Player.propMoney / 2 && vexil.PartnerMonthMoney(Player, wages / 2) > 0
            ? Say("Talk_Partner_PlayerLess")
            : Say(Contract, "Talk_Partner_PlayerMore", "Talk_Partner_PlayerSend");
    }

    /// <summary>
    /// Partners in port, dead or in another star drop out, so Next finds only those who can be
    /// hailed here.
    /// </summary>
    private static IEnumerable<Character> Partners() => Player.PartnersArray().Select(bond => bond.slave)
        .Where(partner => partner is { isAlive: true, inSpace: true } && partner.CurrentStar == Here);

    /// <summary>The first of those at whom the player aims.</summary>
    private static Character? Prey() => Player.GetAttackMarks().Select(mark => mark.target).OfType<Character>()
        .FirstOrDefault(actor => actor is { isAlive: true, inSpace: true }
            && actor.masterPartner != Player && actor.CurrentStar == Here);
}
