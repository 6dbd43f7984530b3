namespace Orvane;

/// <summary>The full chat window. It picks what its list shows, and sends through <see cref="Panel_Chat"/>.</summary>
public sealed partial class Popup_Chats : UIPopup
{
    /// <summary>In the order of the tabs.</summary>
    public enum TAB_STATE { ALL, MEGAPHONE, LOCAL, PARTY, CLAN, WHISPER, SYSTEM, PUBLIC, NORMAL, BLOCK }

    const float RefreshSeconds = 0.3f;
    internal const int LargestBadge = 999;

    public readonly UITabManager tabTargets = null!;

    readonly ChatWindowLines panelMessages = null!;
    readonly Label txtTitle = null!;
    readonly Button btnScrollToBottom = null!, backChatroom = null!;

    bool isUpdateRefresh;

    /// <summary>New lines have not been added to the rows yet. They are once the reader is at the end of the list.</summary>
    bool areRowsStale;

    public override PopupKind Kind => PopupKind.LeavesControl;

    public TAB_STATE tab_State { get; private set; }

    public ChatTableListener fullChatListener => panelMessages.listener;

    /// <summary>The open room or conversation, which is also where typed lines go.</summary>
    public ChatRoom? selectedChat { get => fullChatListener.selectedChat; set => fullChatListener.selectedChat = value; }

    static ChatClient Chat => ChatClient.Get();

    bool IsReadingOlderLines => panelMessages.IsActive && !fullChatListener.IsFollowing;

    public static Popup_Chats? Get() => Shell.GetPopup<Popup_Chats>();

    /// <summary>Opens it, unless it is open.</summary>
    public static Popup_Chats Open() => Get() ?? Shell.ShowPopup<Popup_Chats>();

    /// <summary>The channel that a line typed on that tab goes to.</summary>
    public static int GetChatMessageType(TAB_STATE tab) => tab switch
    {
        TAB_STATE.MEGAPHONE => ChatMessageType.MEGAPHONE,
        TAB_STATE.PARTY => ChatMessageType.PARTY,
        TAB_STATE.CLAN => ChatMessageType.CLAN,
        TAB_STATE.WHISPER => ChatMessageType.WHISPER,
        TAB_STATE.SYSTEM => ChatMessageType.SYSTEM,
        TAB_STATE.PUBLIC or TAB_STATE.NORMAL => ChatMessageType.CHATROOM,
        _ => ChatMessageType.LOCAL,
    };

    public int GetChatMessageType() => GetChatMessageType(tab_State);

    public long GetCurViewChatRoomID() => selectedChat?.data.chat_room_id ?? 0;

    public bool IsCurViewChatRoomList() => tab_State is TAB_STATE.PUBLIC or TAB_STATE.NORMAL && selectedChat == null;

    public void SelectTabTarget(TAB_STATE tab) => tabTargets.SetCurrentIndex((int)tab);

    /// <summary>Refreshes the tab soon, but not while the player reads older lines.</summary>
    public void SetUpdateRefresh() => isUpdateRefresh = true;

    /// <param name="isForceBottom">At once and to the newest line; otherwise late in the frame, if the reader is there.</param>
    public void ReloadData(bool isForceBottom)
    {
        areRowsStale = !isForceBottom;
        if (isForceBottom)
            RebuildRows();
    }

    public void UpdateTitle() => txtTitle.Text = (tab_State, selectedChat?.type) switch
    {
        (TAB_STATE.WHISPER, ChatRoom.Type.DIRECT) => selectedChat!.name,
        (TAB_STATE.CLAN, ChatRoom.Type.CLAN) => MyPlayerUnitManager.GetTUnit()?.clanName ?? "",
        _ => FormattableString.Invariant($"Scene_Game_ChatTarget_{(int)tab_State}").L(),
    };

    public void CheckNewMessageJoinedChatRooms()
    {
        SetChatBadge(TAB_STATE.PUBLIC, Chat.GetCountUnreadMessageInChatRooms(ChatRoom.Type.PUBLIC));
        SetChatBadge(TAB_STATE.NORMAL, Chat.GetCountUnreadMessageInChatRooms(ChatRoom.Type.NORMAL));
        SetChatBadge(TAB_STATE.CLAN, Chat.GetCountUnreadMessageInChatRooms(ChatRoom.Type.CLAN));
        SetChatBadge(TAB_STATE.WHISPER, Chat.GetCountUnreadMessageInChatRoomsByDirect());
    }

    public void OnClickBtnScrollToBottom() => fullChatListener.ScrollsToBottom(isForce: false);

    public void OnClickBtnBackChatRoom()
    {
        PlayClick();
        if (tab_State == TAB_STATE.WHISPER)
            Chat.lastJoinedChatRoomWhisper = 0;
        else if (tab_State == TAB_STATE.NORMAL)
            Chat.lastJoinedChatRoomNormal = 0;
        else if (tab_State == TAB_STATE.PUBLIC)
            Chat.lastJoinedChatRoomPublic = 0;
        selectedChat = null;
        RefreshSelectedPanel();
    }

    public override void Refresh()
    {
        SetTRectTransformSize();
        RefreshSelectedPanel();
    }

    public override void Hide()
    {
        if (!IsOpen)
            return;
        TurnBack();
        KeepLine();
        Chat.joinedChatRooms.ForEach(static room => room.SaveReadLastMessageAt());
        Preferences.Current.Save();
        base.Hide();
        Scene_Game.Get()?.CoverHud(false);
        Panel_Chat.Get()?.panelChatSimple.SetCovered(false);
        Panel_Chat.Get()?.ReloadData();
    }

    /// <summary>Nothing for no news, "New" for news that cannot be counted, else their number.</summary>
    internal static void ShowUnread(SceneObject badge, int count, int largest = int.MaxValue)
    {
        badge.SetActive(count != 0);
        badge.Get<Label>("txtCount")!.Text = count == ChatClient.UncountedNews ? "Chat_Unread_New".L()
            : count > largest ? $"{ValueGrammar.Print(largest)}+"
            : ValueGrammar.Print(count);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        LoadLayout();
    }

    protected override void OnFirstActivate()
    {
        TakeLineUp();
        base.OnFirstActivate();
        Panel_Chat.Get()?.panelChatSimple.SetCovered(true);
        Scene_Game.Get()?.CloseHudWindows();
        StartRoutine(CoroutineManager.CoLoopWaitForSeconds(ChatUpdate, RefreshSeconds));
        if (Panel_Tutorials.IsRunning)
            Shell.DispatchEvent(GameEventType.SHOW_CHAT_POPUP);
    }

    protected override void OnLateFrame()
    {
        FocusOnEnter();
        if (areRowsStale && !IsReadingOlderLines)
            ReloadData(isForceBottom: true);
    }

    void ChatUpdate()
    {
        btnScrollToBottom.SetActive(panelMessages.IsActive && !fullChatListener.IsScrollPositionBottom());
        // The rooms must not move either between a click's press and release.
        if (isUpdateRefresh && (IsReadingOlderLines || Pointers.IsClicking(Object)))
            CheckNewMessageJoinedChatRooms();
        else if (isUpdateRefresh)
            RefreshSelectedPanel();
    }

    // Not deferred: the next line that is typed would go to the previous tab's channel.
    void OnTabChanged()
    {
        if (Panel_Tutorials.IsRunning)
            Shell.DispatchEvent(GameEventType.CHAT_TAB_CHANGED);
        RefreshSelectedPanel();
    }

    void SetChatBadge(TAB_STATE tab, int count) => ShowUnread(tabTargets.badges[(int)tab]!, count, LargestBadge);
}
