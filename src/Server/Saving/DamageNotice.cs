namespace Orvane.Practice;

/// <summary>What was wrong with a save, from mild to grave. Each has a text, "Save_" and its name.</summary>
enum SaveDamage { None, RolledBack, SetAside, Salvaged }

/// <summary>Tells every account once that the save was damaged. It is saved itself, since the player may quit unwarned.</summary>
sealed class DamageNotice() : WorldState("damage-notice")
{
    /// <summary>Whoever comes later than this is taken for a newcomer, who has lost nothing.</summary>
    const double ShownFor = 30 * TimeSpan.SecondsPerDay;

    public SaveDamage Damage { get; private set; }

    public double Until { get; private set; }

    public HashSet<string> ToldAccounts { get; } = [];

    public void Post(SaveDamage damage, double now)
    {
        Damage = damage;
        Until = now + ShownFor;
        ToldAccounts.Clear();
    }

    /// <summary>The key of the text that the account has yet to see, if any.</summary>
    public string? Take(Account account, double now) => now < Until && ToldAccounts.Add(account.ID) ? $"Save_{Damage}" : null;
}
