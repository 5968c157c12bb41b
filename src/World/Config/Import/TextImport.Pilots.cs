namespace Vexils.World.Config.Import;

public static partial class TextImport
{
    private static readonly OwnerType[] Races = Enum.GetValues<OwnerType>()[..(int)OwnerType.Rurer];

    public static void Init(this PlayerConfig config)
    {
        config.MoralList = [.. Top(ConfigName.Player, "Moral").Children.Select(ReadMoral)];
        config.BonusInfoList = [.. Top(ConfigName.Player, "BotusItems").Children.Select(ReadGift)];
        ConfigBlock colours = Top(ConfigName.Player, "ShipColors");
        config.ShipColorsList =
            [.. colours.Keys.Select(colours.GetParamsList<byte>).Select(rgb => Rgba.FromBytes(rgb[0], rgb[1], rgb[2]))];
        config.InitPlayerData();
    }

    public static void InitPlayerData(this PlayerConfig config)
    {
        ConfigBlock ships = Top(ConfigName.Player, "shipProps");
        string[] classes = Enum.GetNames<CharacterType>();
        config.playerStartSettings =
        [
            .. from race in Races[..ships.GetPairsCount()]
               from kind in race == OwnerType.Vize ? [.. classes, "Debug"] : classes
               select ReadStart($"{race} {kind}", ships[$"{race}"][kind]),
        ];
    }

    public static void TestInit(this PlayerConfig config) => config.bonusGoodsInfo =
    [
        Cargo(CharacterType.Corsair, RaceType.Duvivu, ItemType.Luxury, 7, 17),
        Cargo(CharacterType.Pirate, RaceType.Duvivu, ItemType.Narcotics, 4, 10),
        Cargo(CharacterType.Mercenary, RaceType.People, ItemType.Minerals, 100, 200),
        Cargo(CharacterType.Pirate, RaceType.Zur, ItemType.Narcotics, 14, 20),
        Cargo(CharacterType.Trader, RaceType.Vize, ItemType.Luxury, 15, 30),
        Cargo(CharacterType.Corsair, RaceType.Vize, ItemType.Alcohol, 10, 20),
    ];

    public static void Init(this IllnessConfig config)
    {
        ConfigBlock all = Top(ConfigName.Illness, "IllnesToSkills");
        List<IllnesToSkills> effects = [];
        for (Illness illness = Illness.Slepoy; illness <= Illness.Doveritel; illness++)
        {
            if (all.GetBlock($"{illness}") is not { } block)
                continue;

            var effect = new IllnesToSkills { illness = illness };
            foreach (var skill in Enum.GetValues<SkillType>().Where(skill => block.Param<int>($"{skill}") != 0))
                effect.Add(skill, block.Param<int>($"{skill}"));
            effects.Add(effect);
        }

        config.illnesToSkills = [.. effects];
    }

    public static void Init(this RewardConfig config)
    {
        ConfigBlock all = Top(ConfigName.Rewards, "Reward");
        config.count = all.Param<int>("Count");
        config.rewards = [.. Enumerable.Range(0, config.count).Select(number => ReadReward(all[$"{number}"]))];
    }

    private static string LowerFirst(string name) => char.ToLowerInvariant(name[0]) + name[1..];

    private static MoralInfo ReadMoral(ConfigBlock block) => JsonReader.Fill(
        new MoralInfo { Name = block.name, MainStatus = block.Param<StatusType>("moral") }, block, LowerFirst);

    private static BonusInfo ReadGift(ConfigBlock block) =>
        JsonReader.Fill(
            new BonusInfo { Name = block.name, Type = Enum.Parse<ItemType>(block.name) }, block, LowerFirst);

    private static PlayerStartSetting ReadStart(string name, ConfigBlock block)
    {
        ConfigBlock weapons = block["weapons"];
        var start = new PlayerStartSetting
        {
            Name = name,
            relation = [.. Races.Select(race => block["relation"].GetParamsList<int>(LowerFirst($"{race}")).ToArray())],
            Weapons =
            [
                .. Enumerable.Range(1, weapons.GetPairsCount())
                    .Select(number =>
                        JsonReader.Fill(new PlayerWeaponProps(), weapons[$"weapon_{number}"], key => key)),
            ],
        };
        return JsonReader.Fill(start, block, field => field.StartsWith("Tank") ? field : LowerFirst(field));
    }

    private static BonusGoodsInfo Cargo(CharacterType type, RaceType race, ItemType goods, int least, int most) =>
        new() { type = type, race = race, goodsType = goods, minCount = least, maxCount = most };

    private static RewardData ReadReward(ConfigBlock row) => new(
        row.Param<string>("Race") == "Any" ? [.. Races] : [row.Param<OwnerType>("Race")],
        row.Param<string>("Status") == "Any"
            ? [StatusType.Pirate, StatusType.Warrior, StatusType.Trader]
            : [row.Param<StatusType>("Status")],
        row.Param<RewardType>("Type"),
        string.IsNullOrEmpty(row.Param<string>("Kill")) ? default : row.Param<TShipType>("Kill"));
}
