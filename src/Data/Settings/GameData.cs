namespace Orvane;

/// <summary>
/// The game's named settings: rules, limits, prices and tab layouts that designers keep in one data file.
/// The getters hand out the stored object itself, which callers only read; a missing key gives an empty one.
/// </summary>
public sealed partial class GameData
{
    readonly Dictionary<string, object> scalars = [];
    readonly Dictionary<string, int[]> intArrays = [];
    readonly Dictionary<string, float[]> floatArrays = [];
    readonly Dictionary<string, long[]> longArrays = [];
    readonly Dictionary<string, string[]> stringArrays = [];
    readonly Dictionary<string, OrderedDictionary<string, string?>> dicts = [];
    readonly Dictionary<string, OrderedDictionary<string, int[]>> intArrayDicts = [];
    readonly Dictionary<long, List<PackItem>> packs = [];
    readonly Dictionary<string, List<RangeIntItem>> intRanges = [];
    readonly Dictionary<string, List<RangeFloatItem>> floatRanges = [];

    /// <summary>
    /// The value only if it was declared with exactly this kind: an "Int" entry read as a long gives the fallback.
    /// </summary>
    public T GetScalar<T>(string key, T fallback) => scalars.GetValueOrDefault(key) is T value ? value : fallback;

    public int[] GetIntArray(string key) => intArrays.GetValueOrDefault(key) ?? [];

    public float[] GetFloatArray(string key) => floatArrays.GetValueOrDefault(key) ?? [];

    public long[] GetLongArray(string key) => longArrays.GetValueOrDefault(key) ?? [];

    public string[] GetStringArray(string key) => stringArrays.GetValueOrDefault(key) ?? [];

    /// <summary>The items in the order in which their keys first appear in the file.</summary>
    public OrderedDictionary<string, string?> GetDict(string key) => dicts.GetValueOrDefault(key) ?? [];

    public OrderedDictionary<string, int[]> GetIntArrayDict(string key) => intArrayDicts.GetValueOrDefault(key) ?? [];

    public List<PackItem> GetPackItems(long packId) => packs.GetValueOrDefault(packId) ?? [];

    public List<RangeIntItem> GetRangeIntArray(string key) => intRanges.GetValueOrDefault(key) ?? [];

    public List<RangeFloatItem> GetRangeFloatArray(string key) => floatRanges.GetValueOrDefault(key) ?? [];
}
