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

    /// <summary>What is not done here at once is done in the kling's own days.</summary>
    private void RunProgram(ProgramType program, Rurer kling)
    {
        int today = Galaxy.Instance.turn;
        kling.RunProgram(today, program);
        ServiceLocator.Get<IAchievementService>().Inc(AchievementType.HACKER);
        Front.Movie.UpdateMinimapIcon(kling);
        switch (program)
        {
            case ProgramType.Shipwreck:
                kling.DropRndEquipment(IMovieService.STEP_NOW, Sight.IsVisible(kling), MyRnd.Rnd(1, 3, today));
                break;
            case ProgramType.Insanity:
                kling.SetOrderNone();
                kling.DecideAnew(visibleInFilm: true);
                break;
            case ProgramType.SelfDestruction:
                kling.Die(IMovieService.STEP_NOW, true, player);
                Front.Movie.AddEvent(new DeathEvent(IMovieService.STEP_NOW, kling));
                break;
            case ProgramType.Disconnection:
                kling.SetFlagNotAttack();
                kling.SetOrderStayOnPoint();
                kling.DecideAnew(visibleInFilm: true);
                break;
        }
    }
}
