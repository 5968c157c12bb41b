namespace Vexils.World.Intro.Cast;

/// <summary>The captain, who has no name yet and no face.</summary>
public sealed class PlayerSpawn : NormalSpawn
{
    protected override Character CreateActor(Star star)
    {
        var player = Enter(GameController.Instance.player!, star);
        player.propAvatar = player.GetNoVideoSignalAvatar();
        player.inWarp = false;
        return player;
    }
}
