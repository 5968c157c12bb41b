namespace Vexils.Game.Contexts;

/// <summary>One place in which the player can be: its scene, its menus, and what it does in each frame.</summary>
public interface IGameContext
{
    void OnLoad();

    void OnUnload();

    /// <summary>The curtain is lifting.</summary>
    void OnShown() { }

    void Tick() { }
}
