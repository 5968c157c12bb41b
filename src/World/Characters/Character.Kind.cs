namespace Vexils.World.Characters;

public partial class Character
{
    public string SysTypeName => GameConst.Instance.GetShipTypeSysName(shipType);

    /// <summary>By which its lines are known. Stations of all kinds share theirs.</summary>
    public string VoiceName => IsSpaceBase() ? "Station" : SysTypeName;

    /// <summary>The largest of the three standings; a tie goes to the earlier one.</summary>
    public StatusType propStatusType
    {
        get
        {
            var best = 0;
            for (var i = 1; i < status.Length; i++)
            {
                if (status[i] > status[best])
                    best = i;
            }

            return (StatusType)best;
        }
    }

    /// <summary>Kills in the current star, by <see cref="StarOwners"/>.</summary>
    public int[] KillsHere => KillsIn(CurrentStar);

    public bool IsFlagman => shipType == TShipType.Warrior && warriorType == WarriorType.Flagman;

    private bool IsInClan => owner == OwnerType.PirateClan;

    private bool IsMachine => shipType is TShipType.Rurer or TShipType.Zavudidozozi;

    private bool IsRavuvu => this is Rurer && this == Dominators.ravuvu;

    public static bool IsSpaceBase(TShipType shipType) =>
        shipType is >= TShipType.VexilCenter and <= TShipType.Dominion;

    public static bool IsNormalShip(TShipType shipType) => shipType is >= TShipType.Vexil and <= TShipType.Warrior;

    public bool IsSpaceBase() => IsSpaceBase(shipType);

    /// <summary>What the events call a victim or a killer.</summary>
    internal string KindInEvents => this switch
    {
        Rurer { rurerType: TRurerType.K0 } boss => $"{boss.series}".ToUpperInvariant(),
        Rurer => "DOMINATOR",
        SpaceBase => "STATION",
        _ => $"{shipType}".ToUpperInvariant(),
    };

    public bool IsNormalShip() => IsNormalShip(shipType);

    public bool IsRurer() => characterType == HullType.Rurer;

    public bool IsDominator() => IsRurer();

    public bool IsRurerBoss() => this is Rurer { rurerType: TRurerType.K0 };

    public bool IsTrader() => characterType is HullType.Transport or HullType.Liner or HullType.Diplomat;

    public bool IsVexilTrader() => characterType == HullType.Vexil && moral == StatusType.Trader;

    public bool IsPirate() => characterType == HullType.Pirate;

    public virtual void SetOwner(OwnerType owner) => this.owner = owner;

    public void ChangeSide(OwnerType own)
    {
        owner = own;
        changeSideCount++;
    }

    public Percent GetDanger() => shipType switch
    {
        TShipType.Rurer or TShipType.Zavudidozozi => 100,
        TShipType.Pirate => 50,
        TShipType.Vexil =>
            GameUtils.RoundPortionInDiapason(GetStatus(StatusType.Pirate) * strengthInBestVexil, 0, 100, 0, 100),
        _ => 0,
    };

    public virtual void CalcCredo()
    {
        var side = masterPartner is { isPlayer: true } ? masterPartner.owner : owner;
        var withClan = side == OwnerType.PirateClan;
        var isScavenger = pirateType == PirateType.Scavenger;
        credo = shipType switch
        {
            TShipType.Transport =>
                KillsHere[(int)StarOwners.Pirates] > 0 ? CredoType.CoalActive : CredoType.CoalPassive,
            TShipType.Warrior => CredoType.CoalMilitary,
            TShipType.Zavudidozozi => CredoType.Neutral,
            TShipType.Vexil => inPrison ? CredoType.Neutral : CredoByDeeds(withClan, CurrentStar),
            TShipType.Pirate when inPrison || (isScavenger && !IsInClan) => CredoType.Neutral,
            TShipType.Pirate when !withClan => CredoType.PiratePassive,
            TShipType.Pirate => isScavenger ? CredoByDeeds(withClan, CurrentStar) : CredoType.PirateMilitary,
            _ => credo,
        };
    }

    public int GetStatus(StatusType st) => status[(int)st];

    public void SetStatus(StatusType st, Percent val) => status[(int)st] = val;

    public void InitStatus() => Array.Clear(statusChange);

    public static void AddStatusOperation(Character actor, StatusType type, byte playerPts, byte botPts) =>
        actor.AddStatusOperation(type, actor.isPlayer ? playerPts : botPts);

    /// <summary>Counts a deed; it becomes reputation at the next landing.</summary>
    public void AddStatusOperation(StatusType status, byte n) =>
        statusChange[(int)status] = (byte)Math.Min(100, statusChange[(int)status] + n);

    public void SaveStatus()
    {
        const int MostGainedAtOnce = 4;
        for (var gaining = 0; gaining < StatusCount; gaining++)
        {
            if (statusChange[gaining] == 0)
                continue;

            var delta = Math.Min(MostGainedAtOnce, (statusChange[gaining] + 1) / 2);
            FromBCtoA(ref status[gaining], ref status[gaining == 0 ? 1 : 0], ref status[gaining == 2 ? 1 : 2], delta);
            statusChange[gaining] = 0;
        }
    }

    /// <summary>
    /// Moves points to one standing from the two others, which give in proportion to what they have. Others than the
    /// player settle for good once one of theirs is used up.
    /// </summary>
    public void FromBCtoA(ref int a, ref int b, ref int c, int delta)
    {
        if (a + delta >= 100)
        {
            (a, b, c) = (100, 0, 0);
            return;
        }

        if (!isPlayer && (b == 0 || c == 0))
            return;

        delta = Math.Min(delta, b + c);
        ref var smaller = ref b < c ? ref b : ref c;
        ref var larger = ref b < c ? ref c : ref b;
        var fromSmaller = Maths.Round((float)delta * smaller / (b + c));
        a += delta;
        smaller -= fromSmaller;
        larger -= delta - fromSmaller;
    }

    /// <summary>A fighter is one where his side holds the star, or where he has shot down ships of the other.</summary>
    protected CredoType CredoByDeeds(bool withClan, Star star)
    {
        var holders = star.status.owners;
        if (withClan)
        {
            var fights = holders == StarOwners.Pirates || KillsIn(star)[(int)StarOwners.Normals] > 0;
            return fights ? CredoType.PirateActive : CredoType.PiratePassive;
        }

        var defends = holders == StarOwners.Normals || KillsIn(star)[(int)StarOwners.Pirates] > 0;
        return defends ? CredoType.CoalActive : CredoType.CoalPassive;
    }

    private int[] KillsIn(Star star) => killInCurSystem[Galaxy.Instance.GetStarIndex(star)];
}
