/*
 * Fills the PUBLIC and NORMAL tabs with either a list of rooms or the messages of one room.
 * ShowPublicRooms and ShowNormalRooms pick the list, while LoadChatRoomMessage opens a room and
 * remembers its id, which brings it back when the tab is selected again. The list of all public
 * rooms comes page by page and shares Chat.searchChatRooms with the keyword search, so the reply
 * handlers check which of the two is on screen. Joined rooms are listed from what Chat already
 * holds, without a request.
 */
namespace Orvane;

// The tabs of the public and the private rooms: their lists, or one room.
public sealed partial class Popup_Chats
{
    const int AllPublicRooms = 0;

    readonly UIComponentChatRoomNotice panelChatRoomNotice = null!;
    readonly ChatRoomList panelChatRoomPublic = null!, panelChatRoomNormal = null!;
    readonly SceneObject panel_publicTarget = null!, panel_normalTarget = null!;

    /// <summary>All public rooms are listed, and not only the joined ones.</summary>
    bool IsSelectPublicList = true;

    /// <summary>The cursor that the last page was asked for with.</summary>
    long lastPublicRoomID;

    /// <summary>
    /// Kept after it is submitted, because a refresh of the tab during a search filters the joined
    /// rooms with it again.
    /// </summary>
    string normalFilter = "";

    public void LoadChatRoomMessage(bool isSameRoom)
    {
        if (selectedChat is { } room)
            LoadChatRoomMessage(room, isSameRoom);
    }

    public void LoadChatRoomMessage(ChatRoom room, bool isSameRoom)
    {
        // The instance that Chat holds under this id goes first; the caller's own serves only if
        // Chat has none.
        room = Chat.GetChat(room.id) ?? room;
        bool isPublic = room.type == ChatRoom.Type.PUBLIC;
        if (isPublic)
            Chat.lastJoinedChatRoomPublic = room.id;
        else
            Chat.lastJoinedChatRoomNormal = room.id;
        var tab = isPublic ? TAB_STATE.PUBLIC : TAB_STATE.NORMAL;
        // The id had to be stored before this switch: the new tab's refresh goes through
        // ShowRoomTab, which looks the room up by that id and calls this method again, now with
        // the tab matching.
        if (tab_State != tab)
        {
            SelectTabTarget(tab);
            return;
        }

        // Set before ShowView, which reads it to decide on the back button and the notice.
        selectedChat = room;
        panelChatRoomNotice.Init(room, keepsNoticeOpen: isSameRoom);
        ShowView(panelMessages.Object, panelInput);
        // A room just opened is drawn at once, at its newest line. For one that was open already
        // the rows are only marked stale, so a reader of older lines is not moved.
        ReloadData(isForceBottom: !isSameRoom);
        // Marked as read before the badges are counted again, so that they take the opened room
        // into account.
        room.SetReadLastMessageAt();
        CheckNewMessageJoinedChatRooms();
        if (!room.IsInitGetMessage)
            Chat.RequestChatRoomMessageListGet(room.id, (_, _) => Chat.ReloadData(), withLoading: !isSameRoom);
    }

    public void RefreshChatroomPublic()
    {
        ShowView(panelChatRoomPublic.Object, panel_publicTarget);
        // Without this the cursor of an earlier listing could equal Chat's, and
        // AddChatroomPublicList would ask for nothing.
        lastPublicRoomID = 0;
        Chat.RequestSearchChatList(new() { type = ChatRoomRule.Public }, ShowPublicPages, isClear: true);
    }

    /// <summary>Asks for the next page, unless the last one has brought nothing older.</summary>
    public void AddChatroomPublicList()
    {
        if (lastPublicRoomID == Chat.lastPublicRoomID)
            return;
        // Stored before the request, so that further calls during it stop at the check above. With
        // Chat's cursor at 40 the first call asks with 40 and the next returns; once Chat's moves
        // to 20, a call asks with 20. A failure sets it to 0, so that the same page can be asked
        // for again.
        lastPublicRoomID = Chat.lastPublicRoomID;
        var request = new ChatRoomListGet { type = ChatRoomRule.Public, paging_id = lastPublicRoomID };
        Chat.RequestSearchChatList(request, ShowPublicPages, isClear: false, onFailed: () => lastPublicRoomID = 0);
    }

    public void RefreshChatroomJoined()
    {
        var rooms = Joined(ChatRoom.Type.PUBLIC);
        ShowView(panelChatRoomPublic.Object, panel_publicTarget);
        int most = ChatRoomRule.MaxJoined(ChatRoomRule.Public);
        panelChatRoomPublic.Caption = $"{"ChatRoom_PublicRoomTab2".L()} ({rooms.Count}/{most})";
        panelChatRoomPublic.Show(rooms, "ChatRoom_SelectTabPublicjoin");
    }

