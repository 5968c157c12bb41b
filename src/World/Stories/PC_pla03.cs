/*
 * Starts a text quest for the ruler and brings its result back, with quest_status marking each
 * step. An answer sets it to Taken if the quest starts, NextDay replaces that with Done or Failed
 * from the global status, and Speak then opens the closing talk at the ruler. There Open picks the
 * message for the result and sets Told, after which it shows no message any more.
 */
namespace Vexils.World.Stories;

/// <summary>The ruler has a task that would be a quest in text. The game has none, so it is never begun.</summary>
public sealed class PC_pla03 : Errand
{
    private const int Told = 4;

    /// <summary>0, then as the chapter knows it, and <see cref="Told"/> in the end.</summary>
    private int quest_status;

    public PC_pla03()
        : base(nameof(PC_pla03))
    {
        State("StateNew");
        Talk("DialogPlanet", Open);

        Says(0, () => Say(Text(64, Player.Name), 0, 1));
        Says(1, () => Say(Text(72, Player.Name), 2));
        Says(2, () => Say(Text(73, Player.Name), 3));

        // Any result but 1 leaves the status at 0, as if the task had not been taken.
        TakeLeave(0, text: 67, () => quest_status = StartTextQuest("61") == 1 ? Taken : 0);
        TakeLeave(1, text: 68);
        TakeLeave(2, text: 69);
        TakeLeave(3, text: 56);
    }

    protected override bool IsTaken => quest_status != 0;

    protected override IEnumerable<int> Numbers => NumbersOfPlanet;

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Unused("counter");
        archive.Dropped<int>(lastVersion: 2);
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("DialogPlanet", "EndState");
        archive.Value(ref GroupNew);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref PlanetNew);
        archive.Value(ref quest_status);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref StarNew);
    }

    protected override void Speak()
    {
        if (IsAtRuler && quest_status is Done or Failed)
            TakeWord("DialogPlanet");
    }

    protected override void NextDay()
    {
        // On a day of takeoff only ShipOut runs; a result waits in the global status for a later
        // day.
        if (ShipIsTakeoff(Player))
        {
            ShipOut(Player);
        }
        else if (quest_status == Taken && Globals.GQuestStatus is Done or Failed)
        {
            (quest_status, Globals.GQuestStatus) = (Globals.GQuestStatus, 0);
            // quest_status already holds the result here, so only a quest that was done raises the
            // counter, by 1.
            Globals.khan_counter += quest_status == Done ? 1 : 0;
            Report(quest_status);
            GotoGov(1);
        }
    }

    private void Open()
    {
        if (quest_status is Done or Failed)
        {
            // Read before the status becomes Told, because both the letter and the message depend
            // on it.
            bool isDone = quest_status == Done;
            quest_status = Told;
            ShipOut(Player);
            Ether(Text(isDone ? 71 : 70, Name(PlanetNew)), PlanetNew);
            DChange(isDone ? 1 : 2);
        }
        else if (quest_status == 0)
        {
            DChange(0);
        }
    }
}
