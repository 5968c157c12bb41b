namespace Vexils.World.Tests.Scripts;

/// <summary>Talks in which only stories have something to say.</summary>
internal static class StoryTalk
{
    public static DialogContext In(SpaceBase station)
    {
        GameController.Instance.player!.CheatTakeOff();
        GameController.Instance.player.CheatLand(station);
        return Begun(new House(station));
    }

    public static DialogContext With(Character ship)
    {
        GameController.Instance.player!.CheatTakeOff();
        return Begun(new CharacterDialog(ship));
    }

    /// <summary>The port's own talk, with all that it offers besides.</summary>
    public static DialogContext At(IHasSpaceport port)
    {
        var player = GameController.Instance.player!;
        if (player.port != port)
        {
            player.CheatTakeOff();
            if (player.CurrentStar != port.GetStar())
                player.MoveToStar(port.GetStar());
            player.CheatLand(port);
        }

        return Begun(PortDialog.Of(port)!);
    }

    /// <summary>The numbers of the texts that can be answered now; 0 for those that lead out of the story.</summary>
    public static int[] Offers(this DialogContext talk) => Array.ConvertAll(
        talk.GetAnswers(), answer => int.TryParse(answer.key.Split('_')[^1], out int number) ? number : 0);

    public static void Say(this DialogContext talk, params int[] texts)
    {
        foreach (var text in texts)
            talk.Choose(talk.GetAnswers()[Array.IndexOf(talk.Offers(), text)]);
    }

    public static void Say(this DialogContext talk, params string[] keys)
    {
        foreach (string key in keys)
        {
            var answers = talk.GetAnswers();
            Assert.Contains(key, answers.Select(answer => answer.key));
            talk.Choose(answers.First(answer => answer.key == key));
        }
    }

    private static DialogContext Begun(DialogContext talk)
    {
        talk.Init();
        return talk;
    }

    private sealed class House(SpaceBase station) : StationDialogContext(station)
    {
        protected override void CustomMain() => SetText("");

        protected override void CustomScriptMain()
        {
        }
    }
}
