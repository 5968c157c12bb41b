namespace Vexils.World.Bodies.News;

public sealed class PlanetNewsService : IPlanetNewsService
{
    public const int DaysInTheNews = 30;

    private readonly Lock sync = new();
    private readonly List<PlanetNews> planetNews = [];

    public void Add(PlanetNews item)
    {
        lock (sync)
            planetNews.Add(item);
    }

    public void Add(DifferentSituationInPlanet type, string text) =>
        Add(new PlanetNews { date = Galaxy.Instance.turn, type = type, messege = text });

    public void Publish(DifferentSituationInPlanet type, string text, SuperClass source, string key)
    {
        Add(type, text);
        ServiceLocator.Get<IPlayerMessageService>().AddNewsMessage(text, source, key);
    }

    public int Count()
    {
        lock (sync)
            return planetNews.Count;
    }

    public int Count(DifferentSituationInPlanet type)
    {
        int count = 0;
        lock (sync)
        {
            foreach (var item in planetNews)
            {
                if (item.type == type)
                    count++;
            }
        }

        return count;
    }

    public IReadOnlyList<PlanetNews> GetAllNews()
    {
        lock (sync)
            return [.. planetNews];
    }

    public void ForgetOld(int today)
    {
        lock (sync)
            planetNews.RemoveAll(item => today - item.date > DaysInTheNews);
    }

    public void Serialize(SaveArchive archive)
    {
        lock (sync)
            archive.Blocks(planetNews);
    }
}
