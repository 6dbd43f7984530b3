using System.Diagnostics.CodeAnalysis;

namespace Orvane;

/// <summary>The short way to a text: <c>"OK".L()</c>.</summary>
public static class LocalizerUtility
{
    /// <summary>A key that has no text shows as itself.</summary>
    public static string L(this string key) => Localizer.Get().Localize(key, key);

    /// <summary>The text with "{0}", "{1}" and so on replaced.</summary>
    public static string L(this string key, params ReadOnlySpan<object?> arguments) => string.Format(key.L(), arguments);

    [return: NotNullIfNotNull(nameof(fallback))]
    public static string? LRaw(this string key, string? fallback = null) => Localizer.Get().Localize(key, fallback);
}
