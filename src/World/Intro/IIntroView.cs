using Vexils.World.Intro.Cast;

namespace Vexils.World.Intro;

/// <summary>
/// Whoever shows the battle of the beginning. Each member's body is what happens when nobody is looking: what is lit
/// counts as clicked.
/// </summary>
public interface IIntroView
{
    void ShowShot(ShotName shot) { }

    /// <summary>The usual view is back, unless another shot has taken the place of this one.</summary>
    void HideShot(ShotName shot) { }

    /// <param name="who">By the name in the cast's table.</param>
    void Tell(Happening what, string who) { }

    void Follow(ILogicObject thing) { }

    void Say(ActorSpawn speaker, string text) { }

    void Hush() { }

    /// <summary>The one thing that can be used now.</summary>
    /// <param name="label">The key of what to do with it.</param>
    void Light(Spot spot, string label, Action clicked) => clicked();

    /// <summary>A talk with one answer. If it can't begin, it counts as answered.</summary>
    void Talk(Character other, string text, string answer, Action answered) => answered();

    /// <summary>With the bar comes the player's turn.</summary>
    void ShowBottomPanel(bool show) { }

    void ShowShortcutsPanel() { }

    void Fade(bool opens, float seconds) { }

    void PlayMusic(MusicTrack track, float volume, float fade) { }

    void PlaySound(SFXType sound, float volume, bool isLoop) { }

    void StopSound(SFXType sound) { }

    void Silence(bool isSilent) { }
}
