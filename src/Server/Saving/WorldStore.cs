using System.Buffers;
using System.Globalization;
using System.Text.Json;

namespace Orvane.Practice;

/// <summary>
/// Loads the world and writes it out twice a second if it differs, so nobody has to say that they changed something.
/// </summary>
sealed class WorldStore(PracticeServer server, SaveFile? file)
{
    public const double SaveInterval = 0.5;

    const string SectionPrefix = "world/";

    /// <summary>Entries of a kind that this build does not know, and those that it has set aside.</summary>
    readonly Dictionary<string, JsonElement> kept = [];

    readonly HashSet<string> unwritable = [];

    /// <summary>Who knows that nothing can be saved at present.</summary>
    readonly HashSet<Player> warned = [];

    readonly ArrayBufferWriter<byte> scratch = new();
    Snapshot last = new();
    Task<bool> writing = Task.FromResult(true);
    double nextSaveAt;

    public long LastID { get; set; }

    public Sections Sections { get; } = [];

    /// <exception cref="IOException">The file cannot be read.</exception>
    public void Load()
    {
        if (file == null)
            return;

        last = file.Load(out var damage);
        LastID = last.LastID;
        foreach (var (key, value) in last.Entries.OrderBy(entry => entry.Key, StringComparer.Ordinal))
        {
            var json = JsonElement.Parse(value);
            try
            {
                Restore(key, json);
            }
            catch (InvalidDataException error)
            {
                kept[$"damaged/{++LastID}/{key}"] = json;
                damage = damage > SaveDamage.SetAside ? damage : SaveDamage.SetAside;
                server.Options.Log($"The saved {key} cannot be used and was set aside. {error.Message}");
            }
        }

        if (damage != SaveDamage.None)
        {
            server.State<DamageNotice>().Post(damage, server.Now);
            SaveNow();
        }
    }

    /// <summary>The disk is waited for on another thread, unless a test drives the server.</summary>
    public void SaveIfDue()
    {
        if (file == null || server.RealNow < nextSaveAt || !writing.IsCompleted)
            return;

        nextSaveAt = server.RealNow + SaveInterval;
        if (writing.Result)
            warned.Clear();
        else
            WarnPlayers();
        if (server.Options.IsDrivenByHand)
            SaveNow();
        else if (TakeChanges() is { } snapshot)
            writing = Task.Run(() => file.TrySave(snapshot));
    }

    public void SaveNow()
    {
        if (file != null && TakeChanges() is { } snapshot)
            writing = Task.FromResult(file.TrySave(snapshot));
    }

    void WarnPlayers()
    {
        foreach (var player in server.World.Players.Where(player => player.HasLoaded && !player.Session.IsBot && warned.Add(player)))
            player.Send(new Alert { type = AlertType.NORMAL, text = player.Translate("Save_Failing") });
    }

    /// <summary>Accounts sort before their characters.</summary>
    void Restore(string key, JsonElement json)
    {
        switch (key.Split('/', 2))
        {
            case ["account", _]:
                server.Accounts.Add(SaveFormat.Read<Account>(json));
                break;
            case ["character", var place] when place.Split('/', 2) is [var number, var accountID]
                && int.TryParse(number, CultureInfo.InvariantCulture, out int slot):
                server.Characters.Restore(SaveFormat.Read<Character>(json), server.Accounts.Open(accountID), slot);
                break;
            case ["world", var section]:
                Sections[section] = json;
                break;
            default:
                kept[key] = json;
                break;
        }
    }

    IEnumerable<(string Key, object Value)> Contents()
    {
        foreach (var account in server.Accounts.All)
        {
            yield return (Snapshot.AccountKey(account.ID), account);
            foreach (var (slot, character) in account.Slots.Index())
            {
                if (character != null)
                    yield return (Snapshot.CharacterKey(account.ID, slot), character);
            }
        }
        foreach (var (name, section) in Sections)
            yield return (SectionPrefix + name, section);
        foreach (var (key, json) in kept)
            yield return (key, json);
    }

    /// <summary>Null when the disk has it all. Waits for a write that is under way.</summary>
    Snapshot? TakeChanges()
    {
        var snapshot = new Snapshot { LastID = LastID };
        bool differs = !writing.Result || LastID != last.LastID;
        foreach (var (key, value) in Contents())
        {
            byte[]? before = last.Entries.GetValueOrDefault(key);
            if (Encode(key, value, before) is { } bytes)
                snapshot.Entries[key] = bytes;
            differs |= snapshot.Entries.GetValueOrDefault(key) != before;
        }
        if (!differs && snapshot.Entries.Count == last.Entries.Count)
            return null;
        last = snapshot;
        return snapshot;
    }

    /// <summary>Gives <paramref name="before"/> if nothing changed, and also on a fault, so that the rest is saved.</summary>
    byte[]? Encode(string key, object value, byte[]? before)
    {
        try
        {
            scratch.ResetWrittenCount();
            using var writer = new Utf8JsonWriter(scratch);
            JsonSerializer.Serialize(writer, value, SaveFormat.Options);
            return scratch.WrittenSpan.SequenceEqual(before) ? before : scratch.WrittenSpan.ToArray();
        }
        catch (Exception error)
        {
            if (unwritable.Add(key))
                server.ReportFault($"Saving {key}", error);
            return before;
        }
    }
}
