using System.Text.Json.Nodes;

namespace Orvane;

// Notices that reach the player outside the game, on a platform that has them.
public sealed partial class PlatformManager : IVPRecvNotificationListener, IVPListener
{
    const int PushPolicyCohort = 5;

    /// <summary>The push service's project number; a deployment sets it before the platform is entered.</summary>
    public static string KIVO_PUSH_SENDER_ID { get; set; } = "";

    public void SendLocalPush(int notificationId, string message, int seconds, string? meta = null) => Service.DispatchLocalPush(
        new(notificationId, message, meta ?? "", new(0, 0, 0, 0, 0, seconds), VPAccount.LOCAL_PUSH_TYPE_AFTER));

    public void SendLocalPushAt(int notificationId, string message, DateTime time, string? meta = null)
    {
        var at = new VPNotificationTime(time.Year, time.Month, time.Day, time.Hour, time.Minute, time.Second);
        Service.DispatchLocalPush(new(notificationId, message, meta ?? "", at, VPAccount.LOCAL_PUSH_TYPE_ON));
    }

    public void CancelLocalPush(int notificationId) => Service.cancelLocalPush(notificationId);

    public void CancelAllLocalPush() => Service.cancelAllLocalPush();

    /// <summary>A push changes nothing in a game that is running.</summary>
    public void OnRecvNotification(JsonNode node) { }

    public void OnResult(VPResult result) { }

    /// <summary>Tells the offerwall what the player has agreed to.</summary>
    public void ResetOfferwallPushPolicy() => Service.GetPushPolicy(answer =>
    {
        if (answer is { errorCode: VPErrorCode.Success, policies: { } policies }
            && (policies.GetAdPolicy(), policies.GetNightPolicy()) is ({ } ad, { } night))
            SetOfferwallUserCohortVariable(PushPolicyCohort, !ad.Enable ? "disagree" : night.Enable ? "agree" : "disagree_night");
    });
}
