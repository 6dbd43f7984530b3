namespace Orvane;

/// <summary>Lists recommended players, friends or clan members, and stays open while the player picks from them.</summary>
[Unused]
public sealed class Popup_SearchPlayers : UIPopup
{
    readonly UIHeaderComponent header = null!;
    readonly UITabManager tab = null!;
    readonly UITableView table = null!;
    readonly InputField inputKeyword = null!;
    readonly Label panelEmpty = null!;

    /// <summary>By tab, which is also the type of the search.</summary>
    readonly List<TPlayerStub>[] lists = [[], [], []];
    Callback<int, TPlayerStub>? _callback;
    string _desc = "";

    /// <param name="desc">What picking a player does; it stands on every row.</param>
    public void Initialize(string title, string desc, Callback<int, TPlayerStub> callback)
    {
        header.SetHeaderText(title);
        _desc = desc;
        _callback = callback;
        Refresh();
    }

    public override void Refresh()
    {
        var players = lists[tab.CurrentIndex];
        panelEmpty.SetActive(players.Count == 0 && !this.IsAsking<SearchPlayers>());
        table.Show(players.Index(), (entry, cell) =>
        {
            cell.Get<PlayerRow>()!.Show(entry.Item);
            var button = cell.Get<Button>("Desc")!;
            button.Text = _desc;
            button.Click = () =>
            {
                PlayClick();
                _callback?.Invoke(entry.Index, entry.Item);
            };
        });
    }

    public void OnSearch() => SearchMembers(tab.CurrentIndex, inputKeyword.Text);

    public void SearchMembers(int type, string keyword) => Ask(new SearchPlayers { type = type, keyword = keyword }, reply =>
    {
        if (type >= 0 && type < lists.Length)
            lists[type] = reply.players;
        Refresh();
    }, AskOptions.AnyStatus, onFailed: Refresh);

    void OnSubmitted(string _) => OnSearch();

    void OnTabChanged()
    {
        if (lists[tab.CurrentIndex].Count == 0)
            SearchMembers(tab.CurrentIndex, "");
        Refresh();
    }
}
