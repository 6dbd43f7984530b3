using System.Globalization;

namespace Orvane;

// More than one account on a device: the one in use, others that are put aside, and a guest among them. An account that leaves
// the game can be recovered for a week.
public partial class LocalAccountService
{
    const string GuestKey = "LOCAL_ACCOUNT_GUEST";
    const string OthersKey = "LOCAL_ACCOUNT_OTHERS";
    const string LeavesAtKey = "LOCAL_ACCOUNT_LEAVES_AT";

    static readonly TimeSpan GracePeriod = TimeSpan.FromDays(7);

    /// <summary>Who has just logged out is asked how to go on.</summary>
    bool hasLoggedOut;

    /// <summary>The device's one guest account, in use or put aside; 0 for none.</summary>
    long Guest => Number(store.GetText(GuestKey));

    bool IsGuest => Serial > 0 && Serial == Guest;

    IEnumerable<long> Others => store.GetText(OthersKey).Split(',').Select(Number).Where(serial => serial > 0);

    TimeSpan GraceLeft => TimeSpan.FromSeconds(Number(store.GetText(LeavesAtKey)) - Now);

    static long Now => Stage.Current.Clock.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>Logs in as the device's guest, who is made if there is none.</summary>
    public void LoginAsGuest(Action<VKPKivoLoginResult>? action)
    {
        bool isNew = Guest == 0;
        if (isNew)
            store.Set(GuestKey, NewSerial());
        LoginAs(Guest, action, isNew);
    }

    public override void UnregisterService(Action<VKPResult>? action)
    {
        int code = CodeOfLogin();
        if (IsLoggedIn)
        {
            store.Set(LeavesAtKey, ValueGrammar.Print(Now + (long)GracePeriod.TotalSeconds));
            Forget(LoggedInKey);
        }
        Answer(action, new(code));
    }

    /// <summary>This cannot be taken back.</summary>
    public override void UnregisterVarkelMembership(Action<VKPResult>? action)
    {
        int code = CodeOfLogin();
        if (IsLoggedIn)
            DeleteAccount();
        Answer(action, new(code));
    }

    /// <summary>Settles it either way, but does not log in.</summary>
    public override void RecoverUser(Action<VKPKivoLoginResult>? action) => Ask(
        "Platform_Recover_Title".L(), "Platform_Recover_F".L(Math.Ceiling(GraceLeft.TotalDays)), action,
        [
            ("Platform_Recover_Keep".L(), () => Settle(() => Forget(LeavesAtKey), action)),
            ("Platform_Recover_Delete".L(), () => Settle(DeleteAccount, action)),
        ]);

    public override void ResolveAlreadyLoginedUser(Action<VKPKivoLoginResult>? action)
    {
        var choices = MemberChoices(Others.Prepend(Serial), "Platform_Account_F", action);
        if (choices.Count == 0)
            choices.Add(("Platform_Account_New".L(), () => LoginAs(0, action)));
        choices.Add(("Platform_Account_Guest".L(), () => LoginAsGuest(action)));
        Ask("Popup_Login_Title".L(), "Platform_Account_Question".L(), action, choices);
    }

    /// <summary>Linking keeps the guest's serial, and with it the characters.</summary>
    public override void ShowAccountMenu(Action<VKPKivoLoginResult>? action)
    {
        var choices = MemberChoices(Others, "Platform_Account_Change_F",
            login => action?.Invoke(login with { loginResultType = VKPLoginResultType.Change }));
        if (IsGuest)
            choices.Insert(0, ("Platform_Link".L(), () => Settle(() => Forget(GuestKey), action, VKPLoginResultType.Link)));
        Ask("Platform_Link_Title".L(), "Platform_Link_Question".L(), action, choices);
    }

    static long Number(string text) => long.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out long n) ? n : 0;

    /// <summary>What the player has to settle before a login, if anything.</summary>
    VKPKivoLoginResult? FindOpenQuestion()
    {
        if (store.Has(LeavesAtKey) && GraceLeft <= TimeSpan.Zero)
            DeleteAccount();
        if (store.Has(LeavesAtKey))
            return new(VPErrorCode.CODE_WITHDRAWAL_PROCESSING_BY_THE_USER) { withdrawExpiresIn = (int)GraceLeft.TotalSeconds };
        return hasLoggedOut || (!IsLoggedIn && Others.Any()) ? new(VPErrorCode.CODE_USING_VPSN_USER_NEED_RESOLVE) : null;
    }

    List<(string, Action)> MemberChoices(IEnumerable<long> serials, string caption, Action<VKPKivoLoginResult>? action) =>
    [
        .. serials.Where(serial => serial > 0 && serial != Guest)
            .Select(serial => (caption.L(AccountCode(serial)), (Action)(() => LoginAs(serial, action)))),
    ];

    /// <param name="serial">0 makes a new account.</param>
    void LoginAs(long serial, Action<VKPKivoLoginResult>? action, bool isGuestNew = false)
    {
        store.Set(OthersKey, string.Join(',', Others.Append(Serial).Where(other => other > 0 && other != serial)));
        if (serial > 0)
            store.Set(SerialKey, ValueGrammar.Print(serial));
        else
            store.Delete(SerialKey);
        token = null;
        CompleteLogin(action, isGuestNew);
    }

    void DeleteAccount()
    {
        if (IsGuest)
            store.Delete(GuestKey);
        Forget(SerialKey, LoggedInKey, LeavesAtKey);
    }

    void Settle(Action change, Action<VKPKivoLoginResult>? action, VKPLoginResultType type = VKPLoginResultType.Login)
    {
        change();
        Answer(action, new(store.Save() ? VPErrorCode.Success : VPErrorCode.NotStored, type));
    }

    void Ask(string title, string question, Action<VKPKivoLoginResult>? action, List<(string Caption, Action Run)> choices) =>
        Shell.ShowPopup<Popup_Select>(order: UIPopup.ORDER.UI_TOP)
            .Initialize(title, question, [.. choices.Select(choice => choice.Caption)], chosen =>
            {
                if (chosen == Popup_Select.Cancelled)
                    Answer(action, new(VPErrorCode.Cancelled));
                else
                    choices[chosen].Run();
            });
}
