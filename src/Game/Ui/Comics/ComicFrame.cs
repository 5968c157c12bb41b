namespace Vexils.Game.Ui.Comics;

/// <summary>What is told, a click apart, and the picture for it, which is made when it is about to be seen.</summary>
public sealed record ComicFrame(Func<ComicPage> Picture, params string[] Texts)
{
    /// <summary>Who speaks the words on the page; without a mouth they are written below it.</summary>
    public Vector2? Mouth { get; init; }

    /// <summary>The steps into the game under which its texts are counted; none for an ending.</summary>
    public string[] Steps { get; init; } = [];
}
