/*
 * Shows the WHISPER tab as a list of conversations or as the messages of one. ShowWhisperTab
 * chooses by the id in Chat.lastJoinedChatRoomWhisper: a conversation found under it is opened,
 * otherwise the list is loaded. Loading the list also asks for partners' jobs that are not known
 * yet; ReceiveJobs stores them in the conversations and requests a refresh, which fills the rows
 * anew.
 */
namespace Orvane;

// The tab of the whispers: the list of conversations, or one of them.
public sealed partial class Popup_Chats
{
    readonly SceneObject panelChatRoomWhisper = null!, panel_whisperTarget = null!;
    readonly UITableView tableChatWhisper = null!;

    public long whisperTargetID { get; set; } = -1;

    public string? whisperTargetName { get; private set; }

    /// <summary>Goes to the tab of the whispers and opens the conversation, ready to write.</summary>
    public void ShowWhisper(ChatRoom conversation)
    {
        // Stored before the tab is selected, because ShowWhisperTab reads it to find the
        // conversation.
        Chat.lastJoinedChatRoomWhisper = conversation.id;
        SelectTabTarget(TAB_STATE.WHISPER);
        WriteHere();
    }

    public void SetWhisperTarget(long playerID, string name)
    {
        whisperTargetID = playerID;
        whisperTargetName = name;
    }

    public void LoadWhisperChatList()
    {
        // Cleared first, as ShowView shows the back button for as long as a room is selected.
        selectedChat = null;
        RefreshWhisperChatList();
        IsSendUpdateWhispers();
    }

    /// <summary>Asks for the jobs of the partners, once for each conversation. The list does not wait for them.</summary>
    /// <returns>Whether there was anything to ask.</returns>
    public bool IsSendUpdateWhispers()
    {
        // A job of 0 counts as unknown. Conversations in which the partner has not written are
        // left out.
        var unknown = Chat.whisperChatRooms.FindAll(static room =>
            room is { whisperUserJob: 0, wasJobAskedFor: false } && room.messages.Exists(IsFromPartner));
        if (unknown.Count == 0)
            return false;

        // The reply triggers a refresh that comes back to this method. Without the mark, a partner
        // missing from the reply would be asked for again after every reply.
        unknown.ForEach(static room => room.wasJobAskedFor = true);
        var request = new GetPlayerIDSByNames();
        request.player_names.AddRange(unknown.Select(static room => room.GetTargetName().Trim()));
        Shell.Ask(request, ReceiveJobs, AskOptions.Background | AskOptions.EveryReply);
        return true;
    }

    public void RefreshWhisperChatList()
    {
        if (Chat.whisperChatRooms.Count == 0)
        {
            ShowNotFound("ChatRoom_SelectTabWhisper", panel_whisperTarget);
            return;
        }

        ShowView(panelChatRoomWhisper, panel_whisperTarget);
        // The table gets a copy, so that removing a conversation from Chat's list does not change
        // the rows it is working with.
        tableChatWhisper.Show<ChatRoom>([.. Chat.whisperChatRooms], FillConversation, ShowWhisper);
    }

    public void LoadWhisperChatMessageList(ChatRoom? room)
    {
        selectedChat = room;
        // With null only the selection is cleared; the view stays as it is.
        if (room == null)
            return;
        SetWhisperTarget(room.GetTargetID(), room.GetTargetName());
        Chat.lastJoinedChatRoomWhisper = room.data.chat_room_id;
        ShowView(panelMessages.Object, panelInput);
        ReloadData(isForceBottom: true);
    }

    public void OnStartWhisperChat()
    {
        if (Shell.GetPopup<Popup_ChatRoom_FindWhisperUser>() == null)
            Shell.ShowPopup<Popup_ChatRoom_FindWhisperUser>();
    }

    static bool IsFromPartner(ChatMessage line) => line.senderID != ChatRoom.MyID;

    /// <summary>
    /// Names were sent, but the answers are matched by player id. An answer without a conversation
    /// is skipped, and the jobs are stored even if the window has been closed meanwhile.
    /// </summary>
    static void ReceiveJobs(GetPlayerIDSByNames.Result reply)
    {
        foreach (var partner in reply.player_name_ids)
        {
            var conversation = Chat.GetWhisperChatRoom(partner.player_id);
            conversation?.whisperUserJob = partner.job;
            conversation?.whisperUserJobLevel = partner.job_level;
        }
        // Left to ChatUpdate, which waits while older lines are read or a click is under way.
        Get()?.SetUpdateRefresh();
    }

    void ShowWhisperTab()
    {
        if (Chat.GetWhisperChatRoom(Chat.lastJoinedChatRoomWhisper) is { } remembered)
        {
            LoadWhisperChatMessageList(remembered);
            return;
        }

        Chat.lastJoinedChatRoomWhisper = 0;
        LoadWhisperChatList();
    }

    void FillConversation(ChatRoom room, SceneObject cell)
    {
        // The partner's latest line after the first one supplies the job. With lines from partner,
        // partner and player it is the second; with a single line there is none, and the job
        // stored by ReceiveJobs is used.
        var latest = room.messages.Skip(1).LastOrDefault(IsFromPartner);
        cell.Get<Label>("Name")!.Text = room.name;
        cell.Get<Label>("LastMessage")!.Text = room.lastMessage ?? "";
        cell.Get<Image>("Job")!.Sprite =
            GlobalData.Get().GetJobIcon(latest?.job ?? room.whisperUserJob, latest?.jobLevel ?? room.whisperUserJobLevel);
        ShowUnread(cell.Find("dotChat")!, room.GetNews());
        // Assigned and not added, so that a cell filled again deletes the conversation it shows
        // now.
        cell.Get<Button>("btDelete")!.Click = () => DeleteConversation(room);
    }

    void DeleteConversation(ChatRoom room)
    {
        PlayClick();
        Chat.whisperChatRooms.Remove(room);
        // The chat strip may have the same conversation open and would go on showing it, so it
        // returns to all channels.
        if (Panel_Chat.Get() is { } strip && strip.fullChatListener.selectedChat == room)
            strip.SetChatMessageType(ChatMessageType.ALL, null);
        Chat.ReloadData();
        RefreshSelectedPanel();
    }
}
