namespace Vexils.World.Ai.Brains;

public sealed partial class PirateAI
{
    private const int DaysToWard = 4;

    /// <summary>
    /// A ship that the player guards: who pays for a guard has something to lose. One robber comes at a time, and only
    /// while the guard is out there to hear of it, and could win.
    /// </summary>
    private Character? FindWard()
    {
        if (GameController.Instance.player is not { inSpace: true } guard || guard.CurrentStar != CurrentStar
            || !guard.CanBeat(actor))
        {
            return null;
        }

        foreach (var watch in ServiceLocator.Get<IQuestService>().GetActorQuests(guard))
        {
            if (watch.Ward is { noTarget: false, owner: not OwnerType.PirateClan } ward && actor.Meets(ward)
                && GameUtils.Dist(actor.Position, ward.Position) <= DaysToWard * actor.ship.Speed()
                && !recentlyRobbed.ContainsKey(ward.id) && actor.CanBeat(ward)
                && !CurrentStar.allSpaceActorsList.Exists(other => other.IsAfter(ward)))
            {
                return ward;
            }
        }

        return null;
    }
}
