/*
 * Compares the player's own channel with the one picked in the list and moves between them. The
 * contents stay hidden until the data is there: OnFirstActivate fetches the servers,
 * RequestChannels then asks for the channels and friends, and Show stores the reply and fills the
 * table. Select changes only the local selection, and Refresh redraws from it; the move itself
 * starts in OnOK.
 */
namespace Orvane;

/// <summary>
/// The channels of the map that the player is on. Within one server a move joins another room; to another server it logs out and
/// connects again.
/// </summary>
public sealed class Popup_Channels : UIPopup
{
    readonly UITableView scrollRect = null!;
    readonly Label txtStatus = null!;
    readonly Label txtChannel = null!;
    readonly Button btChangeChannel = null!;
    List<ServerInfo> servers = [];
    List<TPlayer> _onlineFriends = [];
    List<TRoomStub> _channels = [];
    Channel mine, selected;

    public override void Refresh()
    {
        txtStatus.Text = ValueGrammar.Print(FriendsIn(selected));
        txtChannel.Text = $"{selected.Server}-{selected.Room}";
        scrollRect.Chosen = _channels.FindIndex(channel => Channel.Of(channel) == selected);
        // Hidden only in a housing field; with no room at all the comparison with true still lets
        // the button show.
        btChangeChannel.SetActive(Shell.Room?.gs_isHousingField != true);
        btChangeChannel.Interactable = selected != mine;
    }

    public override void OnOK()
    {
        PlayClick();
        // False means that nothing stands in the way, so the move starts at once. Otherwise
        // MoveChannel has been handed over as the callback. Without a player the result is null,
        // and nothing happens.
        if (MyPlayer.Get()?.CheckMatching("Alert_AbandonMatch_Channel".L(), 0, MoveChannel) == false)
            MoveChannel();
    }

    public void MoveChannel()
    {
        if (MyPlayer.Get() is not { } player)
            return;
        // A room of the same server is joined directly. For another server the host must be known
        // and parse as an address before anything is logged out.
        if (selected.Server == mine.Server && _channels.Find(channel => Channel.Of(channel) == selected) is { } room)
        {
            player.JoinRoomByRoomID(room.id, room.mapID, () => Shell.HideAllPopups());
        }
        else if (servers.Find(server => server.channelID == selected.Server) is { } server
            && HostAddress.TryParse(server.host, out _))
        {
            // Stored before the logout, because the selection otherwise lives only in this popup.
            Room.preferredRoomChannelID = selected.Room;
            Scene_Game.Get()?.SetChangeServer(change: true, null);
            Shell.LogoutAndChangeServer(server.host);
        }
        else
        {
            Shell.ShowFailure("Server_Not_Found".L());
        }
    }

    internal void Show(GetChannels.Result list)
    {
        contents!.SetActive(true);
        _onlineFriends = list.onlineFriends;
        _channels = list.channels;
        // When the reply does not name the player's channel, the one known from the login stands
        // in.
        mine = list.myChannel is { } own ? Channel.Of(own) : new(LoginState.ServerChannelID, LoginState.RoomChannelID);
        selected = mine;
        scrollRect.Show(
            _channels, (channel, cell) => cell.Get<ChannelCell>()!.Show(channel, FriendsIn(Channel.Of(channel))), Select);
        Refresh();
    }

    protected override void OnOpening() => contents!.SetActive(false);

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        // Visible contents mean that Show has already received a list, so no request is needed.
        if (!contents!.ActiveSelf)
            Shell.FetchServers(RequestChannels, onFailure: Hide);
    }

    void RequestChannels()
    {
        // The loading sign goes first, so that it also disappears when the popup was closed during
        // the fetch.
        HideLoading();
        if (!IsOpen)
            return;
        servers = AssetBundleManager.Get().servers;
        Ask(new GetChannels(), Show, onFailed: Hide);
    }

    void Select(TRoomStub channel)
    {
        if (Channel.Of(channel) == selected)
            return;
        PlayClick();
        selected = Channel.Of(channel);
        Refresh();
    }

    /// <summary>
    /// Friends without a place are skipped; the others count only if both server and room match.
    /// </summary>
    int FriendsIn(Channel channel) => _onlineFriends.Count(
        player => player.friend is { } place && channel == new Channel(place.server_channel_id, place.room_channel_id));

    /// <summary>
    /// As a record struct it compares by value, which the == and != tests above depend on.
    /// </summary>
    readonly record struct Channel(int Server, int Room)
    {
        public static Channel Of(TRoomStub room) => new(room.serverChannelID, room.roomChannelID);
    }
}
