namespace Vexils.World.Tests.Scripts;

/// <summary>A talk in which only stories have something to say.</summary>
internal sealed class StoryTalk : DialogContext
{
    private readonly SpaceBase? station;
    private readonly Character? ship;
    private string text = "";

    private StoryTalk(SpaceBase? station, Character? ship)
    {
        (this.station, this.ship) = (station, ship);
        Init();
    }

    public static StoryTalk In(SpaceBase station)
    {
        GameController.Instance.player!.CheatTakeOff();
        GameController.Instance.player.CheatLand(station);
        return new StoryTalk(station, null);
    }

    public static StoryTalk With(Character ship)
    {
        GameController.Instance.player!.CheatTakeOff();
        return new StoryTalk(null, ship);
    }

    /// <summary>The numbers of the texts that can be answered now; 0 for those that lead out of the story.</summary>
    public int[] Offers => Array.ConvertAll(
        GetAnswers(), answer => int.TryParse(answer.key.Split('_')[^1], out int number) ? number : 0);

    public void Say(params int[] texts)
    {
        foreach (int text in texts)
            Choose(GetAnswers()[Array.IndexOf(Offers, text)]);
    }

    public override string GetBigText() => text;

    public override void SetText(string text) => this.text = text;

    public override void M_ScriptMain() => text = "";

    public override void M_Main(bool skiptext)
    {
        ClearOverrides();
        Answers.Clear();
        Scripts.Reset();
        var offered = station is not null ? Scripts.ListAvailableDialogs(station)
            : ship?.propScriptShip is { script: { } script, state: { } state } ? [(state.msgOut, script)] : [];
        foreach (var (dialog, speaker) in offered)
            speaker.CallDialog(dialog);
        if (Scripts.propDialogRun >= 0)
            I_ScriptContinue(Scripts.propActiveScenario!);
        else
            HandleOverrideAndInject(skiptext, ref text, M_ScriptMain);
    }

    protected override void I_Start() => M_Main(false);
}
