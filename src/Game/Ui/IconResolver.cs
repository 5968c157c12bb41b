using Vexils.Game.Art.Things;

namespace Vexils.Game.Ui;

/// <summary>Which icon or flag stands for a value of the world.</summary>
public static class IconResolver
{
    public static Icon GetSkillIcon(SkillType skill) => skill switch
    {
        SkillType.Accuracy => Icon.Attack,
        SkillType.Mobility => Icon.Route,
        SkillType.Technical => Icon.Repair,
        SkillType.Trader => Icon.Market,
        SkillType.Charm => Icon.Talk,
        _ => Icon.Partner,
    };

    public static Icon GetQuestIcon(QuestType quest) => quest switch
    {
        QuestType.SendLetter => Icon.Letter,
        QuestType.KillShip => Icon.Attack,
        QuestType.PlanetQuest => Icon.Journal,
        QuestType.DefSystem => Icon.Sun,
        QuestType.DefShip => Icon.Shield,
        QuestType.Prison => Icon.Lock,
        _ => Icon.Beacon,
    };

    public static Icon GetNewsIcon(PlayerMessage message) => ((message as NewsMessage)?.iconType ?? message.type) switch
    {
        PlayerMsgType.Quest => Icon.Journal,
        PlayerMsgType.Chat => Icon.Talk,
        PlayerMsgType.Explorers => Icon.Explore,
        _ => IconOfNews(message.key),
    };

    /// <summary>News of markets, governments, klings, conquests and liberations, and all others.</summary>
    private static Icon IconOfNews(string key) => key switch
    {
        "StarRurerAttack" => Icon.KlingNews,
        "StarPiratesAttack" or "GroupWarriorLiberator" => Icon.StarTaken,
        "StarRurerLost" or "StarPiratesLost" => Icon.StarFreed,
        "MineralDeposit" => Icon.Bargain,
        _ when key.StartsWith("Need") || key.StartsWith("Many") => Icon.Bargain,
        _ when key.StartsWith("Revol") => Icon.Government,
        _ => Icon.Flag,
    };

    public static Owner? GetFlag(OwnerType owner) => owner switch
    {
        <= OwnerType.Vize => (Owner)owner,
        OwnerType.PirateClan => Owner.Clan,
        _ => null,
    };

    public static Owner GetFlag(RurerSeries series) => Owner.Ravuvu + (int)series;

    public static Icon GetStationsIcon(TShipType kind) => kind switch
    {
        TShipType.VexilCenter => Icon.Flag,
        TShipType.PirateBase => Icon.Skull,
        TShipType.WarBase => Icon.Armour,
        TShipType.ScienceBase => Icon.Scan,
        TShipType.BusinessCenter => Icon.Market,
        TShipType.MedicalCenter => Icon.Medicine,
        _ => Icon.ClanCharge,
    };

    public static Icon GetItemTypeIcon(ItemType type) => type switch
    {
        <= ItemType.Narcotics => Icon.Food + (type - ItemType.Food),
        ItemType.ArtefactBomb => Icon.Bomb,
        < ItemType.Hull => Icon.Artefact,
        ItemType.Hull => Icon.Hull,
        ItemType.FuelTank => Icon.Tank,
        ItemType.Engine => Icon.Engine,
        ItemType.Radar => Icon.Radar,
        ItemType.Scaner => Icon.Scanner,
        ItemType.RepairRobot => Icon.Mender,
        ItemType.CargoHook => Icon.Hook,
        ItemType.DefGenerator => Icon.Shield,
        _ when ItemKinds.IsWeaponType(type) => Armoury.IconOf(type),
        ItemType.Protoplasm => Icon.Nodes,
        ItemType.MicroModule => Icon.MicroModule,
        ItemType.Cistern => Icon.Fuel,
        ItemType.Satellite => Icon.Explore,
        ItemType.TreasureMap => Icon.Map,
        ItemType.JammerProgram => Icon.Program,
        _ => Icon.Hold,
    };

    public static Icon GetSlotIcon(SlotType slot) => slot switch
    {
        SlotType.FuelTanks => Icon.Tank,
        SlotType.Engine => Icon.Engine,
        SlotType.Radar => Icon.Radar,
        SlotType.Scaner => Icon.Scanner,
        SlotType.RepairRobot => Icon.Mender,
        SlotType.CargoHook => Icon.Hook,
        SlotType.DefGenerator => Icon.Shield,
        SlotType.Weapon => Icon.Laser,
        SlotType.Forsage => Icon.Boost,
        _ => Icon.Artefact,
    };

    public static Icon GetFiltersIcon(Filters filter) => filter switch
    {
        Filters.Hull => Icon.Hull,
        Filters.Weapons => Icon.Laser,
        Filters.Engine => Icon.Engine,
        Filters.Artefacts => Icon.Artefact,
        Filters.Equipments => Icon.Mender,
        Filters.Radar => Icon.Radar,
        _ => Icon.Hold,
    };

    public static Icon GetGroupIcon(ToggleEquipGroups group) => group switch
    {
        ToggleEquipGroups.Hull => Icon.Hull,
        ToggleEquipGroups.Weapons => Icon.Laser,
        ToggleEquipGroups.Engine => Icon.Engine,
        ToggleEquipGroups.Artefacts => Icon.Artefact,
        ToggleEquipGroups.MiscEquip => Icon.Mender,
        ToggleEquipGroups.Radar => Icon.Radar,
        _ => Icon.Hold,
    };
}
