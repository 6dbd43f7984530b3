/*
 * Finds the conversation that a whisper goes to, and begins one where there is none.
 * SelectTypedConversation takes the name from the field, tries the conversation already shown,
 * then looks the name up. Its follow-up, which focuses the text field or submits the text, runs
 * only after SetChatMessageType has put the conversation into the strip, because Send reads the
 * room from there. BeginConversation asks whether the player is online and takes whispers before a
 * room is created. The name field's player and the dialog's target are kept in separate pairs of
 * fields.
 */
using static Orvane.Wire.ChatMessageType;

namespace Orvane;

// Choosing whom to whisper to.
public sealed partial class Panel_Chat
{
    /// <summary>The player of the name field, once found; 0 and empty before.</summary>
    long whisperUserID;

    string whisperUserName = "";

    /// <summary>The player picked in the dialog, who is only named in the channel's label.</summary>
    long whisperTargetID = -1;

    /// <summary>
    /// Goes with whisperTargetID: targetFilterText shows it only while that ID is above 0.
    /// </summary>
    string? whisperTargetName;

    string TypedName
    {
        get
        {
            GameUtility.CheckInputFieldEmojiText(inputWhisperNickname);
            return inputWhisperNickname.Text.Trim();
        }
    }

    /// <summary>Opens the conversation with a player who is online and takes whispers, in the window or in the strip.</summary>
    public void StartWhisperChat(string targetName, long targetID, bool isToPopupChat) =>
        BeginConversation(targetName, targetID, conversation =>
        {
            if (!isToPopupChat)
            {
                SetChatMessageType(WHISPER, conversation);
                return;
            }
            // The window has to be open before Get can find it; one that is already open stays as
            // it is.
            OnOpenFullChat();
            Popup_Chats.Get()?.ShowWhisper(conversation);
        });

    public void OnSubmitWhisperNickName(string _)
    {
        if (TypedName == "")
            DeactivateInputField();
        else
            SelectTypedConversation(FocusWhisperText);
    }

    public void OnOpenNewWhisperChat(Action<long, bool>? successAction, bool isFromPopupChat)
    {
        Shell.ShowPopup<Popup_Input>().Initialize("Panel_Chat_WhisperTo".L(), Confirm, allowEmpty: true);

        bool Confirm(Popup_Input dialog, string name)
        {
            // An empty name drops the target. For any other name Confirm returns false, and Choose
            // hides the dialog once the look-up has answered.
            if (name == "")
                ClearWhisper();
            else
                PlayerLookup.Find(dialog, name, found => Choose(dialog, found));
            return name == "";
        }

        void Choose(Popup_Input dialog, TPlayerNameID? found)
        {
            if (found != null)
            {
                // If the window has closed meanwhile, Get gives null and the strip takes the
                // target.
                SetWhisperTarget(found, isFromPopupChat ? Popup_Chats.Get() : null);
                successAction?.Invoke(found.player_id, isFromPopupChat);
            }
            dialog.Hide();
        }
    }

    public void ClearWhisper()
    {
        whisperTargetID = -1;
        whisperTargetName = null;
        Chat.ReloadData();
    }

    /// <summary>
    /// The three are cleared together, since TypedConversation checks the ID and
    /// SelectTypedConversation compares the name. It also runs when a look-up fails.
    /// </summary>
    public void ClearWhisperUser()
    {
        inputWhisperNickname.Text = "";
        whisperUserID = 0;
        whisperUserName = "";
    }

    /// <summary>
    /// Several rooms may bear the same name, so the one updated last wins; null when none matches.
    /// </summary>
    static ChatRoom? ConversationWith(string name) =>
        Chat.whisperChatRooms.Where(room => room.name == name).MaxBy(room => room.GetLastUpdateAt());

