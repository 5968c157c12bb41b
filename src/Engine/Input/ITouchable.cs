namespace Vexils.Engine.Input;

/// <summary>A thing in the scene that gestures can hit, by the collider on its object.</summary>
public interface ITouchable
{
    InputGestureTypeMask ReceiveGestures { get; }

    /// <summary>The id of the scene object that carries the collider.</summary>
    int GetGameObjectId();

    void OnGesture(InputGestureType kind, Vector2 position, Vector2 direction) { }
}
