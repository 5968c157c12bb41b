namespace Vexils.Game.Ui.Hud.Overlay;

/// <summary>Why a thing has a ring: pointed at, the player's own, selected, aimed at, to be picked up.</summary>
public enum MarkerLook { None, Hover, Own, Normal, Warning, Highlight }
