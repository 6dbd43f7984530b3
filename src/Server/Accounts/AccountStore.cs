namespace Orvane.Practice;

/// <summary>
/// All accounts. They are written out every few seconds if they differ, so nobody has to say that they changed one.
/// </summary>
sealed class AccountStore(SaveFile? file)
{
    public const double SaveInterval = 2;

    readonly SavedWorld saved = file?.Load() ?? new SavedWorld();
    double nextSaveAt;

    public int CharacterCount => Characters.Count();

    IEnumerable<Character> Characters => saved.Accounts.Values.SelectMany(account => account.Characters);

    public Account? Find(string id) => saved.Accounts.GetValueOrDefault(id);

    /// <summary>The platform vouches for accounts, so one that is new here is simply made.</summary>
    public Account Open(string id) => Find(id) ?? (saved.Accounts[id] = new Account { ID = id });

    public bool IsTaken(string name) =>
        Characters.Any(character => character.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>For characters and items. No number is given twice, not even after a deletion.</summary>
    public long NextID() => ++saved.LastID;

    /// <summary>Carries out the deletions that are due, and saves.</summary>
    public void Maintain(double now)
    {
        if (now < nextSaveAt)
            return;

        nextSaveAt = now + SaveInterval;
        foreach (var slots in saved.Accounts.Values.Select(account => account.Slots))
        {
            for (int slot = 0; slot < slots.Length; slot++)
            {
                if (slots[slot]?.DeleteAt is > 0 and var due && due <= now)
                    slots[slot] = null;
            }
        }
        Save();
    }

    public void Save() => file?.Save(saved);
}
