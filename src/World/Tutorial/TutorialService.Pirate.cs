namespace Vexils.World.Tutorial;

public sealed partial class TutorialService
{
    private const int PIRATE_HEALTH = 40;

    /// <summary>What he leaves behind fits into a beginner's hold.</summary>
    private const int PIRATE_EQUIP_SIZE = 8;

    private long pirateId;

    /// <summary>Whoever suffers from him, and pays for his end.</summary>
    private static Planet Host => Player.CurrentStar.FindFirstNormalResidentalPlanet()!;

    private Character? Pirate => Player.CurrentStar.allActorsList.Find(actor => actor.id == pirateId);

    /// <summary>He waits where he left his port, without a drop of fuel, and only the player can hurt him.</summary>
    private void BringPirate()
    {
        var pirate = Host.BuyPirate();
        pirateId = pirate.id;
        if (pirate.IsLanded())
            pirate.TakeOff(IMovieService.STEP_NOW);
        pirate.SetTask(new NoneTask());
        SetFlags(pirate, true);
        foreach (var part in pirate.ship.GetEquipmentList())
            part.size = PIRATE_EQUIP_SIZE;
        pirate.RemoveFromStorage(pirate.ship.FuelTank, destroy: true);
        pirate.ship.propHull.hitPoints = pirate.ship.propHull.size = PIRATE_HEALTH;
        pirate.ship.storage.CalculateSpace();
    }

    /// <summary>Opinions are worked out anew each day, and his might be a good one.</summary>
    private static void Rouse(Character pirate)
    {
        pirate.relations.SetValueToCalculated(Player, new Percent(0));
        pirate.SetAttackTask(Player);
    }

    /// <summary>What he fired flies on without him, and must not spoil what comes next.</summary>
    private static void DismissMissiles() =>
        Player.CurrentStar.missileList.FindAll(missile => missile.target == Player)
            .ForEach(missile => missile.Dismiss());

    private static void Release(Character pirate)
    {
        SetFlags(pirate, false);
        pirate.SetOrderNone();
    }

    private static void SetFlags(Character pirate, bool isOn)
    {
        pirate.SetNoTarget(isOn);
        pirate.SetNoTalk(isOn);
        pirate.SetNoJump(isOn);
        pirate.SetNoLand(isOn);
    }
}
