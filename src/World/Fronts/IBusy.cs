namespace Vexils.World.Fronts;

/// <summary>What covers the screen while the world is at work.</summary>
public interface IBusy
{
    /// <summary>Waits nest: the panel goes when each has been stopped.</summary>
    void PlayWait() { }

    void StopWait() { }

    /// <summary>Lets the player answer a question in the middle of a wait.</summary>
    void PauseWait() { }

    void ResumeWait() { }

    void PlayLoader() { }

    void StopLoader() { }

    /// <summary>May come from a worker.</summary>
    void SetLoaderText(string text) { }

    /// <summary>Fades the screen out; transitions nest.</summary>
    void ShowTransition(Action? covered = null) => covered?.Invoke();

    void HideTransition() { }
}
