using System.Collections.ObjectModel;
using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Orvane;

// Reading and writing collections without range or key failures.
public static partial class Utility
{
    public static T? TryGetValue<T>(this IReadOnlyList<T>? array, int index) => array == null ? default : array.GetSafe(index);

    public static int GetSafeInt(int[]? array, int idx) => array?.GetClamp(idx) ?? 0;

    public static uint GetSafeInt(uint[]? array, int idx) => array?.GetClamp(idx) ?? 0;

    // Not an extension: the framework has one of this name for read-only dictionaries, and calls would be ambiguous.
    [return: NotNullIfNotNull(nameof(_default))]
    public static V? GetValueOrDefault<K, V>(IDictionary<K, V> dict, K key, V? _default = default) =>
        dict.TryGetValue(key, out var value) ? value : _default;

    public static V? GetValueOrDefaultFromReadOnly<K, V>(this IReadOnlyDictionary<K, V> dict, K key) =>
        dict.GetValueOrDefault(key);

    public static V? Get<K, V>(this EnumDictionary<K, V> map, K key) where K : struct, Enum => GetValueOrDefault(map, key);

    public static V ComputeIfAbsent<K, V>(this IDictionary<K, V> map, K key, Func<K, V>? compute)
    {
        if (map.TryGetValue(key, out var value))
            return value;
        value = compute == null ? default! : compute(key);
        map.Add(key, value);
        return value;
    }

    public static void ValuesForEach<K, V>(this IDictionary<K, V> map, Action<V>? action)
    {
        if (action == null)
            return;
        foreach (var value in map.Values)
            action(value);
    }

    public static ReadOnlyDictionary<K, V> AsReadOnly<K, V>(IDictionary<K, V> map) where K : notnull => new(map);

    public static int IndexOf<T>(this LinkedList<T> list, T item)
    {
        int index = 0;
        foreach (var value in list)
        {
            if (EqualityComparer<T>.Default.Equals(item, value))
                return index;
            index++;
        }
        return -1;
    }

    /// <summary>The first element with the smallest key. Unlike the framework's, it fails on every empty sequence.</summary>
    public static TSource MinBy<TSource>(IEnumerable<TSource> source, Func<TSource, IComparable> projectionToComparable)
    {
        var best = default(TSource);
        var bestKey = default(IComparable);
        foreach (var element in source)
        {
            var key = projectionToComparable(element);
            if (bestKey == null || key.CompareTo(bestKey) < 0)
            {
                best = element;
                bestKey = key;
            }
        }
        return bestKey != null ? best! : throw new InvalidOperationException("Sequence is empty.");
    }

    public static void Swap<T>(ref T lhs, ref T rhs) => (lhs, rhs) = (rhs, lhs);

    public static T[] Clear<T>(this T[] array)
    {
        Array.Clear(array);
        return array;
    }

    /// <param name="length">Negative: up to the end.</param>
    public static T[] SubArray<T>(this T[] data, int index, int length = -1) =>
        length < 0 ? data[index..] : data[index..(index + length)];

    public static string NewBuilder<T1, T2>(this StringBuilder sb, T1 param1, T2 param2) =>
        sb.Clear().Append($"{param1}{param2}").ToString();

    public static T GetOr<T>(T? obj, T _default) where T : class => obj ?? _default;

    /// <summary>Writes nothing: a place for a breakpoint inside an expression.</summary>
    public static T Log<T>(T target, string headText = "") => target;

    /// <summary>The rows of a picture that is stored row by row, last row first.</summary>
    public static int[] ReverseIntArray(int width, int[] framePixels)
    {
        int[] flipped = new int[framePixels.Length];
        int rows = width > 0 ? framePixels.Length / width : 0;
        for (int row = 0; row < rows; row++)
            Array.Copy(framePixels, framePixels.Length - (row + 1) * width, flipped, row * width, width);
        return flipped;
    }
}
