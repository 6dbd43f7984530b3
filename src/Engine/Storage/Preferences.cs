using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Orvane.Engine;

/// <summary>
/// Small values that are remembered by key from one run to the next. Without a file they last for this run only.
/// </summary>
public sealed partial class Preferences(string? path = null)
{
    readonly Dictionary<string, string> values = Load(path);
    readonly HashSet<string> changedKeys = [];

    public static Preferences Current => Stage.Current.Preferences;

    public bool Has(string key) => values.ContainsKey(key);

    public string GetText(string key, string otherwise = "") => values.GetValueOrDefault(key, otherwise);

    public int GetInt(string key, int otherwise = 0) =>
        int.TryParse(GetText(key), CultureInfo.InvariantCulture, out int value) ? value : otherwise;

    public void Set(string key, string value)
    {
        if (values.GetValueOrDefault(key) != value)
            changedKeys.Add(key);
        values[key] = value;
    }

    public void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public void Delete(string key)
    {
        if (values.Remove(key))
            changedKeys.Add(key);
    }

    /// <summary>Writes what has changed. The stage does so too when it ends.</summary>
    /// <returns>False when the file could not be written; the values stay, and the next save tries again.</returns>
    public bool Save()
    {
        if (path == null || changedKeys.Count == 0)
            return true;
        try
        {
            // Another program may have saved to the same file since it was read, and what it changed must stay.
            var saved = Read(path, out _) ?? new(values);
            foreach (string key in changedKeys)
            {
                if (values.TryGetValue(key, out string? value))
                    saved[key] = value;
                else
                    saved.Remove(key);
            }

            AtomicFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(saved, Json.Default.DictionaryStringString));
            changedKeys.Clear();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences could not be saved: {error.Message}");
            return false;
        }
    }

    static Dictionary<string, string> Load(string? path)
    {
        var found = Read(path, out string? fault);
        if (fault != null)
            Log.Error($"The preferences in {path} could not be read and start empty: {fault}");
        return found ?? [];
    }

    static Dictionary<string, string>? Read(string? path, out string? fault)
    {
        fault = null;
        try
        {
            return File.Exists(path)
                ? JsonSerializer.Deserialize(File.ReadAllBytes(path), Json.Default.DictionaryStringString)
                : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            fault = error.Message;
            return null;
        }
    }

    [JsonSerializable(typeof(Dictionary<string, string>))]
    [JsonSourceGenerationOptions(WriteIndented = true)]
    sealed partial class Json : JsonSerializerContext;
}
