namespace Vexils.World.Stories;

// The diplomat who writes a treaty with the prisoner, and the warriors who go wherever he goes.
public sealed partial class PC_part5
{
    private const int MostGuards = 4;

    private Character? Diplomat => GroupToShip(GroupDiplomat);

    private void SendGuards()
    {
        if (quest_state < Stage.PlayerHunted)
            SendDiplomat();
        if (GroupCount(GroupWarriors) < MostGuards && BuyWarrior(quest_planet2, money: 2) is { } guard)
        {
            NoTargetToShip(guard, true);
            ShipJoin(GroupWarriors, guard);
        }
    }

    /// <returns>The one who is there, or a new one.</returns>
    private Character? SendDiplomat()
    {
        if (Diplomat is not null || BuyTransport(quest_planet2, HullType.Diplomat, money: 200) is not { } diplomat)
            return Diplomat;

        ShipSkill(diplomat, SkillType.Charm, 5);
        ShipSkill(diplomat, SkillType.Mobility, 5);
        ShipSkill(diplomat, SkillType.Technical, 5);
        NoTargetToShip(diplomat, true);
        ShipJoin(GroupDiplomat, diplomat);
        return diplomat;
    }

    /// <summary>
    /// Nobody but the player can shoot at the diplomat, and if he is lost the guards are no less angry.
    /// </summary>
    private void NoticeTeasing()
    {
        if (Diplomat is { } diplomat && ShipGetBad(diplomat) != Player)
            return;

        quest_state = Stage.PlayerHunted;
        var planet = quest_planet2!;
        SetRelationToVexil(planet, Player, Math.Max(0, RelationToVexil(planet, Player) - 10));
    }

    /// <summary>They have nobody left to guard, and go about their own business.</summary>
    private void ReleaseGuards()
    {
        foreach (var guard in ships.Where(role => role.group == GroupDiplomat || role.group == GroupWarriors)
            .Select(role => role.actor).ToList())
        {
            ShipOut(guard);
            ShipSetBad(guard, null);
            if (ShipInNormalSpace(guard))
                OrderNone(guard);
            ShipFreeFlight(guard);
        }
    }
}
