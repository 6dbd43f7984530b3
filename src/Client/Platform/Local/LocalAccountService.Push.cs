/*
 * Keeps the player's push policies in the device's store and runs local pushes as timed routines.
 * A policy is stored as 0 or 1 under its own key, and the names of the game's policies are listed
 * under one more key so that they can be found again. A dispatched push waits in a routine that is
 * recorded by its id. Cancelling stops that routine; otherwise it removes its own record and hands
 * the notification on as JSON.
 */
using System.Collections;
using System.Text.Json.Nodes;

namespace Orvane;

// The push policies are kept on the device. No server sends anything; a local push arrives if the game still runs by then.
public partial class LocalAccountService
{
    const string AdPolicyKey = "PUSH_AD", NightPolicyKey = "PUSH_NIGHT", GamePoliciesKey = "PUSH_GAME";
    const string GamePolicyPrefix = "PUSH_GAME_";

    readonly Dictionary<int, Routine> waitingPushes = [];

    /// <summary>What the player has not agreed to is off.</summary>
    public override void GetPushPolicy(Action<VKPKivoGetPushPolicyResult>? action)
    {
        var policies = new VKPPushPolicies();
        policies.SetEnableAdPolicy(IsOn(AdPolicyKey));
        policies.SetEnableNightPolicy(IsOn(NightPolicyKey));
        foreach (string key in GamePolicyKeys())
            policies.SetGamePolicyEnable(key, IsOn(GamePolicyPrefix + key));
        Answer(action, new(VPErrorCode.Success, policies));
    }

    /// <summary>A policy that the set does not hold stays as it is.</summary>
    public override void SetPushPolicy(VKPPushPolicies policies, Action<VKPResult>? action)
    {
        Store(AdPolicyKey, policies.GetAdPolicy());
        Store(NightPolicyKey, policies.GetNightPolicy());
        foreach (var (key, policy) in policies.gamePolicies)
            Store(GamePolicyPrefix + key, policy);
        // The union keeps names stored earlier and adds new ones once: a and b stored, b and c
        // passed, gives a, b, c. The names are joined by line breaks, so a name must not contain
        // one.
        store.Set(GamePoliciesKey, string.Join('\n', GamePolicyKeys().Union(policies.gamePolicies.Keys)));
        Answer(action, new(store.Save() ? VPErrorCode.Success : VPErrorCode.NotStored));
    }

    /// <summary>It takes the place of a waiting push with the same id.</summary>
    public override void DispatchLocalPush(VPNotificationData data)
    {
        cancelLocalPush(data.notificationID);
        waitingPushes[data.notificationID] = Stage.Current.Routines.Start(Deliver(data));
    }

    public override void cancelLocalPush(int id)
    {
        if (waitingPushes.Remove(id, out var waiting))
            waiting.Stop();
    }

    public override void cancelAllLocalPush()
    {
        foreach (int id in waitingPushes.Keys.ToArray())
            cancelLocalPush(id);
    }

    protected override void StartPush(Action<string>? pushToken, Action<int>? init, bool skip, string senderId) =>
        Answer(init, VPErrorCode.Success);

    static TimeSpan DelayOf(VPNotificationData data)
    {
        // The same six numbers mean a local date for one type and a span for the other, which
        // ignores year and month: day 1, hour 2, minute 30 waits 26.5 hours. A date already past
        // gives a negative delay.
        var (year, month, day, hour, minute, second) = data.time;
        return data.pushType switch
        {
            VPAccount.LOCAL_PUSH_TYPE_ON =>
                new DateTime(year, month, day, hour, minute, second) - Stage.Current.Clock.GetLocalNow().DateTime,
            VPAccount.LOCAL_PUSH_TYPE_AFTER => new(day, hour, minute, second),
            _ => TimeSpan.Zero,
        };
    }

    IEnumerator Deliver(VPNotificationData data)
    {
        yield return Wait.RealSeconds((float)DelayOf(data).TotalSeconds);
        // Goes before the notification, so that a receiver who dispatches the same id again does
        // not find this finished routine and stop it.
        waitingPushes.Remove(data.notificationID);
        OnReceiveNotification(new JsonObject
        {
            ["notificationID"] = data.notificationID,
            ["title"] = data.title,
            ["message"] = data.message,
            ["meta"] = data.meta,
        });
    }

    bool IsOn(string key) => store.GetInt(key) != 0;

    string[] GamePolicyKeys() => store.GetText(GamePoliciesKey).Split('\n', StringSplitOptions.RemoveEmptyEntries);

    void Store(string key, VKPPushPolicy? policy)
    {
        if (policy != null)
            store.Set(key, policy.Enable ? 1 : 0);
    }
}
