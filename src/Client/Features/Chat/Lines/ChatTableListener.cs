using static Orvane.Wire.ChatMessageType;

namespace Orvane;

/// <summary>Feeds a list of chat lines, in the strip or in the window. This file picks the lines, the other draws them.</summary>
public sealed partial class ChatTableListener : EventBehaviour, UIAdvancedTableViewDelegate
{
    public enum Type { SIMPLE, POPUP }

    const float TurnSeconds = 0.2f;

    public readonly UIAdvancedTableView tableChat = null!;

    public Type type;

    /// <summary>Emoticon lines are rows too, drawn as their picture.</summary>
    public bool showEmoticons;

    /// <summary>The rows, oldest first; never a list of the model's.</summary>
    public List<ChatMessage> filteredMessages { get; set => field = [.. value]; } = [];

    /// <summary>The room whose lines are shown; null in the views of the channels.</summary>
    public ChatRoom? selectedChat { get; set; }

    /// <summary>A <see cref="ChatMessageType"/>.</summary>
    public int chatMessageFilter { get; set; } = ALL;

    /// <summary>
    /// New lines may come in now. While the reader is further up, on the way there or clicking a row, the rows are to stay as
    /// they are.
    /// </summary>
    public bool IsFollowing => IsScrollPositionBottom() && !tableChat.dragging && !tableChat.IsMoving
        && !Pointers.IsClicking(tableChat.Object);

    static ChatClient Chat => ChatClient.Get();

    public void ReloadData()
    {
        if (type == Type.SIMPLE)
            filteredMessages = GetFilteredChats(selectedChat?.messages ?? Chat.NormalChats, chatMessageFilter, showEmoticons);

        if (type == Type.SIMPLE || selectedChat == null)
            filteredMessages.RemoveAll(IsBlockUserMessage);
        else if (FindAgain(selectedChat) is { } room)
            filteredMessages = GetDateDivide(LinesOf(room));
        else
            return;
        tableChat.Initialize(this);
    }

    public void InvokeReloadData()
    {
        ReloadData();
        ScrollsToBottom(isForce: true);
    }

    public void ScrollsToBottom(bool isForce)
    {
        if (IsActive && (isForce || !tableChat.dragging))
            tableChat.ScrollsToBottom();
    }

    public bool IsScrollPositionBottom() => tableChat.IsScrollPositionBottom();

    /// <summary>A new list with the lines of one channel, or with those of all that the player has not switched off.</summary>
    public static List<ChatMessage> GetFilteredChats(List<ChatMessage> chatMessageList, int filter, bool includeEmoticons)
    {
        int partyLines = MyPlayer.Get()?.gs_tparty != null ? PARTY : PARTY_ADVERTISE;
        var lines = filter == ALL ? MergeChannels(chatMessageList) : chatMessageList.FindAll(line => filter switch
        {
            MEGAPHONE => line.type is MEGAPHONE or PARTY_ADVERTISE,
            PARTY => line.type == partyLines,
            LOCAL or CLAN or WHISPER or SYSTEM => line.type == filter,
            _ => true,
        });
        if (!includeEmoticons)
            lines.RemoveAll(static line => line.isEmoticon);
        return lines;
    }

    /// <summary>A new list in which each day is headed by its date, today too if the last line is older.</summary>
    public static List<ChatMessage> GetDateDivide(List<ChatMessage> lines)
    {
        List<ChatMessage> rows = [];
        string? day = null;
        foreach (var line in lines)
        {
            Begin(GameTime.FromMilliseconds(line.createdAt));
            rows.Add(line);
        }
        if (rows.Count > 0)
            Begin(GameTime.Get().NowLocal);
        return rows;

        void Begin(DateTime time)
        {
            string label = NotationRule.DateTimeNotation(time);
            if (label != day)
                rows.Add(new ChatMessage { type = DATE_DIVIDE, text = label });
            day = label;
        }
    }

    public static bool IsBlockUserMessage(ChatMessage line) => ChatBlocking.IsBlocked(line.senderID);

    public static bool IsBlockUserMessage(ChatMessage line, List<TChatRoomUser> blocked) =>
        blocked.Exists(user => user.player_id == line.senderID);

    protected override void OnActivate()
    {
        if (MyPlayer.Get() != null)
            this.WaitForFrame(InvokeReloadData);
    }

    static List<ChatMessage> MergeChannels(List<ChatMessage> log)
    {
        int channels = ChatPreferences.Channels(ChatPreferences.ViewFilter);
        var lines = log.FindAll(line =>
            line.type is WHISPER or CLAN || (line.type != NON_CHAT_MESSAGE && ChatPreferences.Includes(channels, line.type)));
        int logged = lines.Count;
        if (ChatPreferences.Includes(channels, WHISPER))
            Chat.whisperChatRooms.ForEach(room => lines.AddRange(room.messages));
        if (ChatPreferences.Includes(channels, CLAN) && Chat.GetClanChat() is { } clan)
            lines.AddRange(clan.messages);
        return lines.Count == logged ? lines : [.. lines.OrderBy(static line => line.createdAt)];
    }

    static ChatRoom? FindAgain(ChatRoom room) =>
        room.type == ChatRoom.Type.DIRECT ? Chat.GetWhisperChatRoom(room.id) : Chat.GetChat(room.id);

    static List<ChatMessage> LinesOf(ChatRoom room)
    {
        var lines = room.messages.FindAll(line => !room.Hides(line));
        if (room.type is not (ChatRoom.Type.PUBLIC or ChatRoom.Type.NORMAL))
            return lines;

        var blocked = Chat.GetAnonymousUsersInBlock(room.users);
        var friends = MyPlayer.Get()?.friend.GetFriends().Select(friend => friend.id).ToHashSet() ?? [];
        foreach (var line in lines)
        {
            line.friend_Type = friends.Contains(line.senderID) ? ChatMessage.FRIEND_TYPE.FRIEND
                : IsBlockUserMessage(line, blocked) ? ChatMessage.FRIEND_TYPE.BLOCKED
                : ChatMessage.FRIEND_TYPE.NONE;
        }
        return lines;
    }

    [OnEvent(GameEventType.SCREEN_ORIENTATION_CHANGED)]
    void FollowTurn()
    {
        filteredMessages.ForEach(static line => line.ForgetHeights());
        After(TurnSeconds, InvokeReloadData);
    }
}
