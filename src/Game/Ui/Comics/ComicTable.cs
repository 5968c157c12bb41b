using Vexils.Game.Ui.Comics.Pages;

namespace Vexils.Game.Ui.Comics;

/// <summary>A text and the picture for it, which is only made when it is about to be seen.</summary>
public sealed record ComicFrame(string Text, Func<ComicPage> Picture);

/// <summary>Every comic, frame by frame.</summary>
public static class ComicTable
{
    public static ComicFrame[] FramesOf(GameContext comic) => comic switch
    {
        GameContext.COMICS_WIN_RAVUVU_DEAD when Galaxy.Instance.ravuvuSelfDestruction != 0 =>
            Frames("Ravuvu_Dead_Program", RavuvuProgramComic.Count, RavuvuProgramComic.Broom, RavuvuProgramComic.Wall),
        GameContext.COMICS_WIN_RAVUVU_DEAD =>
            Frames("Ravuvu_Dead_Battle", RavuvuBattleComic.Lights, RavuvuBattleComic.Keys),
        GameContext.COMICS_WIN_RAVUVU_LAND =>
            Frames("Ravuvu_Land", RavuvuLandComic.Tiptoe, RavuvuLandComic.Chair, RavuvuLandComic.Noise),
        GameContext.COMICS_WIN_ZODIRE_DEAD =>
            Frames("Zodire_Dead", ZodireDeadComic.Post, ZodireDeadComic.Silence),
        GameContext.COMICS_WIN_ZODIRE_WARP =>
            Frames("Zodire_Warp", ZodireWarpComic.Opened, ZodireWarpComic.Closed, ZodireWarpComic.Eyes),
        GameContext.COMICS_WIN_RUVARU_DEAD =>
            Frames("Ruvaru_Dead", RuvaruDeadComic.Lift, RuvaruDeadComic.Radios),
        GameContext.COMICS_WIN_RUVARU_STAR =>
            Frames("Ruvaru_Star", RuvaruStarComic.Tow, RuvaruStarComic.Step, RuvaruStarComic.View),
        GameContext.COMICS_FINAL => Frames("Final", FinalComic.Orders, FinalComic.Session, FinalComic.Roads),
        _ => [],
    };

    private static ComicFrame[] Frames(string name, params Func<ComicPage>[] pictures) =>
        [.. pictures.Index().Select(each => new ComicFrame($"Comics_{name}{each.Index + 1}", each.Item))];
}
