using System.Text.RegularExpressions;
using Vexils.Game.Art.Stages;

namespace Vexils.Game.Ui.Loading;

/// <summary>The loading screen. While it is shown the menus are hidden and toasts wait.</summary>
public sealed partial class UILoader : Menu
{
    /// <summary>A game is loaded and then its first place; the screen must not blink between the two.</summary>
    private const int LingerFrames = 3;

    private volatile string descText = "";
    private string? shownText;
    private bool visible, showComplete;
    private TitleScene? scene;
    private int leavesIn;

    public UILoader()
    {
        (IsSolid, IsModal, IsActive, Opacity) = (true, true, false, 0);
        Build();
    }

    public bool IsVisible() => visible;

    /// <summary>Nothing behind it can be seen.</summary>
    public bool CoversAll => showComplete;

    /// <summary>From any thread. A percentage at the text's end moves the bar.</summary>
    public void SetDecription(string text) => descText = text;

    public void Play()
    {
        bool isUp = visible || leavesIn > 0;
        (visible, leavesIn) = (true, 0);
        if (isUp)
            return;
        (IsActive, shownText) = (true, null);
        if (!scene.Exists())
            backdrop.Camera = (scene = TitleScene.Brief()).Camera;
        UIManager.Instance.DisablePopupMessages(this);
        this.FadeTo(1, Pace.Fade).Finished = () =>
        {
            showComplete = true;
            UIManager.Instance.ShowUI(false);
        };
    }

    public void Stop()
    {
        if (visible)
            (visible, leavesIn) = (false, LingerFrames);
    }

    protected override void Update()
    {
        if (leavesIn > 0 && --leavesIn == 0)
            Leave();
        // A scene can't be faded like the rest, so it rises from its sketch once that covers everything.
        backdrop.IsActive = showComplete;
        curtain.Opacity = horizon.Opacity = showComplete ? 1 - scene!.Light : 1;
        horizon.IsActive = visible || leavesIn > 0;
        if (visible && descText != shownText)
            Describe(shownText = descText);
    }

    [GeneratedRegex(@"\s*(\d{1,3}) ?%$")]
    private static partial Regex Percentage();

    private void Leave()
    {
        (showComplete, descText) = (false, "");
        UIManager.Instance.EnablePopupMessages(this);
        UIManager.Instance.ShowUI(true);
        this.FadeTo(0, Pace.Fade).Finished = () => (IsActive, backdrop.Camera, scene) = (false, null, null);
    }

    private void Describe(string text)
    {
        var found = Percentage().Match(text);
        descLabel.Text = text == "" ? "UI_Loading_Title".Translate() : text[..^found.Length];
        percent.Text = found.Success ? "UI_Loading_Percent".Localize("<Count>", found.Groups[1].Value) : "";
        loadingBar.Opacity = found.Success ? 1 : 0;
        loadingBar.Value = found.Success ? int.Parse(found.Groups[1].Value) / 100f : 0;
    }
}
