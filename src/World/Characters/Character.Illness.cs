namespace Vexils.World.Characters;

public partial class Character
{
    public bool IllAndVirus()
    {
        foreach (var slot in infections.AsSpan(0, IllnessConfig.IllnessCount))
        {
            if (slot.infection > 0)
                return true;
        }

        return false;
    }

    /// <summary>Whether the illness or stimulant has fully taken hold, so that it acts.</summary>
    public bool IllStimCur(Illness ill) => HasSlot(ill) && SlotOf(ill).infection == Infections.FullLevel;

    public bool HasInfection(Illness type) => HasSlot(type) && SlotOf(type).infection > 0;

    public bool IllRadiation() => extraInfections[IllnessConfig.EXTRA_ILL_RADIATION].infection > 0;

    public int StimCount() =>
        infections.Skip(IllnessConfig.IllnessCount).Count(static slot => slot.infection == Infections.FullLevel);

    public Infections[] GetActiveIllness() => Array.FindAll(infections, static slot => slot.infection != 0);

    public Infections[] GetActiveExtraIllness() => Array.FindAll(extraInfections, static slot => slot.infection != 0);

    public IllnesToSkills GetInfluence(Illness type)
    {
        foreach (var row in IllnessConfig.Instance.illnesToSkills)
        {
            if (row.illness == type)
                return row;
        }

        return default;
    }

    public virtual void SetInfection(Illness type, int day) => SetInfection(type, day, Infections.FullLevel);

    public void SetInfection(Illness type, int day, float value)
    {
        if (HasSlot(type))
            Infect(ref SlotOf(type), type, day, value);
    }

    public virtual void SetExtraInfection(int index, int day, float value, Illness type) =>
        Infect(ref extraInfections[index], type, day + RO(0, Maths.Round(day * 0.5f)), value);

    public virtual void CureIllness(Illness type, bool selfHealing)
    {
        if (!HasSlot(type))
            return;

        if (type == Illness.Fanatizm)
            Galaxy.Instance.SwitchToNormal();

        Cure(ref SlotOf(type));
    }

    public virtual void CureExtraIlness(Illness type, bool selfHealing)
    {
        if (type == Illness.EIllRadiation)
            Cure(ref extraInfections[IllnessConfig.EXTRA_ILL_RADIATION]);
    }

    public void CureAllIllness(bool selfHealing)
    {
        for (var i = 0; i < IllnessConfig.IllnessCount; i++)
        {
            if (infections[i].infection != 0)
                CureIllness((Illness)(i + 1), selfHealing);
        }
    }

    private static bool HasSlot(Illness illness) => illness is > Illness.None and < Illness.EIllRadiation;

    private static void Infect(ref Infections slot, Illness illness, int days, float level)
    {
        slot.illness = illness;
        slot.infection = level;
        slot.infectionDay = Today;
        slot.infectionEndDay = Today + days;
        slot.infectionCount++;
    }

    private static void Cure(ref Infections slot)
    {
        slot.illness = Illness.None;
        slot.infection = 0;
        slot.infectionCount = 0;
    }

    private ref Infections SlotOf(Illness illness) => ref infections[(int)illness - 1];

    private void ApplyIllnesses(SkillType skill, ref int value)
    {
        for (var i = 0; i < infections.Length; i++)
        {
            if (infections[i].infection == Infections.FullLevel)
                GetInfluence((Illness)(i + 1)).TryApplyIllness(skill, ref value);
        }
    }
}
