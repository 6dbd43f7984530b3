using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>The older way to the platform, which answers through listeners instead of actions.</summary>
public sealed class VPAccount
{
    /// <summary>The time is a date.</summary>
    public const int LOCAL_PUSH_TYPE_ON = 0;

    /// <summary>The time is a span from now.</summary>
    public const int LOCAL_PUSH_TYPE_AFTER = 1;

    public const int LOCAL_PUSH_TYPE_NOW = 2;

    public static VPAccount Instance { get; } = new();

    public void pushInit(IVPRecvNotificationListener listener, string senderId) =>
        pushInit(listener, null, skip: false, senderId);

    /// <param name="init">Learns how the start of the push service went.</param>
    public void pushInit(IVPRecvNotificationListener listener, Action<int>? init, bool skip, string senderId) =>
        Kivo.Instance.PushInit(listener.OnRecvNotification, null, null, init, skip, senderId);

    public void SetPushPolicy(VKPPushPolicies policies, IVPListener listener) => Kivo.Instance.SetPushPolicy(
        policies, result => listener.OnResult(new(result.requestTag, result.errorCode, result.resultJson)));

    public void ShowWeb(string title, string url) => Kivo.Instance.ShowWeb(new(url, title), null);
}

public interface IVPRecvNotificationListener
{
    void OnRecvNotification(JsonNode node);
}

public interface IVPListener
{
    void OnResult(VPResult result);
}

public sealed record VPResult(int requestTag, int errorCode, JsonNode? resultJson);
