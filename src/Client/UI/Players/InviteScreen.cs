namespace Orvane;

/// <summary>Lists players who could be invited. The tabs say where to look for them, and a click on a row invites one.</summary>
public abstract class InviteScreen : UIPopup
{
    public enum SortType { LEVEL, JOB, ATTACK_POWER }

    protected readonly UITabManager tabSearchType = null!;
    protected List<TPlayerStub> _players = [];

    readonly UITableView vBoxMap = null!;
    readonly SortButton sortButton = null!;
    SortType sort;
    int _prevTabSelected;

    /// <summary>Searches again in the current tab.</summary>
    public abstract void RequestUpdate();

    public override void Refresh()
    {
        _players = [.. _players.OrderBy(player => sort switch
        {
            SortType.LEVEL => -(long)player.level,
            SortType.JOB => player.job,
            _ => -(long)player.attackPower,
        })];
        vBoxMap.Show(_players, (player, cell) =>
        {
            cell.Get<PlayerRow>()!.Show(player);
            cell.Get<Button>("btInvite")!.Click = () => Invite(player);
        }, keyOf: static player => player.id);
    }

    public void Sort_Level() => SortBy(SortType.LEVEL);

    public void Sort_Job() => SortBy(SortType.JOB);

    public void Sort_AttackPower() => SortBy(SortType.ATTACK_POWER);

    protected abstract void Invite(TPlayerStub player);

    protected void Start()
    {
        sortButton.Initialize(
            [new("UI_Sort_Level".L(), Sort_Level), new("UI_Sort_Job".L(), Sort_Job), new("UI_Sort_Power".L(), Sort_AttackPower)]);
        RequestUpdate();
    }

    /// <summary>Shows the reply's players. After a failure the tab goes back to the one that is still listed.</summary>
    protected void Search<TReply>(IRequest<TReply> request, Func<TReply, List<TPlayerStub>> playersOf)
        where TReply : class, ProtoBuf.IExtensible
    {
        int searched = tabSearchType.CurrentIndex;
        Ask(request, reply =>
        {
            _prevTabSelected = searched;
            tabSearchType.SetCurrentIndex(searched, callBack: false);
            _players = playersOf(reply);
            Refresh();
        }, onFailed: () => tabSearchType.SetCurrentIndex(_prevTabSelected, callBack: false));
    }

    void SortBy(SortType type)
    {
        sort = type;
        Refresh();
    }
}
