/*
 * Opens a talk with an actor and pauses the film until the answer callback sets the captured flag.
 */
namespace Vexils.World.Intro.Clips;

/// <summary>A talk with one answer, for which the film waits.</summary>
public sealed class ShowDialogClip : ActorClip
{
    public string Text = "";
    public string Answer = "";

    public override IEnumerable<string> Texts => [Text, Answer];

    public override bool WaitsForPlayer => true;

    protected override void Start(IntroScene scene, Character actor)
    {
        bool isAnswered = false;
        // Empty, not null: the pause counts as waiting for the player, yet nothing is said in it.
        scene.PauseScenario(() => isAnswered, patience: "");
        scene.View.Talk(actor, Text, Answer, () => isAnswered = true);
    }
}
