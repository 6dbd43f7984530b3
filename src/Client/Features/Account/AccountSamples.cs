/*
 * Fills the account popups with made-up data. Most samples pass their data straight to the screen
 * in Fill; the rename sample instead puts a player into MyGameManager in Prepare.
 * Popup_AccountsSample.Character builds the characters that the list, the alert and the rename
 * sample show.
 */
using System.Text.Json;

namespace Orvane;

sealed class Popup_ServersSample : Sample<Popup_Servers>
{
    protected override void Fill(Popup_Servers screen) => screen.Show(
    [
        Group(new { id = 1, name = "Ardenvale", popularity = 0.2, tags = "RECOMMEND", accountCounter = 2 }),
        Group(new { id = 2, name = "Greenreach", popularity = 0.6, tags = "NEW" }),
        Group(new { id = 3, name = "Old Barrow", popularity = 1, limit_creation_players = 9, created_players = 9 }),
    ]);

    /// <summary>
    /// The serializer keeps the property names as written, so their spelling in the anonymous
    /// objects is what the reply is read by.
    /// </summary>
    static ServerGroupInfo Group(object entry) => new(new LobbyReply(JsonSerializer.SerializeToElement(entry)));
}

sealed class Popup_LoginWaitingSample : Sample<Popup_LoginWaiting>
{
    protected override void Fill(Popup_LoginWaiting screen)
    {
        GameSettings.SetServerGroupName("Ardenvale");
        screen.ShowPlace(128);
    }
}

sealed class Popup_AccountsSample : Sample<Popup_Accounts>
{
    /// <summary>
    /// The level decides the rest: 99 gives ID 99, job 99 / 40 = 2 and sign 1 + 99 % 5 = 5. Two
    /// characters of one level would share an ID. A deleteAt of 0 means that no deletion is
    /// pending.
    /// </summary>
    public static TPlayer Character(string name, int level, bool isMale, long deleteAt = 0) => new()
    {
        id = level,
        account = new() { deleteAt = deleteAt },
        @public = new()
        {
            name = name,
            level = level,
            job = level / 40,
            total_zodiac_level = 1204,
            gender = isMale,
            avatarUnitID = isMale ? 100 : 101,
            hometownID = isMale ? 1 : 2,
            zodiacSignID = 1 + level % 5,
        },
        clothes = new()
        {
            head = new() { data_id = 601 },
            hair = new() { data_id = isMale ? 501 : 504 },
            equip_slot = new() { weapon = new() { data_id = 10000 }, shirt = new() { data_id = 21000 } },
        },
    };

    /// <summary>
    /// One slot of each kind: a character to join, one whose deletion is due in 200,000 seconds (a
    /// little over two days), a free slot with ID 0, and a locked one.
    /// </summary>
    protected override void Fill(Popup_Accounts screen) => screen.Show(new()
    {
        server = new() { groupName = "Ardenvale" },
        players =
        {
            Character("Maren", 99, isMale: false),
            Character("Tobin", 42, isMale: true, deleteAt: (long)GameTime.Get().NowSeconds + 200_000),
            new TPlayer(),
            new TPlayer { account = new() { locked = true } },
        },
    });
}

sealed class Popup_CharacterAlertSample : Sample<Popup_CharacterAlert>
{
    protected override void Fill(Popup_CharacterAlert screen) => screen.AsDanger().Initialize(
        "Popup_DeleteAccount".L(), "Popup_DeleteAccount_Desc".L("Tobin"),
        Popup_AccountsSample.Character("Tobin", 42, true), null);
}

sealed class Popup_ChannelsSample : Sample<Popup_Channels>
{
    /// <summary>
    /// The friend's two channel numbers point at Channel(3), because Channel gives each room
    /// serverChannelID 1.
    /// </summary>
    protected override void Fill(Popup_Channels screen) => screen.Show(new()
    {
        myChannel = Channel(2, players: 130),
        channels = { Channel(1, players: 196, hasBoss: true), Channel(2, players: 130), Channel(3, players: 41) },
        onlineFriends = { new TPlayer { friend = new() { server_channel_id = 1, room_channel_id = 3 } } },
    });

    static TRoomStub Channel(int number, int players, bool hasBoss = false) => new()
    {
        name = $"Ardenvale {number}",
        serverChannelID = 1,
        roomChannelID = number,
        players = players,
        maxPlayers = 200,
        boss_spawn = hasBoss,
    };
}

sealed class Popup_ChangeNameSample : Sample<Popup_ChangeName>
{
    /// <summary>
    /// The popup is about the local player, so one is made from a login result.
    /// </summary>
    public override void Prepare() => MyGameManager.Get().MyPlayer =
        new MyPlayer(new LoginResult { player = Popup_AccountsSample.Character("Tobin", 42, true) });

    protected override void Fill(Popup_ChangeName screen) => screen.Initialize(null);
}
