namespace Vexils.World.Ships;

public sealed partial class Ship : ISerializable
{
    public void Serialize(SaveArchive archive)
    {
        archive.Value(ref rnd);
        archive.Value(ref rndOut);
        archive.Ref(ref curStar);
        archive.Ref(ref prevStar);
        archive.Ref(ref homePlanet);
        archive.Value(ref angle);
        archive.Value(ref face);
        archive.Ref(ref actor);
        archive.Value(ref forsage);
        archive.Dropped<int>(lastVersion: 2);
        archive.Dropped<long>(lastVersion: 13);
        archive.Value(ref lastStep);
        archive.Value(ref speedStep);
        archive.Value(ref speedAngle);
        archive.Value(ref FDayWithoutPlayer);
        archive.Value(ref averageSpeed);
        archive.Value(ref speed);
        archive.Value(ref averageEnemySpeed);
        archive.Value(ref FCapital);
        archive.Value(ref averageEqValue);
        archive.Value(ref averageCapital);
        archive.Value(ref averageMoneyToCapital);
        archive.Value(ref averageFreeSpaceRatio);
        archive.Value(ref currentMovePoint);
        archive.Dropped<int>(lastVersion: 2);
        archive.Optional(ref storage);
        archive.Value(ref position);
        archive.Value(ref shipColor);
        archive.Value(ref pathColor);
        archive.Optional(ref _pathBuilder);
        archive.Block(ref _currentPath);
        archive.DroppedList<SpecialBonuses>(lastVersion: 12);
        if (archive.Version >= 13)
            archive.Value(ref mass);
    }
}
