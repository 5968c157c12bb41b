using System.Numerics;

namespace Vexils.World.Ai.Strategy.Liberators;

/// <summary>One stage of a liberator group's operation.</summary>
public sealed class GroupOrder : ISerializable
{
    public GlobalTaskType order;

    /// <summary>The star to jump to or the planet to land on.</summary>
    public SuperClass? orderObject;

    /// <summary>In system units, far beyond the rim: its direction tells the members where to wait.</summary>
    public Vector2 destination;
    public TGroupOrderEnd orderEnd;
    public int endTime;

    public void Serialize(SaveArchive archive)
    {
        archive.Value(ref order);
        archive.Ref(ref orderObject);
        archive.Value(ref destination);
        archive.Value(ref orderEnd);
        archive.Value(ref endTime);
    }
}
