namespace Vexils.World.Dialogs;

public sealed class SilentDialogLog : IDialogLogService;
