/*
 * The things a randomly acting player can do, for long runs that look for crashes. Decide picks a
 * weighted deed for a quiet moment, Fidget disturbs the game while it is busy, and TryEverything
 * goes through a fixed list once. Most deeds that give the ship an order end in Order, which notes
 * the outcome and lets the day run. The choices draw on the shared chance, so one draw more or
 * less changes what follows in a run.
 */
using Vexils.Game.Space;
using Vexils.Game.Space.Hand;
using Vexils.Game.Ui.Hud.Bars;
using Vexils.Game.Ui.GalaxyMap;
using Vexils.Game.Ui.Talks;

namespace Vexils.Game.Tests.Soak;

public sealed partial class RandomCaptain
{
    /// <summary>
    /// Listing M twice makes it twice as likely as the others.
    /// </summary>
    private static readonly Key[] keys =
        [Key.Space, Key.Escape, Key.M, Key.M, Key.N, Key.C, Key.J, Key.Enter, Key.Tab, Key.Down];
    /// <summary>
    /// Small sizes and odd proportions, very wide as well as upright, to strain the layout.
    /// </summary>
    private static readonly (int Width, int Height)[] windows = [(480, 270), (400, 300), (640, 240), (300, 400)];

    private static IPlayerControllerService Orders => ServiceLocator.Get<IPlayerControllerService>();

    private static Star Here => Player.CurrentStar;

    private static SpaceTalk? Talk => GameScreens.Instance.Current as SpaceTalk;

    /// <summary>A short run would miss the rarer deeds, so it can ask for each once.</summary>
    public void TryEverything()
    {
        foreach (var deed in (Action[])[Restart, MeetKlings, Call, Attack, Loot, Land, Jump, Reload, Die, LoseStation])
        {
            // A deed may leave the player landed, as Land does, so this takes off as often as
            // needed and the next one starts in space.
            for (Settle(); Player.IsLanded(); Settle())
                TakeOff();
            deed();
        }

        Settle();
    }

    /// <summary>
    /// On the ground the only choice is to look around and leave; the deeds below need a ship in
    /// space.
    /// </summary>
    private void Decide()
    {
        if (Player.IsLanded())
        {
            Browse();
            TakeOff();
            return;
        }

        // The limits add up, so a deed's share is the gap to the limit before it: 10 in 100 for
        // Move, 20 for Attack, 12 for Loot, and the 12 from 88 on for Browse.
        Action deed = chance.Next(100) switch
        {
            < 10 => Move,
            < 30 => Attack,
            < 42 => Loot,
            < 54 => Land,
            < 68 => Jump,
            < 72 => Die,
            < 74 => LoseStation,
            < 77 => MeetKlings,
            < 83 => UseArtefact,
            < 88 => Call,
            _ => Browse,
        };
        deed();
    }

    /// <summary>What an impatient player does while the game is busy, at any moment of a day or a change.</summary>
    private void Fidget()
    {
        AnswerWindow();
        AnswerTalk();
        // Forces a pause on days whose number is divisible by eight.
        if (Days.totalDaysPast % 8 == 0)
            Days.SetForcePause();
        // Only the numbers 0 to 56 do something. In the other 443 of 500 cases the captain keeps
        // still, or the game would hardly get on.
        switch (chance.Next(500))
        {
            case < 12: Hands.Strike(OneOf(keys)); break;
            case < 24: Hands.Click(AnyPixel()); break;
            case < 30: Hands.DoubleClick(AnyPixel()); break;
            case < 36: Hands.Drag(AnyPixel(), AnyPixel(), steps: 2); break;
            case < 44: Hands.TurnWheel(chance.Next(-12, 13)); break;
            case < 52: PressAnyButton(); break;
            case 52: Resize(); break;
            case 53 or 54: Minimise(); break;
            case 55: Restart(); break;
            case 56: Reload(); break;
        }
    }

    private void AnswerWindow()
    {
        if (!Ui.HasOpenWindow)
            return;
        ReadTexts();
        var question = Ui.GetWindow<UIModalYesNo>();
        // Windows other than a yes-or-no question are closed with Escape, and so is a question
        // half of the time. Otherwise the answer is yes, by Enter if the button has a key, or else
        // by a click on its centre, turned from units into pixels.
        if (question is null || chance.Next(2) == 0)
            Hands.Strike(Key.Escape);
        else if (question.Yes.Shortcut != Key.None)
            Hands.Strike(Key.Enter);
        else
            Hands.Click(question.Yes.Bounds.Centre * Screen.PixelsPerUnit);
        Step();
    }

