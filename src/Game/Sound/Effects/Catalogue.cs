namespace Vexils.Game.Sound.Effects;

/// <summary>Every effect of the game by the name of its clip; what follows the name says what it is.</summary>
public static class Catalogue
{
    public static readonly Recipe[] All =
        [.. InterfaceSounds.All, .. WeaponSounds.All, .. ShipSounds.All, .. Voices.All, .. Ambience.All];
}
