/*
 * An artefact with a store of power, which is archived after the values of its base. InitEx is the
 * call that sets the power; Init alone leaves it at 0.
 */
namespace Vexils.World.Items.Artefacts;

/// <summary>Calls the dominators to a star, once it has gathered enough power.</summary>
public sealed class ArtefactTransmitter() : Artefact(ItemClass.ArtefactTransmitter, ItemType.ArtefactTransmitter)
{
    public int power;

    public void InitEx(OwnerType owner)
    {
        Init(owner, ItemType.ArtefactTransmitter);
        var config = ArtefactConfig.Instance;
        // Derived from the config's minimum and average power, then rounded to tens.
        power = MyRnd.Round10(OwnAmount((config.kMinTransmitterPower, config.kAverageTransmitterPower), 317321));
    }

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref power);
    }
}
