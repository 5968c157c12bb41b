namespace Vexils.World.Ai;

/// <summary>An enmity, alliance or other tie to an actor, which holds until a last day or that actor's death.</summary>
public sealed class ActorsAgreement : ISerializable
{
    public const int daysInOffence = 5;

    public Character character = null!;

    /// <summary>The last day on which it holds.</summary>
    public int turn;

    public ActorsAgreement(Character ch, int duration)
    {
        character = ch;
        UpdateDuration(duration);
    }

    private ActorsAgreement()
    {
    }

    private static int Today => GameTimeController.Instance.totalDaysPast;

    public bool Valid() => character is { isAlive: true } && turn >= Today;

    /// <summary>Counts from today, even if that shortens it.</summary>
    public void UpdateDuration(int duration) => turn = Today + duration;

    public void Serialize(SaveArchive archive)
    {
        archive.Value(ref turn);
        archive.Dropped<bool>(lastVersion: 36);
        archive.Ref(ref character);
    }
}
