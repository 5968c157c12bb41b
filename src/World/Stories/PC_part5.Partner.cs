namespace Vexils.World.Stories;

// The partner, from the sanatorium to the prison. Losing a ship doesn't stop her, she comes back in another.
public sealed partial class PC_part5
{
    private const int DaysInPrison = 15;

    /// <summary>How many days she still needs in the prison.</summary>
    private int shu_counter = DaysInPrison;

    /// <summary>1 while she is without a ship because the chapter wants it so, as it does at first.</summary>
    private int shu_respawn = 1;

    /// <summary>1 once she has come in a new ship without the chapter's doing, which makes one wonder.</summary>
    private int shu_killed;

    /// <summary>How many questions she still answers about herself.</summary>
    private int shu_questions = 2;

    /// <summary>The last day on which she sat in a port without having been sent there.</summary>
    private int small_delay;

    private Character? Partner => GroupToShip(GroupShu);

    /// <summary>
    /// Klings or the clan can come to either place, and neither patients nor prisoners are left behind them.
    /// </summary>
    private void HearOfConquest()
    {
        if (quest_state is Stage.Meeting or Stage.PartnerStartles && IsLost(quest_planet))
        {
            quest_state = Stage.Meeting;
            if (ChoosePlaces())
                Ether(Text(443, Name(quest_planet), Name(quest_planet?.star)), quest_planet);
        }

        if (quest_state is < Stage.InPrison or > Stage.PartnerHunted)
            return;

        if (IsLost(quest_planet2))
            ShipDestroy(Purser);
        if (Purser is null or { isAlive: false })
        {
            quest_state = Stage.ShotInPrison;
            ReleaseGuards();
            Ether(Text(397, Name(quest_planet2), Name(quest_planet2?.star), ataman_name), quest_planet2);
        }
    }

    private static bool IsLost(Planet? planet) => planet is not { owner: <= OwnerType.Vize };

    private void PlayScene()
    {
        switch (quest_state)
        {
            case Stage.Meeting:
                Meet(PartnerAtSanatorium());
                break;
            case Stage.PartnerStartles:
                Startle(PartnerAtSanatorium());
                break;
            case Stage.Flight:
                Chase(PartnerByPrison());
                break;
            case Stage.ShotInFlight:
                Celebrate(Partner);
                break;
            case Stage.InPrison:
                Withdraw(PartnerByPrison());
                break;
            case Stage.Plan:
                WaitByPrison(PartnerByPrison());
                break;
            case Stage.PlayerTeases:
                FlyTo(PartnerByPrison(), quest_planet2);
                NoticeTeasing();
                break;
            case Stage.PlayerHunted:
                Visit(Partner);
                break;
            case Stage.ShotInPrison:
                Leave(Partner);
                break;
        }
    }

    private Character? PartnerAtSanatorium() =>
        Partner ?? SendPartner(quest_planet!.star, 60, new(400, 500_000, 5), 3, 3, 5);

    private Character? PartnerByPrison() =>
        Partner ?? SendPartner(quest_planet2!.star, 70, new(450, 500_000, 7), 4, 4, 5);

    private Character? SendPartner(Star star, int science, Outfit outfit, params int[] skills)
    {
        var memory = Globals;
        if (BuyClansman(science, (RaceType)memory.shu_race, outfit, PirateRankType.Rough, skills) is not { } partner)
            return null;

        NoTargetToShip(partner, true);
        ShipFace(partner, memory.shu_face);
        SetName(partner, memory.shu_name);
        ShipJoin(GroupShu, partner);
        TransferShip(partner, star);
        if (shu_respawn == 0 && shu_killed == 0)
            (shu_killed, shu_questions) = (1, 2);
        shu_respawn = 0;
        return partner;
    }

    /// <summary>She takes her ship away, until she is needed again.</summary>
    private void Dismiss(Character partner)
    {
        ShipDestroy(partner);
        shu_respawn = 1;
    }

    private static void FlyTo(Character? ship, Planet? planet) =>
        OrderMove(ship, CoordX(planet), CoordY(planet), absolute: true);

