/*
 * Picks the page with which each talk opens, and holds steps that answers can set off. AddTalks
 * ties a talk either to a fixed page or to a method that reads quest_state and the flags and ends
 * in DChange or Begin. MeetPartner serves talks the player starts, HearPartner those that
 * CallPlayer starts, and both use ExplainPlan, so they share its flag. The later methods move
 * quest_state on, and the ships react to that in their own turns.
 */
namespace Vexils.World.Stories;

// With which page each talk begins.
public sealed partial class PC_part5
{
    private int ataman_choice, ataman_died_from_age, ataman_pb_path, ataman_spared;

    // 1 once she has said so much.
    private int shu_comment1, shu_comment2, shu_comment3, shu_comment4, shu_choice;

    /// <summary>
    /// The order matters: DialogShu, DialogShuComments, DialogAtamanChoice and DialogShuChoice are
    /// positions in this list counted from 0, here 6, 9, 12 and 13. A talk put in before them would
    /// make the ships open the wrong one.
    /// </summary>
    private void AddTalks()
    {
        Talk("DialogPB3", BeginJob);
        Talk("DialogPB1", message: 1);
        Talk("DialogPB2", () => DChange(KlingsHoldMore() ? 2 : 85));
        Talk("DialogPlanet", SeeGovernment);
        Talk("DialogPB4", TakePresent);
        Talk("DialogPB6", message: 4);
        Talk("DialogShu", MeetPartner);
        Talk("DialogAtaman", message: 12);
        Talk("DialogHenchman", message: 11);
        Talk("DialogShuComments", HearPartner);
        Talk("DialogDiplomat", message: 19);
        Talk("DialogWarriors", message: 20);
        Talk("DialogAtamanChoice", () => BeginOnce(ref ataman_choice, message: 24));
        Talk("DialogShuChoice", () => BeginOnce(ref shu_choice, message: 54));
        Talk("DialogDiplomatAttackShu", message: 62);
        Talk("DialogDiplomatAttackPlayer", message: 63);
        Talk("DialogWarriorsAttackShu", message: 64);
        Talk("DialogWarriorsAttackPlayer", message: 65);
        Talk("DialogPB7", message: 87);
    }

    private void BeginJob()
    {
        // Only before anything has happened may the places change; later the purser may already be
        // on his way between them.
        if (quest_state == Stage.Meeting)
            ChoosePlaces();
        if (ataman_name == "")
            NamePeople();
        Begin(0);
    }

    /// <summary>
    /// Setting the flag is what stops the ship's turn from opening the same talk again.
    /// </summary>
    private static void BeginOnce(ref int isHeard, int message)
    {
        isHeard = 1;
        DChange(message);
    }

    /// <summary>The player has called her. On the way to a job she can be asked about herself first.</summary>
    private void MeetPartner()
    {
        // Page 9 means that both are at the sanatorium, and must not be held up by her answering
        // questions.
        bool isBriefing = quest_state == Stage.Meeting && WhereWeMeet() == 9;
        bool hasTime = quest_state is <= Stage.PartnerStartles or Stage.PlayerTeases or Stage.PartnerTeases;
        // Each such talk uses up one question. In PlayerStartles with one left, this talk opens
        // page 42, and at 0 the stage's own page 10 comes.
        if (hasTime && !isBriefing && shu_questions > 0)
        {
            shu_questions--;
            DChange(42);
            return;
        }

        // The job-done case stands near the end to catch finished stages without a page of their
        // own. Spared counts as done but is kept out, so like Visit, Escape or Bargain it gets no
        // message.
        DChange(quest_state switch
        {
            Stage.Meeting => WhereWeMeet(),
            Stage.PlayerStartles => 10,
            Stage.PartnerStartles => 39,
            Stage.PlayerTeases => 59,
            Stage.PartnerTeases => 21,
            Stage.ThrownOut => 37,
            Stage.Flight => 15,
            Stage.InPrison => 17,
            Stage.Plan => ExplainPlan(),
            Stage.PlayerHunted or Stage.PartnerHunted => 22,
            Stage.Refused => 25,
            Stage.Accepted => 26,
            _ when IsJobDone && quest_state != Stage.Spared => ataman_died_from_age != 0 ? 89 : 13,
            _ => IScenarioService.NoMessage,
        });
    }

