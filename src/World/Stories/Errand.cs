namespace Vexils.World.Stories;

/// <summary>
/// What a planet's ruler asks of a captain of the clan. The clan's sixth chapter lays the errands out on planets and
/// reads what became of them; only a shortcut begins one yet. Whoever begins it sets
/// <see cref="StoryGlobals.request_dialog"/>, and the ruler speaks of it at once. A captain who takes off without a yes
/// has declined.
/// </summary>
public abstract partial class Errand(string name) : GameScenario(name)
{
    // What the chapter reads in array_quest_statuses.
    protected const int Taken = 1;
    protected const int Done = 2;
    protected const int Failed = 3;

    private const int Priority = 10;

    protected int GroupNew;
    protected Planet? PlanetNew;
    protected Star? StarNew;

    /// <summary>The errand's number in the chapter's lists.</summary>
    protected int script_num;

    /// <summary>0 until the captain has said yes; then 1, or the day on which it was said.</summary>
    protected int quest_started;

    protected bool IsAtRuler => PlanetNew is not null && GetShipPlanet(Player) == PlanetNew;

    protected virtual bool IsTaken => quest_started != 0;

    /// <summary>The numbers under which the chapter knows the errand.</summary>
    protected virtual IEnumerable<int> Numbers => [script_num];

    /// <summary>All errands of this planet.</summary>
    protected IEnumerable<int> NumbersOfPlanet => Globals.array_chosen_planets?.Index()
        .Where(each => (long)each.Item == Id(PlanetNew)).Select(each => each.Index) ?? [];

    public override void Init() => script_num = NumbersOfPlanet.LastOrDefault();

    public sealed override void DialogBegin()
    {
        if (ScriptGetSS(Player) is null)
            return;

        if (IsAtRuler && !IsTaken && Globals.request_dialog != 0)
        {
            Globals.request_dialog = 0;
            TakeWord(Propose());
        }
        else if (IsTaken)
        {
            Speak();
        }
    }

    public sealed override void NextTurn()
    {
        if (!IsTaken && ShipIsTakeoff(Player))
            ShipOut(Player);
        else if (IsTaken && ScriptGetSS(Player) is not null)
            NextDay();

        // Without the captain there is no errand, and nobody must be kept from his own life for it.
        if (ScriptGetSS(Player) is null)
            LetAllGo();
    }

    /// <summary>Looks for what the errand needs, and names the talk with which the ruler begins.</summary>
    protected virtual string Propose() => "DialogPlanet";

    /// <summary>Adds to whatever talk has begun, once the errand is taken.</summary>
    protected virtual void Speak() { }

    /// <summary>A day of the errand, from the yes to the end.</summary>
    protected virtual void NextDay() { }

    /// <summary>The story speaks before anybody else does.</summary>
    protected void TakeWord(string talk) => AddDialogOverride(talk, Priority);

    /// <summary>An answer on the first page of the talk.</summary>
    protected void Offer(string talk, int text) =>
        AddDialogInject(talk, "", Key(text), Priority, replace: false);

    /// <param name="since">1, or the day from which a deadline is counted.</param>
    protected void Accept(string news, SuperClass? place, int since = 1)
    {
        quest_started = since;
        Report(Taken);
        Ether(news, place);
    }

    protected void Succeed(string news)
    {
        Globals.khan_counter++;
        End(Done, news);
    }

    protected void Fail(string news) => End(Failed, news);

    /// <summary>The ruler would rather have money, which is the first errand.</summary>
    protected void ReplaceByFirst(int leadsTo)
    {
        ShipOut(Player);
        Globals.request_dialog = 1;
        ScriptRun(StarNew!, PlanetNew!, nameof(PC_pla01));
        DChange(leadsTo);
    }

    protected void Report(int status)
    {
        foreach (int number in Numbers)
            Globals.array_quest_statuses?[number] = status;
    }

    protected virtual void End(int outcome, string news)
    {
        Report(outcome);
        ShipOut(Player);
        Ether(news, PlanetNew);
    }
}
