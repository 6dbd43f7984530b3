/*
 * Lets a test steer each stage of a login, and the guest menu, banners and funnel, by setting
 * properties before the call. Codes start at 0, which counts as success, so a test sets only those
 * it wants to fail. Answers still go out through the local service's own `Answer`, and thus arrive
 * when the stage steps.
 */
namespace Orvane.Tests;

/// <summary>The local service, with answers of the test's choosing and a diary of what it was asked.</summary>
sealed class ScriptedPlatform() : LocalAccountService(new Preferences())
{
    public List<string> Asked { get; } = [];

    public int EnterCode { get; set; }

    public int LoginCode { get; set; }

    public int RecoverCode { get; set; }

    public int ResolveCode { get; set; }

    public int UserCode { get; set; }

    public VKPKivoLoginResult? GuestsChoice { get; set; }

    public List<VKPKivoBanner> Banners { get; } = [];

    public override void EnterKivo(Action<VKPResult>? action) => Answer(action, new(EnterCode));

    /// <summary>
    /// The real login runs first and only its result is replaced, so the account is logged in
    /// underneath even if `LoginCode` reports a failure.
    /// </summary>
    public override void Login(Action<VKPKivoLoginResult>? action) => base.Login(_ => action?.Invoke(new(LoginCode)));

    public override void RecoverUser(Action<VKPKivoLoginResult>? action) => Answer(action, new(RecoverCode));

    public override void ResolveAlreadyLoginedUser(Action<VKPKivoLoginResult>? action) => Answer(action, new(ResolveCode));

    /// <summary>
    /// Code 0 passes the real user on; any other code comes with a null user.
    /// </summary>
    public override void GetUserInfo(Action<VKPKivoUserInfoResult>? action) =>
        base.GetUserInfo(info => action?.Invoke(UserCode == 0 ? info : new(UserCode, null)));

    /// <summary>
    /// A choice for the guest menu implies a guest, which keeps `ShowAccountMenu` from being
    /// reached with a null choice.
    /// </summary>
    public override int GetLoginType() => GuestsChoice == null ? base.GetLoginType() : VPLoginType.Guest;

    public override void ShowAccountMenu(Action<VKPKivoLoginResult>? action) => Answer(action, GuestsChoice!);

    public override bool SendFunnel(string name, string? info = null)
    {
        Asked.Add(name);
        return true;
    }

    public override void GetBanner(int group, Action<VKPKivoBannerListResult>? action)
    {
        Asked.Add($"banners {group}");
        Answer(action, new(VPErrorCode.Success, Banners));
    }

    public override void GetPromotion(string placementId, Action<VKPKivoPromotionResult>? action)
    {
        Asked.Add(placementId);
        base.GetPromotion(placementId, action);
    }
}