    private void Meet(Character? partner)
    {
        if (partner is null)
            return;

        if (ShipInStar(partner, ShipStar(Player)))
            OrderFollowShip(partner, Player, FollowType.Near, absolute: true);
        else if (!ShipInStar(partner, quest_planet!.star))
            OrderJump(partner, quest_planet.star, absolute: true);
        else
            FlyTo(partner, quest_planet);
    }

    private void Startle(Character? partner)
    {
        if (partner is null)
            return;

        if (GetShipPlanet(partner) != quest_planet)
        {
            OrderLanding(partner, quest_planet!);
            return;
        }

        OrderTakeOff(partner);
        StartlePurser();
    }

    private void Chase(Character? partner)
    {
        if (Purser is not { } purser)
        {
            OrderNone(partner);
            quest_state = Stage.ShotInFlight;
            Ether(Text(401, Name(quest_planet?.star), Name(quest_planet)), quest_planet);
        }
        else if (partner is null || !ShipInNormalSpace(partner))
        {
            return;
        }
        else if (ShipInNormalSpace(purser) && ShipInStar(purser, ShipStar(partner)))
        {
            OrderFollowShip(partner, purser, FollowType.Near, absolute: true);
            ShipSetBad(partner, purser);
        }
        else if (ShipInStar(partner, quest_planet2!.star))
        {
            FlyTo(partner, quest_planet2);
        }
        else
        {
            OrderJump(partner, quest_planet2.star, absolute: true);
        }
    }

    private void Celebrate(Character? partner)
    {
        FlyTo(partner, quest_planet);
        if (partner is not null && !ShipInStar(partner, ShipStar(Player)))
            Dismiss(partner);
    }

    /// <summary>She keeps out of the star with the prison, and comes back to look.</summary>
    private void Withdraw(Character? partner)
    {
        if (partner is null)
            return;

        var (sanatorium, prison) = (quest_planet!.star, quest_planet2!.star);
        if (!ShipInNormalSpace(partner))
            FetchOut(partner);
        else
            OrderJump(partner, ShipInStar(partner, prison) ? sanatorium : prison, absolute: true);
    }

    /// <summary>A little way round the star from the prison.</summary>
    private void WaitByPrison(Character? partner)
    {
        if (partner is null)
            return;

        var (x, y) = (CoordX(quest_planet2), CoordY(quest_planet2));
        OrderMove(partner, x * 94 / 100 + y * 34 / 100, y * 94 / 100 - x * 34 / 100, absolute: true);
        if (!ShipInStar(partner, quest_planet2!.star))
            Dismiss(partner);
    }

    /// <summary>She needs her days inside in one go, and all of them with the guards somewhere else.</summary>
    private void Visit(Character? partner)
    {
        bool isInside = partner is not null && GetShipPlanet(partner) is not null;
        if (partner is null)
        {
            SendPartner(quest_planet2!.star, 70, new(500, 700_000, 10), 5, 5, 6);
            DropPlan();
        }
        else if (!ShipInNormalSpace(Player) || !ShipInStar(Player, quest_planet2!.star))
        {
            if (isInside)
                OrderTakeOff(partner);
            DropPlan();
        }
        else if (!isInside)
        {
            OrderLanding(partner, quest_planet2);
        }
        else if (--shu_counter == 0)
        {
            OrderTakeOff(partner);
            ShipDestroy(Purser);
            quest_state = Stage.ShotInPrison;
            ReleaseGuards();
        }
    }

    private void DropPlan()
    {
        quest_state = Stage.Plan;
        shu_counter = DaysInPrison;
        Ether(Text(104), quest_planet2, isAnew: true);
    }

    private void Leave(Character? partner)
    {
        if (partner is null)
            return;

        if (GetShipPlanet(partner) is not null)
            OrderTakeOff(partner);
        else
            OrderJump(partner, quest_planet!.star, absolute: true);
    }

    /// <summary>Whoever sits in a port for a second day comes back in another ship.</summary>
    private void FetchOut(Character partner)
    {
        if (CurTurn() == small_delay + 1)
        {
            Hide(partner);
            shu_respawn = 1;
        }

        small_delay = CurTurn();
    }
}
