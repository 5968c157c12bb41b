namespace Vexils.Game.Ui.NewPlayer;

/// <summary>What is being chosen, and beside it what is chosen now.</summary>
internal sealed class Caption : Row
{
    private readonly Label chosen = new StrongLabel(size: TextSize.Note);

    public Caption(string key)
    {
        Gap = 10;
        Add(new NoteLabel(key.Translate()), chosen);
    }

    public string Value
    {
        set => chosen.Text = value;
    }
}
