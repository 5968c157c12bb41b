namespace Vexils.World.Bodies.Planets;

public sealed partial class Planet
{
    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref rnd);
        archive.Value(ref rndOut);
        archive.Ref(ref star);
        archive.Value(ref notSubscribedPenalty);
        archive.Value(ref radius);
        archive.Value(ref angle);
        archive.Value(ref peopleCnt);
        archive.Value(ref money);
        inNormalOwner = archive.RawFlag(inNormalOwner);
        archive.Value(ref vexilCnt);
        archive.Value(ref transportCnt);
        archive.Value(ref pirateCnt);
        archive.Value(ref warriorCnt);
        archive.Value(ref rurerCnt);
        archive.Value(ref piratesClanCnt);
        archive.Value(ref waterSpace);
        archive.Value(ref waterComplate);
        archive.Value(ref landSpace);
        archive.Value(ref landComplate);
        archive.Value(ref hillSpace);
        archive.Value(ref hillComplate);
        archive.Value(ref orbitCnt);
        archive.Value(ref graphRadius);
        archive.Value(ref isMainPiratePlanet);
        archive.Value(ref speedRotate);
        archive.Value(ref stepRotate);
        archive.Value(ref ring);
        archive.Value(ref graphName);
        archive.Value(ref visitedByPlayer);
        archive.Value(ref questNumber);
        archive.Value(ref planetSpace);
        archive.Value(ref complitedPlanetSpace);
        archive.Value(ref minRadius);
        archive.Value(ref maxRadius);
        archive.Value(ref size);
        archive.Dropped<int>(lastVersion: 32);
        archive.Dropped<int>(lastVersion: 2);
        archive.Value(ref minLev);
        archive.Value(ref maxLev);
        archive.Value(ref wLev);
        archive.Value(ref minSizeK);
        archive.Value(ref maxSizeK);
        archive.Dropped<int>(lastVersion: 35);
        archive.Dropped<int>(lastVersion: 35);
        archive.Value(ref interiodSeed);
        archive.Values(ref prefabStyle);
        archive.Text(ref name);
        archive.Value(ref polarPosInternal);
        archive.Value(ref economy);
        archive.Value(ref owner);
        archive.Value(ref race);
        archive.Value(ref goverment);
        archive.Refs(ref warriors);
        archive.Refs(ref playerStorage);
        archive.Optionals(ref sputniks);
        archive.Block(ref scientificProgress);
        archive.Values(ref shopGoods);
        archive.Values(ref shopGoodsDecay);
        archive.Values(ref shopGoodsUpsurge);
        archive.Block(ref relations);
        archive.Value(ref position);
        archive.Value(ref planetType);
        archive.Value(ref atmoType);
        archive.Value(ref cloudType);
        archive.DroppedList<Vector2>(lastVersion: 32);
        archive.DroppedList<Vector2>(lastVersion: 7);
        if (archive.Version >= 8)
            archive.Refs(ref equipmentShop);

        archive.Refs(ref landedActors);
        archive.Value(ref graphPlanet);
        if (archive.Version < 8)
            archive.Refs(ref equipmentShop);

        if (archive.Version >= 36)
            archive.Value(ref relationIndex);
    }
}
