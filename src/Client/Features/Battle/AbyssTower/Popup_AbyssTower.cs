/*
 * Asks the server for the state of the tower and draws floors, records, rewards and entry cost
 * from the reply. Opening the popup and choosing a floor both pass through RequestUpdate to the
 * private Show, which sets _currentFloor, _towerData and selectMap. MarkedMap may run ahead of
 * selectMap while a reply is awaited, and goes back to it if the status is a failure. Refresh
 * redraws only the list of floors and RefreshInfo the details, so a good reply needs both.
 */
namespace Orvane;

/// <summary>The floors of the abyss tower, with the times and rewards of the chosen one.</summary>
public sealed class Popup_AbyssTower : DungeonPopup
{
    /// <summary>
    /// Asks for the open floor instead of a given one; being negative, it also tells Show to scroll
    /// there.
    /// </summary>
    const int CurrentFloor = -1;

    // Tutorials point at these.
    public readonly TicketBar consumeTicket = null!;
    public readonly UITableView tableFloors = null!;
    public readonly RewardStrip tableRewards = null!, tableFirstRewards = null!;
    public readonly CostButton btEntry = null!;

    readonly SceneObject objContents = null!, foot = null!, firstRewards = null!, btLock = null!;
    readonly SceneObject obj_1stRecord = null!, obj_MyRecord = null!, noRecord = null!;
    readonly Label txtName = null!, txtLevelLimit = null!;
    readonly Label txt1stName = null!, txt1stTime = null!, txtMyName = null!, txtMyTime = null!;

    /// <summary>From the top down.</summary>
    readonly List<ResourceMap> floors = [.. ResourceManager.Get().GetAbyssTowerMap().OrderByDescending(static map => map.id)];

    int _currentFloor;
    ResourceMap? selectMap;
    TAbyssTower? _towerData;
    /// <summary>
    /// True until the first good reply. A failure before then closes the popup, as there are no
    /// details to fall back on.
    /// </summary>
    bool _init = true;

    /// <summary>The floor with the frame: it moves at once, and the details follow with the reply.</summary>
    public ResourceMap? MarkedMap { get; private set; }

    /// <summary>
    /// With floor 4 as the current one, floor 5 is locked and floor 4 is not.
    /// </summary>
    bool _isLockFloor => MapRule.GetAbyssTowerFloorByMap(selectMap) > _currentFloor;

    public static void Show() => Shell.ShowPopup<Popup_AbyssTower>();

    public static string Time(double milliseconds) => Utility.BeautyTime3(milliseconds / TimeSpan.MillisecondsPerSecond);

    /// <param name="selectFloor">Below 0 for the highest that is open.</param>
    public void RequestUpdate(int selectFloor)
    {
        // Any negative number becomes -1, the rest is held within the tower: with 50 floors, 0
        // asks for 1 and 60 for 50.
        int asked = selectFloor < 0 ? CurrentFloor : ClampFloor(selectFloor);
        Ask(new GetAbyssTowerData { select_floor = asked }, reply => Show(reply, asked), AskOptions.AnyStatus, onFailed: Hide);
    }

    public override void Refresh() => tableFloors.Show(floors, FillFloor, Choose);

    public void RefreshInfo()
    {
        RefreshTicketInfo();
        txtName.Text = selectMap?.name ?? "Dungeon_None".L();
        txtLevelLimit.ShowNeededLevel(selectMap);
        RefreshRecords();
        // Only the first pack is shown; a map without packs, or no map, gives an empty strip.
        tableRewards.Show(selectMap?.rewardPackIDs is [var pack, ..] ? RunRewards.PossibleRewards(pack) : []);
        if (firstRewards.SetActiveReturn(selectMap?.rewardPackID_First > 0))
            tableFirstRewards.Show(GameData.Get().GetPackItems(selectMap!.rewardPackID_First));
    }

    [OnEvent(GameEventType.MY_PLAYER_UPDATED, GameEventType.MY_PLAYER_BAG_ITEM_UPDATED)]
    public void RefreshTicketInfo()
    {
        RefreshHeaderTicket();
        btLock.SetActive(_isLockFloor);
        btEntry.SetActive(!_isLockFloor);
        // Without a chosen map the button cannot be pressed, and its cost falls back to 1 ticket.
        btEntry.Interactable = selectMap != null;
        EntryTicket.AbyssTower.ShowCost(btEntry, selectMap?.ticketCount ?? 1, "UI_Entry", "UI_Free");
    }

