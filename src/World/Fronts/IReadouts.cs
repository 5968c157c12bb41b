namespace Vexils.World.Fronts;

/// <summary>Tells the bars and panels that what they show has changed. May be called from the day thread.</summary>
public interface IReadouts
{
    void UpdateStatsPanel() { }

    void CharNotofocationActive(bool skillCanBeRaised) { }

    void UpdateProgramPanel() { }

    /// <summary>The player wants to choose a program to run.</summary>
    void OpenProgramPanel() { }

    void UpdateCamoPanel() { }

    void UpdatePartnersPanel() { }

    /// <summary>A save has come or gone, so the title screen may have another game to offer.</summary>
    void UpdateNewGameStatus() { }
}
