namespace Orvane;

// Advertising, push and analytics. A service has none of them unless it says so: nothing is shown, and nothing leaves the device.
public abstract partial class Kivo
{
    public virtual void GetBanner(int group, Action<VKPKivoBannerListResult>? action) =>
        Answer(action, new(VPErrorCode.Success, []));

    public virtual void ShowBanner(int group, Action<string>? click, Action<VKPResult>? failed, Action? dismiss) =>
        Answer(failed, new(VPErrorCode.NotOffered));

    public virtual void GetPromotion(string placementId, Action<VKPResult>? action) =>
        Answer(action, new(VPErrorCode.NotOffered));

    public virtual void ShowPromotion(string placementId, Action<VKPResult>? action) =>
        Answer(action, new(VPErrorCode.NotOffered));

    public virtual bool IsAvailableOfferwall() => false;

    public virtual void ShowOfferwall(Action? closed) => Answer(closed);

    public virtual void GetAdvertisingId(Action<VKPKivoAdIdResult>? action) => Answer(action, new(VPErrorCode.NotOffered, null));

    public virtual void PushInit(string senderId) { }

    public virtual void GetPushPolicy(Action<VKPKivoGetPushPolicyResult>? action) =>
        Answer(action, new(VPErrorCode.NotOffered, null));

    public virtual void SetPushPolicy(VKPPushPolicies policies, Action<VKPResult>? action) =>
        Answer(action, new(VPErrorCode.NotOffered));

    public virtual void DispatchLocalPush(VPNotificationData data) { }

    public virtual void cancelLocalPush(int id) { }

    public virtual void cancelAllLocalPush() { }

    public virtual void SendFunnel(string name, string? info = null) { }

    public virtual void SendVKLog(string type, string data) { }

    public virtual void SendStageLog(int code, string comment) { }

    public virtual void SendErrorLog(int code, string comment) { }

    public virtual void SetVarkelAnalyticsUserInfo(string? accountNo, string? sessionId) { }

    public virtual void SetVarkelAnalyticsUserExtraInfo(string key, string value) { }
}
