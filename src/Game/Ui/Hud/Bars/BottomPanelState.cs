namespace Vexils.Game.Ui.Hud.Bars;

/// <summary>Where the player is: in space, in a port with people in it, or on an empty planet.</summary>
public enum BottomPanelState { SpaceOnly, Landing, Explore }
