using System.Numerics;

namespace Vexils.World.Bodies.Planets;

public sealed partial class Planet
{
    private const float OrbitPace = 1.5f;

    public TPolar polarPos
    {
        get => polarPosInternal;
        set
        {
            polarPosInternal = value;
            position = ToScene(value);
        }
    }

    /// <summary>The position in generation units.</summary>
    public Vector2 CartesianPos() => GameUtils.PolarToCartesian(polarPos);

    public void Step(int step)
    {
        TPolar polar = polarPos;
        MakeStep(ref polar);
        polarPos = polar;
    }

    public void MakeStep(ref TPolar polar) => polar.Angle += angle * OrbitPace / GameConst.StepsPerDay;

    public void CalculatePath(List<Vector2> path, int days)
    {
        TPolar polar = polarPos;
        path.Clear();
        path.Add(ToScene(polar));
        for (int step = 0; step < days * GameConst.StepsPerDay; step++)
        {
            MakeStep(ref polar);
            path.Add(ToScene(polar));
        }
    }

    public List<Vector2> GetTodayPath()
    {
        int today = GameTimeController.Instance.totalDaysPast;
        if (calculatedPathForDay != today)
        {
            CalculatePath(todayPath, 1);
            calculatedPathForDay = today;
        }

        return todayPath;
    }

    public Vector2 GetDaysLastPos()
    {
        // Away from the player a day has only its coarse steps. A ship that aimed a whole day ahead would stay in
        // front of the planet for ever.
        bool playedInFull = GameController.Instance.player is not { } player || player.CurrentStar == star;
        if (playedInFull && calculatedPathForDay == GameTimeController.Instance.totalDaysPast)
            return todayPath[^1];

        return PositionAfter(playedInFull ? GameConst.StepsPerDay : GameConst.NotPlayerStarStepsPerDay);
    }

    public Vector2 PositionIn(int days) => PositionAfter(days * GameConst.StepsPerDay);

    /// <summary>
    /// Step by step as the path is, so that the answer is the same to the last bit whether or not somebody drew it.
    /// </summary>
    private Vector2 PositionAfter(int steps)
    {
        TPolar polar = polarPos;
        for (int left = steps; left > 0; left--)
            MakeStep(ref polar);
        return ToScene(polar);
    }

    private void KeepAngleInRange()
    {
        float corrected = GameUtils.AngleCorrect360(polarPos.Angle);
        if (corrected == polarPos.Angle)
            return;

        polarPos = new TPolar(corrected, polarPos.Radius);
        calculatedPathForDay = -1;
    }

    private static Vector2 ToScene(TPolar polar) => GameUtils.PolarToCartesian(polar) * GameConst.elf2scene;
}
