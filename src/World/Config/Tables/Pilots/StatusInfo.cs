namespace Vexils.World.Config.Tables.Pilots;

/// <summary>An actor's aims, as multiples of the average and of the best vexil.</summary>
public sealed record StatusInfo(
    string name,
    float capitalInAverageVexil,
    float capitalInBestVexil,
    float strengthInAverageVexil,
    float strengthInBestVexil);
