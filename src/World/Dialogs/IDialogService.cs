namespace Vexils.World.Dialogs;

/// <summary>Knows the talk that was begun last: the one in which stories speak.</summary>
public interface IDialogService : IService
{
    /// <summary>What the player has asked and need not ask twice, by the keys of the answers.</summary>
    HashSet<string> Asked { get; }

    DialogContext? GetDialog();

    void SetDialog(DialogContext context);
}