    public void RefreshHeaderTicket() => consumeTicket.Show(EntryTicket.AbyssTower);

    public void OnEntry()
    {
        if (selectMap == null || !EntryTicket.CheckMayEnterAlone())
            return;
        // Hiding the popups is left to the callback, so they stay up until Join runs it.
        EntryTicket.AbyssTower.Join(selectMap.id, selectMap.ticketCount, () =>
        {
            OnAllCancel();
            Shell.HideAllPopups();
        });
    }

    public void OnBuyTicket() =>
        Popup_BuyTicket.Show(ItemIDs.ABYSSTOWER_TICKET, GameData.ITEM.SHOPITEM_TICKET_ABYSSTOWER, stepPrice: false);

    protected override void OnFirstActivate()
    {
        options |= OPTION.UNLOAD_UNUSEDASSET;
        base.OnFirstActivate();
        RequestUpdate(CurrentFloor);
        PlatformManager.Get().ShowPlacement("EnterAbyssTower");
    }

    protected override void OnOrientationChanged()
    {
        base.OnOrientationChanged();
        // Scrolls a frame later, because the position depends on the height of the view.
        this.WaitForFrame(ScrollToCurrentFloor);
    }

    /// <summary>
    /// The upper bound is at least 1, since Clamp throws when its maximum is below its minimum, as
    /// it would be with no floors.
    /// </summary>
    int ClampFloor(int floor) => Math.Clamp(floor, 1, Math.Max(1, floors.Count));

    void Show(GetAbyssTowerData.Result reply, int asked)
    {
        if (!StatusCode.IsSuccess(reply.status))
        {
            // Choose has already moved the frame, so it returns to the floor whose details are
            // still shown.
            MarkedMap = selectMap;
            Refresh();
            if (_init)
                Hide();
            Shell.HandleCommonStatus(reply.status);
            return;
        }

        objContents.SetActive(true);
        foot.SetActive(true);
        _currentFloor = ClampFloor(reply.current_floor);
        _towerData = reply.tower;
        // When no floor was asked for, this uses the _currentFloor stored just above, so that must
        // be set first.
        selectMap = ResourceMap.Get(MapRule.GetAbyssTowerMapIdByFloor(asked < 0 ? _currentFloor : asked));
        MarkedMap = selectMap;
        Refresh();
        RefreshInfo();
        // After a tap the list keeps its place, so the chosen row does not jump away.
        if (asked < 0)
            ScrollToCurrentFloor();
        // Sent once, when the first good reply has filled the list and the details.
        if (_init)
            Shell.DispatchEvent(GameEventType.POPUP_ABYSSTOWER_OPEN);
        _init = false;
    }

    void RefreshRecords()
    {
        obj_1stRecord.SetActive(_towerData != null);
        noRecord.SetActive(_towerData == null);
        obj_MyRecord.SetActive(_towerData?.myClearTime > 0);
        txt1stName.Text = _towerData?.rank1stClearName ?? "";
        txt1stTime.Text = Time(_towerData?.rank1stClearTime ?? 0);
        txtMyName.Text = MyPlayer.Get()?.gs_name ?? "";
        txtMyTime.Text = Time(_towerData?.myClearTime ?? 0);
    }

    void ScrollToCurrentFloor()
    {
        // The view's height is read below, so the layout has to be up to date.
        Object.LayOutNow();
        // The rows run from the top floor down. With 10 floors, floor 4 and rows of 100, the row's
        // middle is at (10 - 4 + 0.5) * 100 = 650; a view of 400 then scrolls to 450.
        float middle = (floors.Count - _currentFloor + 0.5f) * tableFloors.rowHeight;
        tableFloors.SetScrollVertical(middle - tableFloors.Object.Rect.Size.Y / 2);
    }

    void FillFloor(ResourceMap map, SceneObject row)
    {
        int floor = MapRule.GetAbyssTowerFloorByMap(map);
        var cell = row.Get<Popup_AbyssTower_Cell>()!;
        cell.SetLock(isLock: floor > _currentFloor, nowFloor: floor >= _currentFloor);
        // The list runs downward, so its last map is the lowest floor and carries the base.
        cell.Initialize(this, map, showBase: map == floors[^1]);
    }

    void Choose(ResourceMap map)
    {
        MarkedMap = map;
        Refresh();
        RequestUpdate(MapRule.GetAbyssTowerFloorByMap(map));
    }

    void OnLocked() => Shell.ShowCenterLabel("Popup_AbyssTower_LockedWhy".L());
}
