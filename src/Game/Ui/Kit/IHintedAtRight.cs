namespace Vexils.Game.Ui.Kit;

/// <summary>Stands in a list at the left, where a hint above or below would cover its neighbours.</summary>
public interface IHintedAtRight;
