using static Orvane.GameEventType;

namespace Orvane;

/// <summary>One unit's buffs as icons, in the order they came. The player's own panel announces their coming and going.</summary>
public sealed class Panel_Buffs : EventBehaviour
{
    public const int ViewCount = 16;

    const int V_Count = 4, H_Count = 8;

    /// <summary>For a narrow frame.</summary>
    public bool fixFourColumns;

    /// <summary>For smaller icons than the template has; 0 keeps those.</summary>
    public float cellSize;

    /// <summary>How many icons have room. If there are more, a number in the last one's place stands for them; a press lists all.</summary>
    public int most = ViewCount;

    readonly ObjectPoolManager poolManager = null!;
    readonly Label txtMore = null!;
    readonly List<UnitBuff> _buffList = [];

    /// <summary>With those that have no icon.</summary>
    public IReadOnlyList<UnitBuff> buffList => _buffList;

    /// <summary>The player's own.</summary>
    public static Panel_Buffs? Get() => Scene_Game.Get()?.panelPlayer.panelBuff;

    /// <param name="buffs">All that the unit has now.</param>
    /// <param name="callback">Runs after each removal and each addition.</param>
    public void HandleTBuffs(long targetUnitID, List<TBuff>? buffs, Action? callback = null)
    {
        buffs ??= [];
        foreach (var buff in buffs)
            UpdateTBuff(targetUnitID, buff);
        while (FirstEnded(buffs) is { } ended)
        {
            RemoveBuff(targetUnitID, ended);
            callback?.Invoke();
        }
        foreach (var buff in buffs)
        {
            if (HasBuff(buff.id))
                continue;
            AddBuff(targetUnitID, buff);
            callback?.Invoke();
        }
    }

    /// <param name="notContainTag">Buffs with this tag count as absent.</param>
    public void HandleTBuffs(long targetUnitID, List<TBuff>? buffs, ResourceTag notContainTag) =>
        HandleTBuffs(targetUnitID, buffs?.FindAll(buff => ResourceBuff.Get(buff.id)?.ContainsTag(notContainTag) != true));

    public void UpdateTBuff(long targetUnitID, TBuff tbuff)
    {
        if (Find(tbuff.id) is not { } entry)
            return;
        entry.tbuff = tbuff;
        if (Announces(targetUnitID))
            Shell.DispatchEvent(BUFF_UPDATED, tbuff.id);
    }

    public void AddBuff(long targetUnitID, TBuff tbuff)
    {
        if (HasBuff(tbuff.id))
            return;
        var data = ResourceBuff.Get(tbuff.id);
        var cell = data is { visible: true } ? poolManager.CloneCell().Get<Panel_Buffs_Cell>() : null;
        cell?.Show(data!);
        _buffList.Add(new UnitBuff(data, cell) { tbuff = tbuff });
        RefreshLayout();
        if (Announces(targetUnitID))
            Shell.DispatchEvent(BUFF_ADDED, tbuff.id);
    }

    public void RemoveBuff(long targetUnitID, long dataBuffID)
    {
        if (Find(dataBuffID) is not { } entry)
            return;
        poolManager.DestroyCell(entry.cell?.Object);
        _buffList.Remove(entry);
        RefreshLayout();
        if (Announces(targetUnitID))
            Shell.DispatchEvent(BUFF_REMOVED, entry.tbuff.id);
    }

    /// <summary>The panel is only as large as its icons, so that the world beside them can be clicked.</summary>
    [OnEvent(SCREEN_ORIENTATION_CHANGED)]
    public void RefreshLayout()
    {
        var cells = _buffList.ConvertAll(static entry => entry.cell).OfType<Panel_Buffs_Cell>().ToList();
        int visible = cells.Count, shown = visible <= most ? visible : Math.Max(0, most - 1);
        foreach (var (place, cell) in cells.Index())
            cell.SetActive(place < shown);
        txtMore.Text = $"+{visible - shown}";
        txtMore.SetActive(visible > shown);
        poolManager.Object.Box.Columns = Math.Clamp(shown, 1, fixFourColumns ? V_Count : H_Count);
        if (cellSize > 0)
            poolManager.Object.Box.Cell = new Vector2(cellSize);
        SetActive(shown > 0);
    }

    public bool HasBuff(long id) => Find(id) != null;

    public bool HasBuffByTag(ResourceTag tag) => _buffList.Exists(entry => entry.resBuff?.ContainsTag(tag) == true);

    /// <summary>The seconds that are left; -1 without that buff.</summary>
    public float GetBuffTime(long id) => Find(id) is { } entry ? entry.tbuff.untilAt - (long)GameTime.Get().NowSeconds : -1;

    public void ShowPopup() => Shell.ShowPopup<Popup_Buffs>().Initialize(this);

    protected override void OnCreated()
    {
        base.OnCreated();
        RefreshLayout();
    }

    protected override void OnFrame()
    {
        foreach (var entry in _buffList)
            entry.cell?.ShowTime(entry.tbuff);
    }

    bool Announces(long unitID) => MyPlayerUnit.Get()?.gs_id == unitID && Get() == this;

    UnitBuff? Find(long id) => _buffList.FindBy(id, static entry => entry.tbuff.id);

    /// <summary>The lowest id that the unit no longer has.</summary>
    int? FirstEnded(List<TBuff> buffs)
    {
        int? lowest = null;
        foreach (var entry in _buffList)
        {
            int id = entry.tbuff.id;
            if ((lowest == null || id < lowest) && buffs.FindBy(id, static buff => buff.id) == null)
                lowest = id;
        }
        return lowest;
    }

    /// <param name="cell">Null for a buff that is unknown or not visible.</param>
    public sealed class UnitBuff(ResourceBuff? resBuff, Panel_Buffs_Cell? cell)
    {
        public ResourceBuff? resBuff { get; } = resBuff;

        public Panel_Buffs_Cell? cell { get; } = cell;

        public required TBuff tbuff { get; set; }
    }
}
