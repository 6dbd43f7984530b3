namespace Orvane;

/// <summary>Lists players who could be invited to the own house: all who are online, or friends.</summary>
public sealed class Popup_HousingInvite : HousingPopup
{
    readonly UITabManager tabSearchType = null!;
    readonly UITableView vBoxMap = null!;
    readonly SortButton sortButton = null!;
    List<TPlayerStub> _players = [];
    Func<TPlayerStub, long> sort = static player => -(long)player.level;
    int _prevTabSelected;

    public void Initialize()
    {
        sortButton.Initialize(
        [
            new("UI_Sort_Level".L(), Sort_Level), new("UI_Sort_Job".L(), Sort_Job), new("UI_Sort_Power".L(), Sort_AttackPower),
        ]);
        RequestUpdate();
    }

    public int GetTabType() => tabSearchType.CurrentIndex == 1 ? 1 : 0;

    public void RequestUpdate() => Ask(new SearchPlayersForHousing { type = GetTabType() }, reply =>
    {
        _prevTabSelected = tabSearchType.CurrentIndex;
        _players = reply.players;
        Refresh();
    }, onFailed: () => tabSearchType.SetCurrentIndex(_prevTabSelected, callBack: false));

    public override void Refresh()
    {
        _players = [.. _players.OrderBy(sort)];
        vBoxMap.Show(_players, static (player, cell) =>
        {
            cell.Get<PlayerRow>()!.Show(player);
            cell.Get<Button>("btInvite")!.Click = () => PlayerHousingManager.Invite(player.id);
        });
    }

    public void Sort_Level() => SortBy(static player => -(long)player.level);

    public void Sort_Job() => SortBy(static player => player.job);

    public void Sort_AttackPower() => SortBy(static player => -(long)player.attackPower);

    public void OnShowInviteInput() => Click(static () => Popup_Input.AskForName("Popup_Input_HousingInvite", PlayerHousingManager.Invite));

    public void OnInviteAll()
    {
        if (_players.Count == 0)
            Shell.ShowCenterLabel("CenterLabel_HousingInvite_Empty".L(), Color.Red);
        PlayerHousingManager.Invite(_players);
    }

    void SortBy(Func<TPlayerStub, long> key)
    {
        sort = key;
        Refresh();
    }
}
