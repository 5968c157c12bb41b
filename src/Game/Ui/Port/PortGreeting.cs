namespace Vexils.Game.Ui.Port;

/// <summary>What is said where nobody is at home to say it.</summary>
public static class PortGreeting
{
    public static string Of(IHasSpaceport port) =>
        (port.Owner == OwnerType.Rurer ? "UI_Port_Captured" : "UI_Port_Uninhabited").Translate();
}
