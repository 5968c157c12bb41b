namespace Vexils.Bench.Story;

// The jobs of the second to the fourth share: somebody to shoot down, and a station to be rid of.
internal sealed partial class ClanCaptain
{
    /// <summary>The number of the group with whoever the job is about.</summary>
    private const int Target = 1;

    private const int LongestHunt = 300;

    private string CatchInformer()
    {
        TalkAtBase("Job");
        int days = Hunt(2);
        var capsule = Player.CurrentStar.itemsDrop.Find(drop => drop.item is UselessItem { sysName: "Usl_Capsule" })
            ?? throw new StoryStuckException("the informer left no capsule");
        WaitUntil(() =>
        {
            Orders.SetOrderTakeDrop(capsule, withMove: true);
            return !capsule.isAlive;
        }, mostDays: 4, "the capsule can't be hooked");
        TalkAtBase("Done");
        return $"an informer hunted for {days} days";
    }

    private string FetchChest()
    {
        TalkAtBase("Job");
        int days = Hunt(4);
        TalkAtBase("Vexil");
        Land(Place);
        Talk($"{Government}Chest");
        TalkAtBase("Done");
        return $"a chest, after a hunt of {days} days";
    }

    /// <summary>He stays to see whether the station outlasts the post.</summary>
    private string CallKlings()
    {
        TalkAtBase("Job");
        GoTo(InStory(3, Target)!.CurrentStar);
        int start = Galaxy.turn;
        WaitUntil(() => InStory(3, Target) is null, LongestHunt, "the station still stands");
        string deed = $"a station that stood for {Galaxy.turn - start} days";
        PlayDay();
        TalkAtBase("Done");
        Leave();
        PlayDay();
        if (Stories.GetScenario("PC_part3") is not null)
        {
            Land(SafePlanet());
            Talk($"{Government}Postcard");
        }

        return deed;
    }

    /// <returns>How many days it took.</returns>
    private int Hunt(int rank)
    {
        int start = Galaxy.turn;
        while (InStory(rank, Target) is { } prey)
        {
            Require(Galaxy.turn - start < LongestHunt, $"{prey.Name} gets away for {LongestHunt} days");
            Leave();

            // In port he has to be waited for, and where there is no chart.
            if (prey.CurrentStar != Player.CurrentStar && prey.CurrentStar.VisibleOnMap)
                GoTo(prey.CurrentStar);
            else if (prey.CurrentStar == Player.CurrentStar && prey.port is { } port && Player.Hideout != port)
                Orders.SetOrderMoveTo(port.Position);
            else if (prey.inSpace && prey.CurrentStar == Player.CurrentStar)
                Orders.SetOrderAttackAuto(prey);
            Player.SetForsage(Player.autoAttackStarted);
            PlayDay();
        }

        int days = Galaxy.turn - start;
        PlayDay();
        return days;
    }
}
