using Vexils.Game.Space;
using Vexils.Game.Space.Viewing;
using Vexils.World.Tests;

namespace Vexils.Game.Tests.Space;

/// <summary>Puts things beside the player, and finds them on the screen.</summary>
internal static class Scenery
{
    public static SpaceCameraController Eye => SpaceCameraController.Instance!;

    public static List<Character> Ships(TestGame game) =>
        [.. game.Player.CurrentStar.allActorsList.Where(actor =>
            actor is { isPlayer: false, inSpace: true } and not SpaceBase)];

    /// <summary>Out where no planet is in the way, with a ship on the right and a crate on the left.</summary>
    public static void InTheOpen(TestGame game)
    {
        var (player, star) = (game.Player, game.Player.CurrentStar);
        player.ship.position = new Vector2(0, star.diametr * Ship.RangeUnit * .47f);
        Ships(game)[0].ship.position = player.Position + new Vector2(2.4f, -1);
        var crate = new SpaceContainer(star, ServiceLocator.Get<IItemService>().CreateGoods(ItemType.Medicine, 3));
        crate.SetDirectPosition(player.Position + new Vector2(-3, 1));
        star.AddDropItem(crate);
    }

    public static SpaceContainer Crate(TestGame game) => game.Player.CurrentStar.itemsDrop[^1];

    public static Vector2 Seen(ILogicObject thing) =>
        Eye.Camera.ToUnits(TheMovie.Instance.FindMovieObject(thing)!.Place);

    public static void DoubleClick(Vector2 units) => TestHand.Do(hand => hand.DoubleClick(TestHand.Pixel(units)));

    public static void PointAt(Vector2 units) => TestHand.Do(hand => hand.MoveTo(TestHand.Pixel(units)));

    public static void LookFromAfar()
    {
        Eye.SwitchMinimap();
        TestWindow.StepSeconds(2.5f);
    }
}
