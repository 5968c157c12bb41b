namespace Vexils.Engine.Widgets.Controls;

/// <summary>A button that stays on or off. In a group a click only switches on, and the others go off.</summary>
public class Toggle : Button
{
    private bool isOn;

    /// <summary>Setting it tells nobody; <see cref="Set"/> does.</summary>
    public bool IsOn
    {
        get => isOn;
        set => Switch(value, isLoud: false);
    }

    /// <summary>Toggles with one number under one parent belong together; 0 is no group.</summary>
    public int Group { get; set; }

    /// <summary>Asked before a change; it may refuse.</summary>
    public Func<bool, bool>? Validate { get; set; }

    public Action<bool>? Changed { get; set; }

    /// <summary>Told after <see cref="Changed"/> when it was switched on.</summary>
    public Action? Chosen { get; set; }

    /// <summary>Changes it as the player would.</summary>
    public void Set(bool value)
    {
        if (value != isOn && Validate?.Invoke(value) != false)
            Switch(value, isLoud: true);
    }

    protected override void OnActivated() => Set(Group != 0 || !isOn);

    private void Switch(bool value, bool isLoud)
    {
        if (value == isOn)
            return;
        isOn = value;
        if (value && Group != 0)
            foreach (var other in Fellows())
                other.Switch(false, isLoud);
        if (!isLoud)
            return;
        Changed?.Invoke(value);
        if (value)
            Chosen?.Invoke();
    }

    private Toggle[] Fellows() =>
        [.. (Parent?.Children ?? []).OfType<Toggle>().Where(other => other != this && other.Group == Group)];
}
