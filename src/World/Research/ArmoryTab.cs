namespace Vexils.World.Research;

/// <summary>The tables of a workshop; the last two stand at science bases only.</summary>
public enum ArmoryTab { Upgrade, MicroModules, Research, Programs }
