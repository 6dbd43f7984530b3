using System.Globalization;

namespace Orvane;

/// <summary>A chat room or a whisper conversation: the server's record, the lines, and how far the player has read.</summary>
public sealed class ChatRoom(TChatRoom record)
{
    public enum Type { DIRECT, CLAN, PARTY, PUBLIC, NORMAL }

    /// <summary>A full room loses this many lines at once.</summary>
    const int DropStep = 10;

    public readonly long id = record.chat_room_id;
    public readonly Type type = FromInteger(record.type);

    /// <summary>Oldest first.</summary>
    public readonly List<ChatMessage> messages = [];

    public string? lastMessage;

    /// <summary>The read mark: later lines are unread.</summary>
    public long lastCheckMessage_At;

    /// <summary>Its earlier lines have been fetched.</summary>
    public bool IsInitGetMessage;

    public bool isHideBlockUserMessage = true;
    public int whisperUserJob, whisperUserJobLevel;
    public bool wasJobAskedFor;

    string _name = "";

    public TChatRoom data { get; private set; } = record;

    public List<TChatRoomUser> users => data.users;

    /// <summary>Does not change after it was first read.</summary>
    public string name
    {
        get
        {
            if (_name == "")
                _name = data.type == (int)Type.DIRECT ? GetTargetName() : data.title ?? "";
            return _name;
        }
    }

    /// <summary>The player is its master.</summary>
    public bool IsMine => data.master_player_id == MyID;

    internal static long MyID => MyPlayer.Get()?.gs_id ?? 0;

    static int MaxLines => GameData.PLAYER.CHAT_MESSAGE_MAXCOUNT;

    string ReadMarkKey => FormattableString.Invariant($"ChatRoomLastMessageCheckTime_{data.chat_room_id}");

    ChatMessage? FirstOfPartner => messages.Find(static line => line.senderID != MyID);

    public static Type FromInteger(int number) => (Type)number;

    public void Refresh(TChatRoom latest) => data = latest;

    public string GetTargetName() => FirstOfPartner?.senderName ?? data.title ?? "";

    public long GetTargetID() => FirstOfPartner?.senderID ?? id;

    public long GetLastUpdateAt() => data.last_written_time != 0 ? data.last_written_time : data.updated_at;

    public bool HasUser(long playerID) => users.Exists(user => user.player_id == playerID);

    public void AddUser(TChatRoomUser user)
    {
        RemoveUser(user.player_id);
        users.Add(user);
        data.member_count = users.Count;
    }

    public void RemoveUser(long playerID)
    {
        users.RemoveAll(user => user.player_id == playerID);
        data.member_count = users.Count;
    }

    /// <summary>A member who goes by a nickname is never hidden: that would tell who it is.</summary>
    public bool Hides(ChatMessage line) => (isHideBlockUserMessage || type == Type.CLAN) && ChatBlocking.IsBlocked(line.senderID)
        && HasUserByOwnName(line.senderID);

    /// <summary>A line that is hidden does not count as unread.</summary>
    public void AddMessage(TChatRoomMessage message)
    {
        if (messages.Count > MaxLines + DropStep)
            messages.RemoveRange(0, DropStep);
        var line = new ChatMessage(message, data.type);
        messages.Add(line);
        if (!Hides(line))
            lastMessage = line.text;
        if (line.senderID == MyID || (Hides(line) && !IsNewUnReadMessage()))
            lastCheckMessage_At = message.created_at;
        data.last_written_time = message.created_at;
    }

    /// <summary>Replaces all lines.</summary>
    public void UpdateMessages(List<TChatRoomMessage> latest)
    {
        messages.Clear();
        messages.AddRange(latest.TakeLast(MaxLines).Select(message => new ChatMessage(message, data.type)));
        lastMessage = messages.FindLast(line => !Hides(line))?.text;
    }

    public int GetUnReadMessageCount()
    {
        long me = MyID;
        return messages.Count(line => line.createdAt > lastCheckMessage_At && line.senderID != me && !Hides(line));
    }

    public bool IsNewUnReadMessage() => lastCheckMessage_At < data.last_written_time;

    /// <summary>What its badge tells: how many lines are unread, or that there is news which cannot be counted.</summary>
    public int GetNews() =>
        GetUnReadMessageCount() is > 0 and var count ? count : IsNewUnReadMessage() ? ChatClient.UncountedNews : 0;

    /// <summary>Marks all as read.</summary>
    public void SetReadLastMessageAt()
    {
        if (messages.Count > 0)
            data.last_written_time = messages[^1].createdAt;
        lastCheckMessage_At = data.last_written_time;
    }

    public void LoadLocalData()
    {
        LoadReadLastMessageAt();
        LoadShowBlockUserMessage();
    }

    /// <summary>Never moves the mark back, since the stored one may be older: it is only saved when the window closes.</summary>
    public void LoadReadLastMessageAt()
    {
        bool isStored = long.TryParse(Preferences.Current.GetText(ReadMarkKey), CultureInfo.InvariantCulture, out long at);
        lastCheckMessage_At = Math.Max(lastCheckMessage_At, isStored ? Math.Max(at, 1) : 1);
    }

    public void SaveReadLastMessageAt() =>
        Preferences.Current.Set(ReadMarkKey, lastCheckMessage_At.ToString(CultureInfo.InvariantCulture));

    public void LoadShowBlockUserMessage() =>
        isHideBlockUserMessage = !bool.TryParse(Preferences.Current.GetText(HideBlockedKey(id)), out bool hides) || hides;

    public void SaveShowBlockUserMessage() => SaveHidesBlocked(id, isHideBlockUserMessage);

    public static void SaveHidesBlocked(long roomID, bool hides)
    {
        Preferences.Current.Set(HideBlockedKey(roomID), hides.ToString());
        Preferences.Current.Save();
    }

    static string HideBlockedKey(long roomID) => FormattableString.Invariant($"ChatRoomShowBlockUser_{roomID}");

    bool HasUserByOwnName(long playerID) => users.Exists(user => user.player_id == playerID && !user.anonymous);
}
