namespace Vexils.Engine.Tweening;

/// <summary>
/// Movements that begin at once from the present value and remove themselves. A new one replaces a running one of its
/// kind. Curve, delay and finish handler can be set on what is returned.
/// </summary>
public static class Tweens
{
    public static Tween FadeTo(this Widget widget, float opacity, float seconds) =>
        widget.Animate("opacity", widget.Opacity, opacity, seconds, value => widget.Opacity = value);

    public static Tween Animate(this SceneObject target, string kind, float from, float to, float seconds,
        Action<float> apply)
    {
        foreach (var component in target.Components)
            if (component is OneShot running && running.Kind == kind)
                running.Destroy();
        return target.AddComponent(new OneShot(kind, seconds, share => apply(float.Lerp(from, to, share))));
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
