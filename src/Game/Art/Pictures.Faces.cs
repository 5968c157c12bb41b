using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Speakers;
using Vexils.Game.Art.Stages;

namespace Vexils.Game.Art;

public static partial class Pictures
{
    private static readonly Dictionary<string, Still> faces = [];

    /// <summary>The picture that belongs to an avatar's name, five high and four wide.</summary>
    /// <param name="avatar">Such as "Zur_3", "Dominator_Zodire", "Zavudidozozi" or "No_Video".</param>
    public static Still Face(string avatar)
    {
        if (!faces.TryGetValue(avatar, out var still))
            faces[avatar] = still = FindFace(avatar);
        return still;
    }

    private static Still FindFace(string avatar) => avatar.Split('_') switch
    {
        ["NONE"] or ["Avatar", "NONE"] => Stills.Stranger(isJammed: false),
        ["No", "Video"] => Stills.Stranger(isJammed: true),
        ["All"] => Stills.Crowd(),
        ["AI", "Girl"] => Stills.Portrait(SpeakerModels.Ship(), Owner.You),
        ["Zavudidozozi"] => Stills.Portrait(SpeakerModels.Drone(), Owner.You),
        ["Dominator", var series] when Enum.TryParse(series, out Owner machine)
            && machine is >= Owner.Ravuvu and <= Owner.Ruvaru =>
            Stills.Portrait(Shipyard.Kling(machine, KlingSize.Steward), machine),
        [var people, var digits] when Enum.TryParse(people, out Owner race) && int.TryParse(digits, out int number)
            && number >= 1 && number <= SpeakerModels.FaceCount(race) =>
            Stills.Portrait(SpeakerModels.Pilot(race, number - 1), race),
        _ => MissingFace(avatar),
    };

    private static Still MissingFace(string avatar)
    {
        Log.Warning(LogCategoryType.UI, "There is no portrait '{0}'", avatar);
        return Stills.Stranger(isJammed: false);
    }
}
