namespace Vexils.World.Dialogs;

public sealed class DialogManager : IDialogService
{
    private DialogContext? openedDialog;

    public HashSet<string> Asked { get; } = [];

    public DialogContext? GetDialog() => openedDialog;

    public void SetDialog(DialogContext context) => openedDialog = context;
}
