namespace Vexils.Game.Ui.GalaxyMap;

/// <summary>A sign beside a star on the map.</summary>
/// <param name="Meaning">The key of the text that explains it.</param>
public sealed record StarMark(Icon Icon, Colour Colour, string Meaning)
{
    public static readonly StarMark Battle = new(Icon.Attack, Palette.Hostile, "UI_Map_Battle");
    public static readonly StarMark AttackTarget = new(Icon.Eye, Palette.Warning, "UI_Map_AttackTarget");
    public static readonly StarMark Jammer = new(Icon.Shield, Palette.Cubits, "UI_Map_JammerOn");

    private static readonly StarMark Refuel = new(Icon.Fuel, Palette.Gold, "UI_Map_RefuelHere");
    private static readonly StarMark NoFuel = new(Icon.Fuel, Palette.Hostile, "UI_Map_NoFuelHere");

    public static StarMark OfFuel(Star star, Player player) =>
        Journey.CanRefuel(player, star) ? Refuel : NoFuel;

    /// <summary>Only an analyser tells where a fleet is bound for, unless everybody has heard.</summary>
    public static StarMark? OfWar(Star star, Player player) =>
        star.status.battle ? Battle
        : star == HomeRaid.Target
            || (star.IsAttackTarget() && player.ship.IsArtefactExplotable(ItemType.ArtefactAnalyzer)) ? AttackTarget
        : null;

    public void Draw(Canvas canvas, Vector2 centre) => canvas.DrawIcon(Icon, centre, 20, Colour, weight: .3f);
}
