namespace Orvane;

/// <summary>
/// The clan window's shop. Each cell is a product that the master supplies with the clan's capital, and for as long as the
/// supply lasts, the goods that members buy with their clan coins.
/// </summary>
public sealed class Scene_Clan_Tab_Shop : EventBehaviour
{
    readonly UIScrollList layoutGroup = null!;
    bool _isInit;

    /// <summary>The next midnight of the game's zone, when limits start over.</summary>
    double _nextDaySeconds;

    public void RequestTClanShopReceipts()
    {
        _nextDaySeconds = GameCalendar.ToSeconds(GameCalendar.ConvertUTCFromGZT(
            GameCalendar.GetFirstTimeOfNextDay(GameCalendar.FromSecondsAsGZT(GameTime.Get().NowSeconds))));
        ItemManager.Get().RequestTClanShopReceipts(OnReceipts);
    }

    public void RefreshShopList()
    {
        if (_isInit && IsActive && MyPlayer.Get()?.gs_tClan is { } clan)
            layoutGroup.Show(ClanRule.ListSupplies(), (supply, cell) => cell.Get<Scene_Clan_Tab_Shop_Cell>()!.Initialize(clan, supply));
    }

    /// <summary>The master may have supplied something, or the clan have reached a level.</summary>
    [OnEvent(GameEventType.MY_CLAN_UPDATED, GameEventType.SCREEN_ORIENTATION_CHANGED)]
    public override void Refresh() => RefreshShopList();

    protected override void OnActivate()
    {
        base.OnActivate();
        layoutGroup.ScrollsToTop();
        if (!_isInit)
            RequestTClanShopReceipts();
    }

    protected override void OnLateFrame()
    {
        if (_nextDaySeconds <= GameTime.Get().NowSeconds)
            RequestTClanShopReceipts();
    }

    void OnReceipts()
    {
        _isInit = true;
        RefreshShopList();
    }
}
