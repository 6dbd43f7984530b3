using System.Runtime;

namespace Orvane;

/// <summary>
/// Keeps the garbage collector away while large tables load. Nearly all that they make is kept, so a collection after every few
/// megabytes would only copy it again and again. Tables that outgrow their room end the pause by themselves.
/// </summary>
static class CollectorPause
{
    const int RoomPerFileByte = 12;
    const long MinRoom = 16 << 20, MaxRoom = 192 << 20;

    static bool IsOn => GCSettings.LatencyMode == GCLatencyMode.NoGCRegion;

    public static void Begin(long fileBytes)
    {
        long room = Math.Min(fileBytes * RoomPerFileByte, MaxRoom);
        if (room >= MinRoom && !IsOn)
            GC.TryStartNoGCRegion(room, lohSize: room / RoomPerFileByte, disallowFullBlockingGC: true);
    }

    /// <summary>Ends the pause by collecting the nodes, which a game that allocates nothing would not come round to.</summary>
    public static void End() =>
        GC.Collect(GC.MaxGeneration, IsOn ? GCCollectionMode.Forced : GCCollectionMode.Optimized, blocking: false);
}
