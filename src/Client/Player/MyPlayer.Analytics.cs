namespace Orvane;

// The log of play that is sent at intervals.
public sealed partial class MyPlayer
{
    // Not built yet: analytics.
    public void StartSendVKLog() { }

    public void StopSendVKLog() { }
}
