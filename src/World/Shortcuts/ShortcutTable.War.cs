namespace Vexils.World.Shortcuts;

public static partial class ShortcutTable
{
    private static Shortcut[] War =>
    [
        new("Klings come here", InGame, () => GameController.Instance.DebugSpawnKlingsNearPlayer(Galaxy, Here)),
        new("Pirates come here", InGame, () => GameController.Instance.DebugSpawnPiratesNearPlayer(Galaxy, Here)),
        new("The klings here die", InGame, () => Strike(kling => !kling.IsRurerBoss(), 10000)),
        new("The boss here dies", () => InSpace()
            ?? (Here.allActorsList.Exists(actor => actor.IsRurerBoss()) ? null : "There is no boss here"),
            () => Strike(kling => kling.IsRurerBoss(), 12000)),
        new("The klings here break down tomorrow", InGame, () =>
            Here.GetAllKlings().ForEach(kling => kling.autoDestroy = true)),
        new("The coalition sends a squad to free a star", InGame, () =>
        {
            if (ServiceLocator.Get<ILiberatorService>().CreateLiberatorGroup(Galaxy) is null)
                Front.Notices.ShowPopupMessage(MessagePopup.NEGATIVE, "No squad comes together today");
        }),
        new("The jammer station here is complete", () => InGame()
            ?? (Here.techLevelStation is null ? "There is none" : null), () => Here.techLevelStation!.Complete()),
    ];

    private static Shortcut[] Work =>
    [
        Quest("to deliver something", QuestType.SendLetter),
        Quest("to kill somebody", QuestType.KillShip),
        Quest("to defend a star", QuestType.DefSystem),
        Quest("to defend a ship", QuestType.DefShip),
        new("All quests but deliveries succeed", InGame, () =>
        {
            foreach (var quest in ServiceLocator.Get<IQuestService>().GetActorQuests(Player))
                quest.successful |= !quest.complete && quest.type != QuestType.SendLetter;
        }),
        new("The klings hold no more secrets", InGame, () =>
        {
            foreach (var series in Enum.GetValues<RurerSeries>())
                Galaxy.DiscoverRurerTech(series);
        }),
    ];

    private static Shortcut Quest(string what, QuestType type)
    {
        return new($"A quest {what}", () => OnPlanet() ?? (Find() is null ? "Nobody has one today" : null), () =>
            ServiceLocator.Get<IQuestService>().QuestAccept(
                Player, Find()!, QuestConfig.Instance.DefaultQuestDifficulty));

        QuestInfo? Find() => Here.starDist.SelectMany(other => other.star.planetList)
            .Where(planet => planet.inNormalOwner)
            .Select(planet => new QuestGenerator(planet, Player, heard: []).TryGetQuest(type))
            .FirstOrDefault(quest => quest is not null);
    }

    private static void Strike(Predicate<Character> isMeant, int damage)
    {
        var shot = new ShotDamage(Player, damage, DamageType.Energy, 0, ItemType.Desintegrator);
        foreach (var kling in Here.GetAllKlings().FindAll(isMeant))
            kling.TakeDamage(shot, visible: true, out _);
    }
}
