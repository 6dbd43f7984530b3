namespace Orvane;

// Writing: the input line, the emoticons and the megaphone.
public sealed partial class Popup_Chats
{
    readonly InputFieldNativeKeyboard inputChat = null!;
    readonly EmoticonGrid panelEmoticons = null!;

    /// <summary>The Enter that ends a line or answers a dialog does not begin the next line.</summary>
    bool wasKeyboardFree;

    public void OnSubmitChat(string typed)
    {
        string text = GameUtility.GetStringRemoveDeviceEmoji(typed).Trim();
        if (text == "")
        {
            inputChat.DeactivateInputField();
            return;
        }

        // Without a connection the text stays in the field.
        if (!ChatClient.RequireLogin())
            return;
        inputChat.Text = "";
        Send(text);
    }

    public void OnChangedChat(string _) => Scene_Game.Get()?.SetScreenSaverTime(0);

    public void OnInputEndEditChat(string _) => GameUtility.CheckInputFieldEmojiText(inputChat);

    public void OnEmoticon()
    {
        PlayClick();
        panelEmoticons.SetActive(!panelEmoticons.Object.ActiveSelf);
        this.WaitForFrame(OnClickBtnScrollToBottom);
    }

    public void OnMegaphone() => Panel_Chat.OpenMegaphone("");

    /// <summary>For a room or a conversation that has just been opened: what was begun elsewhere gives way to the first letter.</summary>
    public void WriteHere() => this.WaitForFrame(() =>
    {
        inputChat.TakeFocus();
        inputChat.SelectAll();
    });

    void KeepLine()
    {
        // A half-made syllable belongs to it.
        inputChat.EndEditing();
        Panel_Chat.Get()?.windowLine = (tab_State, inputChat.Text);
    }

    /// <summary>Where it was begun, for it may be meant for a few; and only if the opener leads nowhere else.</summary>
    void TakeLineUp()
    {
        if (tabTargets.CurrentIndex != (int)TAB_STATE.ALL || Panel_Chat.Get()?.windowLine is not { Text: { Length: > 0 } text } line)
            return;
        SelectTabTarget(line.Tab);
        inputChat.Text = text;
    }

    void OnSend() => OnSubmitChat(inputChat.Text);

    void Send(string text)
    {
        Panel_Chat.Get()?.SubmitChat(GetChatMessageType(), text, forceNormal: false, isFromPopupChat: true);
        OnClickBtnScrollToBottom();
    }

    void FocusOnEnter()
    {
        bool isFree = Shell.AreHudKeysFree;
        if (isFree && wasKeyboardFree && inputChat.IsActive && Input.Current.WasPressed(Key.Enter))
        {
            inputChat.TakeFocus();
            inputChat.ActivateInputField();
        }
        wasKeyboardFree = isFree;
    }
}
