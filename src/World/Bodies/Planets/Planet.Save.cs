namespace Vexils.World.Bodies.Planets;

public sealed partial class Planet
{
    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref rnd);
        archive.Value(ref rndOut);
        star = archive.Ref(star);
        notSubscribedPenalty = archive.Value(notSubscribedPenalty);
        radius = archive.Value(radius);
        angle = archive.Value(angle);
        peopleCnt = archive.Value(peopleCnt);
        money = archive.Value(money);
        inNormalOwner = archive.RawFlag(inNormalOwner);
        vexilCnt = archive.Value(vexilCnt);
        transportCnt = archive.Value(transportCnt);
        pirateCnt = archive.Value(pirateCnt);
        warriorCnt = archive.Value(warriorCnt);
        rurerCnt = archive.Value(rurerCnt);
        piratesClanCnt = archive.Value(piratesClanCnt);
        waterSpace = archive.Value(waterSpace);
        waterComplate = archive.Value(waterComplate);
        landSpace = archive.Value(landSpace);
        landComplate = archive.Value(landComplate);
        hillSpace = archive.Value(hillSpace);
        hillComplate = archive.Value(hillComplate);
        orbitCnt = archive.Value(orbitCnt);
        graphRadius = archive.Value(graphRadius);
        isMainPiratePlanet = archive.Value(isMainPiratePlanet);
        speedRotate = archive.Value(speedRotate);
        stepRotate = archive.Value(stepRotate);
        ring = archive.Value(ring);
        graphName = archive.Value(graphName);
        visitedByPlayer = archive.Value(visitedByPlayer);
        questNumber = archive.Value(questNumber);
        planetSpace = archive.Value(planetSpace);
        complitedPlanetSpace = archive.Value(complitedPlanetSpace);
        minRadius = archive.Value(minRadius);
        maxRadius = archive.Value(maxRadius);
        size = archive.Value(size);
        archive.Dropped<int>(lastVersion: 32);
        archive.Dropped<int>(lastVersion: 2);
        minLev = archive.Value(minLev);
        maxLev = archive.Value(maxLev);
        wLev = archive.Value(wLev);
        minSizeK = archive.Value(minSizeK);
        maxSizeK = archive.Value(maxSizeK);
        archive.Dropped<int>(lastVersion: 35);
        archive.Dropped<int>(lastVersion: 35);
        interiodSeed = archive.Value(interiodSeed);
        prefabStyle = archive.Values(prefabStyle);
        name = archive.Text(name);
        polarPosInternal = archive.Value(polarPosInternal);
        economy = archive.Value(economy);
        owner = archive.Value(owner);
        race = archive.Value(race);
        goverment = archive.Value(goverment);
        warriors = archive.Refs(warriors);
        playerStorage = archive.Refs(playerStorage);
        sputniks = archive.Optionals(sputniks);
        scientificProgress = archive.Block(scientificProgress);
        shopGoods = archive.Values(shopGoods);
        shopGoodsDecay = archive.Values(shopGoodsDecay);
        shopGoodsUpsurge = archive.Values(shopGoodsUpsurge);
        relations = archive.Block(relations);
        position = archive.Value(position);
        planetType = archive.Value(planetType);
        atmoType = archive.Value(atmoType);
        cloudType = archive.Value(cloudType);
        archive.DroppedList<Vector2>(lastVersion: 32);
        archive.DroppedList<Vector2>(lastVersion: 7);
        if (archive.Version >= 8)
            equipmentShop = archive.Refs(equipmentShop);

        landedActors = archive.Refs(landedActors);
        graphPlanet = archive.Value(graphPlanet);
        if (archive.Version < 8)
            equipmentShop = archive.Refs(equipmentShop);

        if (archive.Version >= 36)
            relationIndex = archive.Value(relationIndex);
    }
}
