namespace Vexils.World.Config.Kinds.Actors;

/// <summary>Where an illness is caught.</summary>
public enum ObjectInfection
{
    Planet,
    Station,
    Space,
    Battle,
}
