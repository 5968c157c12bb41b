namespace Vexils.Game.Ui.Guidance;

/// <summary>Gives a widget the name by which the guide finds it, for as long as it is shown.</summary>
/// <param name="outline">Where the thing stands that a spot is about; none if it isn't here.</param>
public sealed class SpotMark(SpotName name, Func<object?, Hole?> outline) : Component
{
    private static readonly List<SpotMark> shown = [];

    private readonly SpotName name = name;

    private Widget Widget => (Widget)Object;

    /// <summary>The spot as it can be seen and reached just now. What came last is asked first.</summary>
    public static Place? Find(Spot spot)
    {
        for (int i = shown.Count - 1; i >= 0; i--)
        {
            if (shown[i].name == spot.Name && shown[i].PlaceOf(spot) is { } place)
                return place;
        }

        return null;
    }

    protected override void OnEnabled() => shown.Add(this);

    protected override void OnDisabled() => shown.Remove(this);

    private Place? PlaceOf(Spot spot)
    {
        if (outline(spot.About) is not { Box.IsEmpty: false } hole)
            return null;
        var list = Widget.GetAbove<ScrollView>();
        var view = list?.Bounds ?? default;
        bool isFurther = list is not null && !view.Contains(hole.Box.Centre);
        if (list is not null && !isFurther)
            hole = hole with { Box = hole.Box.Within(view.Grown(Hole.Room)) };

        var hit = Guide.WidgetBelow(isFurther ? view.Centre : hole.Box.Centre);
        bool isCovered = hit?.IsWithin(isFurther ? list! : Widget) == false;
        return isCovered ? null : new Place(spot, Widget, hole, isFurther ? list : null);
    }
}
