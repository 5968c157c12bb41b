namespace Vexils.World.Characters.Targets;

public interface ICanLand
{
    bool IsLanded();

    void Land(IHasSpaceport spacePort, int step, bool visible);

    void TakeOff(int step);
}
