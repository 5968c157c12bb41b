namespace Vexils.World.Dialogs;

/// <summary>The record of the player's conversations.</summary>
public interface IDialogLogService : IService
{
    void AddMessage(string text, SuperClass from, SuperClass to) { }
}
