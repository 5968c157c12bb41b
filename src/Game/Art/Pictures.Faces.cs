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

    /// <summary>Whoever has spoken, as they are remembered.</summary>
    public static Still Of(DialogParticipant speaker)
    {
        if (!speaker.isPort)
            return Face(speaker.avatar);
        if (Enum.TryParse(speaker.avatar, out TShipType house))
            return Stills.Portrait(Shipyard.Station(HouseOf(house)), Owner.People);
        return Enum.TryParse(speaker.avatar, out Owner race) && race <= Owner.Vize
            ? Stills.Portrait(SpeakerModels.Councillor(race, CouncillorOf(race, speaker.id)), race,
                Galaxy.Instance.IdToPlanet(speaker.id) is { } planet ? Dress(planet) : null)
            : Stills.Stranger(isJammed: false);
    }

    /// <summary>Whoever is at the other end of a talk in space, for a <see cref="CameraView"/> in a hoop.</summary>
    public static Stage StageOf(Character pilot)
    {
        bool hasFace = pilot is not (Rurer or Zavudidozozi or SpaceBase);
        Stage stage = hasFace && KnownFace(pilot.propAvatar) is var (race, face)
            ? new PilotStage(SpeakerModels.Pilot(race, face), race)
            : Stills.HullStage(HullOf(pilot), BuilderOf(pilot));
        stage.Film.IsRound = true;
        return stage;
    }

    /// <summary>Of a pilot's avatar, such as "Zur_3".</summary>
    private static (Owner Race, int Face)? KnownFace(string avatar) =>
        avatar.Split('_') is [var people, var digits] && Enum.TryParse(people, out Owner race)
        && int.TryParse(digits, out int number) && number >= 1 && number <= SpeakerModels.FaceCount(race)
            ? (race, number - 1) : null;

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
        _ when KnownFace(avatar) is var (race, face) => Stills.Portrait(SpeakerModels.Pilot(race, face), race),
        _ => MissingFace(avatar),
    };

    private static Still MissingFace(string avatar)
    {
        Log.Warning(LogCategoryType.UI, "There is no portrait '{0}'", avatar);
        return Stills.Stranger(isJammed: false);
    }
}
