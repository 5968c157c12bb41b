/*
 * Checks that a job survives the fall of the planet it leads to: the news must then name another
 * planet that has a government. The three cases enter the clan at different ranks to reach
 * different chapters.
 */
using Vexils.World.Tests.Scripts;
using static Vexils.World.Tests.Stories.ClanMember;

namespace Vexils.World.Tests.Stories;

public sealed class ConquestTests : IDisposable
{
    private readonly TestGame game = TestGame.Start();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0, "Script_PC_part1_130", "Script_PC_part1_68")]
    [InlineData(3, "Script_PC_part4_152", "Script_PC_part4_70", "Script_PC_part4_91")]
    [InlineData(4, "Script_PC_part5_443", "Script_PC_part5_140", "Script_PC_part5_195")]
    public void Where_a_job_leads_can_fall_and_the_news_say_where_it_is_now(
        int rank, string news, params string[] words)
    {
        game.JoinClan(rank, points: 1000);
        StoryTalk.At(Base).Say([$"{Hall}Job", .. words]);
        // A job that first names a vexil leads to a planet only once he is dead and the base has
        // been told.
        if (NewsFrom is Character vexil)
        {
            vexil.Die(0, visible: false, game.Player);
            game.PlayDays(1);
            StoryTalk.At(Base).Say($"{Hall}Vexil", "Script_PC_part4_71");
        }

        var fallen = (Planet)NewsFrom;
        fallen.star.planetList.ForEach(planet => planet.owner = OwnerType.Rurer);
        game.PlayDays(1);

        // Only the text ahead of the first colon is compared, so the place named after it may
        // differ; Single also demands that the news came just once.
        string beginning = news.Translate().Split(':')[0];
        var told = News.OfType<NewsMessage>().Single(each => each.text.StartsWith(beginning));
        // The order of the enum matters: owners up to Vize are those with a government to talk to.
        Assert.True(Assert.IsType<Planet>(told.sourceObject).owner <= OwnerType.Vize);
    }
}
