namespace Vexils.Engine.Scenes;

/// <summary>One behaviour of a scene object. Override the moments that it needs.</summary>
public abstract class Component : IDestroyable
{
    private SceneObject? holder;
    private bool hasStarted;

    public SceneObject Object => holder ?? throw new InvalidOperationException($"{GetType().Name} is on no object.");
    public Transform Transform => Object.Transform;

    public bool IsEnabled
    {
        get;
        set
        {
            field = value;
            RefreshActivity();
        }
    } = true;

    /// <summary>Enabled, and on an object that is active in the hierarchy.</summary>
    public bool IsRunning { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>Lower numbers have their moments earlier in a frame. It must not change.</summary>
    public virtual int UpdateOrder => 0;

    /// <summary>Removes this component; its object stays.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        if (holder is null)
            return;
        StopRoutines();
        RefreshActivity();
        holder.Forget(this);
        Call(Moment.Destroyed);
    }

    /// <summary>Runs at once up to the first wait, and stops when the object is hidden or destroyed.</summary>
    public Routine StartRoutine(IEnumerator<Wait> steps) => Object.StartRoutine(steps, this);

    /// <summary>Calls after game seconds, unless the object is hidden or destroyed before.</summary>
    public Routine Delay(float seconds, Action action) => StartRoutine(Routines.Delayed(seconds, action));

    public void StopRoutines() => Routines.StopThoseOf(this);

    /// <summary>It was added to its object, active or not.</summary>
    protected virtual void OnCreated() { }

    protected virtual void OnEnabled() { }

    /// <summary>Once, before its first update.</summary>
    protected virtual void OnFirstFrame() { }

    protected virtual void Update() { }

    /// <summary>After all updates and routines of the frame.</summary>
    protected virtual void LateUpdate() { }

    protected virtual void OnDisabled() { }

    protected virtual void OnDestroyed() { }

    protected virtual void OnQuit() { }

    internal void AttachTo(SceneObject target)
    {
        if (holder is not null)
            throw new InvalidOperationException($"{GetType().Name} is on '{holder}' already.");
        holder = target;
        Call(Moment.Created);
        if (target.IsDestroyed)
            Destroy();
        RefreshActivity();
    }

    internal void RefreshActivity()
    {
        bool shouldRun = IsEnabled && !IsDestroyed && holder is { IsActiveInHierarchy: true };
        if (shouldRun == IsRunning)
            return;
        IsRunning = shouldRun;
        if (shouldRun)
            RunningComponents.Add(this);
        else
            RunningComponents.Remove(this);
        Call(shouldRun ? Moment.Enabled : Moment.Disabled);
    }

    internal void Tick(Moment moment)
    {
        if (IsRunning && !hasStarted)
        {
            hasStarted = true;
            Call(Moment.FirstFrame);
        }
        if (IsRunning)
            Call(moment);
    }

    private void Call(Moment moment)
    {
        try
        {
            switch (moment)
            {
                case Moment.Created: OnCreated(); break;
                case Moment.Enabled: OnEnabled(); break;
                case Moment.FirstFrame: OnFirstFrame(); break;
                case Moment.Update: Update(); break;
                case Moment.LateUpdate: LateUpdate(); break;
                case Moment.Disabled: OnDisabled(); break;
                case Moment.Destroyed: OnDestroyed(); break;
                case Moment.Quit: OnQuit(); break;
            }
        }
        catch (Exception error)
        {
            Problems.Report($"{GetType().Name} on '{holder}' failed at {moment}.", error);
        }
    }
}
