namespace Vexils.World.Ai.Strategy.Dominators;

public sealed partial class DominatorManager
{
    private const string TransmitterUsed = "PlayerUsesBeacon";

    /// <summary>Whether a kling is ordinary and idle enough to answer a transmitter.</summary>
    public static bool SetActorOrderByTransmitter(Character actor) =>
        actor is Rurer { inSpace: true, owner: OwnerType.Rurer } kling
        && kling.OrderType is GlobalTaskType.None or GlobalTaskType.Move
        && RurerConfig.NormalKlings.Contains(kling.rurerType);

    public bool SendDominatorsToStarTransmitter(ArtefactTransmitter art, Star CurrentStar, ref int rndOut)
    {
        var config = ArtefactConfig.Instance;
        if (art.power < config.kMinTransmitterPower)
            return false;

        float obedience = 1 - Suspicion(CurrentStar) * 0.01f;
        float loudness =
            GameUtils.PortionInDiapason(art.power, config.kMinTransmitterPower, config.kMaxTransmitterPower, 1, 3);
        int called = 0;
        float strength = 0;
        bool areComing = false;
        foreach (var star in Galaxy.Instance.starList)
        {
            List<Character> listeners = Listeners(star, loudness, ref rndOut);
            if (listeners.Count == 0)
                continue;

            foreach (var kling in listeners)
            {
                if (MyRnd.RndOut01(ref rndOut) < obedience && IsCommanded(star.status.series))
                {
                    kling.SetOrderJump(CurrentStar, true);
                    areComing = true;
                }

                called++;
                strength += kling.strengthInBestVexil;
            }

            if (called > loudness * MyRnd.RndFloatOut(10, 12, ref rndOut) || Math.Min(strength, called) > loudness * 8)
                break;
        }

        if (areComing)
            ServiceLocator.Get<IPlayerEventService>().NewEvent(TransmitterUsed).Add(CurrentStar.id);

        return areComing;
    }

    /// <summary>Zodire's klings hear any call, the others only a loud one; a few always stay at home.</summary>
    private static List<Character> Listeners(Star star, float loudness, ref int seed)
    {
        if (star.status.owners != StarOwners.Klings || star.status.battle)
            return [];

        bool carries = MyRnd.RndOut01(ref seed) >= 0.8f && loudness >= 2;
        return carries || star.status.series == RurerSeries.Zodire
            ? [.. star.allActorsList.Where(SetActorOrderByTransmitter).SkipLast(MyRnd.RndOut(2, 5, ref seed))]
            : [];
    }

    /// <summary>Each call they followed makes them wary, the more so from the same star, and fades with time.</summary>
    private static float Suspicion(Star star)
    {
        var config = ArtefactConfig.Instance;
        float percent = 0;
        foreach (var call in ServiceLocator.Get<IPlayerEventService>().FindAll(deed => deed.type == TransmitterUsed))
        {
            (int penalty, int days) = call.data[0] == star.id
                ? (config.kTransmitterPenaltySameSystem, config.kTransmitterPenaltySameSystemDuration)
                : (config.kTransmitterPenaltyAnySystem, config.kTransmitterPenaltyAnySystemDuration);
            percent += GameUtils.PortionInDiapason(Galaxy.Instance.turn - call.turn, 0, days, penalty, 0);
        }

        return percent;
    }

    private bool IsCommanded(RurerSeries series) => series switch
    {
        RurerSeries.Ravuvu => ravuvu is not null,
        RurerSeries.Ruvaru => ruvaru is not null,
        _ => zodire is not null && Galaxy.Instance.zodireLeave == 0,
    };
}
