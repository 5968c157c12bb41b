namespace Vexils.World.Intro.Minds;

/// <summary>The mind of an actor in the battle: it does what the film tells it and wants nothing itself.</summary>
public sealed class IntroAI(Character actor) : ShipAI(0, actor)
{
    public override void SetGlobalTask()
    {
    }

    public override void SetSecondaryActions(List<AIAction> actions)
    {
    }

    public override bool InFearTalkTruce() => false;

    public override bool AskHelpAboutProblem() => false;
}
