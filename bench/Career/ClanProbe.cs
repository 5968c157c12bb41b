using Vexils.Bench.Story;
using Vexils.World.Talks.Ports;
using Vexils.World.Talks.Ships;

namespace Vexils.Bench.Career;

internal sealed class ClanProbe(HeadlessWorld world) : StoryCaptain(world)
{
    public static void Run(string[] args)
    {
        int first = args.Option("--seed", 1);
        foreach (var seed in Enumerable.Range(first, args.Option("--seeds", 1)))
        {
            using var world = new HeadlessWorld();
            world.NewGame(seed);
            var captain = new ClanProbe(world);
            captain.HearTheOpening();
            for (int day = 0; day < args.Option("--wait", 0) * 365; day++)
            {
                GameController.Instance.player!.isGod = true;
                world.PlayDayRefusing();
            }
            try { captain.share = args.Option("--share", 100); captain.style = args.Option("--style", 0); captain.Five(args.Option("--god", 1)); }
            catch (StoryStuckException stuck) { var p = Player; Console.WriteLine($"{p.CurrentStar.name} {p.port} alive {p.isAlive} warp {p.inWarp} order {p.OrderType} speed {p.ship.Speed()} fuel {p.ship.FuelTankFuelLevel} prison {p.inPrison} convicted {p.isConvicted} req {p.HasNotAnsweredRequests()}"); Console.WriteLine($"seed {seed}: STUCK {stuck.Message}"); }
        }
    }

    private static T Get<T>(object o, string name) => (T)o.GetType().GetField(name, System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.Public)!.GetValue(o)!;

    private object Story => Stories.GetScenario("PC_part5")!;

    private void Tell(string what)
    {
        var s = Stories.GetScenario("PC_part5");
        if (s is null) { Console.WriteLine($"day {Galaxy.turn} {what}: over"); return; }
        string cast = string.Join("; ", s.ships.Where(r => !r.actor.isPlayer).Select(r => $"g{r.group} {r.actor.Name} {r.actor.CurrentStar.name} {(r.actor.port is { } p ? "in " + p : $"{r.actor.Position.X:0},{r.actor.Position.Y:0}")} hp {r.actor.ship.propHull!.hitPoints}/{r.actor.ship.HullSize} str {r.actor.strength:0} v {r.actor.ship.Speed():0.0} {r.actor.OrderType} {r.state?.name}"));
        Console.WriteLine($"day {Galaxy.turn} {what}: {s.GetType().GetField("quest_state", System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic)!.GetValue(s)}; player {Player.CurrentStar.name} {(Player.port is { } q ? "in " + q : $"{Player.Position.X:0},{Player.Position.Y:0}")} hp {Player.ship.propHull!.hitPoints}/{Player.ship.HullSize} battle {Player.CurrentStar.status.battle} | {cast}");
    }

    private void Answers(params string[] keys)
    {
        var talk = Receive();
        foreach (var key in keys)
        {
            var answer = Array.Find(talk.GetAnswers(), a => a.key == key) ?? throw new StoryStuckException($"{key} can't be said, only {string.Join(", ", talk.GetAnswers().Select(each => each.key))}");
            talk.Choose(answer);
        }
    }

    private void Five(int god)
    {
        Player.SetOwner(OwnerType.PirateClan);
        for (int i = 0; i < 4; i++) Player.ScriptIncPirateRank();
        Player.IncPirateRankPoints(1000);
        Land(Player.CurrentStar.starDist.SelectMany(n => n.star.planetList).First(p => p.inNormalOwner));
        Orders.SwitchContextTo(Player.port);
        PlayDay();
        PlayDay();
        Land(Nearest(TShipType.PirateBase));
        Tell("at base");
        Answers("FormRuins_PB_Career_Job", "Script_PC_part5_140", "Script_PC_part5_195");
        Leave();
        PlayDay();
        PlayDay();
        Tell("job");
        var planet = Get<Planet>(Story, "quest_planet");
        GoTo(planet.star);
        int State() => Stories.GetScenario("PC_part5") is { } s ? Convert.ToInt32(Get<object>(s, "quest_state")) : 99;
        for (int day = 0; day < 60 && State() is not (8 or 9); day++)
        {
            if (State() == 0)
                Orders.SetOrderMoveTo(planet.Position);
            else
                Player.SetOrderNone();
            Heal();
            PlayDay();
            Tell("day");
        }
        if (State() != 9) return;
        Land(Nearest(TShipType.PirateBase));
        Answers("FormRuins_PB_Career_Purser", "Script_PC_part5_167", "Script_PC_part5_169");
        Tell("plan");
        var prison = Get<Planet>(Story, "quest_planet2");
        GoTo(prison.star);
        Player.ship.Refuel();
        for (int day = 0; day < 60 && State() == 10; day++)
        {
            var shu = Stories.GetScenario("PC_part5")!.ships.Find(r => r.group == 1)?.actor;
            if (shu is not null && shu.CurrentStar == Player.CurrentStar && shu.inSpace) Orders.SetOrderFollow(shu, FollowType.Min);
            PlayDay();
            Tell("find");
        }
        if (god == 0) { Player.isGod = false; Equip(share); }
        int lost = 0, turns = 0;
        for (int day = 0; day < 100 && State() is 11 or 13 && Player.isAlive; day++)
        {
            int before = Player.ship.propHull!.hitPoints;
            if (State() == 13) { Flee(); turns++; } else if (Stories.GetScenario("PC_part5")!.ships.Find(r => r.group == 5)?.actor is { inSpace: true } d && !Player.autoAttackStarted) Orders.SetOrderAttackAuto(d);
            PlayDay();
            lost += Math.Max(0, before - Player.ship.propHull!.hitPoints);
            if (god == 1) Heal();
            if (day < 45) Tell($"hunted, lost {lost}");
        }
        Console.WriteLine($"END day {Galaxy.turn} state {State()} after {turns} hunted days, lost {lost} of {Player.ship.HullSize}, alive {Player.isAlive}");
    }

