/*
 * Plays scripted hand movements and checks which gestures reach the scene, a widget or a touchable
 * thing. Run wraps each test: it records in fallen whatever falls through to the scene and adds up
 * the steps of panning. The tests then move the hand, let time pass and compare the recorded kinds
 * in order. Where stalled frames matter, they set the hand directly and step one long frame
 * themselves.
 */
using Vexils.Engine.Physics;
using static Vexils.Engine.Input.InputGestureType;

namespace Vexils.Engine.Tests.Input;

public class GestureTests
{
    private sealed class Fleeting : Widget
    {
        /// <summary>
        /// Gaining the focus is enough, so the press itself removes the widget.
        /// </summary>
        protected override void OnFocus(bool hasFocus) => Destroy();
    }

    private static readonly Vector2 middle = new(960, 540);

    private readonly List<InputGestureType> fallen = [];
    private Vector2 panned;

    [Fact]
    public void Quick_clicks_in_one_place_make_a_series() => Run(_ =>
    {
        TestHand.Do(hand => hand.DoubleClick(middle).DoubleClick(middle).Click(middle + new Vector2(200, 0)));
        TestWindow.StepSeconds(.5f);
        TestHand.Do(hand => hand.Press().Release());
        // Each click gives a tap, and the second and fourth in a series add their own kind. The
        // fifth is 200 away and the sixth comes after half a second, so both begin anew.
        Assert.Equal([Tap, Tap, DoubleTap, Tap, Tap, QuadrupleTap, Tap, Tap],
            fallen.Where(kind => kind < GestureStart));
    });

    [Fact]
    public void A_frame_that_stalls_between_two_clicks_does_not_part_them() => Run(_ =>
    {
        TestHand.Click(middle);
        ((ScriptedHand)Hand.Current).Press();
        // Longer than the half second that parts clicks in the test above, but here it is one
        // frame's stall and not the hand's pause.
        Frame.StepUnseen(.6f);
        TestHand.Do(hand => hand.Release());
        Assert.Contains(DoubleTap, fallen);
    });

    [Fact]
    public void A_frame_that_stalls_within_a_click_does_not_swallow_it() => Run(_ =>
    {
        TestHand.Do(hand => hand.MoveTo(middle).Press());
        ((ScriptedHand)Hand.Current).Release();
        Frame.StepUnseen(1);
        Assert.Contains(Tap, fallen);
    });

    [Fact]
    public void Right_clicks_reach_the_scene_where_no_widget_is() => Run(_ =>
    {
        new WidgetRoot { Items = [new Button { Width = 500, Height = 500 }] }.LayOut();
        TestHand.Do(hand => hand.RightClick(new(100, 100)).RightClick(middle));
        // The button covers the first place but not the middle, so just one of the two clicks
        // falls through.
        Assert.Equal([RightTap], fallen);
    });

    [Fact]
    public void A_drag_pans_from_its_start_even_across_widgets_and_is_no_tap() => Run(_ =>
    {
        new WidgetRoot { Items = [new Button { Width = 500, Height = 500 }] }.LayOut();
        TestHand.Do(hand => hand.Drag(middle, new(100, 100)).Drag(middle, middle + new Vector2(3)));
        // The second drag moves 3 each way, which is little enough to stay a tap.
        Assert.Equal([GestureStart, Pan, Pan, Pan, Pan, GestureEnd, GestureStart, Tap, GestureEnd], fallen);
        // The steps add up to the whole way, (-860, -440), with nothing lost before the panning
        // began.
        Assert.Equal(new Vector2(100) - middle, panned);
    });

    [Fact]
    public void Notches_of_the_wheel_join_into_one_gesture() => Run(_ =>
    {
        TestHand.Do(hand => hand.MoveTo(middle).TurnWheel(1).MoveTo(middle).TurnWheel(-2));
        TestWindow.StepSeconds(1);
        // The turn by -2 gives one ZoomOut, and the gesture ends only once the wheel has rested.
        Assert.Equal([GestureStart, ZoomIn, ZoomOut, GestureEnd], fallen);
    });

    [Fact]
    public void Nothing_falls_through_a_widget_even_if_the_press_removes_it() => Run(_ =>
    {
        var cover = new Fleeting { Width = 500, Height = 500, IsSolid = true };
        new WidgetRoot { Items = [cover] }.LayOut();
        TestHand.Do(hand => hand.MoveTo(new(100, 100)).TurnWheel(1).Drag(new(100, 100), middle));

        // Makes sure that the press did remove the cover, as otherwise the rest of the drag would
        // prove nothing.
        Assert.True(cover.IsDestroyed);
        Assert.Empty(fallen);
    });

    [Fact]
    public void Blocking_forgets_the_press_under_way() => Run(input =>
    {
        TestHand.Do(hand => hand.MoveTo(middle).Press());
        input.BlockInput(true);
        TestHand.Do(hand => hand.TurnWheel(1));
        input.BlockInput(false);
        TestHand.Do(hand => hand.Release());
        // Neither the wheel during the block nor the release after it leaves a trace, not even a
        // GestureEnd.
        Assert.Equal([GestureStart], fallen);
    });

    [Fact]
    public void The_higher_thing_is_hit_and_of_equally_high_ones_the_nearer() => Run(input =>
    {
        var scene = new Scene("space");
        input.Camera = scene.Spawn(new Camera(), new Vector3(0, 20, 20));
        input.Camera.Transform.LookAt(Vector3.Zero);
        // Equal y and z move a thing along the camera's line of sight, so height alone doesn't
        // shift it away from the middle of the picture.
        Thing Place(float x, float y) => scene.Spawn(new Thing(input), new Vector3(x, y, y));
        // A difference of .02 in height counts as none, so the one .1 aside wins over the one .8
        // aside.
        Thing near = Place(.1f, 0), far = Place(.8f, .02f);
        TestHand.Click(middle);
        var high = Place(-.8f, .5f);
        // Keeps the second click from joining the first in a series.
        TestWindow.StepSeconds(1);
        TestHand.Click(middle);

        Assert.Equal([1, 0, 1], [near.Taps, far.Taps, high.Taps]);
        Assert.DoesNotContain(Tap, fallen);
    });

    private void Run(Action<InputController> test) => TestWindow.Run(() =>
    {
        var input = InputController.Instance;
        input.SetFallThroughHandler((kind, _, _) => fallen.Add(kind));
        input.AddGestureDelegate(Pan, (_, step) => panned += step);
        test(input);
    });

    private sealed class Thing(InputController input) : Component, ITouchable
    {
        public int Taps { get; private set; }
        public InputGestureTypeMask ReceiveGestures => InputGestureTypeMask.Tap;

        public int GetGameObjectId() => Object.Id;

        public void OnGesture(InputGestureType kind, Vector2 position, Vector2 direction) => Taps++;

        protected override void OnCreated()
        {
            Object.AddComponent(new SphereCollider(1));
            input.RegisterObject(this);
        }
    }
}
