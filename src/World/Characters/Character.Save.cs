namespace Vexils.World.Characters;

public partial class Character
{
    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref autoDestroy);
        archive.Value(ref rating);
        archive.Value(ref prison);
        archive.Value(ref baseNodCur);
        archive.Value(ref capital);
        archive.Value(ref capitalInBest);
        archive.Value(ref strength);
        archive.Value(ref strengthInBest);
        archive.Value(ref strengthInAverageVexil);
        archive.Value(ref chameleon);
        archive.Value(ref strengthInBestVexil);
        archive.Value(ref isPlayer);
        archive.Value(ref liberationKills);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref liberationPlanet);
        archive.Value(ref pirateRankPoints);
        archive.Value(ref changeSideCount);
        archive.Value(ref changeRaceCount);
        archive.Value(ref FDesireConflict);
        archive.Value(ref rnd);
        archive.Value(ref rndOut);
        archive.Value(ref protoplasm);
        archive.Value(ref expPoints);
        archive.Value(ref freePoints);
        archive.Value(ref orderNum);
        archive.Dropped<bool>(lastVersion: 24);
        archive.Value(ref courageous);
        archive.Value(ref money);
        archive.Value(ref graphDominator);
        archive.Value(ref inPrison);
        archive.Value(ref FDayWBGiveProgramms);
        archive.Value(ref FHitEnemyAfterTakeProgramms);
        archive.Value(ref rankPoints);
        archive.Ref(ref port);
        archive.Value(ref lastStarHit);
        archive.Value(ref isGod);
        isAlive = archive.Value(isAlive);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref masterPartner);
        archive.Value(ref FDayWithoutPlayer);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref liberatorGroup);
        archive.Value(ref power);
        archive.Value(ref speed);
        archive.Value(ref maxWeaponRange);
        archive.Value(ref minWeaponRange);
        archive.Value(ref defenceStrength);
        archive.Value(ref attackStrength);
        archive.Value(ref regenerationStrength);
        archive.Value(ref hullHp);
        archive.Value(ref hullSize);
        archive.Value(ref shootingWeaponsCount);
        archive.Value(ref inFear);
        archive.Dropped<int>(lastVersion: 35);
        archive.Value(ref indexInStarList);
        archive.Dropped<int>(lastVersion: 35);
        archive.Value(ref noTarget);
        archive.Value(ref noJump);
        archive.Value(ref noAttack);
        archive.Value(ref noTalk);
        archive.Value(ref characterType);
        archive.Value(ref moral);
        archive.Value(ref shipType);
        archive.Value(ref pilotRace);
        archive.Value(ref owner);
        archive.Value(ref chameleonSeries);
        archive.Value(ref chameleonType);
        archive.Value(ref credo);
        archive.Text(ref name);
        archive.Value(ref decisionState);
        archive.Value(ref transportType);
        archive.Value(ref pirateType);
        archive.Value(ref warriorType);
        archive.Blocks(ref statusEffects);
        archive.Block(ref relations);
        SerializeKills(archive);
        archive.Optional(ref ship);
        archive.Block(ref statistic);
        archive.Value(ref pirateRank);
        archive.Value(ref rank);
        archive.Block(ref chameleonDetect);
        archive.Block(ref chameleonCharge);
        archive.Text(ref avatar);
        archive.OwnedList(ref todayActions);
        archive.Owned(ref brain);
        archive.Block(ref RurerProgramms);
        archive.Blocks(ref skills);
        archive.Illnesses(infections);
        archive.Illnesses(extraInfections);
        archive.Values(ref status);
        archive.Values(ref eminentPoints);
        archive.Values(ref statusChange);
        archive.Optional(ref scriptShip);
        archive.OwnedList(ref requestList);
        archive.Optional(ref propGroup);
        SerializeLaterMembers(archive);
    }

    private void SerializeKills(SaveArchive archive)
    {
        switch (archive.Version)
        {
            case > 53:
                archive.Values(ref killInCurSystem);
                break;
            case 53:
                // The counters of that version are read past, and everybody starts with a clean record.
                archive.Values(archive.IsReading ? NewKillTable() : killInCurSystem);
                break;
            default:
                archive.Skip(16);
                break;
        }
    }

    private void SerializeLaterMembers(SaveArchive archive)
    {
        if (archive.Version >= 4)
        {
            archive.Optionals(ref rewards);
            archive.Optionals(ref medals);
        }

        if (archive.Version >= 8)
        {
            archive.Value(ref isConvicted);
            archive.Value(ref convictedDueDate);
        }

        if (archive.Version >= 18)
            archive.Value(ref lastShot);

        if (archive.Version >= 25)
            archive.Value(ref lastJumpTurn);

        if (archive.Version >= 38)
        {
            archive.Value(ref noLand);
            archive.Value(ref noRefit);
        }

        if (archive.Version >= 36)
        {
            archive.Value(ref actorRelationIndex);
            archive.Value(ref vexilRelationIndex);
            archive.Value(ref planetRelationIndex);
        }

        if (archive.Version >= SerializationSettings.Version_ExactResume)
        {
            archive.Ref(ref prevPort);
            archive.Value(ref inWarp);
            archive.Value(ref stepWeFiredInTutor);
        }
    }
}
