using System.Collections;

namespace Orvane;

// Sends a line to the lobby's debug log. Nothing sends by itself: a developer adds HandleLogThreaded to Log.Written.
public sealed partial class Scene_Game
{
    /// <summary>Passes on errors, from any thread, but for those that say nothing about the game.</summary>
    public void HandleLogThreaded(string message, string stackTrace, LogLevel type)
    {
        bool isNoise = message.StartsWith("Releasing", StringComparison.Ordinal) || message.Contains(nameof(DllNotFoundException));
        if (type == LogLevel.Error && !isNoise)
            Loom.QueueOnMainThread(() => this.OrNull()?.SendDebugLog($"{message}\n{stackTrace}"));
    }

    public void SendDebugLog(string msg) => StartRoutine(co_SendDebugLog(msg));

    /// <summary>The address names the account, so it goes only where nobody can read along.</summary>
    public static IEnumerator co_SendDebugLog(string msg)
    {
        string tagged = $"{msg} [{Environment.OSVersion.Platform} live {CurrentBundleVersion.version}]";
        string path = Config.DebugLogPath(Shell.GetSNSID(), Shell.MyPlayer?.gs_tplayer?.id ?? -1, tagged);
        if (Config.IsConfidential(Config.webURL))
            yield return HttpExchange.Get(Config.webURL + path.Replace("%", "")).Wait();
    }
}
