namespace Vexils.Game.Ui.Kit;

/// <summary>Where a captain gets a name.</summary>
public sealed class NameField : TextField
{
    private const int LongestName = 16;

    /// <summary>Brackets would be read as tags and colours in every text that names the player.</summary>
    public NameField() => (MaxLength, Accepts) = (LongestName, letter => letter is not ('<' or '>' or '[' or ']'));
}
