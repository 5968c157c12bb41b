namespace Vexils.Game.Ui.Journal;

/// <summary>The journal's tabs, from top to bottom.</summary>
public enum JournalStates { Quests, News, Dialogues, Research }
