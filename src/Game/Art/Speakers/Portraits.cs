/*
 * Turns an avatar's name into a still and keeps it under that exact string, so that the parsing,
 * and the warning for an unknown name, happen once per name. Find splits the name at its
 * underscores and tries the fixed names first, then a steward's, then a race with a face number. A
 * name that fits none of them gets the same unjammed stranger as "NONE".
 */
using Vexils.Game.Art.Stages;

namespace Vexils.Game.Art.Speakers;

/// <summary>The picture that belongs to an avatar's name, five high and four wide.</summary>
public static class Portraits
{
    private static readonly Dictionary<string, Still> known = [];

    /// <param name="avatar">Such as "Zur_3", "Dominator_Zodire", "Zavudidozozi" or "No_Video".</param>
    public static Still Of(string avatar)
    {
        if (!known.TryGetValue(avatar, out var still))
            known[avatar] = still = Find(avatar);
        return still;
    }

    /// <summary>
    /// Names count faces from 1 and models from 0: "Zur_3" asks for face 2, and "Zur_0" ends in
    /// Missing.
    /// </summary>
    private static Still Find(string avatar) => avatar.Split('_') switch
    {
        ["NONE"] or ["Avatar", "NONE"] => Stills.Stranger(isJammed: false),
        ["No", "Video"] => Stills.Stranger(isJammed: true),
        ["Zavudidozozi"] => Stills.Portrait(SpeakerModels.Drone(), Owner.You),
        ["Dominator", var series] when Enum.TryParse(series, out Owner machine)
            && machine is >= Owner.Ravuvu and <= Owner.Ruvaru => Stills.Steward(machine),
        [var people, var digits] when Enum.TryParse(people, out Owner race) && int.TryParse(digits, out int number)
            && number >= 1 && number <= SpeakerModels.FaceCount(race) =>
            Stills.Portrait(SpeakerModels.Pilot(race, number - 1), race),
        _ => Missing(avatar),
    };

    private static Still Missing(string avatar)
    {
        Log.Warning(LogCategoryType.UI, "There is no portrait '{0}'", avatar);
        return Stills.Stranger(isJammed: false);
    }
}
