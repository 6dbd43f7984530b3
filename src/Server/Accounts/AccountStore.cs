namespace Orvane.Practice;

/// <summary>All accounts, by the id that the platform gives them.</summary>
sealed class AccountStore(PracticeServer server)
{
    readonly Dictionary<string, Account> accounts = [];

    public IEnumerable<Account> All => accounts.Values;

    public Account? Find(string id) => accounts.GetValueOrDefault(id);

    /// <summary>The platform vouches for accounts, so one that is new here is simply made.</summary>
    public Account Open(string id) => Find(id) ?? Add(new Account { ID = id });

    public Account Add(Account account)
    {
        account.Server = server;
        return accounts[account.ID] = account;
    }
}
