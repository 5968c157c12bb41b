namespace Vexils.World.Tests.Tutorial;

public sealed class FirstHourTests
{
    private static ITutorialService Tutorial => ServiceLocator.Get<ITutorialService>();

    [Fact]
    public void Scratch()
    {
        var log = new List<string>();
        for (int seed = 1; seed <= 20; seed++)
        {
            using var game = TestGame.New(seed, TestGame.Captain with { WantsTutorial = true, Race = (RaceType)(1 << 0) });
            string line = $"seed {seed}:";
            for (int step = 0; step < 60 && Tutorial.IsTutorialActive(); step++)
            {
                if (game.Player.IsLanded())
                    PortDialog.Of(game.Player.port!)!.Init();
                var next = Tutorial.Next;
                line += $" {game.Galaxy.turn - 50}/{Tutorial.GetTutorialState()}:{next?.Name}({game.Player.ship.propHull.hitPoints}){(next?.Name == SpotName.AutoAttack ? $"[dist {Vector2.Distance(game.Player.Position, ((Character)next.About!).Position):0.0} radar {game.Player.RadarRange:0.0} day {game.Player.ship.Speed():0.0} weap {game.Player.maxWeaponRange:0.0}]" : "")}";
                switch (next?.Name)
                {
                    case SpotName.Answer:
                        var talk = ServiceLocator.Get<IDialogService>().GetDialog()!;
                        talk.Choose(talk.Answers[0]);
                        if (talk.Answers.Count > 0) talk.Choose(talk.Answers[0]);
                        break;
                    case SpotName.TakeOff:
                        new PlayerTakeOffCommand().Run();
                        game.PlayDays(1);
                        break;
                    case SpotName.QuestRoute:
                        JournalRoutes.ToQuest((QuestInfo)next.About!);
                        break;
                    case SpotName.NextDay:
                        game.PlayDays(1);
                        break;
                    case SpotName.AutoAttack:
                        game.Orders.SetOrderAttackAuto((Character)next.About!);
                        break;
                    default:
                        game.PlayDays(1);
                        break;
                }
            }
            line += $" money {game.Player.propMoney}, port {game.Player.port?.Name}; {ServiceLocator.Get<IQuestService>().GetGovermentText()}";
            log.Add(line);
            foreach (var e in game.TakeErrors()) log.Add(e.ToString() + e.Exception);
        }
        File.WriteAllLines("/tmp/hour/log.txt", log);
    }
}
