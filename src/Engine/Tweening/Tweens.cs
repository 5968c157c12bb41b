namespace Vexils.Engine.Tweening;

/// <summary>
/// Movements that begin at once from the present value and remove themselves. A new one replaces a running one of its
/// kind. Curve, delay and finish handler can be set on what is returned.
/// </summary>
public static class Tweens
{
    public static Tween FadeTo(this Widget widget, float opacity, float seconds) =>
        widget.Animate("opacity", widget.Opacity, opacity, seconds, value => widget.Opacity = value);

    public static Tween WidenTo(this Widget widget, float width, float seconds) =>
        widget.Animate("width", widget.Width.Units ?? widget.Bounds.Width, width, seconds, value =>
            widget.Width = value);

    public static Tween MoveTo(this Widget widget, Vector2 position, float seconds)
    {
        var from = widget.Position;
        return widget.Animate("position", 0, 1, seconds, share =>
            widget.Position = Vector2.Lerp(from, position, share));
    }

    /// <summary>Ends with its middle on that of another widget, even if that one moves meanwhile.</summary>
    public static Tween FlyTo(this Widget widget, Widget target, float seconds)
    {
        Vector2 from = widget.Position, start = widget.Bounds.Centre;
        return widget.Animate("position", 0, 1, seconds,
            share => widget.Position = from + (target.Bounds.Centre - start) * share);
    }

    public static Tween TintTo(this Label label, Colour colour, float seconds)
    {
        var from = label.Colour;
        return label.Animate("colour", 0, 1, seconds, share => label.Colour = from.Mix(colour, share));
    }

    public static Tween Animate(this SceneObject target, string kind, float from, float to, float seconds,
        Action<float> apply)
    {
        foreach (var component in target.Components)
            if (component is OneShot running && running.Kind == kind)
                running.Destroy();
        return target.AddComponent(new OneShot(kind, seconds, share => apply(float.Lerp(from, to, share))));
    }

    /// <summary>Plays all tweens here and below from their start, and tells when none of them plays any more.</summary>
    public static void PlayTweens(this SceneObject target, bool forward = true, Action? finished = null)
    {
        Tween[] group = [.. target.GetAllBelow<Tween>()];
        foreach (var tween in group)
            tween.PlayFromStart(forward);
        target.StartRoutine(Watch());

        IEnumerator<Wait> Watch()
        {
            yield return Wait.Until(() => !Array.Exists(group, tween => tween.IsRunning));
            finished?.Invoke();
        }
    }

    private sealed class OneShot(string kind, float seconds, Action<float> apply) : Tween(seconds, apply)
    {
        public string Kind => kind;

        protected override void OnFinished()
        {
            Destroy();
            base.OnFinished();
        }
    }
}