    public void RefreshChatroomNormal(bool isSearching)
    {
        var rooms = Joined(ChatRoom.Type.NORMAL);
        // The match is case-sensitive and drops rooms without a title. Results are ordered by
        // activity alone, so own rooms do not come first here.
        if (isSearching)
            rooms = ByActivity(rooms.Where(room => room.data.title?.Contains(normalFilter, StringComparison.Ordinal) == true));
        ShowView(panelChatRoomNormal.Object, panel_normalTarget);
        panelChatRoomNormal.Caption = "Popup_Chat_Group_List_F".L(rooms.Count, ChatRoomRule.MaxJoined(ChatRoomRule.Normal));
        panelChatRoomNormal.Show(rooms, isSearching ? "ChatRoom_SelectTabSearchResult" : "ChatRoom_NoNormalRooms");
    }

    public void OnClickBtnListPublicRoom(int index)
    {
        IsSelectPublicList = index == AllPublicRooms;
        // Has to precede ShowPublicRooms, which would otherwise keep the search's view. The list
        // is emptied as well, so that no rows of the other choice stay while a request runs.
        panelChatRoomPublic.SetSearching(false);
        panelChatRoomPublic.Show([], null);
        ShowPublicRooms();
    }

    public void OnSubmitSearchListPublicRoom(string keyword) => Chat.RequestSearchChatList(
        new() { type = ChatRoomRule.Public, keyword = keyword }, ShowSearchResult, isClear: true);

    public void OnSubmitSearchListNormalRoom(string filter)
    {
        normalFilter = filter;
        RefreshChatroomNormal(isSearching: true);
    }

    public void OnClickBtnBackPublicRoom() => ShowPublicRooms();

    public void OnClickBtnBackNormalRoom()
    {
        normalFilter = "";
        RefreshChatroomNormal(isSearching: false);
    }

    public void OnClickBtnMakePublicRoom()
    {
        // The login is checked first; if either check fails, no form opens.
        if (ChatClient.RequireLogin() && Chat.CheckMayMake(ChatRoomRule.Public))
            ChatRoomForm.Open<Popup_ChatRoom_MakePublic>();
    }

    public void OnClickBtnMakeNormalRoom()
    {
        if (ChatClient.RequireLogin() && Chat.CheckMayMake(ChatRoomRule.Normal))
            ChatRoomForm.Open<Popup_ChatRoom_MakeNormal>();
    }

    /// <summary>
    /// Joined sorts this result once more by ownership. LINQ's ordering is stable, so activity
    /// still decides within both groups: an own room last active at 10:00 comes before others of
    /// 12:00 and 11:00, which stay in that order.
    /// </summary>
    static List<ChatRoom> ByActivity(IEnumerable<ChatRoom> rooms) =>
        [.. rooms.OrderByDescending(static room => room.GetLastUpdateAt())];

    /// <summary>Rooms that the player owns come first.</summary>
    static List<ChatRoom> Joined(ChatRoom.Type type) =>
        [.. ByActivity(Chat.joinedChatRooms.Where(room => room.type == type)).OrderByDescending(static room => room.IsMine)];

    static List<ChatRoom> Found() => ByActivity(Chat.searchChatRooms.Where(static room => room.type == ChatRoom.Type.PUBLIC));

    // Any new line in a joined room refreshes this tab, which must not end a search.
    void ShowPublicRooms()
    {
        if (panelChatRoomPublic.IsSearching)
            ShowView(panelChatRoomPublic.Object, panel_publicTarget);
        else if (IsSelectPublicList)
            RefreshChatroomPublic();
        else
            RefreshChatroomJoined();
    }

    void ShowNormalRooms() => RefreshChatroomNormal(panelChatRoomNormal.IsSearching);

    void ShowPublicPages()
    {
        // The reply may arrive after the window was closed, the joined rooms were chosen or a
        // search was begun, and must not overwrite what is shown then.
        if (!IsOpen || !IsSelectPublicList || panelChatRoomPublic.IsSearching)
            return;
        panelChatRoomPublic.Caption = "ChatRoom_PublicRoomTab1".L();
        panelChatRoomPublic.Show(Found(), "ChatRoom_NoPublicRooms", AddChatroomPublicList);
    }

    void ShowSearchResult()
    {
        // The reverse check of ShowPublicPages: a result that comes after the search has ended is
        // not shown. No handler for further pages is passed.
        if (IsOpen && panelChatRoomPublic.IsSearching)
            panelChatRoomPublic.Show(Found(), "ChatRoom_SelectTabSearchResult");
    }
}
