/*
 * Keeps the film's pictures queued in order of time and holds at most two at once: the one on
 * screen and the next, made in the dark. Advance moves the shown one and, after a second, makes
 * and rehearses its successor; Show then only swaps them. Call Show in the film's order, since it
 * takes whatever heads the queue and keeps the given name just for Hide.
 */
using Vexils.Game.Intro.Shots;

namespace Vexils.Game.Intro;

/// <summary>Shows the film's pictures one after the other, and has each made while the one before is seen.</summary>
public sealed class ShotReel
{
    /// <summary>Seconds after a cut: by then nobody minds a long frame.</summary>
    private const float PreparesAfter = 1;

    private const float BetweenRehearsals = .6f;

    private readonly Queue<ShotName> toCome = new(IntroConfig.Instance.Film
        .Where(row => row.CameraAnimated is not null).OrderBy(row => row.At).Select(row => row.CameraAnimated!.Shot));

    private ShotName name;
    private IntroShot? shown, next;
    private float seconds, nextRehearsal;

    public bool IsShown => shown is not null;

    /// <summary>Makes the next picture now.</summary>
    public void Prepare()
    {
        if (next is not null || !toCome.TryPeek(out var coming))
            return;
        next = ShotTable.Make(coming);
        next.Prepare();
        next.IsActive = false;
    }

    public void Show(ShotName shot)
    {
        // Makes the picture on the spot if the cut comes before Advance got to it.
        Prepare();
        shown?.Destroy();
        toCome.TryDequeue(out _);
        (name, shown, next, seconds, nextRehearsal) = (shot, next, null, 0, 0);
        shown?.IsActive = true;
        shown?.MoveTo(0);
    }

    public void Hide(ShotName shot)
    {
        // A late call for an earlier picture must not take down its successor.
        if (name != shot)
            return;
        shown?.Destroy();
        (shown, seconds) = (null, 0);
    }

    public void Tell(Happening what, string who) => shown?.Tell(what, who);

    public void Advance(float passed)
    {
        seconds += passed;
        shown?.MoveTo(seconds);
        if (seconds < PreparesAfter)
            return;
        Prepare();
        // Infinity ends the rehearsals once one returns true; otherwise the next try comes .6
        // seconds later.
        if (next is not null && seconds > nextRehearsal)
            nextRehearsal = next.Rehearse() ? float.PositiveInfinity : seconds + BetweenRehearsals;
    }

    public void Clear()
    {
        shown?.Destroy();
        next?.Destroy();
        (shown, next) = (null, null);
        toCome.Clear();
    }
}
