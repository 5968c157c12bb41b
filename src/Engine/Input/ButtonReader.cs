namespace Vexils.Engine.Input;

/// <summary>
/// One mouse button, without losing a click that begins and ends in one frame, as a touchpad's does.
/// </summary>
/// <remarks>
/// The drawing library keeps only the last state, but keeps it twice: for the mouse and as a touch. So the mouse's copy
/// is marked as down in every frame. Only a release wipes that mark, and the touch's copy still tells the truth.
/// </remarks>
internal sealed class ButtonReader(MouseButton button)
{
    private const uint ButtonUpEvent = 5, ButtonDownEvent = 6;

    private bool isMarked, wasHeld, wasTold;
    private int owedClicks;

    private bool ReadsDown => Raylib.IsMouseButtonDown(button);

    /// <summary>Once a frame. A click too short to be seen is told as one frame down and one frame up.</summary>
    public bool Read()
    {
        bool wasReleased = isMarked && !ReadsDown;
        Mark(ButtonUpEvent);
        bool isHeld = ReadsDown;
        Mark(ButtonDownEvent);
        isMarked = ReadsDown;

        if (wasReleased && !wasHeld)
            owedClicks++;
        wasHeld = isHeld;
        if (isHeld || wasTold || owedClicks == 0)
            return wasTold = isHeld;
        owedClicks--;
        return wasTold = true;
    }

    private unsafe void Mark(uint type)
    {
        var mark = new AutomationEvent { Type = type };
        mark.Params[0] = (int)button;
        Raylib.PlayAutomationEvent(mark);
    }
}
