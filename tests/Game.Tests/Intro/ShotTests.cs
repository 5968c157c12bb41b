/*
 * Plays single shots of the film outside the film and counts the ships that can be seen at a
 * chosen moment. Play runs each shot twice, once with a list of timed events and once with none,
 * and compares the two counts. The expected number is thus the effect of the events alone, however
 * many ships the shot holds by itself.
 */
using Vexils.Game.Art.Hulls;
using Vexils.Game.Intro.Shots;
using Vexils.Game.Tests.Ui;
using static Vexils.World.Intro.Happening;
using Event = (float At, Vexils.World.Intro.Happening What, string Who);

namespace Vexils.Game.Tests.Intro;

/// <summary>Every picture of the film by itself, at the moment for which it was composed.</summary>
public sealed class ShotTests
{
    /// <summary>
    /// The two who fire add no ship and the guard's death removes one, so the difference is -1.
    /// </summary>
    [Fact]
    public void A_house_comes_down_and_the_guard_is_in_its_way() => Play(ShotName.Landlord, until: 4.9f, more: -1,
        (3.6f, Fires, "hammer"), (3.9f, Fires, "chisel"), (4.4f, Dies, "guard"));

    [Fact]
    public void Five_flags_leap_in() => Play(ShotName.FiveFlags, until: 3.5f, more: 5,
        (.1f, Arrives, "tordag"), (.5f, Arrives, "sonira"), (.9f, Arrives, "neren"), (1.3f, Arrives, "tikket"),
        (1.9f, Arrives, "you"));

    [Fact]
    public void A_door_leaps_in_and_opens_its_eye() => Play(ShotName.Door, until: 3, more: 2,
        (0, Arrives, "zodire"), (.5f, Arrives, "bolt"));

    [Fact]
    public void Five_shots_meet_at_the_bolt() => Play(ShotName.Knock, until: 1.2f, more: -1,
        (.9f, Fires, "tordag"), (.9f, Fires, "sonira"), (.9f, Fires, "neren"), (.9f, Fires, "tikket"),
        (.9f, Fires, "you"), (1, Dies, "bolt"));

    [Fact]
    public void The_door_answers() => Play(ShotName.SecondVisit, until: 1.35f, more: -1,
        (1.1f, Dies, "you"));

    [Fact]
    public void Somebody_comes_for_the_flag() => Play(ShotName.Home, until: 8, more: 0);

    /// <param name="more">Ships that are seen because of what happens, or no longer.</param>
    private static void Play(ShotName name, float until, int more, params Event[] battle) => TestScreen.Run(_ =>
        Assert.Equal(more, ShipsIn(name, until, battle) - ShipsIn(name, until, [])));

    /// <summary>
    /// Expects the events sorted by time, since only the head of the queue is looked at: an early
    /// event behind a later one would be told late.
    /// </summary>
    private static int ShipsIn(ShotName name, float until, Event[] battle)
    {
        var shot = ShotTable.Make(name);
        var toCome = new Queue<Event>(battle);
        // Stops before the given end, so an event must lie far enough ahead of it for a frame to
        // reach it. In Knock the bolt dies at 1 and the run ends at 1.2.
        for (float seconds = 0; seconds < until; seconds += TestWindow.FrameTime)
        {
            // The shot is moved first, so it already stands at the time of an event when it is
            // told of it. Events with the same time, like the five shots at .9, are told in one
            // frame.
            shot.MoveTo(seconds);
            while (toCome.TryPeek(out var next) && next.At <= seconds)
            {
                shot.Tell(next.What, next.Who);
                toCome.Dequeue();
            }

            TestWindow.Step();
        }

        // The run without events is only there for comparison and leaves no picture. Home has no
        // events in either run, so it is named here to get one.
        if (battle.Length > 0 || name == ShotName.Home)
            TestWindow.Keep($"shot-{name}");
        // Children without a hull, or with one that is hidden, don't count.
        int ships = shot.Children.Count(child => child.Get<HullLook>() is { IsSeen: true });
        shot.Destroy();
        return ships;
    }
}
