/*
 * Holds the values of a blast, which the constructor copies from ArtefactConfig. They are archived
 * with the item, so a bomb from a save keeps its own values even if the config has changed since.
 */
namespace Vexils.World.Items.Artefacts;

/// <summary>Dropped into space, it explodes when its container is destroyed.</summary>
public sealed class ArtefactBomb : Artefact
{
    public int power;
    public int powerMin;
    public int powerMax;
    public int radius;
    public int radius2;
    public Character? actorOwner;

    public ArtefactBomb() : base(ItemClass.ArtefactBomb, ItemType.ArtefactBomb)
    {
        var config = ArtefactConfig.Instance;
        power = config.kBombPower;
        powerMin = config.kBombPowerMin;
        powerMax = config.kBombPowerMax;
        radius = config.kBombRadius;
        // The square of the stored radius, not of Radius, which is scaled by the range unit.
        // Whoever changes radius has to renew this too.
        radius2 = radius * radius;
    }

    public float Radius => radius * Ship.RangeUnit;

    /// <summary>Drawn anew at every read.</summary>
    public int Damage => MyRnd.Rnd(powerMin, powerMax);

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref power);
        archive.Value(ref powerMin);
        archive.Value(ref powerMax);
        archive.Value(ref radius);
        archive.Value(ref radius2);
        // Saves up to version 2 hold 20 more bytes at this place. The order of the calls is the
        // layout of the save and has to stay.
        archive.DroppedBytes(20, lastVersion: 2);
        archive.Ref(ref actorOwner);
        archive.Dropped<Vector2>(lastVersion: 2);
    }
}
