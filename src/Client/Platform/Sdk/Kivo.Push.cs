/*
 * Holds the two receivers for push notices and messages, and leaves the platform work to the
 * derived service. PushInit stores the receivers and then calls StartPush; the service reports
 * arrivals through the two protected methods, which queue them for the main thread.
 */
using System.Text.Json.Nodes;

namespace Orvane;

// Push notices, and what the player has agreed to.
public abstract partial class Kivo
{
    Action<JsonNode>? pushAction, messageAction;

    public void PushInit(Action<JsonNode>? pushReceive, string senderId) =>
        PushInit(pushReceive, null, null, null, skip: false, senderId);

    /// <summary>A receiver that is not given stays as it was.</summary>
    public void PushInit(
        Action<JsonNode>? pushReceive, Action<string>? pushToken, Action<JsonNode>? messageReceived, Action<int>? init,
        bool skip, string senderId)
    {
        // Set before StartPush, so a notice that arrives during the start finds its receiver.
        // Passing null cannot remove one.
        pushAction = pushReceive ?? pushAction;
        messageAction = messageReceived ?? messageAction;
        StartPush(pushToken, init, skip, senderId);
    }

    public abstract void GetPushPolicy(Action<VKPKivoGetPushPolicyResult>? action);

    public abstract void SetPushPolicy(VKPPushPolicies policies, Action<VKPResult>? action);

    public abstract void DispatchLocalPush(VPNotificationData data);

    public abstract void cancelLocalPush(int id);

    public abstract void cancelAllLocalPush();

    protected abstract void StartPush(Action<string>? pushToken, Action<int>? init, bool skip, string senderId);

    /// <summary>
    /// The receiver is picked on arrival, not on delivery; with none set, the notice is dropped.
    /// </summary>
    protected void OnReceiveNotification(JsonNode notification) => Answer(pushAction, notification);

    protected void OnMessageReceived(JsonNode message) => Answer(messageAction, message);
}
