namespace Orvane;

// Performances that the server announces.
public sealed partial class Scene_Game
{
    /// <summary>No song is longer, so a message that lies further from its start makes no sense.</summary>
    const float LongestPerformanceSeconds = 5 * 60;

    public readonly InstrumentManager instrumentManager = null!;

    [OnPacket]
    void Perform(PlayInstrument order)
    {
        if (!float.IsFinite(order.time) || Math.Abs(order.time) > LongestPerformanceSeconds)
            return;
        if (order.stopOthers)
            instrumentManager.StopAll();

        var player = GetUnitByID(order.unitID)?.GetInstrument(createIfNotExist: true);
        if (string.IsNullOrEmpty(order.mml))
            player?.Stop();
        else
            player?.Play(order.mml, order.time);
    }
}
