/*
 * Decides what body and foot the window shows for the selected tab and collects the lines of the
 * channel tabs. RefreshSelectedPanel takes over the tab's index and hands on to the whispers, the
 * rooms, the block list or, for channels, to ReloadData. That leads to RebuildRows, which gathers
 * the lines and shows them through ShowChannel or ShowClan. These end in ShowView, which switches
 * the parts on and off and reads selectedChat, so selectedChat must be set before it is called.
 */
using static Orvane.Wire.ChatMessageType;

namespace Orvane;

// What each tab shows, and the lines of the channels.
public sealed partial class Popup_Chats
{
    /// <summary>What may fill the body and the foot; one of each is shown.</summary>
    readonly List<SceneObject> bodies = [], feet = [];

    readonly SceneObject panelInput = null!, panel_inputEmpty = null!, panel_megaphoneTarget = null!;
    readonly SceneObject panel_notFound = null!, panel_notJoinedClan = null!, panel_notJoinedParty = null!;
    readonly Button btnGotoClan = null!;

    static bool HasParty => MyPlayer.Get()?.gs_tparty != null;

    /// <summary>
    /// Either of the two sources is enough; without a player the answer is false.
    /// </summary>
    static bool HasClan => MyPlayer.Get() is { } me && (me.gs_tplayer?.clan != null || me.gs_tClan != null);

    public void RefreshSelectedPanel()
    {
        // Cleared first, so that a refresh asked for while this one runs is kept for the next
        // ChatUpdate.
        isUpdateRefresh = false;
        // Compared before tab_State is overwritten. Only a real change of tab drops the open room;
        // on a plain refresh it stays, and ShowRoomTab takes that as the sign that the room was
        // open already.
        if (tab_State != (TAB_STATE)tabTargets.CurrentIndex)
        {
            selectedChat = null;
            panelEmoticons.SetActive(false);
        }
        tab_State = (TAB_STATE)tabTargets.CurrentIndex;
        // GetChatMessageType reads tab_State, so this follows the assignment. ALL needs its own
        // case, because lines typed there go to LOCAL and the filter would otherwise show that
        // channel alone.
        fullChatListener.chatMessageFilter = tab_State == TAB_STATE.ALL ? ALL : GetChatMessageType();

        if (tab_State == TAB_STATE.WHISPER)
            ShowWhisperTab();
        else if (tab_State == TAB_STATE.PUBLIC)
            ShowRoomTab(ref Chat.lastJoinedChatRoomPublic, ShowPublicRooms);
        else if (tab_State == TAB_STATE.NORMAL)
            ShowRoomTab(ref Chat.lastJoinedChatRoomNormal, ShowNormalRooms);
        else if (tab_State == TAB_STATE.BLOCK)
            LoadBlockList();
        else
            ReloadData(isForceBottom: true);
        // The title depends on selectedChat, which the branches above may have changed.
        UpdateTitle();
        CheckNewMessageJoinedChatRooms();
    }

    /// <summary>Goes from the clan's tab, if it is on it, to that of all channels.</summary>
    public void LeaveClanTab()
    {
        if (tab_State == TAB_STATE.CLAN)
            SelectTabTarget(TAB_STATE.ALL);
    }

    public void OnClickBtnGotoClanUI()
    {
        int level = Panel_MainMenu.GetLevelUnlockContents("Clan");
        if (MyPlayer.Get() is not { } me)
            return;
        // Reaching the level is enough: if the clan unlocks at 10, a player of 9 is refused and
        // one of 10 goes on.
        if (me.GetPlayerLevel() < level)
        {
            Shell.ShowRefusal("Popup_Chat_Limit_Level_F".L(level));
        }
        else if (me.gs_tClan != null)
        {
            Shell.HandleCommonStatus(StatusCode.ALREADY_JOIN_CLAN);
        }
        else
        {
            // Hidden before the clan's window opens, which would otherwise be closed along with
            // the rest.
            Shell.HideAllPopups();
            Popup_Clan.ShowOwnOrFinder();
        }
    }

    static List<ChatMessage> Logged(params int[] channels) => Chat.NormalChats.FindAll(line => channels.Contains(line.type));

    /// <summary>
    /// The sort is stable: lines with equal times stay in the order in which their sources were
    /// joined.
    /// </summary>
    static List<ChatMessage> ByTime(IEnumerable<ChatMessage> lines) => [.. lines.OrderBy(static line => line.createdAt)];

