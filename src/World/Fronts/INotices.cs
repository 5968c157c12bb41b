namespace Vexils.World.Fronts;

/// <summary>Short words to the player, already translated. Toasts may come from any thread.</summary>
public interface INotices
{
    void ShowPopupMessage(MessagePopup kind, string text, bool centered = false) { }

    void ShowModalWindow(string text, Action? closed = null) => closed?.Invoke();

    /// <summary>Yes may have a price in cubits. Without a player to ask, the answer is no.</summary>
    void ShowYesNoWindow(
        string title, string text, Action<bool> answered, string? yes = null, string? no = null, int cubits = 0) =>
        answered(false);

    /// <summary>A question that can also be closed without an answer, which is null.</summary>
    void ShowOpenQuestion(string title, string text, Action<bool?> answered, string yes, string no) => answered(false);

    /// <summary>Lets the player pick one of two saved games; <c>None</c> when the question could not be put.</summary>
    void ShowSaveCompareWindow(SaveConflict conflict, Action<SavedGameConflictResolution> answered) =>
        answered(SavedGameConflictResolution.None);
}
