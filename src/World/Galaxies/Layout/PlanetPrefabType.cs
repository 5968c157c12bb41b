namespace Vexils.World.Galaxies.Layout;

public enum PlanetPrefabType
{
    Earth,
    Ice,
    Toxic,
    Magma,
    Ocean,
    Gas,
}
