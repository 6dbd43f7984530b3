using static Orvane.ChatRoomForm;

namespace Orvane;

/// <summary>Asks how the player is to be shown in a room: by the character's name or by a nickname.</summary>
public sealed class Popup_ChatRoom_Profile : UIPopup
{
    readonly InputField inputField = null!;
    readonly Toggle toggleOwnName = null!, toggleNickname = null!;
    Action<string, bool>? btnOk;

    /// <param name="callback">Gets the name, and whether it is a nickname.</param>
    public void SetCallback(Action<string, bool>? callback, bool allowsOwnName = true)
    {
        btnOk = callback;
        (allowsOwnName ? toggleOwnName : toggleNickname).On = true;
        toggleOwnName.Interactable = allowsOwnName;
        OnValueChangedToggle();
    }

    public void OnValueChangedToggle()
    {
        inputField.Interactable = toggleNickname.On;
        if (toggleNickname.On)
            inputField.TakeFocus();
        else
            inputField.Text = "";
    }

    public void OnClickBtnConfirm()
    {
        bool isAnonymous = toggleNickname.On;
        GameUtility.CheckInputFieldEmojiText(inputField);
        string name = isAnonymous ? inputField.Text.Trim() : MyPlayer.Get()?.gs_name ?? "";
        if (!isAnonymous || (CheckFilled(name, "ChatRoom_EditNameError") && CheckWords(name)))
            CloseAfter(() => btnOk?.Invoke(name, isAnonymous));
    }

    void OnChosen(int _) => OnValueChangedToggle();
}
