namespace Vexils.World.Players;

public sealed partial class Player
{
    public void SetGodMode(bool active) => isGod = active;

    public void AddIntercom(int count) => IncProgram(ProgramType.Intercom, count);

    public void AddAllKilngsPrograms(int count)
    {
        foreach (var program in Enum.GetValues<ProgramType>())
            IncProgram(program, count);
    }

    public void AddAllChameleons(int count)
    {
        foreach (var series in Enum.GetValues<RurerSeries>())
            SetChameleonCount(series, count);
    }
}
