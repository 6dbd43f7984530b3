using System.Security.Cryptography;

namespace Orvane;

/// <summary>
/// Stands in for the publisher's service with accounts that are kept on this device. One of the publisher's own kind is made
/// at the first login and outlives logouts; its token is new for each login and never stored.
/// </summary>
public partial class LocalAccountService(Preferences store) : Kivo
{
    const string SerialKey = AccountFile.SerialKey;
    const string LoggedInKey = "LOCAL_ACCOUNT_LOGGED_IN";
    const int SerialDigits = 12;
    const int TokenLength = 48;
    const int LongestName = 32;

    readonly AccountFile? file;
    string? token;
    VPLocale locale = VPLocale.ETC;

    LocalAccountService(AccountFile file) : this(file.Store) => this.file = file;

    /// <summary>0 while the device has no account.</summary>
    long Serial => Number(store.GetText(SerialKey));

    string Token => token ??= RandomNumberGenerator.GetHexString(TokenLength);

    bool IsLoggedIn => Serial > 0 && store.Has(LoggedInKey);

    /// <summary>The name of an account becomes that of a file.</summary>
    public static bool IsAccountName(string name) =>
        name.Length is > 0 and <= LongestName && name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_');

    /// <summary>Each account has a file of its own, so that two clients on one machine do not write over each other's.</summary>
    public static LocalAccountService Open(string dataFolder, string name) => IsAccountName(name)
        ? new(new AccountFile(Path.Combine(dataFolder, "accounts", $"{name}.json")))
        : throw new ArgumentException("That is no name for an account.", nameof(name));

    public override void EnterKivo(Action<VKPResult>? action) => Answer(action, new(VPErrorCode.Success));

    public override void Login(Action<VKPKivoLoginResult>? action)
    {
        if (FindOpenQuestion() is { } question)
            Answer(action, question);
        else
            CompleteLogin(action);
    }

    public override void GetUserInfo(Action<VKPKivoUserInfoResult>? action)
    {
        if (!IsLoggedIn)
        {
            Answer(action, new(VPErrorCode.NotLoggedIn, null));
            return;
        }
        var user = new VKPKivoUserInfo(Serial, Token, AccountCode(Serial), IsGuest ? null : new(Serial))
        {
            vpsnUserInfo = new() { memType = GetLoginType(), vpsn = Serial, signUpCountry = Device.Country },
            pushAgree = store.GetInt(AdPolicyKey),
        };
        Answer(action, new(VPErrorCode.Success, user));
    }

    public override void Logout(Action<VKPResult>? action)
    {
        hasLoggedOut |= IsLoggedIn;
        Forget(LoggedInKey);
        Answer(action, new(VPErrorCode.Success));
    }

    public override void GetVarkelSN(bool useNative, Action<VKPKivoVarkelSNResult>? action) =>
        Answer(action, new(CodeOfLogin(), IsLoggedIn && !IsGuest ? Serial : 0));

    public override int GetLoginType() =>
        !IsLoggedIn ? VPLoginType.NotLoggedIn : IsGuest ? VPLoginType.Guest : VPLoginType.VPLoginTypeVKCom;

    public override bool IsAuthCrashError(int code) => code == VPErrorCode.NotLoggedIn;

    public override string GetCountryLetterCode() => Device.Country;

    public override VPLocale GetLocale() => locale;

    public override void SetLocale(VPLocale locale) => this.locale = locale;

    static string NewSerial() => "1" + RandomNumberGenerator.GetString("0123456789", SerialDigits - 1);

    static string AccountCode(long serial) => $"{serial:X}";

    void CompleteLogin(Action<VKPKivoLoginResult>? action, bool isGuestNew = false)
    {
        hasLoggedOut = false;
        bool isNew = isGuestNew || Serial == 0;
        if (Serial == 0)
            store.Set(SerialKey, NewSerial());
        store.Set(LoggedInKey, 1);

        // Characters made under an account that was not stored would be out of reach after this run.
        bool isLost = !store.Save() && isNew;
        if (isLost)
        {
            DeleteAccount();
            Say("Platform_Not_Stored".L(), null);
        }
        file?.SaveSpare();
        if (!isLost && file?.TakeWarning() is { } warning)
        {
            // The login waits, or the server list would open over the warning.
            Shell.HideLoading();
            Shell.ShowLastWord(warning.L(), () => Answer(action, DescribeLogin(isNew)));
            return;
        }
        Answer(action, isLost ? new(VPErrorCode.NotStored) : DescribeLogin(isNew));
    }

    VKPKivoLoginResult DescribeLogin(bool isNew) =>
        new(VPErrorCode.Success) { isNewUser = isNew ? 1 : 0, vpSN = Serial, vpToken = Token };

    int CodeOfLogin() => IsLoggedIn ? VPErrorCode.Success : VPErrorCode.NotLoggedIn;

    void Forget(params ReadOnlySpan<string> keys)
    {
        token = null;
        foreach (string key in keys)
            store.Delete(key);
        store.Save();
        file?.SaveSpare();
    }
}
