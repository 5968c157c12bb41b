/*
 * Turns a game context into the frames of its comic. A frame holds the function that draws its
 * picture, not the picture itself, so asking for the frames runs no drawing code. Frames gives
 * each picture one numbered name, while Ward gives a single picture three names and three steps.
 * The main comic goes through Frames first and then has one step added to each frame.
 */
using Vexils.Game.Ui.Comics.Pages;

namespace Vexils.Game.Ui.Comics;

/// <summary>Every comic, frame by frame.</summary>
public static class ComicTable
{
    /// <summary>
    /// Matched by position with the six pictures of the main comic. Zip stops at the shorter side,
    /// so a picture added without a step here would drop out silently.
    /// </summary>
    private static readonly string[] beginning =
    [
        "2900_SIMULATIONSTARTED", "2910_TV_COMICS1_SHOWN", "2915_TV_COMICS2_SHOWN", "2920_TV_COMICS3_SHOWN",
        "2925_TV_COMICS4_SHOWN", "2930_TV_COMICS5_SHOWN",
    ];

    /// <summary>
    /// The guarded arm for the dead Ravuvu must stay above the plain one, because a switch takes
    /// the first arm that matches. A context without a comic gives an empty array, not null.
    /// </summary>
    public static ComicFrame[] FramesOf(GameContext comic) => comic switch
    {
        GameContext.COMICS_REGEN_FIRST => Ward("Regen_First", RecoveryComic.First,
            "2600_COMICS_APPEAR", "2610_COMICS_SECONDTEXT_APPEAR", "2615_COMICS_THIRDTEXT_APPEAR"),
        GameContext.COMICS_MAIN =>
        [
            .. Frames("Intro", IntroComic.Peace, IntroComic.Gifts, IntroComic.FirstEvening, IntroComic.Help,
                IntroComic.Between, IntroComic.Flag).Zip(beginning, (frame, step) => frame with { Steps = [step] }),
        ],
        GameContext.COMICS_REGEN_SECOND => Ward("Regen_Second", RecoveryComic.Second,
            "3500_COMICS2_APPEAR", "3510_COMICS2_SECONDTEXT_APPEAR", "3515_COMICS2_THIRDTEXT_APPEAR"),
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

    /// <summary>
    /// Index counts from 0 and names from 1, so the second picture of "Final" becomes
    /// Comics_Final2. Changing the order of pictures therefore changes their names too.
    /// </summary>
    private static ComicFrame[] Frames(string name, params Func<ComicPage>[] pictures) =>
        [.. pictures.Index().Select(each => new ComicFrame(each.Item, $"Comics_{name}{each.Index + 1}"))];

    /// <summary>One picture, in which the doctor says three things.</summary>
    private static ComicFrame[] Ward(string name, Func<ComicPage> picture, params string[] steps) =>
    [
        new(picture, $"Comics_{name}1", $"Comics_{name}2", $"Comics_{name}3")
        {
            // Both callers pass three steps, as many as there are names above.
            Mouth = new Vector2(650, 530), Steps = steps,
        },
    ];
}
