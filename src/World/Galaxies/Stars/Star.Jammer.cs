namespace Vexils.World.Galaxies.Stars;

// What the star's jammer station does to the dominators in it.
public sealed partial class Star
{
    public bool IsJammed => techLevelStation?.IsJammerTurnedOn() == true;

    public void JammerLogic(bool visible)
    {
        if (techLevelStation is not { } station || shipTypeCount[TShipType.Rurer] == 0)
            return;

        if (station.IsJammerTurnedOn())
            Broadcast(station.GetDownloadProgramType(), station.GetJammerLevel(), visible);
        else
            ActivateAllJammedKlings(visible);
    }

    /// <summary>Lets every dominator that the jammer has hit fight again.</summary>
    public void ActivateAllJammedKlings(bool visible)
    {
        if (!allActorsList.Exists(static actor => actor is Rurer kling && kling.GetJummerImpactCount() != 0))
            return;

        foreach (var kling in KlingsBelowBoss().Where(kling => kling.GetJummerImpactCount() != 0))
        {
            kling.runProgrammDate = 0;
            kling.AllowAttack();
            kling.ResetJummerImpactCount();
            kling.DecideAnew(visible);
        }
    }

    private void Broadcast(ProgramType program, int jammerLevel, bool visible)
    {
        List<Rurer> klings = KlingsBelowBoss();
        if (klings.Count == 0)
            return;
        if (program == ProgramType.Shipwreck
            && MyRnd.OrdinaryRnd(0, 100) >= JammerConfig.Instance.chanceImapctShipwreck)
            return;

        foreach (var kling in klings)
        {
            if ((int)kling.GetRurerSize() >= jammerLevel || kling.ActiveProgramm(program))
                continue;

            kling.IncJummerImpactCount();
            kling.DoRurerProgram(program, visible);
            if (program == ProgramType.SelfDestruction)
            {
                kling.autoDestroy = true;
                kling.Turn(Galaxy.Instance.turn, visible);
            }
        }

        if (klings.Count(static kling => !kling.isAlive) is > 0 and var lost)
        {
            // They count as nobody's kills, so whoever has loaded the program hears of them here.
            ServiceLocator.Get<IPlayerMessageService>().AddNewsMessage(
                "UI_JammerBlastNews".Localize("<Star>", name, "<Count>", $"{lost}"), this);
        }
    }

    private List<Rurer> KlingsBelowBoss() => [.. allActorsList.OfType<Rurer>().Where(kling => !kling.IsRurerBoss())];
}
