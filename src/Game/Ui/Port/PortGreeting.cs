namespace Vexils.Game.Ui.Port;

/// <summary>The first words that the player hears in a port. Saying them changes nothing.</summary>
public static class PortGreeting
{
    public static string Of(IHasSpaceport port, Player player) => port switch
    {
        { Owner: OwnerType.Rurer } => "UI_Port_Captured".Translate(),
        SpaceBase station => Of(station, player),
        Planet { owner: not OwnerType.None } planet => planet.GovGreeting(),
        _ => "UI_Port_Uninhabited".Translate(),
    };

    private static string Of(SpaceBase station, Player player) => station.shipType switch
    {
        TShipType.BusinessCenter =>
            "FormRuins_BK_Greeting".Localize("<BK>", station.Name, "<Date>", GameUtils.GameDateTxt()),
        TShipType.MedicalCenter => "FormRuins_MC_Greeting".Localize("<MC>", station.Name),
        TShipType.WarBase => $"FormRuins_WB_{player.rank}_Greeting".Localize(
            "<WB>", station.Name, "<Rank>", player.RankName, "<NeedPoints>", $"{player.NeedPointsForNewRank}"),
        TShipType.ScienceBase => "FormRuins_SB_GreetingBeforeScn".Localize("<SB>", station.Name),
        TShipType.PirateBase =>
            "FormRuins_PB_GreetingPre".Localize("<PB>", station.Name) + "FormRuins_PB_GreetingAft".Translate(),
        TShipType.Dominion => "FormRuins_CB_GreetingNormal".Localize("<CB>", station.Name),
        _ => "FormRuins_RC_Greeting".Localize("<RC>", station.Name),
    };
}
