namespace Orvane;

/// <summary>
/// What belongs to the clan as a whole, in four bags, with the logs of what came and went and the things that found no room.
/// </summary>
public sealed class Popup_Clan_Storage : ClanPopup
{
    public const int MAX_ROW_COUNT = 10;

    const int LogPage = 5, MaxWaiting = 10, Newest = -1;
    const string ReadMark = Constants.Key.LAST_READ_LOG_ID;

    readonly UITabManager itemTab = null!, logTab = null!;
    readonly UITableView itemTable = null!, logTable = null!;
    readonly SceneObject imgNew = null!;
    readonly Label txtEmpty = null!;
    readonly Pager<TClanStorageHistory> log = new(LogPage, static entry => entry.id);
    List<TClanBagItem> items = [];
    List<TClanBagExcessBaggage> excessBaggage = [];
    long _lastUpdatedID;

    /// <summary>The bag whose rows are shown. After a change of tabs they stay until the reply with the other bag.</summary>
    ItemType drawnBag;

    /// <summary>-1 before the first bag has come, when no row can be offered.</summary>
    int _rowUnlocked = -1;

    public enum ItemType { WEAPON, ARMOR, POTION, ETC }

    public enum LogType { GOT_LOG, GAVE_LOG, TEMP_ITEMS }

    static bool IsMaster => Role == ClanRole.MASTER;

    ItemType ShownBag => (ItemType)itemTab.CurrentIndex;

    LogType ShownLog => (LogType)logTab.CurrentIndex;

    public void Initialize()
    {
        RequestUpdateItems(ShownBag);
        ResetCurrentLogs();
    }

    public void RequestUpdateItems(ItemType type, AskOptions options = AskOptions.None) =>
        Ask(new ClanBagItemList { bagID = (int)type }, reply =>
        {
            // Items without a date come last.
            items = [.. reply.items.OrderBy(static entry => entry.item is { created_at: > 0 and var time } ? time : long.MaxValue)];
            drawnBag = type;

            // It may have gone back, when the reply seemed not to come.
            itemTab.SetCurrentIndex((int)type, callBack: false);
            _rowUnlocked = Math.Clamp(reply.unlockedRowCount, 0, MAX_ROW_COUNT);
            _lastUpdatedID = reply.lastUpdatedID;
            RefreshItems();
            RefreshNewMark();
        }, options, onFailed: () => itemTab.SetCurrentIndex((int)drawnBag, callBack: false));

    public void RequestUpdateLogs(LogType type) => log.LoadByCursor(
        this, new ClanBagHistorieList { bagID = (int)type, start = log.Cursor > 0 ? log.Cursor : Newest, count = LogPage },
        static reply => new(reply.histories, reply.histories is [.., var last] ? last.id : 0, HasMore: true),
        RefreshLogs, options: log.Rows.Count > 0 ? AskOptions.NoOverlay : AskOptions.None);

    public void RequestUpdateTempItems() => Ask(new ClanBagExcessBaggageList { count = MaxWaiting }, reply =>
    {
        excessBaggage = reply.baggages;
        RefreshLogs();
        Preferences.Current.Set(ReadMark, ValueGrammar.Print(_lastUpdatedID));
        RefreshNewMark();
    });

    /// <summary>Reloads the chosen list.</summary>
    public void ResetCurrentLogs()
    {
        log.Reset();
        excessBaggage = [];
        if (ShownLog == LogType.TEMP_ITEMS)
            RequestUpdateTempItems();
        else
            RequestUpdateLogs(ShownLog);
        RefreshLogs();
        logTable.ScrollsToTop();
    }

    public void OnRetrieveClanItem(TItem item) => Ask(new RetrieveClanStorage { itemID = item.id }, _ =>
    {
        RequestUpdateTempItems();
        RequestUpdateItems(ShownBag);
    }, AskOptions.OneAtATime);

    public override void Refresh()
    {
        RefreshItems();
        RefreshLogs();
    }

    /// <param name="master">The clan's master may hand out what it describes.</param>
    internal static void ShowTip(TItem item, bool master = false) => Panel_ToolTip.Get()?.Show(
        item, showCompare: false, toolTipType: master ? ToolTipButton.TYPE.CLAN_DISTRIBUTE : ToolTipButton.TYPE.NONE);

    void RefreshItems() => itemTable.Show(Enumerable.Range(0, MAX_ROW_COUNT), (row, cell) =>
        cell.Get<Popup_Clan_Storage_Row>()!.Initialize(this, (int)drawnBag,
            [.. items.Skip(row * Popup_Clan_Storage_Row.SLOTS).Take(Popup_Clan_Storage_Row.SLOTS)],
            isUnlocked: row < _rowUnlocked, canUnlock: row == _rowUnlocked && IsMaster, _rowUnlocked));

    void RefreshLogs()
    {
        bool isWaiting = ShownLog == LogType.TEMP_ITEMS;
        txtEmpty.Text = $"ClanStorage_Empty_{logTab.CurrentIndex}".L();
        txtEmpty.SetActive(isWaiting
            ? excessBaggage.Count == 0 && !this.IsAsking<ClanBagExcessBaggageList>()
            : log.Rows.Count == 0 && !log.IsLoading);
        if (isWaiting)
            logTable.Show(excessBaggage, FillWaiting);
        else
            logTable.Show(log.Rows, static (entry, cell) => Fill(cell, entry.item, entry.playerName, entry.createdAt), onEnd: LoadMore);
    }

    void LoadMore()
    {
        if (log.Rows.Count > 0)
            RequestUpdateLogs(ShownLog);
    }

    void FillWaiting(TClanBagExcessBaggage entry, SceneObject cell)
    {
        entry.item?.id = entry.uid;
        Fill(cell, entry.item, entry.player_name, entry.created_at, IsMaster ? OnRetrieveClanItem : null);
    }

    /// <param name="time">In Unix milliseconds.</param>
    static void Fill(SceneObject cell, TItem? item, string player, long time, Action<TItem>? retrieve = null)
    {
        cell.Get<Thumb>("Thumb")!.SetFlag(Thumb.FlagType.ALL).RefreshItem(item).SetOnClick(item == null ? null : _ => ShowTip(item));
        cell.Get<Label>("txtItem")!.Text = item.GetData()?.name ?? "";
        cell.Get<Label>("txtName")!.Text = player;
        cell.Get<Label>("txtDate")!.Text =
            NotationRule.FullDateTimeNotation(GameTime.FromSeconds(time / TimeSpan.MillisecondsPerSecond));
        var button = cell.Get<Button>("btRetrieve")!;
        button.SetActive(retrieve != null);
        button.Click = () => retrieve?.Invoke(item!);
    }

    void RefreshNewMark() =>
        imgNew.SetActive(Preferences.Current.GetText(ReadMark) != ValueGrammar.Print(_lastUpdatedID));

    void OnItemTab()
    {
        itemTable.ScrollsToTop();
        RequestUpdateItems(ShownBag);
    }

    /// <summary>Other members change the clan too, and that must not dim the screen.</summary>
    [OnEvent(GameEventType.MY_CLAN_UPDATED)]
    void FollowClan()
    {
        RequestUpdateItems(ShownBag, AskOptions.Background);

        // A new master may take in what waits.
        if (ShownLog == LogType.TEMP_ITEMS)
            RefreshLogs();
    }
}
