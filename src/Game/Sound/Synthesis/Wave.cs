/*
 * Picks the curve in Shape, whose default arm draws Saw.
 */
namespace Vexils.Game.Sound.Synthesis;

public enum Wave { Sine, Triangle, Saw }
