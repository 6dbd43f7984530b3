/*
 * Guards the sign-up with a name check whose outcome is kept together with the text it was made
 * for. CheckName applies the local rules, OnCheckDuplicates then asks the server, and both record
 * their finding through ShowNameCheck. RefreshName derives the hint, its colour and the create
 * button from that record and the field's present text. OnOK goes on only with a checked name,
 * asks for confirmation, fetches the advertising id and sends Signup.
 */
using System.Runtime.InteropServices;

namespace Orvane;

// The name, its check, and the sign-up that a checked name allows.
public sealed partial class Popup_CreateAccount
{
    readonly InputField inputName = null!;
    readonly Label txtNameResult = null!;
    readonly Button btCheck = null!;
    readonly Button btCreateAccount = null!;

    /// <summary>The text tested last, and what is wrong with it. It holds only while the field shows that text.</summary>
    (string Name, string? Fault)? verdict;

    /// <summary>
    /// Comparing the text makes an edit void the check without any reset. If "Ann" was found free,
    /// "Anna" is unchecked, and going back to "Ann" is checked again without a new request.
    /// </summary>
    bool IsChecked => verdict is { Fault: null } passed && passed.Name == inputName.Text;

    /// <summary>The name, or null after saying what has to change.</summary>
    public string? CheckName()
    {
        string name = NameRules.Sanitize(inputName);
        if (NameRules.ErrorOf(name) is not { } fault)
            return name;
        // The fault is recorded as well as alerted, so the label keeps showing it until the text
        // changes.
        ShowNameCheck(name, fault);
        Shell.ShowAlert(Popup_Alert.Type.OK, fault, inputName.TakeFocus);
        return null;
    }

    /// <summary>
    /// The returned name is dropped; the call is made for its effect on the field.
    /// </summary>
    public void OnInputNameEndEdit(string _) => NameRules.Sanitize(inputName);

    public void OnCheckDuplicates()
    {
        PlayClick();
        if (CheckName() is not { } name)
            return;
        NameRules.AskServer(inputName, name, status =>
        {
            if (StatusCode.IsSuccess(status))
            {
                ShowNameCheck(name, null);
                Shell.ShowAlert(Popup_Alert.Type.OK, "System_UsableName".L());
                return;
            }
            ShowNameCheck(name, StatusCode.L(status));
            Shell.HandleCommonStatus(status);
            inputName.TakeFocus();
        });
    }

    public override void OnOK()
    {
        PlayClick();
        // CheckName comes first because it tells the player what is wrong. A name that passes it
        // but has no server check ends here silently.
        if (CheckName() == null || !IsChecked)
            return;
        // Taken once, before the question, so the character shown for confirmation is the very one
        // that SignUp sends.
        var character = Describe();
        Shell.ShowPopup<Popup_CharacterAlert>().Initialize(
            "Popup_CreateAccount".L(), "Popup_CreateAccount_Desc".L(), "Popup_CreateAccount_Create", character, answer =>
            {
                if (answer != Popup_CharacterAlert.No)
                    PlatformManager.Get().GetAdvertisingID(advertisingId => SignUp(character, advertisingId));
            });
    }

    void SignUp(TPlayer character, string? advertisingId) => Ask(new Signup
    {
        name = character.@public!.name,
        gender = character.@public.gender,
        hometownID = character.@public.hometownID,
        zodiacID = character.@public.zodiacSignID,
        headID = character.clothes!.head?.data_id ?? 0,
        hairID = character.clothes.hair?.data_id ?? 0,
        slot = _slot,
        snsID = Shell.GetSNSID(),
        varkel_sn = Shell.GetVarkelSn(),
        adid = advertisingId ?? "",
        language = Localizer.Get().GetLanguage(),
        country = PlatformManager.Get().GetCountry(),
        locale = PlatformManager.Get().GetLocale(),
        device_os = Utility.GetOS(),
        device_os_detail = RuntimeInformation.OSDescription,
        market = Constants.MARKET,
    }, OnSignedUp, AskOptions.AnyStatus | AskOptions.Alert);

    // The character list gets the same reply, and joins the new character.
    void OnSignedUp(SignupResult result)
    {
        if (StatusCode.IsSuccess(result.status))
        {
            Hide();
            return;
        }
        // After a refusal of any kind the name starts afresh, so another attempt needs a new
        // check.
        verdict = null;
        inputName.Text = "";
        if (result.status == StatusCode.OVER_SIGN_UP_LIMIT_COUNT)
            ServerRule.ShowCreationClosed(_serverGroupName);
        else
            Shell.HandleCommonStatusAsPopup(result.status);
    }

    void OnNameChanged(string _) => RefreshName();

    /// <summary>
    /// Enter checks an unchecked name and creates with a checked one.
    /// </summary>
    void OnNameSubmitted(string _) => (IsChecked ? btCreateAccount : btCheck).Press();

    void ShowNameCheck(string name, string? fault)
    {
        verdict = (name, fault);
        RefreshName();
    }

    void RefreshName()
    {
        // A verdict on another text counts as none. The label thus has three states: the fault in
        // "bad", the usable message in "good", and the naming rules in "quiet" while the present
        // text is untested.
        string? fault = verdict is { } last && last.Name == inputName.Text ? last.Fault : null;
        txtNameResult.Text = fault ?? (IsChecked ? "System_UsableName" : "Popup_CreateAccount_NameRules").L();
        txtNameResult.Ink = fault != null ? "bad" : IsChecked ? "good" : "quiet";
        inputName.Wrong = fault != null;
        btCreateAccount.Interactable = IsChecked;
    }
}
