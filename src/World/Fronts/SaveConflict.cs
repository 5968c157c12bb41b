namespace Vexils.World.Fronts;

/// <summary>
/// Two saved games between which the player has to choose; <paramref name="Number"/> counts such questions from 0.
/// </summary>
public sealed record SaveConflict(int Number, SaveCard Left, SaveCard Right)
{
    public string HeaderText => Number switch
    {
        0 => "UI_CloudSave_FirstConflict".Translate(),
        1 => "UI_CloudSave_AnotherConflict".Translate(),
        _ => "UI_CloudSave_NthConflict".Translate().Replace("<Number>", $"{Number + 1}"),
    };
}
