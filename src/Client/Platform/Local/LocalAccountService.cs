using System.Globalization;
using System.Security.Cryptography;

namespace Orvane;

/// <summary>
/// Stands in for the publisher's service with one account of the publisher's own kind, kept on this device. The account is made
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
    long Serial =>
        long.TryParse(store.GetText(SerialKey), NumberStyles.None, CultureInfo.InvariantCulture, out var serial) ? serial : 0;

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
        var isNew = Serial == 0;
        if (isNew)
            store.Set(SerialKey, "1" + RandomNumberGenerator.GetString("0123456789", SerialDigits - 1));
        store.Set(LoggedInKey, 1);

        // Characters made under an account that was not stored would be out of reach after this run.
        var isLost = !store.Save() && isNew;
        if (isLost)
        {
            Forget(SerialKey, LoggedInKey);
            Say("Platform_Not_Stored".L(), null);
        }
        file?.SaveSpare();
        if (!isLost && file?.TakeWarning() is { } warning)
            Say(warning.L(), null);
        Answer(action, new(isLost ? VPErrorCode.NotStored : VPErrorCode.Success));
    }

    public override void GetUserInfo(Action<VKPKivoUserInfoResult>? action)
    {
        if (!IsLoggedIn)
        {
            Answer(action, new(VPErrorCode.NotLoggedIn, null));
            return;
        }
        token ??= RandomNumberGenerator.GetHexString(TokenLength);
        Answer(action, new(VPErrorCode.Success, new(Serial, token, $"{Serial:X}", new(Serial))));
    }

    public override void Logout(Action<VKPResult>? action)
    {
        Forget(LoggedInKey);
        Answer(action, new(VPErrorCode.Success));
    }

    public override void UnregisterService(Action<VKPResult>? action)
    {
        var code = CodeOfLogin();
        if (IsLoggedIn)
            Forget(SerialKey, LoggedInKey);
        Answer(action, new(code));
    }

    public override void UnregisterVarkelMembership(Action<VKPResult>? action) => UnregisterService(action);

    // Leaving is immediate here and there is one account only, so these three have nothing to offer.
    public override void RecoverUser(Action<VKPKivoLoginResult>? action) => Answer(action, new(VPErrorCode.NotOffered));

    public override void ResolveAlreadyLoginedUser(Action<VKPKivoLoginResult>? action) =>
        Answer(action, new(VPErrorCode.NotOffered));

    public override void ShowAccountMenu(Action<VKPKivoLoginResult>? action) => Answer(action, new(VPErrorCode.NotOffered));

    public override void GetVarkelSN(bool useNative, Action<VKPKivoVarkelSNResult>? action) =>
        Answer(action, new(CodeOfLogin(), IsLoggedIn ? Serial : 0));

    public override int GetLoginType() => IsLoggedIn ? VPLoginType.VPLoginTypeVKCom : VPLoginType.NotLoggedIn;

    public override bool IsAuthCrashError(int code) => code == VPErrorCode.NotLoggedIn;

    public override string GetCountryLetterCode() => Device.Country;

    public override VPLocale GetLocale() => locale;

    public override void SetLocale(VPLocale locale) => this.locale = locale;

    int CodeOfLogin() => IsLoggedIn ? VPErrorCode.Success : VPErrorCode.NotLoggedIn;

    void Forget(params ReadOnlySpan<string> keys)
    {
        token = null;
        foreach (var key in keys)
            store.Delete(key);
        store.Save();
        file?.SaveSpare();
    }
}
