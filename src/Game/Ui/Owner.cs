namespace Vexils.Game.Ui;

/// <summary>Whoever can fly a flag: five races, three machines, the pirates' clan, and the player.</summary>
public enum Owner { Dirud, Duvivu, People, Zur, Vize, Ravuvu, Zodire, Ruvaru, Clan, You }