    /// <summary>Parts that stay are not switched off in between, so the input keeps its focus during a refresh.</summary>
    void ShowView(SceneObject body, SceneObject foot)
    {
        bodies.ForEach(part => part.SetActive(part == body));
        feet.ForEach(part => part.SetActive(part == foot));
        // The clan's chat is a room too, but its tab has no list to go back to.
        backChatroom.SetActive(selectedChat != null && tab_State != TAB_STATE.CLAN);
        panelChatRoomNotice.SetActive(selectedChat?.type is ChatRoom.Type.PUBLIC or ChatRoom.Type.NORMAL);
        if (foot != panelInput)
            panelEmoticons.SetActive(false);
        if (body != panelMessages.Object)
            btnScrollToBottom.SetActive(false);
    }

    void ShowNotFound(string key, SceneObject foot)
    {
        panel_notFound.Get<Label>("Text")!.Text = key.L();
        ShowView(panel_notFound, foot);
    }

    void ShowRoomTab(ref long rememberedID, Action showList)
    {
        // Read before selectedChat is replaced. It is null after a change of tab or a step back to
        // the list, and then the room counts as newly opened.
        bool isSameRoom = selectedChat != null;
        selectedChat = Chat.GetChat(rememberedID);
        // Forgets a room that Chat no longer has: if 7 was remembered and is not found, the id
        // becomes 0 and the list is shown.
        rememberedID = GetCurViewChatRoomID();
        if (selectedChat is { } room)
            LoadChatRoomMessage(room, isSameRoom);
        else
            showList();
    }

    /// <summary>
    /// Whispers and the public and private rooms have no case here, since their own methods have
    /// already chosen the view; for them only the title, the read mark and the rows are renewed.
    /// </summary>
    void RebuildRows()
    {
        switch (tab_State)
        {
            case TAB_STATE.ALL:
                // The clan's chat may be null, and OfType drops it then. Public and private rooms
                // are not mixed into this tab.
                var rooms = Chat.whisperChatRooms.Prepend(Chat.GetClanChat()).OfType<ChatRoom>();
                ShowChannel(ByTime(Chat.NormalChats.Concat(rooms.SelectMany(static room => room.messages))), panelInput);
                break;
            case TAB_STATE.MEGAPHONE:
                ShowChannel(ByTime(Logged(MEGAPHONE, PARTY_ADVERTISE)), panel_megaphoneTarget);
                break;
            case TAB_STATE.LOCAL:
                ShowChannel(Logged(LOCAL), panelInput);
                break;
            case TAB_STATE.PARTY:
                // Without a party the tab lists the adverts of parties instead, over a foot that
                // has no input line.
                ShowChannel(Logged(HasParty ? PARTY : PARTY_ADVERTISE), HasParty ? panelInput : panel_notJoinedParty);
                break;
            case TAB_STATE.CLAN:
                ShowClan();
                break;
            case TAB_STATE.SYSTEM:
                ShowChannel(Logged(SYSTEM), panel_inputEmpty);
                break;
        }

        UpdateTitle();
        selectedChat?.SetReadLastMessageAt();
        // Asked only after the switch, because the cases above may have just shown or hidden the
        // message list.
        if (panelMessages.Object.ActiveSelf)
            fullChatListener.InvokeReloadData();
    }

    void ShowChannel(List<ChatMessage> lines, SceneObject foot)
    {
        selectedChat = null;
        fullChatListener.filteredMessages = lines;
        ShowView(panelMessages.Object, foot);
    }

    void ShowClan()
    {
        var room = Chat.GetClanChat();
        selectedChat = room;
        btnGotoClan.SetActive(!HasClan);
        // The messages need both a room and a clan, whereas the foot depends on the clan alone.
        ShowView(room != null && HasClan ? panelMessages.Object : panel_notJoinedClan, HasClan ? panelInput : panel_inputEmpty);
        // Leaves if there is no room, if its messages have been fetched, or if such a request is
        // still running; rebuilds come often and would otherwise each send another.
        if (room is not { IsInitGetMessage: false } || Shell.IsAsking<ChatRoomMessageListGet>())
            return;
        Chat.RequestChatRoomMessageListGet(room.id, (isFetched, _) =>
        {
            // Reloading runs ShowClan again, so doing it after a failed fetch could send request
            // after request. A reply that comes after the tab was left changes nothing on screen.
            if (isFetched && IsOpen && tab_State == TAB_STATE.CLAN)
                ReloadData(isForceBottom: true);
        });
    }
}
