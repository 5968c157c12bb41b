namespace Vexils.World.Localization;

public static partial class LocalizationManager
{
    public static string GetSkillName(SkillType skill) => Get($"Skills_Name_{skill}");

    public static string SkillPointsForNextLevel(SkillType skill, int baseLevel) =>
        baseLevel < GameConst.Instance.SkillsCnt ? $"{SkillConfig.Instance.skillPointsToLevel[(int)skill][baseLevel]}"
            : "";

    public static string GetSkillDescription(
        SkillType skill, int baseLevel, int modifiedLevel, bool choosingCaptain)
    {
        var config = SkillConfig.Instance;
        string text = WithNumber(
            Get($"Skills_Text_{skill}"), "<SkillValue>", $"{config.mSkillValue[(int)skill][modifiedLevel]}");

        string points = SkillPointsForNextLevel(skill, baseLevel);
        if (!choosingCaptain && points is not ("" or "0"))
            text = WithNumber(text + br + Get("Skills_PointForNextLevel"), "<PointForNextLevel>", points);

        return skill switch
        {
            SkillType.Technical => WithNumber(
                text, "<N>", $"{ExplorerConfig.Instance.SkillExplorerControl(modifiedLevel)}"),
            SkillType.Trader => WithNumber(
                text, "<SkillValue2>", $"{GameConst.Instance.SkillGoodsSellPriceBonus[modifiedLevel]}"),
            SkillType.Leadership => WithNumber(text, "<SkillValue2>", $"{config.mSkillLeaderExpBonus[modifiedLevel]}"),
            _ => text,
        };
    }

    private static string WithNumber(string text, string tag, string number) =>
        ReplaceTags(text, tag, ColorizeNumber(number));
}
