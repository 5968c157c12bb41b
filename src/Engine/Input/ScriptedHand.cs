namespace Vexils.Engine.Input;

/// <summary>A hand that does what it was told, one move a frame. Places are in pixels.</summary>
public sealed class ScriptedHand : Hand
{
    private readonly Queue<Action<HandState>> moves = [];

    public bool IsIdle => moves.Count == 0;

    public ScriptedHand MoveTo(Vector2 place) => Then(state => state.Pointer = place);
    public ScriptedHand Press() => Then(state => state.IsButtonDown = true);
    public ScriptedHand Release() => Then(state => state.IsButtonDown = false);
    public ScriptedHand Click(Vector2 place) => MoveTo(place).Press().Release();
    public ScriptedHand DoubleClick(Vector2 place) => Click(place).Press().Release();

    public ScriptedHand RightClick(Vector2 place) =>
        MoveTo(place).Then(state => state.IsRightButtonDown = true).Then(state => state.IsRightButtonDown = false);

    public ScriptedHand Drag(Vector2 from, Vector2 to, int steps = 4)
    {
        MoveTo(from).Press();
        for (int i = 1; i <= steps; i++)
            MoveTo(Vector2.Lerp(from, to, i / (float)steps));
        return Release();
    }

    public ScriptedHand TurnWheel(float notches) => Then(state => state.Wheel = notches);

    public ScriptedHand Hold(Key key) => Then(state => state.HeldKeys.Add(key));
    public ScriptedHand LetGo(Key key) => Then(state => state.HeldKeys.Remove(key));
    public ScriptedHand Strike(Key key) => Hold(key).LetGo(key);
    public ScriptedHand Type(string text) => Then(state => state.Typed.AddRange(text));

    protected override void Read(HandState state)
    {
        if (moves.TryDequeue(out var move))
            move(state);
    }

    private ScriptedHand Then(Action<HandState> move)
    {
        moves.Enqueue(move);
        return this;
    }
}
