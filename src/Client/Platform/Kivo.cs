namespace Orvane;

/// <summary>The publisher's account service.</summary>
public sealed partial class Kivo
{
    public static Kivo Instance => Stage.Local<Kivo>();

    // Not built yet: the account service, so nobody is logged in and nothing calls back.
    public int GetLoginType() => VPLoginType.NotLoggedIn;

    public void Login(Action<VKPResult> action) { }

    public void GetUserInfo(Action<VKPKivoUserInfoResult> action) { }
}
