namespace Orvane.Practice;

/// <summary>Every character of the world, online or not, bots included.</summary>
sealed class CharacterDirectory(PracticeServer server)
{
    readonly Dictionary<long, Character> characters = [];

    public IReadOnlyCollection<Character> All => characters.Values;

    public Character? Find(long id) => characters.GetValueOrDefault(id);

    /// <summary>Names are unique whatever their case.</summary>
    public Character? Find(string name) =>
        characters.Values.FirstOrDefault(character => character.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>The name itself unless somebody has it, else with the first number that makes it free.</summary>
    public string FreeNameLike(string name)
    {
        string free = name;
        for (int suffix = 2; Find(free) != null; suffix++)
            free = $"{name}{suffix}";
        return free;
    }

    /// <summary>Makes a character in the slot that the signup names, which must be free.</summary>
    public Character Create(Account account, Signup signup)
    {
        var character = CharacterMaker.Make(server, signup);
        Add(character, account, signup.slot);
        character.RefreshStats();
        server.RunHooks<OnCharacterCreatedAttribute>(character);
        return character;
    }

    /// <summary>Takes in a character from the save.</summary>
    /// <exception cref="InvalidDataException">The server could not work with it.</exception>
    public void Restore(Character character, Account account, int slot)
    {
        if (!character.IsComplete || slot is < 0 or >= Account.OpenSlots)
            throw new InvalidDataException("Its record is incomplete.");
        if (Find(character.ID) != null)
            throw new InvalidDataException("Another character has its id.");
        Add(character, account, slot);
    }

    [OnWorldStart(Order = 500), Every(1)]
    static void DeleteThoseDue(PracticeServer server)
    {
        foreach (var character in server.Characters.All.Where(one => one.DeleteAt > 0 && one.DeleteAt <= server.Now).ToList())
        {
            server.RunHooks<OnCharacterDeletedAttribute>(character);
            character.Account.Slots[Array.IndexOf(character.Account.Slots, character)] = null;
            server.Characters.characters.Remove(character.ID);
        }
    }

    void Add(Character character, Account account, int slot)
    {
        character.Account = account;
        account.Slots[slot] = character;
        characters[character.ID] = character;
    }
}
