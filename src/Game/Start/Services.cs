namespace Vexils.Game.Start;

/// <summary>What nearly every screen asks for, imported everywhere.</summary>
public static class Services
{
    /// <summary>Through here goes whatever the player wants.</summary>
    public static IPlayerControllerService Orders => ServiceLocator.Get<IPlayerControllerService>();
}
