using Vexils.World.Tests.Scripts;

namespace Vexils.World.Tests.Stories;

public sealed class ErrandTests : IDisposable
{
    private readonly TestGame game = TestGame.Start();

    private static IScenarioService Stories => ServiceLocator.Get<IScenarioService>();

    private static StoryGlobals Memory => Stories.Globals;

    private Planet Ruler => game.Player.ship.homePlanet;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Thanks_are_for_sale()
    {
        Begin("PC_pla01");
        game.Player.propMoney = 300_000;

        var talk = StoryTalk.At(Ruler);
        talk.Say("Script_PC_pla01_51", "Script_PC_pla01_53");

        Assert.True(talk.finished);
        Assert.Equal((0, 1), (game.Player.propMoney, Memory.khan_counter));
        Assert.Equal([0, 2, 2], Memory.array_quest_statuses!.Select(status => (int)status));
        Assert.DoesNotContain("Script_PC_pla01_51", Answers());
        game.PlayDays(1);
        Assert.Null(Stories.GetScenario("PC_pla01"));
    }

    [Fact]
    public void Whoever_can_t_pay_or_takes_off_has_declined()
    {
        Begin("PC_pla01");
        game.Player.propMoney = 299_999;
        Assert.Equal(["Script_PC_pla01_52"], Answers());

        game.Player.SetTakeOff();
        game.PlayDays(1);

        Assert.Null(Stories.GetScenario("PC_pla01"));
        Assert.Equal([0, 0, 0], Memory.array_quest_statuses!.Select(status => (int)status));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void An_errand_of_an_early_save_is_read_to_its_end(int version) => StoryRecord.Of("PC_pla01", version)
        .Numbers(7)
        .Between(2, 2, r => r.Numbers(99).Zeros(8))
        .Numbers(0, 0, 0)
        .Between(2, 2, r => r.Numbers(99))
        .Zeros(8)
        .Numbers(300_000)
        .Between(2, 2, r => r.Numbers(99))
        .Zeros(8)
        .ReadInto(new PC_pla01());

    private string[] Answers() => Array.ConvertAll(StoryTalk.At(Ruler).GetAnswers(), answer => answer.key);

    /// <summary>As the clan's chapter would: the planet has two errands, and the ruler speaks of this one.</summary>
    private void Begin(string errand)
    {
        Memory.array_chosen_planets = new ScriptArray(0) { 7L, Ruler.id, Ruler.id };
        Memory.array_quest_statuses = new ScriptArray(0) { 0, 0, 0 };
        Assert.True(Stories.CreateScenarioByName(Ruler.star, Ruler, errand));
        Memory.request_dialog = 1;
    }
}
