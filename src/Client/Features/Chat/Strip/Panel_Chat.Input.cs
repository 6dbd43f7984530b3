using static Orvane.Wire.ChatMessageType;

namespace Orvane;

// The input line. Only Enter sends: whatever else ends the editing closes the line, which goes on when it is opened again.
public sealed partial class Panel_Chat
{
    /// <summary>How long the line stays open while the keyboard goes from one of its fields to the other.</summary>
    const float FocusGraceSeconds = 0.1f;

    /// <summary>The time of the last line that Enter sent.</summary>
    public double lastSubmitAt = double.NegativeInfinity;

    readonly InputFieldNativeKeyboard inputChat = null!, inputWhisperChat = null!;
    readonly InputField inputWhisperNickname = null!;
    readonly SceneObject objWhisperInputField = null!, objTools = null!;
    readonly Button btnOpenInputChat = null!;

    /// <summary>The channel that the line was opened on. It goes there even if the game changes the view meanwhile.</summary>
    int lineChannel;

    double lastFocusedAt;

    public bool inputFocused => inputChat.HasFocus;

    public bool IsWhisperInputShown => objWhisperInputField.ActiveSelf;

    bool HasWhisperFocus => inputWhisperNickname.HasFocus || inputWhisperChat.HasFocus;

    public void OnOpenHalfChat()
    {
        if (!ChatClient.RequireLogin())
        {
            Shell.PlayClick();
        }
        else if (chatMessageFilter == MEGAPHONE)
        {
            OnMegaphone();
        }
        else if (CanWriteTo(chatMessageFilter))
        {
            Shell.PlayClick();
            Shell.HideAllPopupByType<Popup_Chats>();
            // In portrait the HUD's windows lie over the line, and nobody would see what is typed.
            if (!SuperLayoutElement.landscape)
                Scene_Game.Get()?.CloseHudWindows();
            ActivateInputField();
        }
    }

    public void ActivateInputField()
    {
        // What was meant for a party or a clan is for nobody else, and joining a party changes the channel unasked.
        if (lineChannel is PARTY or CLAN && lineChannel != chatMessageType)
            inputChat.Text = "";
        lineChannel = chatMessageType;
        ShowLine(isOpen: true);
        if (lineChannel != WHISPER)
        {
            inputChat.Hint = "Chat_Input_Hint_F".L(ChannelName(lineChannel));
            inputChat.TakeFocus();
            return;
        }

        if (whisperUserName != "" && ConversationWith(whisperUserName) == null)
            ClearWhisperUser();
        (inputWhisperNickname.Text == "" ? inputWhisperNickname : inputWhisperChat).TakeFocus();
    }

    public void DeactivateInputField() => ShowLine(isOpen: false);

    public void InvokeCheckWhisperFocused()
    {
        if (IsWhisperInputShown && !HasWhisperFocus)
            DeactivateInputField();
    }

    public void OnInputEndEditChat(string typed)
    {
        lastSubmitAt = Time.Unscaled;
        string text = GameUtility.GetStringRemoveDeviceEmoji(typed).Trim();
        (lineChannel == WHISPER ? inputWhisperChat : inputChat).Text = "";
        DeactivateInputField();
        if (lineChannel == WHISPER)
        {
            SubmitWhisper(text);
            return;
        }

        if (text != "" && chatMessageType != lineChannel)
            SetChatMessageType(lineChannel, null);
        SubmitChat(lineChannel, text, forceNormal: false, isFromPopupChat: false);
    }

    public void OnChangedChat(string _) => Scene_Game.Get()?.SetScreenSaverTime(0);

    static bool CanWriteTo(int filter) => filter switch
    {
        SYSTEM => false,
        PARTY => MyPlayer.Get()?.gs_tparty != null,
        CLAN => Chat.HasClanChat(),
        _ => true,
    };

    /// <summary>The line takes the place of the strip's buttons.</summary>
    void ShowLine(bool isOpen)
    {
        lastFocusedAt = Time.Unscaled;
        inputChat.SetActive(isOpen && lineChannel != WHISPER);
        objWhisperInputField.SetActive(isOpen && lineChannel == WHISPER);
        objTools.SetActive(!isOpen);
        btnOpenInputChat.Interactable = !isOpen;
    }

    void WatchInputFocus()
    {
        if (objTools.ActiveSelf)
            return;

        // The overlay of a name's look-up takes the keyboard for a moment.
        if (inputFocused || HasWhisperFocus || (IsWhisperInputShown && Shell.isLoading))
            lastFocusedAt = Time.Unscaled;
        else if (!IsWhisperInputShown || Time.Unscaled - lastFocusedAt > FocusGraceSeconds)
            DeactivateInputField();
    }

    [OnEvent(GameEventType.SCREEN_ORIENTATION_CHANGED)]
    void DropKeyboard() => inputChat.DeactivateInputField();
}
