namespace Vexils.World.Account;

public interface IAccountService : IService, ISaveSectionOwner
{
    AccountInfo GetAccountInfo();
}
