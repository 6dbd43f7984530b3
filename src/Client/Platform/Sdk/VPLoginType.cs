/*
 * Numbers the kinds of account as plain integers, the form in which VKPKivoProfile.memType holds
 * them; -1 is no login at all.
 */
namespace Orvane;

/// <summary>The kinds of account.</summary>
public static class VPLoginType
{
    public const int NotLoggedIn = -1;

    /// <summary>The publisher's own.</summary>
    public const int VPLoginTypeVKCom = 1;

    public const int Facebook = 101;
    public const int Google = 103;
    public const int Partner = 104;
    public const int Apple = 110;
    public const int AppleGameCenter = 9998;
    public const int Guest = 9999;
}
