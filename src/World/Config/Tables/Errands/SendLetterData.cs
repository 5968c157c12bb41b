namespace Vexils.World.Config.Tables.Errands;

/// <summary>A delivery; its name is that of the useless item to deliver. An empty list sets no condition.</summary>
public sealed class SendLetterData
{
    public string SysName = "";
    public int BlockNum;
    public string[] GovernmentAward = [];
    public RaceType[] PlayerRace = [];
    public StatusType[] Status = [];
    public RaceType[] FromRace = [];
    public TalkYesNoAny OnlyPirateFrom;
    public RaceType[] ToRace = [];
    public TalkYesNoAny OnlyPirateTo;
}
