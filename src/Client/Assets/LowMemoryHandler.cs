namespace Orvane;

/// <summary>
/// Keeps alive the art that records hold only weakly. A desktop reports no shortage of memory, so the list is emptied
/// whenever a map has finished loading.
/// </summary>
public static class LowMemoryHandler
{
    static readonly List<object> objects = [];

    public static void AddObject(object asset) => objects.Add(asset);

    public static void Cleanup() => objects.Clear();
}
