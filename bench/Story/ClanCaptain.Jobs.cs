/*
 * Plays the jobs for the first share and from the fifth on; DoJob picks one by rank, and the
 * string that it returns says how the job went. Most of the work is waiting: InStory looks up an
 * actor of the running scenario, and its turning null or landing ends a wait or a loop. The fifth
 * job is the longest: StopPurser may lead to VisitPrison, where FindPartner brings the captain
 * into the fight and StayAlive gives his orders for each day. They share hasTalked, which TalkWith
 * sets, and Player.isGod, which is off only for the days under fire.
 */
namespace Vexils.Bench.Story;

// What the clan wants for each share.
internal sealed partial class ClanCaptain
{
    // Numbers of groups in the stories.
    private const int Partner = 1, Purser = 2, Guards = 4, Diplomat = 5, Fortress = 3;

    // An engine stands ten days of overdrive, so it is for those who are really near.
    private const int LongestSiege = 400, LongestPlan = 300, Ways = 24, TooNear = 5;

    private static Planet Capital => ServiceLocator.Get<IPirateGlobalBrain>().mainPlanet!;

    /// <summary>Where the last news lead.</summary>
    private static Planet Place => ServiceLocator.Get<IPlayerMessageService>().GetMessages()[PlayerMsgType.News]
        .OfType<NewsMessage>().Select(news => news.sourceObject).OfType<Planet>().Last();

    /// <summary>
    /// Null if the scenario isn't running or has nobody of that group, which the loops take for the
    /// end of him. It is looked up anew for each check, so nobody holds on to an actor who is gone.
    /// </summary>
    private static Character? InStory(int rank, int group) =>
        Stories.GetScenario($"PC_part{rank}")?.ships.Find(role => role.group == group)?.actor;

    /// <summary>Says that, and then what stands first, as long as the story goes on.</summary>
    private static void Talk(string opening)
    {
        var talk = Receive();
        FaceTheLaw(talk);

        // Who has paid bail is received again.
        if (!Array.Exists(talk.GetAnswers(), answer => answer.key == opening))
            FaceTheLaw(talk = Receive());
        Say(talk, opening);
        // Stops at the first answer that isn't the script's own, so that the port's ordinary menu
        // is left alone.
        while (!talk.finished && talk.GetAnswers() is [var first, ..] && first.key.StartsWith("Script_"))
            talk.Choose(first);
    }

    /// <summary>
    /// It ends with a save and load, which makes new stars: take planets, stars and guns after this
    /// call, not before.
    /// </summary>
    private void TalkAtBase(string opening)
    {
        Land(Nearest(TShipType.PirateBase));
        Talk($"{Hall}{opening}");
        SaveAndLoad();
    }

    private string FetchTaxReturn()
    {
        TalkAtBase("Job");
        // The job talk has to come first, as Place is the planet of the latest news that has one,
        // and throws if there is none.
        Land(Place);
        Talk($"{Government}Archive");
        TalkAtBase("Done");
        return "a tax return";
    }

    private string TakeThanks()
    {
        TalkAtBase("Done");
        return "thanks in advance";
    }

    /// <summary>In odd galaxies the purser is shot on his way to prison, in even ones he gets there.</summary>
    private string StopPurser()
    {
        TalkAtBase("Job");
        var sanatorium = Place;
        GoTo(sanatorium.star);
        // The condition also gives the orders, so they are renewed at each check until the purser
        // takes off.
        WaitUntil(() =>
        {
            Leave();
            Orders.SetOrderMoveTo(sanatorium.Position);
            return InStory(5, Purser) is { inSpace: true };
        }, LongestTrip, "the purser wasn't startled");
        // Else he would keep flying to the sanatorium, as for an even seed the next wait gives no
        // order.
        Player.SetOrderNone();
        WaitUntil(() =>
        {
            if (seed % 2 != 0 && InStory(5, Purser) is { inSpace: true } purser
                && purser.CurrentStar == Player.CurrentStar)
            {
                Orders.SetOrderAttackAuto(purser);
            }

            return InStory(5, Purser) is null or { inSpace: false };
        }, LongestTrip, "the purser got nowhere");

        // How the flight ended decides, not the seed: a purser who lands before an odd seed's
        // captain has shot him is visited in prison, too.
        string deed = InStory(5, Purser) is null ? "a purser shot in flight" : VisitPrison();
        PlayDay();
        TalkAtBase("Done");
        return deed;
    }

