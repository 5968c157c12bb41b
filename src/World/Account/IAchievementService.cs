namespace Vexils.World.Account;

public interface IAchievementService : IService
{
    void Inc(AchievementType achievement) { }
}
