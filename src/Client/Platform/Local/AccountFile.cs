using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Orvane;

/// <summary>
/// The file of an account on this device. The serial in it is the only way to the account's characters, so it is kept twice,
/// and a damaged file is put aside and repaired instead of being replaced by a new one.
/// </summary>
sealed partial class AccountFile
{
    public const string SerialKey = "LOCAL_ACCOUNT_SERIAL";

    readonly string path;
    string? warning;

    public AccountFile(string path)
    {
        this.path = path;
        string? text = TryRead(path);
        bool isDamaged = text == null ? File.Exists(path) : !IsSound(text);
        if (isDamaged)
            PutAside();

        Store = new Preferences(path);
        if (!isDamaged)
            return;

        string? serial = SerialIn(TryRead(Spare)) ?? SerialIn(text);
        warning = serial == null ? "Platform_Account_Lost" : "Platform_Account_Recovered";
        if (serial != null)
            Store.Set(SerialKey, serial);
        Store.Save();
    }

    public Preferences Store { get; }

    string Spare => path + ".spare";

    [GeneratedRegex(SerialKey + @"""\s*:\s*""([0-9]{12})(?![0-9])")]
    private static partial Regex SerialEntry { get; }

    /// <summary>The key of what the player has yet to be told about damage, if anything.</summary>
    public string? TakeWarning() => Interlocked.Exchange(ref warning, null);

    /// <summary>Brings the second copy of the serial up to date, or removes it with the account.</summary>
    public void SaveSpare()
    {
        string serial = Store.GetText(SerialKey);
        try
        {
            if (serial.Length == 0 && File.Exists(Spare))
                File.Delete(Spare);
            else if (serial.Length > 0 && SerialIn(TryRead(Spare)) != serial)
                AtomicFile.Write(Spare, Encoding.UTF8.GetBytes($"{{\"{SerialKey}\": \"{serial}\"}}\n"));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Info($"The account's spare file could not be written: {error.Message}");
        }
    }

    static string? SerialIn(string? text) =>
        SerialEntry.Match(text ?? "") is { Success: true } found ? found.Groups[1].Value : null;

    static string? TryRead(string file)
    {
        try
        {
            return File.Exists(file) ? File.ReadAllText(file) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>It parses, and it has not lost its serial.</summary>
    bool IsSound(string text)
    {
        try
        {
            using var json = JsonDocument.Parse(text);
            return json.RootElement is { ValueKind: JsonValueKind.Object } root
                && root.EnumerateObject().All(entry => entry.Value.ValueKind == JsonValueKind.String)
                && (SerialIn(text) != null || !File.Exists(Spare));
        }
        catch (JsonException)
        {
            return false;
        }
    }

    void PutAside()
    {
        string aside = $"{path}.damaged-{Path.GetRandomFileName()}";
        try
        {
            File.Move(path, aside);
            Log.Info($"{path} is damaged and was put aside as {aside}.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} is damaged and could not be put aside: {error.Message}");
        }
    }
}
