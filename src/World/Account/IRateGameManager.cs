namespace Vexils.World.Account;

/// <summary>The survey that asks how the player likes the game. It has a section of its own in the save file.</summary>
public interface IRateGameManager : IService, ISaveSectionOwner;
