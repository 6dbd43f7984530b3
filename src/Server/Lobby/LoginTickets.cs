using System.Security.Cryptography;

namespace Orvane.Practice;

/// <summary>The login tickets that are out: one for each account, good for one login.</summary>
sealed class LoginTickets
{
    const int SerialLength = 24;

    readonly Dictionary<string, Ticket> byAccount = [];

    public Ticket Issue(string account, int ahead, double now) =>
        byAccount[account] = new Ticket(RandomNumberGenerator.GetHexString(SerialLength), now + ahead);

    public Ticket? Find(string id) => byAccount.Values.FirstOrDefault(ticket => ticket.ID == id);

    /// <summary>Takes the ticket back, if it is this account's and its turn has come.</summary>
    public bool Redeem(string id, string account, double now) =>
        byAccount.TryGetValue(account, out var ticket) && ticket.ID == id && ticket.Ahead(now) == 0 && byAccount.Remove(account);
}

/// <summary>A place in the login queue, which moves up by one every second.</summary>
sealed record Ticket(string ID, double AdmittedAt)
{
    public int Ahead(double now) => (int)Math.Max(0, Math.Ceiling(AdmittedAt - now));
}
