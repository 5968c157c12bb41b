namespace Vexils.Bench.Story;

internal sealed partial class StoryCaptain
{
    public void Earn(Ending ending) => throw new StoryStuckException("not yet");
}
