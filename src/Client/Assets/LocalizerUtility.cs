namespace Orvane;

/// <summary>The short way to a localised text. Not built yet: without a string table every key shows as itself.</summary>
public static class LocalizerUtility
{
    public static string L(this string key, params ReadOnlySpan<object?> args) => key.SFormat(args);
}
