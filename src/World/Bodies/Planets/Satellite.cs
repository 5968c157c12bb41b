using System.Numerics;

namespace Vexils.World.Bodies.Planets;

/// <summary>A moon of a planet. Only the picture of the planet uses it.</summary>
public sealed class Satellite : ISerializable
{
    public int number;
    public Vector2 pivot;
    public float angleY;
    public float angleZ;
    public float angleStep;
    public int angleSpeed;
    public float angleCur;
    public float radius;
    public int diameterSMin;
    public int diameterSMax;
    public int speedRotate;
    public int stepRotate;

    public void Serialize(SaveArchive archive)
    {
        archive.Value(ref number);
        archive.Value(ref angleY);
        archive.Value(ref angleZ);
        archive.Value(ref angleStep);
        archive.Value(ref angleSpeed);
        archive.Value(ref radius);
        archive.Value(ref diameterSMin);
        archive.Value(ref diameterSMax);
        archive.Value(ref speedRotate);
        archive.Value(ref stepRotate);
        archive.Value(ref angleCur);
        archive.Value(ref pivot);
    }
}
