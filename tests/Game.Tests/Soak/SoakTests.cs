namespace Vexils.Game.Tests.Soak;

public sealed class SoakTests
{
    [Fact]
    public void Random_play_breaks_nothing_and_leaves_no_scene_behind() => GameFixture.InGame(
        _ =>
        {
            var captain = new RandomCaptain(seed: 1);
            captain.TryEverything();
            captain.Play(days: 10);
            Assert.Empty(captain.Ghosts().CountBy(kind => kind).Where(kind => kind.Value > 1).ToList());
        },
        height: 270);
}
