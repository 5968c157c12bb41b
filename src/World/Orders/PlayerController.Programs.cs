namespace Vexils.World.Orders;

// Battle programs, which the player runs on klings between two days.
public sealed partial class PlayerController
{
    public IEnumerable<Rurer> ProgramTargets() => player.CurrentStar.allActorsList.OfType<Rurer>()
        .Where(kling => !kling.IsRurerBoss() && player.IsEnoughRadar(kling));

    public bool TryToRunProgram(ProgramType program, ILogicObject target)
    {
        if (!MayActInSpace(verbose: true) || !player.HaveProgram(program))
            return false;
        if (target is not Rurer kling || !player.CurrentStar.SuitableProgramTargets().Contains(kling))
            return Refuse("UI_WrongTargetType");
        if (!player.IsEnoughRadar(kling))
            return Refuse(player.ExplainRadar("FormInfo_ObjOutOfRange"));
        if (kling.HasActiveProgramm)
            return Refuse("UI_RurerProgramImmunity");

        bool isImmune = RurerConfig.Instance.KlingsWithImmunityToProgramms.Contains(kling.rurerType);
        if (isImmune)
        {
            Refuse("UI_RurerProgramImmunity");
        }
        else
        {
            player.IncProgram(program, -1);
            RunProgram(program, kling);
        }

        kling.DetectChameleon(player);
        EventManager.FireEvent(new PlayerProgramRunEvent(isImmune));
        return true;
    }

    private void RunProgram(ProgramType program, Rurer kling)
    {
        kling.DoRurerProgram(program, visible: true);
        ServiceLocator.Get<IAchievementService>().Inc(AchievementType.HACKER);
        Front.Movie.UpdateMinimapIcon(kling);
        if (program == ProgramType.SelfDestruction)
        {
            kling.Die(IMovieService.STEP_NOW, true, player);
            Front.Movie.AddEvent(new DeathEvent(IMovieService.STEP_NOW, kling));
        }
    }
}
