namespace Orvane;

// Advertising and analytics. A service has none of them unless it says so: nothing is shown, and nothing leaves the device.
public abstract partial class Kivo
{
    public virtual void GetBanner(int group, Action<VKPKivoBannerListResult>? action) =>
        Answer(action, new(VPErrorCode.Success, []));

    public virtual void ShowBanner(int group, Action<string>? click, Action<VKPResult>? failed, Action? dismiss) =>
        Answer(failed, new(VPErrorCode.NotOffered));

    public virtual void GetPromotion(string placementId, Action<VKPKivoPromotionResult>? action) =>
        Answer(action, new(VPErrorCode.NotOffered));

    public virtual void ShowPromotion(string placementId, Action<VKPKivoPromotionShowContentClickResult>? action) =>
        Answer(action, new(VPErrorCode.NotOffered));

    public virtual bool IsAvailableOfferwall() => false;

    public virtual void ShowOfferwall(Action<VKPKivoCloseResult>? closed) => Answer(closed, new("offerwall"));

    public virtual void GetAdvertisingId(Action<VKPKivoAdIdResult>? action) => Answer(action, new(VPErrorCode.NotOffered, null));

    /// <returns>Whether the service has taken the entry, as with the other logs.</returns>
    public virtual bool SendFunnel(string name, string? info = null) => false;

    public virtual bool SendVKLog(string type, string data) => false;

    public virtual bool SendStageLog(int code, string comment) => false;

    public virtual bool SendErrorLog(int code, string comment) => false;

    public virtual void SetVarkelAnalyticsUserInfo(string? accountNo, string? sessionId) { }

    public virtual bool SetVarkelAnalyticsUserExtraInfo(string key, string value) => false;
}
