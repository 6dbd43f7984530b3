using System.Diagnostics.CodeAnalysis;

namespace Orvane;

/// <summary>The short way to a text: <c>"OK".L()</c>.</summary>
public static class LocalizerUtility
{
    /// <summary>Told of each key that had to show as itself, on the thread that asked.</summary>
    public static event Action<string>? KeyMissed;

    /// <summary>A key that has no text shows as itself.</summary>
    public static string L(this string key)
    {
        string? text = key.LRaw();
        if (text == null)
            KeyMissed?.Invoke(key);
        return text ?? key;
    }

    /// <summary>The text with "{0}", "{1}" and so on replaced.</summary>
    public static string L(this string key, params ReadOnlySpan<object?> arguments) =>
        KoreanParticles.Settle(string.Format(key.L(), arguments));

    [return: NotNullIfNotNull(nameof(fallback))]
    public static string? LRaw(this string key, string? fallback = null) => DataSet.Current.Source.Find(key) ?? fallback;
}
