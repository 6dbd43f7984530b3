using System.Reflection;
using System.Text;

namespace Orvane;

/// <summary>
/// Keeps the fields of a settings object as one preference: lines of "name=value", compressed, in Base64. The text names no
/// types, and a field that it does not give, or gives wrongly, keeps its default.
/// </summary>
static class SettingsStore
{
    const int LongestFieldList = 64 << 10;

    /// <summary>Null when nothing is stored under the key, or nothing that can be read.</summary>
    public static T? Load<T>(string key) where T : class, new()
    {
        if (ReadLines(Preferences.Current.GetText(key)) is not { } lines)
            return null;

        var settings = new T();
        var fields = FieldsOf<T>().ToDictionary(field => field.Name);
        foreach (string line in lines)
        {
            if (line.Split('=') is [var name, var text] && fields.TryGetValue(name, out var field))
                field.SetValue(settings, Parse(text, field.GetValue(settings)));
        }
        return settings;
    }

    /// <summary>The preferences log a failure to write; the settings in memory stay as they are.</summary>
    public static void Save<T>(string key, T settings)
    {
        var lines = FieldsOf<T>().Select(field => $"{field.Name}={ValueGrammar.Print(field.GetValue(settings))}");
        Preferences.Current.Set(key, Convert.ToBase64String(Utility.Compress(Encoding.UTF8.GetBytes(string.Join('\n', lines)))));
        Preferences.Current.Save();
    }

    static FieldInfo[] FieldsOf<T>() => typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);

    static string[]? ReadLines(string stored)
    {
        if (stored.Length == 0)
            return null;
        try
        {
            return Encoding.UTF8.GetString(Utility.Decompress(Convert.FromBase64String(stored), LongestFieldList)).Split('\n');
        }
        catch (Exception error) when (error is FormatException or InvalidDataException or IOException)
        {
            return null;
        }
    }

    static object Parse(string text, object? fallback) => fallback switch
    {
        bool flag => ValueGrammar.ParseOr(text, flag),
        int number => ValueGrammar.ParseOr(text, number),
        float real => ValueGrammar.ParseOr(text, real),
        ScreenOrientation orientation => ValueGrammar.ParseOr(text, orientation),
        _ => throw new NotSupportedException($"A {fallback?.GetType().Name} cannot be a stored setting."),
    };
}
