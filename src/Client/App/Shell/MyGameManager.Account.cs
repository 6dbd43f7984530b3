/*
 * Holds the platform login in memory for the getters, while SNS_ID in Preferences mirrors vpsn.
 * Setting and clearing each change the fields first and then save, so the stored key and the
 * memory stay in step.
 */
using System.Globalization;

namespace Orvane;

// The platform account that the player is logged in with. Only its serial number is ever stored.
public sealed partial class MyGameManager
{
    const long NoAccount = -1;

    long vpsn = NoAccount;
    string? vpToken;
    string? vpaCode;
    long varkelSn;

    public void SetSNSInfo(long vpsn, string? vpToken, string? vpaCode, long varkelSn)
    {
        this.vpsn = vpsn;
        this.vpToken = vpToken;
        this.vpaCode = vpaCode;
        this.varkelSn = varkelSn;
        Preferences.Current.Set(Constants.Key.SNS_ID, vpsn.ToString(CultureInfo.InvariantCulture));
        Preferences.Current.Save();
    }

    /// <summary>
    /// A user without publisherUserInfo gets varkelSn 0, the same value that ClearSNSInfo leaves.
    /// </summary>
    public void SetSNSInfo(VKPKivoUserInfo user) =>
        SetSNSInfo(user.vpsn, user.vpToken, user.vpaCode, user.publisherUserInfo?.VarkelSN ?? 0);

    public void ClearSNSInfo()
    {
        vpsn = NoAccount;
        vpToken = null;
        vpaCode = null;
        varkelSn = 0;
        Preferences.Current.Delete(Constants.Key.SNS_ID);
        Preferences.Current.Save();
    }

    /// <summary>
    /// Reads Config.AccountID, not the vpsn field that SetSNSInfo fills.
    /// </summary>
    public string GetSNSID() => Config.AccountID;

    public long GetVPSN() => vpsn;

    public string? GetVPToken() => vpToken;

    public string? GetVPACode() => vpaCode;

    public long GetVarkelSn() => varkelSn;
}
