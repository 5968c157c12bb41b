namespace Vexils.World.Serialization;

public abstract partial class SuperClass
{
    /// <summary>An empty object of the class that the id names, carrying that id.</summary>
    internal static SuperClass Create(long id)
    {
        var created = CreateOfFamily(id) ?? throw new InvalidDataException(
            $"Failed to create object with id {id:X}, mask {GameConst.GetMask(id):X}, "
            + $"submask {GameConst.GetSubMask(id):X}");
        created._id = id;
        return created;
    }

    private static SuperClass? CreateOfFamily(long id) => GameConst.GetMask(id) switch
    {
        GameConst.idMaskAsteroid => SaveArchive.Instantiate<Asteroid>(),
        GameConst.idMaskBlackHole => SaveArchive.Instantiate<BlackHole>(),
        GameConst.idMaskCharacter or GameConst.idMaskDeadActor => Character.Create(id),
        GameConst.idMaskMissile => SaveArchive.Instantiate<Missile>(),
        GameConst.idMaskPlanet => SaveArchive.Instantiate<Planet>(),
        GameConst.idMaskSpaceContainer or GameConst.idMaskDeadSpaceContainer =>
            SaveArchive.Instantiate<SpaceContainer>(),
        GameConst.idMaskStar => SaveArchive.Instantiate<Star>(),
        GameConst.idMaskItem => Item.Create(id),
        GameConst.idMaskScenarioItem => SaveArchive.Instantiate<ScenarioItem>(),
        GameConst.idMaskLiberatorGroup => SaveArchive.Instantiate<LiberatorGroupAI>(),
        GameConst.idMaskActionAI => AIAction.Create(id),
        GameConst.idMaskTaskAI => GlobalTask.Create(id),
        GameConst.idMaskAIRequest => AIRequest.Create(id),
        GameConst.idMaskAIResponse => AIResponse.Create(id),
        GameConst.idMaskShipAI => ShipAI.Create(id),
        GameConst.idMaskTechLevelStation => SaveArchive.Instantiate<TechLevelStation>(),
        GameConst.idMaskPlayerMessage => PlayerMessage.Create(id),
        _ => null,
    };
}
