/*
 * Answers an index outside the list with a fallback, the nearest entry or no write at all, so the
 * -1 of a failed search can be passed straight in.
 */
using System.Diagnostics.CodeAnalysis;

namespace Orvane;

/// <summary>Reads and writes lists without range failures.</summary>
public static class ListExtensions
{
    [return: NotNullIfNotNull(nameof(_default))]
    public static T? GetSafe<T>(this IReadOnlyList<T> lst, int index, T? _default = default) =>
        index >= 0 && index < lst.Count ? lst[index] : _default;

    /// <summary>
    /// With three entries, index 7 reads entry 2 and -1 reads entry 0.
    /// </summary>
    [return: NotNullIfNotNull(nameof(_default))]
    public static T? GetClamp<T>(this IReadOnlyList<T> lst, int index, T? _default = default) =>
        lst.Count == 0 ? _default : lst[Math.Clamp(index, 0, lst.Count - 1)];

    public static void SetSafe<T>(this IList<T> lst, int index, T value)
    {
        if (index >= 0 && index < lst.Count)
            lst[index] = value;
    }
}
