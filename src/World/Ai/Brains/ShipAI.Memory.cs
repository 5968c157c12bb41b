using static Vexils.World.Ai.ActorsAgreement;

namespace Vexils.World.Ai.Brains;

public abstract partial class ShipAI
{
    public const int DaysOfAlliance = 10;

    /// <summary>So long after the last hit a grudge outweighs what others think of the attacker.</summary>
    private const int DaysOfAnger = 3;

    /// <summary>Set by attacking or being hit, cleared when the memory of the fight fades.</summary>
    public bool inBattle;
    public ActorsAgreement? lastAttackedChar;
    public ActorsAgreement? enemy;
    public ActorsAgreement? ally;

    private readonly ActorsAgreementList allies = [];
    private readonly ActorsAgreementList enemies = [];

    public bool IsInBattle() => inBattle;

    /// <summary>
    /// For the dead: through their ties they would keep whole chains of other dead in memory and in saves.
    /// </summary>
    public void ForgetEverybody()
    {
        lastAttackedChar = enemy = ally = null;
        allies.Clear();
        enemies.Clear();
    }

    public Character? GetLastAttackedChar() => lastAttackedChar?.character;

    public Character? GetEnemy() => enemy?.character;

    public Character? GetAlly() => ally?.character;

    public bool IsEnemy(Character other) => Names(enemy, enemies, other);

    public bool IsAlly(Character other) => Names(ally, allies, other);

    public bool IsAngryAt(Character? other) =>
        other is not null && enemy?.character == other
        && enemy.turn - GameTimeController.Instance.totalDaysPast >= daysInOffence - DaysOfAnger;

    public void SetEnemy(Character? other)
    {
        enemy = other is null ? null : Renewed(enemy, other);
        if (other is not null)
            enemies.Renew(other, daysInOffence);
    }

    public void SetAlly(Character? other)
    {
        ally = other is null ? null : new ActorsAgreement(other, DaysOfAlliance);
        if (other is not null)
            allies.Renew(other, allies.ContainsKey(other.id) ? daysInOffence : DaysOfAlliance);
    }

    public void SetNotEnemy(Character other) => Forget(ref enemy, enemies, other);

    public void SetNotAlly(Character other) => Forget(ref ally, allies, other);

    public void ValidateEnemy()
    {
        DropIfExpired(ref enemy);

        // One that was hit and never hit back has no attack of its own whose fading would end the battle.
        inBattle &= enemy is not null || lastAttackedChar is not null;
    }

    public void ValidateAlliesAndEnemies()
    {
        DropIfExpired(ref ally);
        allies.RemoveExpired();
        enemies.RemoveExpired();

        // A truce with the player holds by itself, whoever else falls.
        if (allies.Count > 0)
            ally ??= allies.FindLast(truce => actor.isPlayer || truce.character.isPlayer);
    }

    public void OnTakeDamage(Character attacker)
    {
        inBattle = true;
        SetEnemy(attacker);
        globalTask?.OnTakeDamage(attacker);
    }

    protected void RememberAttackOn(Character target)
    {
        inBattle = true;
        lastAttackedChar = Renewed(lastAttackedChar, target);
    }

    private static ActorsAgreement Renewed(ActorsAgreement? running, Character other)
    {
        if (running?.character != other)
            return new ActorsAgreement(other, daysInOffence);

        running.UpdateDuration(daysInOffence);
        return running;
    }

    /// <summary>Earlier agreements count only while there is a current one.</summary>
    private static bool Names(ActorsAgreement? current, ActorsAgreementList all, Character other) =>
        current is not null && (current.character == other || (all[other.id]?.Valid() ?? false));

    private static void Forget(ref ActorsAgreement? current, ActorsAgreementList all, Character other)
    {
        current = current?.character == other ? null : current;
        all.Remove(other);
    }

    private static bool DropIfExpired(ref ActorsAgreement? agreement)
    {
        bool expired = agreement is not null && !agreement.Valid();
        agreement = expired ? null : agreement;
        return expired;
    }

    private void ValidateAgreements()
    {
        ValidateEnemy();
        if (DropIfExpired(ref lastAttackedChar))
            inBattle = false;

        ValidateAlliesAndEnemies();
    }
}
