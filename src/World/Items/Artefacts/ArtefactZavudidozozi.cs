namespace Vexils.World.Items.Artefacts;

/// <summary>A folded drone that follows its owner once launched.</summary>
public sealed class ArtefactZavudidozozi()
    : Artefact(ItemClass.ArtefactZavudidozozi, ItemType.ArtefactZavudidozozi)
{
    public Character? actor;

    /// <summary>The drone, from the first launch on.</summary>
    public Zavudidozozi? tranc;

    public ArtefactZavudidozozi(OwnerType owner) : this() => this.owner = owner;

    public void InitEx(OwnerType owner, Character actor)
    {
        Init(owner, ItemType.ArtefactZavudidozozi);
        this.actor = actor;
    }

    public void Use(Character owner)
    {
        actor ??= owner;
        if (tranc is null)
        {
            tranc = new Zavudidozozi();
            tranc.Init(this.owner, owner.CurrentStar, false);
            tranc.master = owner;
            tranc.SetSize(size);
        }

        tranc.InitInSpace(owner);
    }

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Ref(ref actor);
        archive.Ref(ref tranc);
    }
}
