using System.Collections.Concurrent;

namespace Vexils.Engine.Windowing;

/// <summary>What happens in one frame, in order: input, updates, routines, late updates, cameras, interface.</summary>
public static class Frame
{
    private static readonly ConcurrentQueue<Action> once = new();

    /// <summary>First in a frame, when the clock has moved on.</summary>
    public static event Action? ReadInput;

    /// <summary>Before the components' updates, for plain objects that need a tick.</summary>
    public static event Action? Updating;

    /// <summary>After the components' late updates, when nothing moves any more.</summary>
    public static event Action? Updated;

    /// <summary>Last in a picture, in the units of <see cref="Screen"/>.</summary>
    public static event Action? DrawInterface;

    /// <summary>Runs an action early in the next frame, never in the present one. Any thread may ask.</summary>
    public static void Once(Action action) => once.Enqueue(action);

    /// <summary>One whole frame that lasts the given seconds.</summary>
    public static void Step(float seconds)
    {
        Update(seconds);
        Raylib.BeginDrawing();
        Draw();
        Routines.Resume(isEndOfFrame: true);
        GameWindow.ShowFrame();
    }

    /// <summary>A frame without its picture, for a window that nobody sees.</summary>
    public static void StepUnseen(float seconds)
    {
        Update(seconds);
        Routines.Resume(isEndOfFrame: true);
    }

    /// <summary>Draws the present state once more, without time passing, and keeps the picture.</summary>
    public static Picture Photograph(bool withInterface = true)
    {
        Draw(withInterface);
        return Picture.FromScreen();
    }

    /// <summary>Empties the scene and drops whatever is waiting, as at the program's end.</summary>
    public static void Clear()
    {
        foreach (var root in SceneObject.Roots)
            root.Destroy();
        Routines.StopAll();
        once.Clear();
        GameWindow.IsQuitting = false;
        Clock.TimeScale = 1;
        Hand.Current = new ScriptedHand();
        Hand.Poll();
    }

    private static void Update(float seconds)
    {
        Clock.Advance(seconds);
        for (int due = once.Count; due > 0 && once.TryDequeue(out var action); due--)
            Problems.Guard(action);
        Hand.Poll();
        Problems.GuardEach(ReadInput);
        Problems.GuardEach(Updating);
        RunningComponents.Tick(Moment.Update);
        Routines.Resume(isEndOfFrame: false);
        RunningComponents.Tick(Moment.LateUpdate);
        Problems.GuardEach(Updated);
        Problems.Guard(Baking.Advance);
    }

    private static void Draw(bool withInterface = true)
    {
        Screen.DrawInPixels();
        Raylib.ClearBackground(Colour.Black);
        Camera.DrawAll();
        if (!withInterface)
            return;
        using var units = Screen.InUnits();
        Problems.GuardEach(DrawInterface);
    }
}
