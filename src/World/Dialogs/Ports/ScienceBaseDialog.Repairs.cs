namespace Vexils.World.Dialogs.Ports;

// Mends all that is fitted, artefacts and kling weapons too. The menu leaves that to the hangar.
public sealed partial class ScienceBaseDialog
{
    public void SBRepair()
    {
        Say("FormRuins_SB_Repair_SBAnswer".Translate());
        Answers.Clear();
        Answers.Add("FormRuins_SB_Repair_PlayerCostAsk", SBPlayerCostAsk);
    }

    private void SBPlayerCostAsk()
    {
        int nodes = SpaceBase.NodesToRepairWeapons(Player);
        int price = station.PriceRepairAllActiveEquipments(Player, out int normalCost);
        if (price == 0)
        {
            Finish("FormRuins_SB_Repair_SBCostAnswerNonEquipmentsForRepair");
            return;
        }

        string state = price < Player.capital / 10 ? "Good" : "Bad";
        string text = $"FormRuins_SB_Repair_SBCostAnswerYouHave{state}Equipments".Translate();
        if (nodes > 0)
            text += "FormRuins_SB_Repair_SBCostAnswerNeedNode".Translate();
        Say(text, "<Money>", $"{price}", "<EqMoney>", $"{normalCost}", "<ArtMoney>", $"{price - normalCost}",
            "<NeedNode>", $"{nodes}");
        Answers.Clear();
        Answers.Add(new Answer("FormRuins_SB_Repair_PlayerOk".Translate(), "FormRuins_SB_Repair_PlayerOk",
            () => Finish("FormRuins_SB_Repair_SBAfterOk"))
        {
            Deed = new Deed(() => WhyTooLittleLeaven(nodes), () =>
            {
                Player.DecreaseProtoplasmItems(nodes);
                station.RepairAllActiveEquipments(Player);
            }, new Price(price, Nodes: nodes)),
        });
        Answers.Add("FormRuins_SB_Repair_PlayerNo", () => Finish("FormRuins_SB_Repair_SBAfterNo"));
    }

    /// <summary>These houses take leaven from the hold only.</summary>
    private static string? WhyTooLittleLeaven(int nodes) =>
        Player.ProtoplasmGetSize() < nodes ? "UI_Deed_TooLittleLeaven".Translate() : null;
}
