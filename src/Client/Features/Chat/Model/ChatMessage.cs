namespace Orvane;

/// <summary>One line of the chat.</summary>
public sealed class ChatMessage
{
    public enum FRIEND_TYPE { NONE, FRIEND, BLOCKED }

    public const int NameLimit = 40;

    /// <summary>What the game itself says may be longer than a player's line.</summary>
    const int NoticeLimit = 1024;

    /// <summary>The room that it was written in, if any.</summary>
    public long id = -1;

    public long senderID = -1, clanID = -1, partyID = -1;

    /// <summary>A <see cref="ChatMessageType"/>.</summary>
    public int type;

    public Color color;

    /// <summary>Unix milliseconds.</summary>
    public long createdAt;

    public int job, jobLevel;

    /// <summary>The height that its row last had in the strip and in the window; 0 before it was shown there.</summary>
    public int cachedTextPreferredHeight, cachedTextPreferredHeight2;

    public FRIEND_TYPE friend_Type;

    public ChatMessage() { }

    public ChatMessage(int type, long playerID, string name, long clanID, long partyID, string text, Color color)
    {
        this.type = type;
        senderID = playerID;
        senderName = name;
        this.clanID = clanID;
        this.partyID = partyID;
        this.text = text;
        this.color = color;
        createdAt = GameTime.Get().NowMilliseconds;
        UpdateActionData();
    }

    public ChatMessage(Say say)
        : this(say.chat_message_type, say.player_id, say.player_name, say.clan_id, say.party_id, say.text, say.color.ToColor())
    {
        job = Math.Max(say.job, -1);
        jobLevel = Math.Max(say.job_level, -1);
    }

    public ChatMessage(TChatRoomMessage message, int roomType)
        : this(TypeIn(roomType), message.sender_id, message.sender_name ?? "", -1, -1, message.text ?? "", Color.White)
    {
        id = message.chat_room_id;
        createdAt = message.created_at;
        job = message.job;
        jobLevel = message.job_level;
    }

    public string senderName { get; set => field = ChatText.OneLine(value, NameLimit); } = "";

    public string text
    {
        get;
        set
        {
            field = senderID > 0 ? ChatText.OneLine(value) : value.Head(NoticeLimit);
            ForgetHeights();
        }
    } = "";

    /// <summary>Its text is then shown letter for letter, tags included.</summary>
    public bool IsFromPlayer => senderID > 0 || senderName != "";

    /// <summary>What the unit does, if the whole text is the code of an emoticon, an emoji or a special action.</summary>
    public string? emoticonAction { get; private set; }

    public string? emojiAction { get; private set; }

    public string? specialAction { get; private set; }

    public bool isEmoticon => emoticonAction != null;

    public bool isEmoji => emojiAction != null;

    public bool isSaySpecial => specialAction != null;

    public static ChatMessage System(string text, Color color) => new(ChatMessageType.SYSTEM, -1, "", -1, -1, text, color);

    public void UpdateActionData()
    {
        emoticonAction = ActionIn(GameData.PLAYER.GetEmoticons());
        emojiAction = ActionIn(GameData.PLAYER.GetEmojis());
        specialAction = ActionIn(GameData.PLAYER.GetSaySpecial());
    }

    public void ForgetHeights()
    {
        cachedTextPreferredHeight = 0;
        cachedTextPreferredHeight2 = 0;
    }

    static int TypeIn(int roomType) => (ChatRoom.Type)roomType switch
    {
        ChatRoom.Type.DIRECT => ChatMessageType.WHISPER,
        ChatRoom.Type.CLAN => ChatMessageType.CLAN,
        _ => ChatMessageType.CHATROOM,
    };

    string? ActionIn(IReadOnlyDictionary<string, string?> codes) =>
        type != ChatMessageType.MEGAPHONE && codes.TryGetValue(text, out string? action) ? action ?? "" : null;
}
