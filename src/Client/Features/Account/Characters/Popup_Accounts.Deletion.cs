/*
 * Each request runs through a question, the check in OnYes, the call to the server and a reload by
 * RequestUpdate. Deleting asks twice, first with a plain alert and then with the character alert;
 * recovering asks once. Track keeps the question in sight, so that Hide can close it along with
 * the list.
 */
namespace Orvane;

// Putting a character up for deletion, and taking that back. Both name it by its slot, so an answer counts only for the list
// that the question was asked about.
public sealed partial class Popup_Accounts
{
    UIPopup? question;

    public void OnDeleteMode()
    {
        PlayClick();
        _deleteMode = !_deleteMode;
        Refresh();
    }

    /// <summary>
    /// Null for any other status, success included; Delete then only reloads the list.
    /// </summary>
    static string? DeletionRefusalOf(int status) => status switch
    {
        StatusCode.EXISTS_CLAN => "Alert_DeleteAccount_JoinClan",
        StatusCode.EXISTS_FRIEND => "Alert_DeleteAccount_HasFriend",
        StatusCode.EXISTS_MARRIAGE_PARTNER => "Alert_DeleteAccount_HasMarriedPartner",
        _ => null,
    };

    void AskToDelete(int slot, TPlayer character)
    {
        PlayClick();
        Track(Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, "Alert_DeleteAccount_Info".L(), () =>
            Track(Shell.ShowPopup<Popup_CharacterAlert>()).AsDanger().Initialize(
                "Popup_DeleteAccount".L(), "Popup_DeleteAccount_Desc".L(character.@public?.name), "Popup_Accounts_Delete", character,
                OnYes(slot, character, () => Delete(slot)))).SetDeed("UI_Continue"));
    }

    /// <summary>
    /// Failure reloads the list too, so it shows what the server holds.
    /// </summary>
    void AskToRecover(int slot, TPlayer character)
    {
        PlayClick();
        Track(Shell.ShowPopup<Popup_CharacterAlert>()).Initialize_deleteCancel(character, OnYes(slot, character, () =>
            Ask(new CancelDeleteAccount { snsID = Shell.GetSNSID(), slot = slot }, _ => RequestUpdate(), AskOptions.Silent,
                onFailed: RequestUpdate)));
    }

    void Delete(int slot) =>
        Ask(new DeleteAccount { snsID = Shell.GetSNSID(), slot = slot }, result =>
        {
            if (DeletionRefusalOf(result.status) is { } key)
                Shell.HandleCommonStatus(result.status, key.L());
            RequestUpdate();
        }, AskOptions.AnyStatus | AskOptions.Alert);

    /// <summary>
    /// The list may have been reloaded while the question was open, so the slot must still hold the
    /// same character ID.
    /// </summary>
    Callback<int> OnYes(int slot, TPlayer character, Action act) => answer =>
    {
        if (answer == Popup_CharacterAlert.Yes && IsOpen && _tplayers.GetSafe(slot)?.id == character.id)
            act();
    };

    T Track<T>(T asked) where T : UIPopup
    {
        question = asked;
        // A question that closes late must not clear the one that has replaced it.
        asked.SetOnClose(() => question = question == asked ? null : question);
        return asked;
    }

    void CloseQuestion() => question.OrNull()?.Hide();
}
