namespace Vexils.World.Saves;

public enum LoadGameResult
{
    Ok,
    Broken,

    /// <summary>Saved in the middle of a tutorial that the game no longer has.</summary>
    OldTutorial,

    /// <summary>The galaxy is there, but quests, partners, probes, events and chats start empty.</summary>
    OkNoServices,

    /// <summary>A later version of the game has written it.</summary>
    Newer,
}
