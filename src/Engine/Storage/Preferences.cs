using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Orvane.Engine;

/// <summary>Small values that are remembered by key from one run to the next. Without a file they last for this run only.</summary>
public sealed partial class Preferences(string? path = null)
{
    readonly Dictionary<string, string> values = Read(path);
    bool isChanged;

    public static Preferences Current => Stage.Current.Preferences;

    public bool Has(string key) => values.ContainsKey(key);

    public string GetText(string key, string otherwise = "") => values.GetValueOrDefault(key, otherwise);

    public int GetInt(string key, int otherwise = 0) =>
        int.TryParse(GetText(key), CultureInfo.InvariantCulture, out int value) ? value : otherwise;

    public void Set(string key, string value)
    {
        isChanged |= values.GetValueOrDefault(key) != value;
        values[key] = value;
    }

    public void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public void Delete(string key) => isChanged |= values.Remove(key);

    /// <summary>Writes what has changed. The stage does so too when it ends.</summary>
    /// <returns>False when the file could not be written; the values stay, and the next save tries again.</returns>
    public bool Save()
    {
        if (path is null || !isChanged)
            return true;
        try
        {
            AtomicFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(values, Json.Default.DictionaryStringString));
            isChanged = false;
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences could not be saved: {error.Message}");
            return false;
        }
    }

    static Dictionary<string, string> Read(string? path)
    {
        try
        {
            return File.Exists(path) ? JsonSerializer.Deserialize(File.ReadAllBytes(path), Json.Default.DictionaryStringString) ?? [] : [];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Error($"The preferences in {path} could not be read and start anew: {error.Message}");
            return [];
        }
    }

    [JsonSerializable(typeof(Dictionary<string, string>))]
    [JsonSourceGenerationOptions(WriteIndented = true)]
    sealed partial class Json : JsonSerializerContext;
}
