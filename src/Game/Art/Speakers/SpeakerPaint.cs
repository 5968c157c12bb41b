namespace Vexils.Game.Art.Speakers;

/// <summary>What a part of a speaker is made of. speaker.frag knows the same numbers.</summary>
public static class SpeakerPaint
{
    public const int Skin = 1;
    public const int Dark = 2;
    public const int Crest = 3;
    public const int Robe = 4;
    public const int Eye = 5;
    public const int Metal = 6;
    public const int Ember = 7;
    public const int Sash = 8;
}
