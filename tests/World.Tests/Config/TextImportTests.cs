namespace Vexils.World.Tests.Config;

public sealed class TextImportTests : IDisposable
{
    public void Dispose() => ConfigManager.SetInstance(null);

    [Fact]
    public void Greetings_are_read_by_field_name_and_ordered_by_number()
    {
        Use("""
            { "ShipGreetings": {},
              "GovGreetings": {
                "10": { "Text": "Ten", "PlayerRace": "Any", "PirateInCurStar": "Far, 3", "Priority": 2.5 },
                "2": { "Text": "Two", "PlayerRace": ["Zur", "Vize"], "CurPlanetRace": "Any,Dirud", "Goods": "Arms" } } }
            """);
        var greetings = new GreetingsConfig();

        greetings.Init();

        var (two, ten) = (greetings.GovGreetings[0], greetings.GovGreetings[1]);
        Assert.Equal(("Two", 2, ItemType.Arms), (two.Text, two.BlockNum, two.Goods));
        Assert.Equal([RaceType.Zur, RaceType.Vize], two.PlayerRace!);
        Assert.Null(two.CurPlanetRace);
        Assert.Equal(Enum.GetValues<RaceType>(), ten.PlayerRace!);
        Assert.Equal([10, 3], ten.PirateInCurStar!.Select(count => (int)count));
        Assert.Equal(2, ten.Priority);
    }

    [Fact]
    public void Keys_are_derived_from_field_names()
    {
        Use("""
            { "Coefficient": { "ArtefactHull": "12", "ArtefactDef": 0.5 },
              "Bonuses": { "SkillValue": [1, 2, 3, 4, 5, 6], "SlotValue": [0, 0, 0, 0, 0, 0, 0, 0],
                "Droid": [9, 0.5] } }
            """);
        var artefacts = new ArtefactConfig();
        var bonuses = new BonusConfig();

        artefacts.Init();
        bonuses.Init();

        Assert.Equal((12, 0.5f, 33), (artefacts.kArtefactHull, artefacts.kArtefactDef, artefacts.initData.Count));
        Assert.Equal(6, artefacts.GetInitData(ItemType.ArtefactBomb).ksm2);
        Assert.Equal([9, 0.5f], bonuses.shipBonuses.droid);
        Assert.Equal(3, bonuses.shipBonuses.skillValue[BonusItem.Skill3]);
    }

    [Fact]
    public void Without_its_file_an_import_fails_and_changes_nothing()
    {
        var rewards = new RewardConfig { count = 7 };

        Assert.Throws<DataException>(rewards.Init);
        Assert.Equal(7, rewards.count);
    }

    private static void Use(string everyFile) => ConfigManager.SetInstance(new ConfigManager(_ => everyFile));
}