    /// <summary>Whoever talks to this captain hears anything, or sees the screen go dark.</summary>
    private void AnswerTalk()
    {
        if (Talk is null)
            return;
        StepOnce(draw: true);
        ReadTexts();
        // One time in four tries to break off the talk, else presses a digit from 0 to 5, whether
        // or not an answer belongs to it.
        Hands.Strike(chance.Next(4) == 0 ? Key.Escape : Key.D0 + chance.Next(6));
        Step();
    }

    private void Call()
    {
        // Only those within radar range are called. If there are none, nothing is noted and the
        // game just steps on.
        if (OneOf([.. Here.allSpaceActorsList.Where(Player.IsEnoughRadar)]) is { } ship)
            Note(Orders.SetOrderTalkToActor(ship) ? "talk" : "refused");
        Step(2);
    }

    private void Move() => Order("move", Orders.SetOrderMoveTo(Player.Position + new Vector2(Spread(), Spread())));

    private void Attack()
    {
        // Takes what is visible in the scene and keeps characters and asteroids in radar range,
        // except the player.
        var targets = TheMovie.Instance.Visuals.Select(visual => visual.logic).OfType<ITargetObject>()
            .Where(target => target is Character or Asteroid && target != Player && Player.IsEnoughRadar(target));
        if (OneOf([.. targets]) is not { } target)
            return;

        // A new ship wins few fights, and wrecks are wanted.
        if (target is Character victim && chance.Next(2) == 0)
            victim.ship.propHull.hitPoints = 1;
        Order("attack", Orders.SetOrderAttackAuto(target));
    }

    private void MeetKlings()
    {
        // Picks one of six consecutive kinds, beginning with K1.
        var kling = Here.planetList[0].BuyRurer(TRurerType.K1 + chance.Next(6));
        // A third of the usual spread puts the newcomer at most about 2.7 units away on each axis,
        // so that they do meet.
        kling.ship.position = Player.Position + new Vector2(Spread(), Spread()) / 3;
        Order("meet klings", isTaken: true);
    }

    private void UseArtefact()
    {
        // Ties each artefact to the order that uses it. The item is put into storage first and the
        // order called only then.
        var (kind, use) = OneOf<(ItemType, Func<bool>)>(
        [
            (ItemType.ArtefactBomb, Orders.DropBomb),
            (ItemType.ArtefactZavudidozozi, Orders.ActivateZavudidozozi),
            (ItemType.ArtBlackHole, Orders.CreateBlackHole),
        ]);
        Player.AddToStorage(ServiceLocator.Get<IItemService>().CreateArtefact(kind, OwnerType.People));
        Order($"use {kind}", use());
    }

    /// <summary>
    /// With nothing adrift OneOf gives null and the order is never tried. That is noted as refused,
    /// and the day still runs.
    /// </summary>
    private void Loot() =>
        Order("loot", OneOf([.. Here.itemsDrop]) is { } crate && Orders.SetOrderTakeDrop(crate, withMove: true));

    private void Land()
    {
        var port = OneOf<IHasSpaceport>([.. Here.planetList, .. Here.spaceBases])!;
        // Puts the ship one unit from the port, so the flight there is short.
        Player.ship.position = port.Position + Vector2.UnitX;
        Order("land", Orders.SetOrderLand(port));
    }

    private void TakeOff()
    {
        // Settling may change where the player is, so the question whether he is landed comes
        // after it.
        Settle();
        if (!Player.IsLanded())
            return;
        Note("take off");
        // An overloaded ship drops one item for each try. If that is too little the player stays
        // landed, and TryEverything's loop comes back here.
        if (Player.ship.IsOverloaded() && Player.ship.FindInInventory(_ => true) is { } ballast)
            Player.ship.RemoveFromStorage(ballast, true);
        PanelBottomController.Loaded!.OnFlightBtn();
    }

