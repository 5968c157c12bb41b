namespace Vexils.World.Account;

public sealed class AccountService : IAccountService
{
    private AccountInfo accountInfo = new();

    public bool Modified => accountInfo.Modified;

    public AccountInfo GetAccountInfo() => accountInfo;

    public void Saved() => accountInfo.Modified = false;

    public void Serialize(SaveArchive archive)
    {
        archive.VersionNumber();

        // Read into a fresh record, so that a damaged section leaves the old one whole.
        var latest = accountInfo;
        accountInfo = archive.Optional(archive.IsReading ? null : accountInfo) ?? accountInfo;
        if (archive.IsReading)
            accountInfo.CatchUpWith(latest);
    }
}
