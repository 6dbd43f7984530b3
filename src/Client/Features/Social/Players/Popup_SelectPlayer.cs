/*
 * Lets the player pick somebody and hands the choice to the callback, or null on cancelling. Each
 * tab loads its list through RequestUpdate when first needed, and Store keeps it. Search results
 * lie over the tab's list until the search is emptied or the tab changes. Both kinds of reply end
 * in Refresh, which decides what is shown.
 */
namespace Orvane;

/// <summary>Picks one player: a friend, a clan member, somebody in this room, or anybody by name.</summary>
public sealed class Popup_SelectPlayer : UIPopup
{
    /// <summary>
    /// These are positions in the tab bar and in lists, so all three must keep the same order.
    /// </summary>
    const int FriendsTab = 0, ClanTab = 1, RoomTab = 2;

    readonly UITabManager tab = null!;
    readonly UITableView table = null!;
    readonly InputField inputSearch = null!;
    readonly Label txtEmpty = null!;

    /// <summary>By tab; each is asked for once.</summary>
    readonly List<TPlayer>?[] lists = [null, null, null];
    /// <summary>
    /// Null means no search is in effect; an empty list means a search that found nobody.
    /// </summary>
    List<TPlayer>? _searchResults;
    Action<TPlayer?>? _callback;
    bool _includeMe;

    /// <param name="callback">Gets null if the player cancels.</param>
    public void Initialize(Action<TPlayer?> callback, bool includeMe = false)
    {
        _callback = callback;
        _includeMe = includeMe;
        RequestUpdate();
    }

    public void RequestUpdate()
    {
        // A list that is still null, because no reply has come, is asked for again when the player
        // returns to its tab.
        if (lists[tab.CurrentIndex] != null || MyPlayer.Get()?.friend is not { } friends)
            return;
        if (tab.CurrentIndex == FriendsTab)
        {
            friends.SendGetFriends(() => Store(FriendsTab, friends.GetFriends()));
        }
        else if (tab.CurrentIndex == ClanTab)
        {
            Ask(new GetClanMembers { exclude_party_member = true, exclude_offline_member = true },
                reply => Store(ClanTab, reply.members), AskOptions.AnyStatus);
        }
        else if (Room.Get() is { } room)
        {
            Ask(new GetRoomPlayers { roomID = room.id, excludePartyMember = true },
                reply => Store(RoomTab, reply.players), AskOptions.AnyStatus);
        }
    }

    public override void Refresh()
    {
        var loaded = _searchResults ?? lists[tab.CurrentIndex];
        var shown = loaded?.FindAll(player => _includeMe || player.id != MyPlayer.Get()?.gs_id);
        // While the list is still loading it is null, which does not match [], so the note stays
        // hidden until an empty result is known.
        txtEmpty.SetActive(shown is []);
        txtEmpty.Text = (_searchResults != null ? "System_NotFoundTarget" : "Empty_UserList").L();
        table.Show(shown ?? [], Fill);
    }

    public override void OnCancel()
    {
        base.OnCancel();
        _callback?.Invoke(null);
    }

    void OnTabChanged()
    {
        inputSearch.Text = "";
        // Must be cleared before Refresh, or the old results would cover the new tab's list.
        _searchResults = null;
        RequestUpdate();
        Refresh();
    }

    /// <summary>
    /// The search is put off until the release, and the popup may close in between; hence the check
    /// of IsOpen in Search.
    /// </summary>
    void OnEnded(string _) => this.WaitForRelease(Search);

    void Search()
    {
        if (!IsOpen)
            return;
        // Surrounding blanks do not count: " Bo " searches for "Bo", and blanks alone bring back
        // the tab's list.
        if (inputSearch.Text.Trim() is { Length: > 0 } keyword)
            Ask(new SearchPlayer { keyword = keyword }, reply => ShowResults(reply.players), AskOptions.AnyStatus);
        else
            ShowResults(null);
    }

    void ShowResults(List<TPlayer>? players)
    {
        _searchResults = players;
        Refresh();
    }

    void Store(int tabIndex, List<TPlayer> players)
    {
        // Filed under the tab that asked, not the current one, because the player may have
        // switched before the reply came.
        lists[tabIndex] = players;
        if (IsOpen)
            Refresh();
    }

    void Fill(TPlayer player, SceneObject cell)
    {
        var row = cell.Get<PlayerRow>()!;
        row.Show(player);
        row.SetTag(player.@public?.clanName ?? "").SetStatus(ResourceMap.Get(player.location?.map_id ?? 0)?.name ?? "");
        cell.Get<Button>("Select")!.Click = () => CloseAfter(PlayClick, () => _callback?.Invoke(player));
    }
}
