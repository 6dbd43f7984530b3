namespace Orvane;

/// <summary>Lists players who could be invited into the party: those on the same map, friends, or the clan.</summary>
public sealed class Popup_PartyInvite : UIPopup
{
    public enum SortType { LEVEL, JOB, ATTACK_POWER }

    readonly UITabManager tabSearchType = null!;
    readonly UITableView vBoxMap = null!;
    readonly SortButton sortButton = null!;
    List<TPlayerStub> _players = [];
    SortType sort;
    int _prevTabSelected;

    static MyPlayer Me => MyPlayer.Get()!;

    public void Initialize()
    {
        if (Room.Get()?.CanInvitePartyRoomMode() != true)
        {
            Hide();
            return;
        }
        sortButton.Initialize(
            [new("UI_Sort_Level".L(), Sort_Level), new("UI_Sort_Job".L(), Sort_Job), new("UI_Sort_Power".L(), Sort_AttackPower)]);
        RequestUpdate();
    }

    public void RequestUpdate() => Ask(new SearchPlayersForParty { type = tabSearchType.CurrentIndex }, reply =>
    {
        _prevTabSelected = tabSearchType.CurrentIndex;
        _players = reply.players;
        Refresh();
    }, onFailed: () => tabSearchType.SetCurrentIndex(_prevTabSelected, callBack: false));

    public override void Refresh()
    {
        _players = [.. _players.OrderBy(player => sort switch
        {
            SortType.LEVEL => -(long)player.level,
            SortType.JOB => player.job,
            _ => -(long)player.attackPower,
        })];
        vBoxMap.Show(_players, static (player, cell) =>
        {
            cell.Get<PlayerRow>()!.Show(player);
            cell.Get<Button>("btInvite")!.Click = () => Me.PartyInvite(player.id, player.job);
        });
    }

    public void Sort_Level() => SortBy(SortType.LEVEL);

    public void Sort_Job() => SortBy(SortType.JOB);

    public void Sort_AttackPower() => SortBy(SortType.ATTACK_POWER);

    public void OnInvitePlayer()
    {
        PlayClick();
        if (Me.gs_tparty is not { players.Count: < Constants.MAX_PARTY_PLAYER_COUNT })
        {
            Shell.ShowAlert(Popup_Alert.Type.OK, (Me.HasParty() ? "Alert_Party_MaxPlayer" : "Alert_NotParty").L());
            return;
        }
        PartyScreens.AskWhomToInvite();
    }

    public void OnInviteAll()
    {
        if (_players.Count == 0)
            Shell.ShowCenterLabel("CenterLabel_CanNotInviteParty_Empty".L(), Color.Red);
        else
            Me.PartyInviteAll(_players);
    }

    void SortBy(SortType type)
    {
        sort = type;
        Refresh();
    }

    /// <summary>Who has accepted is no candidate any more.</summary>
    [OnEvent(GameEventType.MY_PARTY_UPDATED)]
    void DropMembers()
    {
        if (_players.RemoveAll(player => Me.GetPartyPlayer(player.id) != null) > 0)
            Refresh();
    }
}
