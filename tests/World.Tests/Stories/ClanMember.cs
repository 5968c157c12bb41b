using Vexils.World.Tests.Scripts;

namespace Vexils.World.Tests.Stories;

/// <summary>The player as one of the clan, with what its halls say to him.</summary>
internal static class ClanMember
{
    public const string Hall = "FormRuins_PB_Career_";
    public const string Government = "FormGov_Career_";

    /// <summary>The nearest that the clan has.</summary>
    public static SpaceBase Base => GameController.Instance.player!.CurrentStar.starDist
        .SelectMany(near => near.star.spaceBases).First(station => station.shipType == TShipType.PirateBase);

    public static List<PlayerMessage> News =>
        ServiceLocator.Get<IPlayerMessageService>().GetMessages()[PlayerMsgType.News];

    /// <summary>Where the latest news come from; the journal leads there.</summary>
    public static SuperClass NewsFrom =>
        News.OfType<NewsMessage>().Last(news => news.sourceObject is not null).sourceObject!;

    /// <summary>The planet whose government would like a word with the player.</summary>
    public static Planet Host => (Planet)News.OfType<NewsMessage>()
        .Last(news => news.text.Contains("is asked to call")).sourceObject!;

    public static void JoinClan(this TestGame game, int rank, int points)
    {
        var player = game.Player;
        player.isGod = true;
        while (player.pirateRank < (PirateRankType)rank)
            player.ScriptIncPirateRank();
        player.SetOwner(OwnerType.PirateClan);
        player.IncPirateRankPoints(points);

        // All chapters that are still ahead begin at the first landing on a planet.
        game.Orders.SwitchContextTo(player.ship.homePlanet);
        game.PlayDays(3);
    }

    public static string[] AnswersAt(IHasSpaceport port) =>
        [.. StoryTalk.At(port).GetAnswers().Select(answer => answer.key).Where(key => key.Contains("_Career_"))];

    /// <summary>What the clan itself offers is named without the part that is always the same.</summary>
    public static string[] AnswersAtBase() => [.. AnswersAt(Base).Select(key => key[Hall.Length..])];
}
