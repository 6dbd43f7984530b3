/*
 * Feeds invented data to the server list, the login queue and the channel list so that each can be
 * looked at as a sample. Each Fill receives a screen and hands it fixed values through Show or
 * ShowPlace, or switches its child objects directly.
 */
using System.Text.Json;

namespace Orvane;

sealed class Popup_ServersSample : Sample<Popup_Servers>
{
    readonly List<ServerGroupInfo> groups =
    [
        Group(new { id = 1, name = "Ardenvale", popularity = 0.2, tags = "RECOMMEND", accountCounter = 2 }),
        Group(new { id = 2, name = "Greenreach", popularity = 0.6, tags = "NEW" }),
        Group(new { id = 3, name = "Old Barrow", popularity = 1, limit_creation_players = 9, created_players = 9 }),
    ];

    protected override void Fill(Popup_Servers screen) => screen.Show(groups);

    /// <summary>
    /// Serialises the anonymous object so that an entry can name just the fields its case needs.
    /// Property names become JSON keys unchanged, so a misspelt one still compiles.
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

sealed class Popup_LoginWaitingChatSample : Sample<Popup_LoginWaiting>
{
    protected override void Fill(Popup_LoginWaiting screen)
    {
        screen.Object.Find("waiting")!.SetActive(false);
        screen.Object.Find("contents")!.SetActive(false);
        screen.Object.Find("panelChat")!.SetActive(true);
    }
}

sealed class Popup_ChannelsSample : Sample<Popup_Channels>
{
    /// <summary>
    /// Channel 2 is both the player's own and in the list, and the friend sits in channel 3 of the
    /// same server channel.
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