    private void Jump()
    {
        // Without a tank nothing is assigned, and the right side isn't evaluated either.
        Player.ship.FuelTank?.fuel = Player.ship.FuelTank.capacity;
        // Half of the time only the first five entries are candidates, otherwise up to 73.
        var star = OneOf([.. Here.starDist.Take(chance.Next(2) == 0 ? 5 : 73).Select(entry => entry.star)])!;
        star.constellation.FVisible = true;
        // For the star he is at, or one he can't reach, the captain gets a booster charge and
        // tries the immediate jump. That doesn't go through Order, so no day is started for it.
        if (star == Here || !Player.CanJumpTo(star, false))
        {
            ServiceLocator.Get<IBoosterService>().AddCharges(BoosterType.Nanowarp, 1);
            Note(Orders.PremiumJumpToStar(star) ? "jump at once" : "refused");
            return;
        }

        Order("jump", Orders.SetJumpToStar(star, verbose: true) != LayRouteResult.NoJump);
    }

    private void Die()
    {
        Player.ship.propHull.hitPoints = 1;
        Player.ship.position = Vector2.UnitX / 2;
        // The way to the opposite point leads through the centre: from (0.5, 0) to (-0.5, 0) by
        // way of (0, 0). One hit point is left, so the ship won't survive it.
        Order("fly into the sun", Orders.SetOrderMoveTo(-Player.Position));
    }

    /// <summary>It blows up on the day on which the player lands there.</summary>
    private void LoseStation()
    {
        if (OneOf([.. Here.spaceBases]) is not { } station)
            return;
        Player.ship.position = station.Position + Vector2.UnitX / 4;
        // Must be added before the order, because Order starts the day on which both the landing
        // and the explosion are to happen.
        Days.AddTodayEvent(() => station.Die(IMovieService.STEP_NOW, Sight.IsVisible(station), null));
        Order("lose a station", Orders.SetOrderLand(station));
    }

    /// <summary>Opens the panel of a thing or of a star on the map, and tries what it offers.</summary>
    private void Browse()
    {
        bool isOnMap = chance.Next(3) == 0;
        Note(isOnMap ? "open the map" : "look around");
        var map = isOnMap ? new MapScreen() : null;
        // If the map can't be shown, something in the scene is selected instead, so there is still
        // a panel to try.
        if (map is not null && GameScreens.Instance.Show(map))
            map.Choose(OneOf([.. Galaxy.Instance.starList.Where(star => star.VisibleOnMap)]));
        else if (OneOf([.. TheMovie.Instance.Visuals]) is { } visual)
            SpaceSelection.Select(visual.logic);
        // Steps before each press, so that what the last one opened is on the screen and its
        // buttons can be hit too.
        for (int presses = 0; presses < 3; presses++)
        {
            Step(4);
            StepOnce(draw: true);
            ReadTexts();
            PressAnyButton();
        }

        Step();
    }

    /// <summary>The settings are left alone: they can end the program or the game.</summary>
    private void PressAnyButton()
    {
        if (Ui.GetWindow<SettingsController>() is null && OneOf([.. SceneObject.GetAll<Button>()]) is { } button)
            Hands.Click(button.Bounds.Centre * Screen.PixelsPerUnit);
    }

    private void Resize()
    {
        Note("resize");
        var (width, height) = OneOf(windows);
        GameWindow.Resize(width, height);
    }

    private void Minimise()
    {
        Note("minimise");
        GameWindow.IsPaused = true;
        // Runs up to 39 frames without drawing, and sometimes none, which is a window restored at
        // once.
        for (int frames = chance.Next(40); frames > 0; frames--)
            StepOnce(draw: false);
        GameWindow.IsPaused = false;
    }

    /// <summary>
    /// Starts the day even after a refusal, or a run of refused orders would hold the game in
    /// place.
    /// </summary>
    private void Order(string deed, bool isTaken)
    {
        Note(isTaken ? deed : "refused");
        Orders.StartMovie();
    }

    /// <summary>
    /// An empty list gives the default, null for classes, so callers either test for it or rely on
    /// there being a choice.
    /// </summary>
    private T? OneOf<T>(T[] choices) => choices.Length == 0 ? default : choices[chance.Next(choices.Length)];

    /// <summary>
    /// From -8 up to just below 8, with 0 in the middle.
    /// </summary>
    private float Spread() => chance.NextSingle() * 16 - 8;

    private Vector2 AnyPixel() => new(chance.Next(Screen.PixelWidth), chance.Next(Screen.PixelHeight));
}
