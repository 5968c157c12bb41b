/*
 * Moves the story on by quest_state: methods such as StartleByPlayer and GoToPrison set a stage,
 * and PlaySleepingScene does what that stage asks for whenever it is called. Battles and text
 * quests take more than one call, the first to start them and a later one to read the result from
 * Globals and clear it. A quest also leaves a number in the player's money, so StartQuest and
 * EndQuest belong together. The partner's flights and the guards are handled by the other methods
 * of the class, which share quest_state, quest_planet and quest_planet2 with these.
 */
namespace Vexils.World.Stories;

// The ways that need a battle with robots, a quest in text or a battle in the sky, none of which the game has yet. On
// them the player meets the purser, hears what he has to sell, and chooses between him and the partner.
public sealed partial class PC_part5
{
    // What battles and quests report.
    private const int Won = 2;
    /// <summary>
    /// Won and Lost both mean that it is over, so &gt;= Won asks whether there is a result and ==
    /// Won which one. Anything lower is still waiting or running.
    /// </summary>
    private const int Lost = 3;

    /// <summary>
    /// In years of the sentence served, not years of age.
    /// </summary>
    private const int LifeExpectancy = 75;

    /// <summary>0 before, 1 during and 2 after the quest in the sanatorium.</summary>
    private int tq_dialog1_status;

    /// <summary>The player's money while a quest runs, which leaves its result in place of it.</summary>
    private int temp_money;

    private void PlaySleepingScene()
    {
        switch (quest_state)
        {
            case Stage.PlayerStartles or Stage.ThrownOut:
                FlyTo(PartnerAtSanatorium(), quest_planet);
                // The fight waits until the player has landed. After ThrownOut the partner still
                // flies to the planet, but no second fight begins.
                if (quest_state == Stage.PlayerStartles && GetShipPlanet(Player) == quest_planet)
                    FightRobots();
                break;
            case Stage.RobotsFight:
                EndRobots();
                break;
            case Stage.RobotsBeaten:
                FlyTo(PartnerAtSanatorium(), quest_planet);
                TalkInSanatorium();
                break;
            case Stage.Persuaded:
                Celebrate(Partner);
                break;
            case Stage.PartnerTeases:
                TeaseByPartner(PartnerByPrison());
                break;
            case Stage.PartnerHunted:
                LeadGuardsAway();
                break;
            // While the quest is running no case matches, and the stage simply waits.
            case Stage.Visit when Globals.GQuestStatus >= Won:
                EndVisit();
                break;
            case Stage.Escape:
                WaitByPrison(PartnerByPrison());
                FightGuards();
                break;
            case Stage.Bargain:
                WaitByPrison(PartnerByPrison());
                break;
            case Stage.Refused or Stage.Accepted:
                Settle(Partner);
                break;
            case Stage.DeadInPrison or Stage.ShotAfterAll:
                Withdraw(Partner);
                break;
        }

        // ShipInPrison holds the days still to serve, and 0 means that he is free. He dies once 75
        // years are behind him, that is, when fewer than Sentence - 75 years are left. The stages
        // are compared by their order, so a new one must be put in the right place.
        if (quest_state <= Stage.PartnerTeases && Purser is { } purser && ShipInPrison(purser) > 0
            && ShipInPrison(purser) < (Sentence - LifeExpectancy) * DaysInYear)
        {
            DieOfAge(purser);
        }
    }

    /// <summary>To go to prison oneself leads into a quest in text.</summary>
    private static int[] OfferParts() => [24];

    private void StartleByPlayer()
    {
        quest_state = Stage.PlayerStartles;
        OrderLanding(Player, quest_planet!);
    }

    private void FightRobots()
    {
        quest_state = Stage.RobotsFight;
        // Without support for robots the fight counts as lost from the start, so that EndRobots
        // can lead on to ThrownOut instead of waiting for a result.
        Globals.GRobotStatus = RobotSupport() ? 0 : Lost;
        StartRobots("Asylum.cmap", Text(340), Text(339), Text(338),
            Text(367) + Name(quest_planet) + Text(366) + Name(quest_planet?.star), "621");
    }

    private void EndRobots()
    {
        int result = Globals.GRobotStatus;
        if (result < Won)
            return;

        // The result was copied above, so the status can be cleared and won't be taken for that of
        // a later fight.
        Globals.GRobotStatus = 0;
        quest_state = result == Won ? Stage.RobotsBeaten : Stage.ThrownOut;
        // Only the loser is sent off; a winner stays on the planet for the talk in the sanatorium.
        if (result == Lost)
            ExtremalTakeOff();
    }

