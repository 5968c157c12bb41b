namespace Vexils.World.Characters;

public partial class Character
{
    [ThreadStatic]
    private static List<Equipment>? tlBrokenEquipment;

    public void UpdateArtefacts(bool visibleInFilm)
    {
        var wear = MyRnd.RndFloatOut(0.1f, 0.3f, ref rndOut);
        var fitted = ship.GetEquipedArtefacts();
        for (var i = 0; i < fitted.Count; i++)
        {
            // Only the player is told that one is broken.
            if (!(isPlayer && fitted[i].broken))
                RunArtefact(fitted[i].type, visibleInFilm);
            ReduceArtefact(fitted[i], wear);
        }

        IncTransmitterPower();
    }

    public void RunFuelArtefact()
    {
        if (ship.FuelTank is { } tank && tank.fuel < ship.FuelTankCapacity)
        {
            var config = ArtefactConfig.Instance;
            var gain = ship.ArtefactGain(ItemType.ArtefactFuel, config.kArtefactFuel, config.kArtefactFuelEx);
            tank.fuel = Math.Min(tank.fuel + gain, ship.FuelTankCapacity);
        }
    }

    public void RunPowerArtefact()
    {
        if (ship.Engine is { power: < Engine.FullPower } engine)
        {
            var config = ArtefactConfig.Instance;
            var gain = ship.ArtefactGain(ItemType.ArtefactPower, config.kArtefactPower, config.kArtefactPowerEx);
            engine.power = Math.Min(engine.power + gain, Engine.FullPower);
        }
    }

    public void RunNanoArtefact()
    {
        if (PickWornEquipment() is not { } item)
            return;

        var config = ArtefactConfig.Instance;
        var durability = OwnerConfig.Instance.GetOwnerInfo(item.owner).kDurability;
        item.propDuration += config.kArtefactNano / durability;
        item.broken &= item.Broken();
        if (ship.ArtefactExBoost(ItemType.ArtefactNano, item))
            item.propDuration += config.kArtefactNanoEx / durability;

        if (isPlayer && !item.IsNeedRepair())
            Journal.AddNewsMessage("Artefacts_ArtNano_RepairItem".Translate().Replace("<Name>", item.propName));
    }

    public void RunTurretArtefact(bool visibleInFilm)
    {
        if (CurrentStar.missileList.Count == 0)
            return;

        var shot = new ShotDamage(this, 0, DamageType.Destruct, 0, ItemType.ArtPDTurret);
        foreach (var missile in MissilesInTurretReach().Where(static missile => missile.inSpace))
        {
            if (visibleInFilm)
                Front.Movie.AddEvent(new MissileDestroyEvent(0, missile, shotDown: true), immediate: false);

            missile.TakeDamage(shot, visibleInFilm, out _);
        }
    }

    public void ReduceArtefact(Artefact? art, float percent)
    {
        if (art is not null && !ItemConfig.Instance.EquipCanBeBroken(art.type))
            art.RestoreDuration();
        else if (art is { broken: false, explotable: true })
            ReduceEquip(art, percent, ItemReduce.InUse);
    }

    public void IncTransmitterPower()
    {
        foreach (var artefact in ship.GetArtefactList())
            (artefact as ArtefactTransmitter)?.power += 1;
    }

    /// <summary>Calls the klings to this star. If none sets out, the transmitter is as good as new.</summary>
    public bool ActivateTransmitter()
    {
        const int RadiationDays = 30;
        if (ship.GetArtefactList().OfType<ArtefactTransmitter>().FirstOrDefault() is not { } transmitter
            || !Dominators.SendDominatorsToStarTransmitter(transmitter, CurrentStar, ref rndOut))
            return false;

        RemoveFromStorage(transmitter, true);
        SetExtraInfection(
            IllnessConfig.EXTRA_ILL_RADIATION, RadiationDays, Infections.FullLevel, Illness.EIllRadiation);
        return true;
    }

    private void RunArtefact(ItemType type, bool visibleInFilm)
    {
        switch (type)
        {
            case ItemType.ArtefactFuel:
                RunFuelArtefact();
                break;
            case ItemType.ArtefactPower:
                RunPowerArtefact();
                break;
            case ItemType.ArtefactNano:
                RunNanoArtefact();
                break;
            case ItemType.ArtPDTurret:
                RunTurretArtefact(visibleInFilm);
                break;
        }
    }

    private Equipment? PickWornEquipment()
    {
        const float WornAt = 60;
        var worn = tlBrokenEquipment ??= [];
        foreach (var item in ship.GetEquipmentList())
        {
            if (item.propDuration <= WornAt)
                worn.Add(item);
        }

        var pick = worn.Count > 1 ? worn[MyRnd.Rnd(0, worn.Count - 1)] : worn.FirstOrDefault();
        worn.Clear();
        return pick;
    }

    private List<Missile> MissilesInTurretReach()
    {
        var squaredReach = ship.GetArtTurretDistance();
        return
        [
            .. CurrentStar.missileList
                .Where(missile => missile.target == this && SquaredDistanceTo(missile) <= squaredReach)
                .OrderBy(SquaredDistanceTo)
                .Take(Math.Max(2, ArtefactConfig.Instance.kPDTurretCountShots)),
        ];
    }
}