    /// <summary>
    /// Login and block are checked first, so a refusal costs no request. If the strip is gone when
    /// the answer comes, no room is created and onBegun does not run.
    /// </summary>
    static void BeginConversation(string name, long playerID, Action<ChatRoom> onBegun)
    {
        if (!ChatClient.RequireLogin() || RefusesBlocked(playerID))
            return;
        Chat.RequestChatUserOnlineCheck(new ChatUserOnlineCheck { player_ids = { playerID } }, (isOnline, takesWhispers) =>
        {
            if (!isOnline)
                Shell.ShowAlert(Popup_Alert.Type.OK, "ChatRoom_StartWhisper_Error_Offline".L());
            else if (!takesWhispers)
                Shell.ShowAlert(Popup_Alert.Type.OK, "ChatRoom_StartWhisper_Error_BlockMe".L());
            else if (Get() != null)
                onBegun(Chat.CreateWhisperChatRoom(playerID, name));
        });
    }

    /// <summary>
    /// True means that the refusal has already been shown, so the caller only has to stop.
    /// </summary>
    static bool RefusesBlocked(long playerID)
    {
        bool isBlocked = ChatBlocking.IsBlocked(playerID);
        if (isBlocked)
            Shell.ShowRefusal("Chat_Blocked_User_Wispher".L());
        return isBlocked;
    }

    void SetWhisperTarget(TPlayerNameID target, Popup_Chats? window)
    {
        if (window != null)
        {
            window.SetWhisperTarget(target.player_id, target.player_name);
            return;
        }
        whisperTargetID = target.player_id;
        whisperTargetName = target.player_name;
    }

    /// <summary>
    /// The ID only tells whether a player has been found; the text in the field chooses the
    /// conversation.
    /// </summary>
    ChatRoom? TypedConversation() => whisperUserID > 0 ? ConversationWith(TypedName) : null;

    /// <summary>The name field always names the conversation that a whisper would go to.</summary>
    void ShowWhisperUser(ChatRoom conversation)
    {
        // These change even while the field keeps another name. The difference then makes
        // SelectTypedConversation look that name up.
        whisperUserID = conversation.id;
        whisperUserName = conversation.name;

        // Not while a line for somebody else is being written.
        if (!HasWhisperFocus)
            inputWhisperNickname.Text = conversation.name;
    }

    void FocusWhisperText()
    {
        // Set before ShowLine, which decides by it which fields to show.
        lineChannel = WHISPER;
        ShowLine(isOpen: true);
        inputWhisperChat.TakeFocus();
        inputWhisperChat.ActivateInputField();
    }

    void SubmitWhisper(string text)
    {
        if (TypedName == "")
            Shell.ShowRefusal("System_Chat_WhisperNotExist".L());
        else if (text != "")
            SelectTypedConversation(() => SubmitChat(WHISPER, text, forceNormal: false, isFromPopupChat: false));
    }

    /// <summary>Goes on only when the strip shows the conversation with the player whose name stands in the field.</summary>
    void SelectTypedConversation(Action next)
    {
        string name = TypedName;
        if (name == whisperUserName && ConversationWith(name) is { } known)
        {
            Select(known);
        }
        else if (name == MyPlayer.Get()?.gs_name)
        {
            RefuseOwnName();
        }
        else
        {
            PlayerLookup.Find(this, name, Found, onFailed: ClearWhisperUser);
        }

        void Found(TPlayerNameID? player)
        {
            // The ID catches the player's own character where the comparison of names did not. A
            // conversation that exists is taken without asking whether the other player is online.
            if (player == null)
                Shell.ShowAlert(Popup_Alert.Type.OK, "ChatRoom_StartWhisper_Error_NotFound".L());
            else if (player.player_id == ChatRoom.MyID)
                RefuseOwnName();
            else if (Chat.GetWhisperChatRoom(player.player_id) is { } conversation)
                Select(conversation);
            else
                BeginConversation(player.player_name, player.player_id, Select);
        }

        void Select(ChatRoom conversation)
        {
            SetChatMessageType(WHISPER, conversation);
            // ShowWhisperUser leaves the field alone while the whisper fields have focus, so the
            // name is set here in any case.
            inputWhisperNickname.Text = conversation.name;
            next();
        }
    }

    void RefuseOwnName()
    {
        Shell.HandleCommonStatus(StatusCode.CANNOT_WHISPER_SELF);
        inputWhisperNickname.Text = "";
    }
}
