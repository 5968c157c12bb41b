namespace Vexils.World.Dialogs;

/// <summary>Knows the talk that was begun last: the one in which stories speak.</summary>
public interface IDialogService : IService
{
    DialogContext? GetDialog();

    void SetDialog(DialogContext context);
}
