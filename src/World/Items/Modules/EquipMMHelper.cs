namespace Vexils.World.Items.Modules;

/// <summary>Draws the special, if any, that a piece of shop equipment is built with.</summary>
public static class EquipMMHelper
{
    private const int MaxDraws = 10;
    private const int PriorityWindow = 40;

    public static int FindSpecialForEq(Equipment? eq, ref int rndOut, TShipType ruinType, int openedTechLevel) =>
        Draw(eq, ref rndOut, openedTechLevel, ruinType, static (module, station) => module.IsCompatible(station));

    public static int FindSpecialForEq(Equipment? eq, ref int rndOut, int openedTechLevel, bool isMainPiratePlanet) =>
        Draw(eq, ref rndOut, openedTechLevel, isMainPiratePlanet, SoldOnPlanet);

    private static bool SoldOnPlanet(TMicroModuleInfo module, bool isMainPiratePlanet) => isMainPiratePlanet
        ? !module.IsCompatibleSpaceBases((int)GameConst.Instance.GetShipTypeRuinsAlignedWith(StarOwners.Pirates))
        : !module.onPlanets;

    private static int Draw<TPlace>(
        Equipment? eq, ref int rndOut, int openedTechLevel, TPlace place, Func<TMicroModuleInfo, TPlace, bool> isSoldAt)
    {
        if (eq is null || MyRnd.RndOut(1, 100, ref rndOut) > Galaxy.Instance.customAkrinMod)
            return Equipment.NoModule;

        var modules = MicromoduleConfig.Instance.mMicroModuls;
        var limit = Maths.Round(openedTechLevel * 100 * 0.125f);
        Span<int> candidates = stackalloc int[modules.Length];
        var count = 0;
        var top = 0;
        for (var number = 0; number < modules.Length; number++)
        {
            var module = modules[number];
            if (module.special && module.priority <= limit && isSoldAt(module, place)
                && eq.BonusCompatibleWithEq(number, eq))
            {
                candidates[count++] = number;
                top = Math.Max(top, module.priority);
            }
        }

        for (var draw = 0; count > 0 && draw < MaxDraws; draw++)
        {
            var number = candidates[MyRnd.RndOut(0, count - 1, ref rndOut)];
            if (modules[number].priority >= top - PriorityWindow)
                return number;
        }

        return Equipment.NoModule;
    }
}
