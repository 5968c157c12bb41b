namespace Vexils.Game.Space;

/// <summary>What floats over what. Of two things under the pointer, the one on the higher layer is hit.</summary>
public enum LayerType { Stars, Planets, Ships }