    /// <summary>Page 9 once both are at the sanatorium.</summary>
    private int WhereWeMeet()
    {
        bool isPartnerThere = Partner is { } partner && IsAtSanatorium(partner);
        // Page 5 if she is in another star. Otherwise 6, plus 1 if the player is at the sanatorium
        // and 2 if she is: 7 for the player alone, 8 for her alone, 9 for both. Without a partner
        // it is 6 or 7.
        return Partner is { } away && !ShipInStar(away, quest_planet?.star) ? 5
            : 6 + (IsAtSanatorium(Player) ? 1 : 0) + (isPartnerThere ? 2 : 0);
    }

    /// <summary>She has called the player, once at each turn of events.</summary>
    private void HearPartner()
    {
        // The stages match those for which CallPlayer opens this talk; any other leaves the page
        // unchosen.
        switch (quest_state)
        {
            case Stage.Persuaded:
                BeginOnce(ref shu_comment1, message: 23);
                break;
            case Stage.Flight:
                BeginOnce(ref shu_comment1, message: 14);
                break;
            case Stage.ShotInFlight:
                BeginOnce(ref shu_comment2, message: 23);
                break;
            case Stage.InPrison:
                BeginOnce(ref shu_comment2, message: 16);
                break;
            case Stage.Plan:
                DChange(ExplainPlan());
                break;
            case Stage.ShotInPrison or Stage.DeadInPrison or Stage.ShotAfterAll:
                BeginOnce(ref shu_comment4, message: ataman_died_from_age != 0 ? 94 : 23);
                break;
        }
    }

    /// <summary>
    /// Page 18 the first time, 40 from then on. If the player calls her first, the flag is set as
    /// well, and she no longer calls about the plan herself.
    /// </summary>
    private int ExplainPlan()
    {
        int message = shu_comment3 == 0 ? 18 : 40;
        shu_comment3 = 1;
        return message;
    }

    private void AcceptJob()
    {
        // The briefing names the purser and the sanatorium, so BeginJob must have chosen both
        // before.
        TakeJob(Briefing, quest_planet);
        DChange(27);
    }

    private void StartleByPartner()
    {
        quest_state = Stage.PartnerStartles;
        OrderLanding(Partner, quest_planet!);
    }

    /// <summary>The clan knows who is in prison now, and the partner knows what to do about it.</summary>
    private void MakePlan()
    {
        // Leaving InPrison ends the offer made in OfferAtBase and lets NextDay begin sending
        // guards.
        quest_state = Stage.Plan;
        GotoGov(0);
        Ether(Text(423, Name(quest_planet2), Name(quest_planet2?.star)), quest_planet2);
        if (Partner is { } partner && !ShipInNormalSpace(partner))
        {
            ShipDestroy(partner, false);
            shu_respawn = 0;
            OrderTakeOff(partner);
        }
    }

    private void TeaseDiplomat()
    {
        // This is only teasing: guards and diplomat keep to their idle states until the stage
        // becomes PlayerHunted.
        quest_state = Stage.PlayerTeases;
        Attack(Diplomat);
    }

    /// <summary>After such an answer he needn't be hit to be angry.</summary>
    private void AttackDiplomat()
    {
        // With this stage the diplomat and his guards take up the hunt in their next turns in
        // space, whether or not the battle below starts.
        quest_state = Stage.PlayerHunted;
        ShipSetBad(Diplomat, Player);
        ShipSetBad(Player, Diplomat);
        Attack(Diplomat);
    }

    private static void Attack(Character? target)
    {
        // With the target gone, landed or between stars no battle starts, though the caller has
        // already set the stage.
        if (target is not null && ShipInNormalSpace(target))
            AutoBattle(target);
    }

    /// <summary>
    /// The fact is set to 1, not counted up, because Facts adds the flags and hearing something
    /// twice must not count double.
    /// </summary>
    private static void Learn(ref int fact, int leadsTo)
    {
        fact = 1;
        DChange(leadsTo);
    }

    /// <summary>
    /// Two facts at once, that she has a shop and where it is. With these alone Report grants 2
    /// modules and stores 16 + 1 + 8 = 25.
    /// </summary>
    private int[] HearOfShop()
    {
        (info1, info4) = (1, 1);
        return [42];
    }
}
