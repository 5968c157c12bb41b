namespace Vexils.Game.Art.Speakers;

/// <summary>The two colours in which a port dresses its speaker.</summary>
public sealed record CharacterColor(Colour Color1, Colour Color2)
{
    /// <summary>Dyes the cloth rather than painting it over, so that it stays within the inks of its hall.</summary>
    /// <param name="strength">At 1 the port's colours lead; a house that has its own takes less.</param>
    public SpeakerColours Dye(SpeakerColours own, float strength = 1) => own with
    {
        Robe = own.Robe.Mix(Color1, .42f * strength), Sash = own.Sash.Mix(Color2, .62f * strength),
    };
}
