/*
 * Writes records field by field as older versions laid them out, reads them into new objects and
 * checks the values that come out.
 */
namespace Vexils.World.Tests.Ai;

public sealed class OldLayoutTests : IDisposable
{
    private readonly TestGame game = TestGame.Empty();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(16, 25)]
    [InlineData(17, 7)]
    [InlineData(53, 7)]
    public void A_take_off_without_a_step_of_its_own_is_at_midday(int version, int step)
    {
        var action = new TakeOffAction();

        // The step is written only for versions 17 to 53. Version 16 has none, so reading must
        // fall back to 25, half of a day of 50 steps.
        new OldRecord(version, action.id).NoReference().Numbers((int)ActionType.TakeOff).Bool(true)
            .Between(17, 53, record => record.Numbers(7)).ReadInto(action);

        Assert.Equal((true, step), (action.IsComplete, action.actionStep));
    }

    [Theory]
    [InlineData(36)]
    [InlineData(53)]
    public void A_warriors_brain_is_read_past_what_it_no_longer_keeps(int version)
    {
        var brain = new WarriorAI(null!);

        // Version 36 holds one extra flag after the 120, and version 53 does not. The 4711 lies
        // further on, so it comes out right only if that flag is read and dropped.
        new OldRecord(version, brain.id).Bool(true).NoReference().Bool(true)
            .Numbers(0).NoReference()
            .Numbers(1, 120).Between(3, 36, record => record.Bool(false)).NoReference().Numbers(0)
            .Numbers(0, -1, 0, 0, 0)
            .Numbers((int)DecisionState.OK, 99, 4711, 0)
            .Bool(false).Bool(false).Bool(false)
            .ReadInto(brain);

        Assert.Equal((true, 120, 4711), (brain.notAttack, brain.enemy!.turn, brain.decision.rndOut));
    }
}
