using Vexils.Game.Space.Hand;
using Vexils.Game.Space.Visuals;

namespace Vexils.Game.Space;

// What the film hears of apart from the day's record: changes of heart, and what the player picks.
public sealed partial class TheMovie
{
    private void Listen()
    {
        Frame.Updated += RunWhatIsDue;
        SpaceSelection.Changed += ShowPlansOfSelected;
        EventManager.AddListener<ActorChangeRelationEvent>(OnActorChangeRelation);
        EventManager.AddListener<PlanetChangeRelationEvent>(OnPlanetChangeRelation);
        EventManager.AddListener<StarChangeOwnerEvent>(OnStarChangeOwner);
    }

    private void StopListening()
    {
        Frame.Updated -= RunWhatIsDue;
        SpaceSelection.Changed -= ShowPlansOfSelected;
        EventManager.RemoveListener<ActorChangeRelationEvent>(OnActorChangeRelation);
        EventManager.RemoveListener<PlanetChangeRelationEvent>(OnPlanetChangeRelation);
        EventManager.RemoveListener<StarChangeOwnerEvent>(OnStarChangeOwner);
    }

    private void OnActorChangeRelation(ActorChangeRelationEvent news) => UpdateMinimapIcon(news.actor);

    private void OnPlanetChangeRelation(PlanetChangeRelationEvent news) => UpdateMinimapIcon(news.planet);

    private void OnStarChangeOwner(StarChangeOwnerEvent news) => Soon(() =>
    {
        foreach (var visual in visuals.Where(visual => visual is MovieStar or MoviePlanet or MovieStation))
            UpdateMinimapIcon(visual.logic);
    });

    /// <summary>
    /// Anybody's way can be seen; how far the guns reach is known only of a ship that can be scanned.
    /// </summary>
    private void ShowPlansOfSelected()
    {
        foreach (var other in visuals.OfType<MovieActor>())
        {
            other.HideRange();
            if (other is not MoviePlayer)
                other.HidePath();
        }

        if (FindMovieObject(SpaceSelection.Selected as ILogicObject) is not MovieActor ship || player is null)
            return;
        if (ship is MoviePlayer or MovieStation || (player.IsEnoughRadar(ship.logic) && player.MayScan(ship.logic)))
            ship.ShowAttackRange();
        if (ship is not MoviePlayer && decisionPaths.TryGetValue(ship.logic, out var path))
            ship.ShowPath(path);
    }
}
