/*
 * Sets up a chat with sample rooms and shows the room screens with it. SampleRooms.LogIn puts two
 * joined rooms straight into ChatClient and registers fake server answers for messages, the room
 * list, users and friends. ChatRoomSample runs that in Prepare, then passes the screen to the
 * action that its subclass gave, so a sample needs just one line. The Public and Normal properties
 * look rooms up by id and therefore depend on LogIn having run.
 */
using static Orvane.Popup_Chats;

namespace Orvane;

/// <summary>A chat with a public room that the player owns, a private one, and some that are not joined.</summary>
static class SampleRooms
{
    public static ChatRoom Public => ChatClient.Get().GetChat(1)!;

    public static ChatRoom Normal => ChatClient.Get().GetChat(2)!;

    public static void LogIn()
    {
        SampleChat.LogIn();
        var chat = ChatClient.Get();
        chat.GetOrUpdateChat(chat.joinedChatRooms, Make(1, "Barrow at dusk", SamplePlayer.ID, 412, "party", "barrow"));
        var normal = Make(2, "The usual four", SamplePlayer.ID);
        // Make gives a public record. The type must change before the record is handed over,
        // because ChatRoom copies it into a readonly field when it is created.
        normal.type = ChatRoomRule.Normal;
        chat.GetOrUpdateChat(chat.joinedChatRooms, normal).AddMessage(Line("Same place tomorrow?"));

        var server = FakeServer.Get();
        // The answers are lambdas, so the lines and their times are made when a request is
        // answered, not at login.
        server.Answer((ChatRoomMessageListGet _) => new ChatRoomMessageListGet.Result
        {
            messages = { Line("Who has room for a shaman?"), Line("I can be at the gate in five minutes.") },
        });
        server.Answer((ChatRoomListGet _) => new ChatRoomListGet.Result
        {
            chat_rooms = { Locked(), Make(4, "새내기 질문방", 23, 0, "초보", "질문"), Make(5, "Fishing stories", 24) },
        });
        server.Answer((ChatRoomUsersGet _) => new ChatRoomUsersGet.Result { chat_room_users = { User(22, "Corwin") } });
        server.Answer((GetFriends _) => SamplePeople.Friends(6));
    }

    /// <summary>
    /// Serves both the list answer and the join form; its password makes it a locked room.
    /// </summary>
    public static TChatRoom Locked() => Make(3, "Ore, hides and rumours", 22, 1234, "trade", "ore", "cheap");

    /// <summary>
    /// Derives variety from the id: the anonymous type is the remainder by 3, so rooms 1, 2 and 3
    /// get 1, 2 and 0. Room 1 was last written in 1,000 seconds ago and room 4 4,000 seconds ago.
    /// Room 5 has 0, which makes GetLastUpdateAt fall back on updated_at.
    /// </summary>
    static TChatRoom Make(long id, string title, long master, int password = 0, params string[] tags)
    {
        var room = new TChatRoom
        {
            chat_room_id = id,
            type = ChatRoomRule.Public,
            title = title,
            introduction = "We meet by the fountain when the lamps are lit.",
            notice = "Bring potions. Whoever is late carries the loot.",
            master_player_id = master,
            password = password,
            anonymous_type = (int)id % 3,
            member_count = 3,
            max_member_count = 20,
            last_written_time = id == 5 ? 0 : GameTime.Get().NowMilliseconds - id * 1_000_000,
            users =
            {
                User(SamplePlayer.ID, SamplePlayer.Name),
                User(SampleChat.Friend, "Yara"),
                User(25, "Nightowl", isAnonymous: true),
            },
        };
        room.tags.AddRange(tags);
        return room;
    }

    /// <summary>
    /// Level and job follow from the id: 22 gives level 22 + 9 = 31 and job 2 + 1 = 3. For ids that
    /// are not negative, jobs stay within 1 to 4.
    /// </summary>
    static TChatRoomUser User(long id, string name, bool isAnonymous = false) =>
        new() { player_id = id, nickname = name, level = (int)id % 50 + 9, job = (int)id % 4 + 1, anonymous = isAnonymous };

    static TChatRoomMessage Line(string text) => new()
    {
        sender_id = SampleChat.Friend,
        sender_name = "Yara",
        job = Job.SHAMAN,
        text = text,
        created_at = GameTime.Get().NowMilliseconds,
    };
}

abstract class ChatRoomSample<T>(Action<T> fill) : Sample<T> where T : Component
{
    public override void Prepare() => SampleRooms.LogIn();

    protected override void Fill(T screen) => fill(screen);
}

sealed class Popup_ChatsPublicRoomsSample() : ChatRoomSample<Popup_Chats>(window => window.SelectTabTarget(TAB_STATE.PUBLIC));

sealed class Popup_ChatsNormalRoomsSample() : ChatRoomSample<Popup_Chats>(window => window.SelectTabTarget(TAB_STATE.NORMAL));

sealed class Popup_ChatsRoomSample()
    : ChatRoomSample<Popup_Chats>(window => window.LoadChatRoomMessage(SampleRooms.Public, isSameRoom: false));

sealed class Popup_ChatRoom_MakeNormalSample() : ChatRoomSample<Popup_ChatRoom_MakeNormal>(_ => { });

sealed class Popup_ChatRoom_MakePublicSample() : ChatRoomSample<Popup_ChatRoom_MakePublic>(_ => { });

sealed class Popup_ChatRoom_ProfileSample() : ChatRoomSample<Popup_ChatRoom_Profile>(form => form.SetCallback(null));

/// <summary>
/// Wraps the record in a ChatRoom of its own, which is not added to the joined rooms.
/// </summary>
sealed class Popup_ChatRoom_JoinSample() : ChatRoomSample<Popup_ChatRoom_Join>(form => form.InitInfo(new(SampleRooms.Locked())));

/// <summary>
/// The range ends before index 2, so it holds one user: in the order that Make lists them, the
/// friend Yara.
/// </summary>
sealed class Popup_ChatRoom_JoinBlockedSample()
    : ChatRoomSample<Popup_ChatRoom_Join>(form => form.InitInfo(1, SampleRooms.Public.users[1..2], () => { }));

sealed class Popup_ChatRoom_ManagedNormalSample()
    : ChatRoomSample<Popup_ChatRoom_ManagedNormal>(form => form.InitInfo(SampleRooms.Normal));

sealed class Popup_ChatRoom_ManagedPublicSample()
    : ChatRoomSample<Popup_ChatRoom_ManagedPublic>(form => form.InitInfo(SampleRooms.Public));

sealed class Popup_ChatRoom_NotifyNoticeSample()
    : ChatRoomSample<Popup_ChatRoom_NotifyNotice>(form => form.SetInfo(SampleRooms.Public));

sealed class UIComponentChatRoomCellSample() : ChatRoomSample<UIComponentChatRoomCell>(cell => cell.Init(SampleRooms.Public));

/// <summary>
/// The two empty actions stand for handing over and kicking, so the row buttons do nothing here.
/// </summary>
sealed class ChatRoomMemberListSample()
    : ChatRoomSample<ChatRoomMemberList>(list => list.Show(SampleRooms.Public, _ => { }, _ => { }));
