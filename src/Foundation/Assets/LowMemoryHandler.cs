namespace Orvane;

/// <summary>Keeps alive the art that records hold only weakly, until a map has finished loading or memory runs short.</summary>
public static class LowMemoryHandler
{
    /// <summary>Less than this since the last time is not worth a stop.</summary>
    const long MinWorthGivingBack = 8 << 20;

    static readonly List<object> objects = [];
    static long allocatedBefore;

    /// <summary>Starts to watch the memory, once for a stage.</summary>
    public static void Init() => Stage.Local<Watch>();

    public static void AddObject(object asset) => objects.Add(asset);

    public static void Cleanup() => objects.Clear();

    /// <summary>For the moment after a load, while the screen is still dark. A stage that draws nothing loads little.</summary>
    public static void GiveBack()
    {
        if (Stage.Current.Renderer == null || GC.GetTotalAllocatedBytes() - allocatedBefore < MinWorthGivingBack)
            return;
        ProcessMemory.GiveBack();
        allocatedBefore = GC.GetTotalAllocatedBytes();
    }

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
