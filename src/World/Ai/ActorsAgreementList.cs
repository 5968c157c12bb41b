namespace Vexils.World.Ai;

/// <summary>Agreements that are looked up by the id of the other actor.</summary>
public sealed class ActorsAgreementList : List<ActorsAgreement>, ISerializable
{
    public ActorsAgreement? this[long id]
    {
        get
        {
            foreach (var agreement in this)
            {
                if (agreement.character?.id == id)
                    return agreement;
            }

            return null;
        }
    }

    public bool ContainsKey(long id) => this[id] is not null;

    /// <summary>Renews the agreement with the actor, or makes one.</summary>
    public void Renew(Character other, int duration)
    {
        if (this[other.id] is { } running)
            running.UpdateDuration(duration);
        else
            Add(new ActorsAgreement(other, duration));
    }

    public void Remove(Character other) => RemoveAll(agreement => agreement.character == other);

    public void RemoveExpired() => RemoveAll(static agreement => !agreement.Valid());

    public void Serialize(SaveArchive archive) => archive.Blocks<ActorsAgreement>(this);
}
