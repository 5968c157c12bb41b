namespace Vexils.Game.Ui.Kit;

/// <summary>Stands in a column at the right, where a hint above or below would cover its neighbours.</summary>
public interface IHintedAtLeft;