    private void TalkInSanatorium()
    {
        // The first call starts the quest and later ones wait for its result. The status is kept
        // in a field so that the quest isn't started again on each call.
        if (tq_dialog1_status == 0)
        {
            tq_dialog1_status = 1;
            StartQuest("STQ_Ataman1");
        }
        else if (Globals.GQuestStatus >= Won)
        {
            tq_dialog1_status = 2;
            quest_state = Stage.Persuaded;
            // He is persuaded either way, but only a result of 1 or more also spares him and
            // counts for the agent.
            if (EndQuest() >= 1)
            {
                (ataman_spared, ataman_pb_path) = (1, 1);
                Globals.agent_counter++;
            }

            ExtremalTakeOff();
            Ether(Text(142, Player.Name), quest_planet);
            Ether(Text(401, Name(quest_planet?.star), Name(quest_planet)), quest_planet);
        }
    }

    private void StartQuest(string name)
    {
        // There is a single place for the money, so a second quest must not start before EndQuest
        // has put it back.
        temp_money = ShipMoney(Player);
        StartTextQuest(name);
    }

    private int EndQuest()
    {
        Globals.GQuestStatus = 0;
        // Read before the money is restored. With 5000 at the start and 1 left by the quest, this
        // returns 1 and the player has his 5000 again.
        int result = ShipMoney(Player);
        ShipMoney(Player, temp_money);
        return result;
    }

    private void GoToPrison()
    {
        quest_state = Stage.PartnerTeases;
        if (Diplomat is { } diplomat)
            OrderFollowShip(Partner, diplomat, FollowType.Near, absolute: false);
        OrderLanding(Player, quest_planet2!);
    }

    private void TeaseByPartner(Character? partner)
    {
        if (GetShipPlanet(Player) == quest_planet2)
            Ether(Text(400), quest_planet2);
        if (partner is null || Diplomat is not { } diplomat || !ShipInNormalSpace(diplomat))
        {
            FlyTo(partner, quest_planet2);
            return;
        }

        OrderFollowShip(partner, diplomat, FollowType.Near, absolute: true);
        // The diplomat exists here, so NoticeTeasing changes the stage only if he has turned on
        // the player. In that case the partner is called off and the parts are swapped; if he has
        // turned on her, the plan goes on with PartnerHunted.
        NoticeTeasing();
        if (quest_state == Stage.PlayerHunted)
        {
            ShipSetBad(partner, null);
            Ether(Text(337, Name(partner), Player.Name), partner);
        }
        else if (ShipGetBad(diplomat) == partner)
        {
            quest_state = Stage.PartnerHunted;
        }
    }

    /// <summary>The partner flies off with the guards behind her, and the player looks in on the prisoner.</summary>
    private void LeadGuardsAway()
    {
        if (Partner is not { } partner || !ShipInNormalSpace(partner))
        {
            // Without her in flight nobody draws the guards away, so the story goes back to Plan.
            DropPlan();
            return;
        }

        OrderJump(partner, quest_planet!.star, absolute: true);
        // The visit waits until the player sits on the prison's planet and is tolerated there with
        // a relation of at least 10. The partner's order to jump is renewed in the meantime.
        if (GetShipPlanet(Player) != quest_planet2 || ShipIsTakeoff(Player)
            || RelationToVexil(quest_planet2!, Player) < 10)
            return;

        // A ship that can't fly or has no fuel gets a message, and the stage stays as it is until
        // that is put right.
        if (ShipSpeed(Player) == 0 || !ShipFuel(Player))
        {
            Ether(Text(399), quest_planet2);
            return;
        }

        quest_state = Stage.Visit;
        StartQuest("STQ_Ataman2");
        ReleaseGuards();
        // She was sent to the other star above. WaitByPrison, which comes with the escape, would
        // dismiss her if she weren't back at this one.
        TransferShip(partner, quest_planet2!.star);
    }

    private void EndVisit()
    {
        if (EndQuest() >= 1)
        {
            quest_state = Stage.Escape;
            return;
        }

        quest_state = Stage.DeadInPrison;
        SetRelationToVexil(quest_planet2!, Player, 0);
        GotoGov(1);
        // A quarter is left, and the added 1 keeps the hull above zero: 100 becomes 26, and 1
        // stays 1.
        HullHP(Player, HullHP(Player) / 4 + 1);
        Hide(Purser);
        Ether(Text(326, ataman_name), quest_planet2);
    }

