namespace Vexils.Game.Sound;

/// <summary>Which recipe makes each kind of sound.</summary>
public static class SoundTable
{
    private static readonly string[] names = [.. Enum.GetValues<SFXType>().Select(Find)];

    public static string NameOf(SFXType kind) => names[(int)kind];

    private static string Find(SFXType kind) => kind switch
    {
        <= SFXType.ShootLirecron => $"Weapon/Shot{(int)kind:00}",
        <= SFXType.Explosion_05 => $"Explosions/Explosion{kind - SFXType.Explosion_00}",
        SFXType.GovernmentDuvivuVoice_01 => "Government/Duvivu/efx_voice1",
        SFXType.GovernmentDuvivuVoice_02 => "Government/Duvivu/efx_voice2",
        <= SFXType.GovernmentPeople_03 => kind.ToString().Replace("Government", "Government/").Replace('_', '/'),
        SFXType.HyperJumpOpen or SFXType.HyperJumpClose => "HyperJump",
        SFXType.ForsageOn or SFXType.ForsageOff => $"Forsage/{kind}",
        _ => kind.ToString().Replace('_', '/'),
    };
}
