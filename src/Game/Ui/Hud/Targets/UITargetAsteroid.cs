namespace Vexils.Game.Ui.Hud.Targets;

public sealed class UITargetAsteroid : TargetPanel
{
    /// <summary>From map units a day to the figures in which the speed of ships is told.</summary>
    private const float SpeedScale = 125;

    public UITargetAsteroid(Asteroid asteroid)
    {
        Rod = Palette.Neutral;
        SetHead(Mark(Icon.Asteroid), "Asteroid_Name".Localize("<Number>", asteroid.name),
            "UI_Target_AsteroidHint".Translate());
        if (IsOnRadar(asteroid))
        {
            AddFacts(
                ("UI_Target_Minerals", $"{asteroid.minerals}"),
                ("UI_Target_Speed", $"{Maths.Round(asteroid.propSpeed * SpeedScale)}"));
        }

        Actions.ShowForAsteroid(asteroid);
    }
}
