namespace Vexils.Game.Ui.Hud.Overlay;

/// <summary>Who was hit.</summary>
public enum HitTextType { NEUTRAL, PLAYER, ENEMY }