    private void FightGuards()
    {
        if (Globals.GABStatus == 0)
        {
            string race = $"Ship.{PlanetRace(quest_planet2!)}.";
            CreateABShip($"{race}Liner", 0, 300, 50);
            for (int guard = 0; guard < 3; guard++)
                CreateABShip($"{race}Warrior", 0, 150, 150);
            StartAB("ABMap.map_sky", 4);
        }
        else if (Globals.GABStatus >= Won)
        {
            // The stage has to leave Escape along with this, because a status of 0 there starts
            // the battle anew. Any result from Won upwards leads to the bargain.
            Globals.GABStatus = 0;
            quest_state = Stage.Bargain;
            ShipRefuel(Player);
            ExtremalTakeOff();
            if (Purser is { } purser)
                PutIntoCapsule(purser);
        }
    }

    /// <summary>He gets away in what floats, and has nothing left but himself.</summary>
    private static void PutIntoCapsule(Character purser)
    {
        // Works on a copy of the list, as items are taken out of the ship during the loop.
        foreach (var item in purser.ship.GetAllItems().ToList())
        {
            if (item.type is ItemType.Hull or ItemType.FuelTank or ItemType.Engine)
                ItemSize(item, item.type == ItemType.Hull ? 10 : 1);
            else if (GetItemFromShip(purser, item) is { } taken)
                FreeItem(taken);
        }

        HullHP(purser, 10);
        Chameleon(purser, "Ruins.Capsule");
        ShipRefuel(purser);
        ShipMoney(purser, 0);
        // Ends his sentence, which also keeps the check for death of old age from applying to him
        // in flight.
        ShipInPrison(purser, 0);
        OrderTakeOff(purser);
    }

    private void ShootPrisoner()
    {
        // Settle moves on to ShotAfterAll when it finds no purser, so Refused lasts only until
        // then.
        ShipDestroy(Purser);
        Refuse();
    }

    private void Refuse()
    {
        quest_state = Stage.Refused;
        SetRelationToVexil(quest_planet2!, Player, 0);
    }

    private void LetPrisonerLand()
    {
        quest_state = Stage.Accepted;
        if (Partner is null)
            SendPartner(quest_planet2!.star, 80, new(500, 1_000_000, 15), 6, 6, 6);
    }

    private void TurnOnPartner()
    {
        quest_state = Stage.Accepted;
        if (Partner is { } partner)
        {
            // SendPartner made her no target for others; this is undone before she and the player
            // become enemies.
            NoTargetToShip(partner, false);
            ShipSetBad(partner, Player);
            SetRelationToVexil(partner, Player, 0);
        }

        DChange(56);
    }

    /// <summary>Without the player nobody lets him land.</summary>
    private void Settle(Character? partner)
    {
        // His loss is asked for first, since it ends both Refused and Accepted in the same way.
        if (Purser is not { } purser)
        {
            quest_state = Stage.ShotAfterAll;
            ShipSetBad(partner, null);
            Ether(Text(326, ataman_name), quest_planet2);
            Ether(Text(397, Name(quest_planet2), Name(quest_planet2?.star), ataman_name), quest_planet2);
        }
        else if (partner is not null && !ShipInStar(purser, ShipStar(Player)))
        {
            // Only the ship goes here; the stage and the messages follow when a later call finds
            // him gone.
            ShipDestroy(purser);
        }
        else if (quest_state == Stage.Refused)
        {
            OrderFollowShip(partner, purser, FollowType.Near, absolute: true);
        }
        else
        {
            OrderFollowShip(partner, Player, FollowType.Min, absolute: true);
        }
    }

    private void DieOfAge(Character purser)
    {
        Ether(Text(422, Name(quest_planet2), Name(quest_planet2?.star), ataman_name), quest_planet2);
        // The text depends on the stage he died in, so it is chosen before quest_state is
        // overwritten below.
        Ether(Text(quest_state == Stage.InPrison ? 434 : 420), quest_planet2);
        ataman_died_from_age = 1;
        quest_state = Stage.DeadInPrison;
        Hide(purser);
        ReleaseGuards();
    }

    /// <summary>Ships that are no longer needed end where nobody lives.</summary>
    private static void Hide(Character? ship)
    {
        if (ship is null)
            return;

        TransferShip(ship, FindPlanet(ShipStar(ship), NotOfRacesOrClan));
        ShipDestroy(ship);
    }
}
