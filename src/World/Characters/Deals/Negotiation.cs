namespace Vexils.World.Characters.Deals;

/// <summary>
/// What ships agree to and what follows from it. An <c>Agrees…</c> rule only decides and words the reply, an
/// <c>…Ok</c> rule carries the deal out; a conversation that wants both at once calls the rule named after the talk.
/// </summary>
public static partial class Negotiation
{
    public static string TR(string key, string shipName) => key.Translate().Replace("<TalkShip>", shipName);

    public static bool AttackTalk(Character? receiver, Character? requester, Character? target, ref string txt)
    {
        var agrees = AgreesToAttack(receiver, requester, target, ref txt);
        if (agrees)
            AttackOk(receiver, requester, target);

        return agrees;
    }

    public static bool AgreesToAttack(Character? receiver, Character? requester, Character? target, ref string txt)
    {
        if (receiver is null || requester is null || target is null)
            return false;

        if (requester.shipType == TShipType.Vexil)
            BlameForPlot(requester, target, isSeen: requester.isPlayer || receiver.isPlayer);

        var refusal = RefusalToAttack(receiver, target, receiver.Fear);
        txt = TR($"Talk_Attack_{refusal ?? $"{receiver.SysTypeName}Ok"}", requester.name)
            .Replace("<Target>", target.name)
            .Replace("<ShipName>", target.name);
        if (refusal is null)
            EventManager.FireEvent(new JointAttackOfferEvent(requester, receiver, target));

        return refusal is null;
    }

    public static void AttackOk(Character? receiver, Character? requester, Character? target)
    {
        if (requester is not null && target is not null)
            receiver?.AttackTargetWithActor(requester, target);
    }

    public static void DismissMissilesOk(Character? receiver, Character requester) =>
        receiver?.DismissMissiles(requester);

    private static void BlameForPlot(Character plotter, Character target, bool isSeen)
    {
        const int Offence = -20;
        if (GameConst.Instance.CanBeRobbed(target.shipType) && isSeen)
            target.relations.ChangeRelationAndUpdateCache(plotter, Offence);
        else if (GameConst.Instance.CanBeRobbed(target.shipType))
            target.relations.ChangeRelation(plotter, Offence);

        if (target.owner == OwnerType.Rurer || target.shipType == TShipType.Pirate)
            plotter.AddStatusOperation(StatusType.Warrior, 1);
        else
            plotter.AddStatusOperation(StatusType.Pirate, 8);
    }

    /// <summary>Why it would not, as the end of a text's key; null for a yes.</summary>
    public static string? RefusalToAttack(Character receiver, Character target) =>
        RefusalToAttack(receiver, target, receiver.IsAfraidOf);

    private static string? RefusalToAttack(Character receiver, Character target, Predicate<Character> fears)
    {
        var relation = receiver.relations.ToActorType(target);
        var obeys = receiver.masterPartner is { isPlayer: true } || receiver is Zavudidozozi;
        if (obeys || (receiver.GetOrderObject() == target && relation == RelationType.War))
            return null;

        var kind = receiver.SysTypeName;
        return receiver.IsAlly(target) ? "WeAlreadyHavePact"
            : relation >= RelationType.Normal ? $"{kind}WeFriends"
            : fears(target) ? $"{kind}Fear"
            : receiver.HaveBusiness ? $"{kind}HaveBusiness"
            : null;
    }
}