    /// <summary>While the partner is in the prison, its guards are after the player.</summary>
    private string VisitPrison()
    {
        PlayDay();
        TalkAtBase("Purser");
        // The first gun stays on, for StayAlive needs one to tease the diplomat. The others are
        // fitted again at the end.
        List<Weapon> guns = [.. Player.ship.GetEquipedWeapons().Skip(1)];
        guns.ForEach(gun => Orders.Do(Orders.Removing(gun)));
        var (start, tries, lost, days) = (Galaxy.turn, 0, 0, 0);
        while (InStory(5, Purser) is { } purser)
        {
            Require(Galaxy.turn - start < LongestPlan, $"the purser sits in prison after {LongestPlan} days "
                + $"and {tries} tries with a hull of {Player.ship.HullSize}");
            // He comes from the base, so the first round is already a try. Later ones follow when
            // he was shot down, has landed or is in another star.
            if (!Player.isAlive || Player.IsLanded() || Player.CurrentStar != purser.CurrentStar)
            {
                tries++;
                FindPartner(purser.CurrentStar);
            }

            int before = Player.ship.propHull!.hitPoints;
            StayAlive();
            PlayWearingDay();
            days++;
            // Only losses count: from 500 to 420 points adds 80, and from 420 up to 450 adds 0.
            lost += Math.Max(0, before - Player.ship.propHull!.hitPoints);
        }

        Player.isGod = true;
        guns.ForEach(gun => Orders.Do(Orders.Fitting(gun)));
        return $"a visit to the prison: {days} days under fire, {lost} of {Player.ship.HullSize} points lost, "
            + $"{tries} tries";
    }

    private void FindPartner(Star prison)
    {
        // Nothing can kill him while he is revived, mended and flown back. The protection ends
        // only once the partner has been talked to.
        Player.isGod = true;
        if (!Player.isAlive)
            Revive();
        Land(SafePlanet());
        Mend();
        GoTo(prison);
        // Earlier talks have left this true, and the wait would be over at once. A hail from the
        // story sets it as well as his own call.
        hasTalked = false;
        WaitUntil(() =>
        {
            Leave();
            if (!hasTalked && InStory(5, Partner) is { inSpace: true } partner && partner.CurrentStar == prison)
            {
                Orders.SetOrderFollow(partner, FollowType.Min);
                // He calls once the partner is on the radar and less than a day's flight away.
                if (Player.IsEnoughRadar(partner) && Distance(partner) < Player.ship.Speed())
                    Call(partner);
            }

            return hasTalked;
        }, LongestTrip, "the partner can't be found");
        Player.isGod = false;
    }

    /// <summary>Shoots at the diplomat until he is angry, and then runs from his guards, all round the star.</summary>
    private static void StayAlive()
    {
        // Whoever is teased counts at any distance, other enemies only within 3 * 5 = 15.
        var hunters = Player.CurrentStar.allSpaceActorsList.FindAll(other =>
            IsTeased(other) || (IsHostile(other) && Distance(other) < 3 * TooNear));
        Player.SetForsage(hunters.Exists(hunter => Distance(hunter) < TooNear));
        if (!hunters.Exists(IsTeased))
        {
            if (InStory(5, Diplomat) is { inSpace: true } diplomat)
                Orders.SetOrderAttackAuto(diplomat);
            return;
        }

        var star = Player.CurrentStar;
        float rim = 0.45f * star.diametr * GameConst.elf2scene;
        // Tries 24 headings, 15 degrees apart, each a day's flight long, and keeps the goals
        // between the star's safe radius and the rim. The best is the one whose most dangerous
        // hunter stays farthest off after his own move: hunters at 12 with speed 4 and at 9 with
        // speed 2 leave 8 and 7, so the goal is worth 7. If no goal is left he stays where he is.
        // Somebody is teased here, so Min has at least one hunter.
        Orders.SetOrderMoveTo(Enumerable.Range(0, Ways)
            .Select(way => Player.Position + GameUtils.AlongHeading(way * MathF.Tau / Ways, Player.ship.Speed()))
            .Where(goal => goal.Length() < rim && goal.Length() > star.propSafeRadius)
            .DefaultIfEmpty(Player.Position)
            .MaxBy(goal => hunters.Min(hunter => GameUtils.Dist(hunter.Position, goal) - hunter.ship.Speed())));
    }

    /// <summary>
    /// Only guards and the diplomat count, and only while they follow a group; ships outside a
    /// story have no scriptShip and fail the match.
    /// </summary>
    private static bool IsTeased(Character other) =>
        other.scriptShip is { group: Guards or Diplomat, state.move: ActorState.FollowGroup };

    private string TakeLionsShare()
    {
        TalkAtBase("Lion");
        Land(Capital);
        Talk($"{Government}Invited");
        Talk($"{Government}Invited");
        int start = Galaxy.turn;
        // The fortress is fetched and the attack ordered again for each day, until the story no
        // longer has it.
        while (InStory(7, Fortress) is { } fortress)
        {
            Require(Galaxy.turn - start < LongestSiege, $"the fortress stands after {LongestSiege} days, with "
                + $"{fortress.ship.propHull!.hitPoints} of {fortress.ship.HullSize} points");
            Leave();
            Orders.SetOrderAttackAuto(fortress);
            PlayDay();
        }

        // Counted before the next day is played, so that it isn't part of the siege.
        int siege = Galaxy.turn - start;
        PlayDay();
        SaveAndLoad();
        // Capital is read again at each landing, which matters after the load just before.
        Land(Capital);
        Talk($"{Government}Orbit");
        Land(Capital);
        Talk($"{Government}Left");
        return $"a siege of {siege} days";
    }
}
