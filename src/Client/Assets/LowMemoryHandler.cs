namespace Orvane;

/// <summary>Keeps alive the art that records hold only weakly, until a map has finished loading or memory runs short.</summary>
public static class LowMemoryHandler
{
    static readonly List<object> objects = [];

    /// <summary>Starts to watch the memory, once for a stage.</summary>
    public static void Init() => Stage.Local<Watch>();

    public static void AddObject(object asset) => objects.Add(asset);

    public static void Cleanup() => objects.Clear();

    /// <summary>A desktop sends no warning, but every full collection measures how much of its memory is in use.</summary>
    sealed class Watch
    {
        int fullCollections = GC.CollectionCount(GC.MaxGeneration);

        public Watch() => Stage.Current.Each(FramePhase.End, Check);

        void Check()
        {
            if (fullCollections == GC.CollectionCount(GC.MaxGeneration))
                return;

            fullCollections = GC.CollectionCount(GC.MaxGeneration);
            var memory = GC.GetGCMemoryInfo();
            if (memory.MemoryLoadBytes >= memory.HighMemoryLoadThresholdBytes)
                Cleanup();
        }
    }
}
