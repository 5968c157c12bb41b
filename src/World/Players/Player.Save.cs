/*
 * Writes and reads the player's state through one sequence of archive calls: fields go in by
 * reference, so the same lines serve both directions. That sequence is the save format, so calls
 * must not be reordered. Later fields depend on the archive's version, and PostProcess derives the
 * chosen prey from the order and flag stored here.
 */
namespace Vexils.World.Players;

public sealed partial class Player
{
    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref debt);
        archive.Value(ref debtDate);
        archive.Value(ref debtCount);
        archive.Value(ref deposit);
        archive.Value(ref depositPercent);
        archive.Value(ref depositDay);
        archive.Value(ref depositDate);
        archive.Value(ref depositSum);
        archive.Value(ref medicalInsurance);
        archive.Value(ref pirateClanReal);
        archive.Value(ref autoStartNextDay);
        archive.Value(ref autoAttackStarted);
        archive.Value(ref PirateLicense);
        archive.Value(ref PiratePoints);
        archive.Value(ref PirateNewPoints);
        isInInteraction = archive.RawFlag(isInInteraction);
        archive.Value(ref activeInteractions);
        archive.Values(ref ExpPoints);
        archive.Refs(ref explorerList);
        archive.Block(ref InvestmentDay);
        archive.Block(ref ignoreActors);
        archive.OwnedList(ref notAnswered);
        archive.Values(ref ProgrammsInWB);
        archive.Value(ref immunity);
        archive.Owned(ref order);
        archive.Optionals(ref attackMarks);
        archive.Optionals(ref pickUpMarks);
        // In an older archive the value is absent, so the read is skipped, the field keeps its
        // initial value and the following reads stay aligned.
        if (archive.Version >= 16)
            archive.Value(ref premiumOverdriveActive);

        // Three cases: references from Version_ExactResume on, an owned stack from 51 up to that,
        // and no route at all below 51.
        if (archive.Version >= SerializationSettings.Version_ExactResume)
            archive.Refs(starRoute);
        else if (archive.Version >= 51)
            archive.OwnedStack(starRoute);

        if (archive.Version >= 53)
            archive.Value(ref jammerProgramgetCount);

        if (archive.Version >= 54)
            archive.Value(ref TimeToStartNewVideo);

        if (archive.Version >= SerializationSettings.Version_ExactResume)
        {
            archive.Value(ref takeOff);
            archive.Value(ref platinum);
        }

        if (archive.Version >= 56)
            archive.Value(ref nextCubitDay);
        if (archive.Version >= 57)
            archive.Value(ref lastCallDay);
        // Below 58 the goal stays unset; TakeGoalFromRoute can supply it from the route's last
        // star.
        if (archive.Version >= 58)
            archive.Ref(ref goal);
        if (archive.Version >= 60)
            archive.Ref(ref goalInStar);
        if (archive.Version >= 61)
        {
            WhyStopped = archive.Text(WhyStopped);
            archive.Values(ref skillViewed);
        }
    }

    public override void PostProcess(SaveArchive archive)
    {
        // Without the automatic attack flag the prey is null, even when the order has a target.
        chosenPrey = autoAttackStarted ? order.OrderObject as ITargetObject : null;
        NoteFreeStops();
    }
}
