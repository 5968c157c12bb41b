namespace Vexils.World.Intro.Clips;

/// <summary>The film waits for one thing that the player does, and shows what.</summary>
public abstract class HighlightClip : IntroClip
{
    /// <summary>The key of what to do, in a few words; none where the window says it already.</summary>
    public string Label = "";

    /// <summary>The key of what whoever spoke last says to a player who takes his time.</summary>
    public string Patience = "";

    public override IEnumerable<string> Texts => new[] { Label, Patience }.Where(static key => key != "");

    public override bool WaitsForPlayer => true;

    protected void Light(IntroScene scene, Spot spot)
    {
        bool isClicked = false;
        scene.PauseScenario(() => isClicked, Patience);
        scene.View.Light(spot, Label, () => isClicked = true);
    }
}