    private int share = 100, style;

    private void Flee()
    {
        var foes = Player.CurrentStar.allSpaceActorsList.Where(a => a != Player && (a.GetEnemy() == Player || a.scriptShip?.group == 4)).ToList();
        if (foes.Count == 0) { Player.SetOrderNone(); return; }
        var near = foes.MinBy(f => GameUtils.Dist(f.Position, Player.Position))!;
        if (style == 1 && foes.Count > 0)
        {
            if (!Player.autoAttackStarted) Orders.SetOrderAttackAuto(near);
            return;
        }
        if (style == 2) return;
        // round the star, away from the nearest
        float r = Player.CurrentStar.diametr * GameConst.elf2scene * 0.35f;
        var best = Enumerable.Range(0, 16).Select(i => GameUtils.AlongHeading(i * MathF.Tau / 16, r)).MaxBy(p => foes.Min(f => GameUtils.Dist(f.Position, p)) - 0.3f * GameUtils.Dist(p, Player.Position));
        Player.SetForsage(true);
        Orders.SetOrderMoveTo(best);
    }

    private void Equip(int share)
    {
        var best = Galaxy.allVexils.Where(vexil => !vexil.isPlayer && vexil.isAlive).ToList();
        var means = best.Select(vexil => vexil.CalcCapital()).Order().ToArray();
        foreach (var skill in Enum.GetValues<SkillType>())
            Player.SetSkillValue(skill, Math.Min(GameConst.Instance.SkillsCnt, (int)Math.Ceiling(best.Average(vexil => vexil.SkillCur(skill)))));
        int purse = best.Max(vexil => vexil.CalcCapital()) * share / 300;
        var wares = Galaxy.starList.Where(star => star.VisibleOnMap && star.status.owners == StarOwners.Normals)
            .SelectMany(star => star.GetAllPorts()).SelectMany(port => port.GetEquipmentList()).Distinct().ToList();
        if (wares.OfType<Hull>().Where(hull => hull.GetCost() <= purse * 0.3f).MaxBy(hull => hull.size) is { } hull)
            Player.ship.AddHull(hull.size, hull.techLevel, OwnerType.People, HullType.Vexil, Hull.NoSeries, false);
        if (wares.OfType<World.Items.Devices.Engine>().Where(engine => engine.GetCost() <= purse * 0.2f).MaxBy(engine => engine.speed) is { } drive)
            Player.ship.AddEngine(drive.GetSize(), drive.techLevel, OwnerType.People);
        foreach (var weapon in Player.ship.GetEquipedWeapons().ToList())
            Player.ship.UnEquip(weapon);
        foreach (var weapon in wares.OfType<Weapon>().Where(weapon => weapon.GetCost() <= purse * 0.1f && !weapon.FiresMissiles)
            .OrderByDescending(weapon => weapon.GetCost()).Take(5))
            Player.ship.AddWeapon(weapon.type, weapon.GetSize(), weapon.techLevel, OwnerType.People);
        foreach (var item in Player.ship.GetInventoryList().ToList())
            Player.RemoveFromStorage(item, true);
        if (Player.ship.FreeSpace() < 20)
            Player.ship.propHull!.SetHullSize(Player.ship.HullSize + 20 - Player.ship.FreeSpace());
        Player.ship.propHull!.hitPoints = Player.ship.propHull.size;
        Player.RecalculateFullState();
        Console.WriteLine($"fit: hull {Player.ship.HullSize}, v {Player.ship.Speed():0.0}, weapons {Player.ship.GetEquipedWeapons().Count()}, strength rank {best.Count(vexil => vexil.strength > Player.strength)} of {best.Count}, means {means[means.Length/2]}, purse {purse}, repair {Player.ship.GetEquipmentList().Any(i => i.type == ItemType.RepairRobot)} def {Player.ship.GetEquipmentList().Any(i => i.type == ItemType.DefGenerator)}");
    }

    public override void OpenTalk(Call begun)
    {
        if (begun.Type != TalkType.Scenario)
        {
            base.OpenTalk(begun);
            return;
        }

        var talk = new CharacterDialog(begun);
        talk.Init();
        for (int i = 0; i < 12 && !talk.finished; i++)
        {
            Console.WriteLine($"   HAIL {begun.Other?.Name}: {talk.GetBigText().RemoveTags().Replace("\n", " ")} -> {talk.GetAnswers().FirstOrDefault()?.text.RemoveTags()}");
            if (talk.GetAnswers().Length == 0) break;
            talk.Choose(talk.GetAnswers()[0]);
        }
        talk.SendCallback();
    }

    private void Heal() => Player.ship.propHull!.hitPoints = Player.ship.propHull.size;
}
