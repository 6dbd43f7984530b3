using static Orvane.GameEventType;

namespace Orvane;

/// <summary>
/// A small window in which the player picks the target of one skill. Its rows are numbered, and so are their units on the map.
/// Each skill has a window of its own; the one that was used last shows the numbers.
/// </summary>
public abstract class TargetSelector : UIPopupMovable
{
    const float SecondsUntilNextSearch = 5;

    protected readonly SelectorHeader header = null!;

    /// <summary>As many as the window has room for.</summary>
    protected readonly List<SelectorCell> cells = [];

    /// <summary>The ids of the listed units. Units are pooled, so <see cref="UnitOf"/> looks them up.</summary>
    readonly List<long> candidates = [];

    ResourceSkill? _resSkill;
    long targetUnitID, _buffID;
    bool _enableClick = true, _duringRefresh;

    /// <summary>It lies where the player has put it. One that finds nobody at once never gets there.</summary>
    bool isPlaced;

    float _gapTime;

    public override PopupKind Kind => PopupKind.LeavesControl;

    /// <summary>0 while it is closed.</summary>
    public int SkillID => _resSkill?.id ?? 0;

    /// <summary>The skill asks for its window to stay open after a use.</summary>
    public bool IsOpenType => _resSkill?.ContainsTag(ResourceTag.SELECTOR_OPEN) == true;

    protected abstract string NoCandidateKey { get; }

    protected abstract int FirstNumber { get; }

    /// <summary>By skill; a window that has closed stays until the next one takes its place.</summary>
    static Dictionary<long, TargetSelector> Opened => Stage.Local<Dictionary<long, TargetSelector>>();

    static Scene_Game? Scene => Scene_Game.Get();

    static MyPlayerUnit? MyUnit => MyPlayerUnit.Get();

    TSkill? Learned => MyPlayer.Get()?.GetTSkillByDataID(SkillID);

    bool ShowsNumbers => MyUnit?.IsSelectedSelecterSkillID(SkillID) == true;

    public MovableUnit? GetTargetUnit() => Scene?.GetUnitByID(targetUnitID);

    /// <summary>Looks for the skill's candidates, and closes when there are none.</summary>
    public void Show(long skillDataID, bool showPickNumber)
    {
        RemoveNumbers();
        _resSkill = ResourceSkill.Get(skillDataID);
        if (Scene is not { } scene || MyUnit is not { } me || _resSkill is not { } skill || Learned is not { } learned)
        {
            Hide();
            return;
        }

        header.Show(skill, learned);
        _buffID = EffectOf(skill, learned.level);
        targetUnitID = StartingTarget(me)?.gs_id ?? 0;
        candidates.Clear();
        candidates.AddRange(FindCandidates(skill, scene, me).Distinct().Take(cells.Count));
        if (candidates.Count == 0)
        {
            Shell.ShowCenterLabel(NoCandidateKey.L());
            Hide();
            return;
        }
        me.SetSelectedSelecterSkillID(SkillID);
        RefreshAll(showPickNumber);
    }

    public void RefreshAll(bool showPickNumber)
    {
        if (showPickNumber)
            Scene?.unitList.ForEach(static unit => unit.ClearPick());

        bool hasRows = false;
        for (int row = 0; row < cells.Count; row++)
        {
            var unit = row < candidates.Count ? UnitOf(candidates[row]) : null;
            RefreshCell(cells[row], unit, FirstNumber + row, showPickNumber);
            hasRows |= cells[row].Object.ActiveSelf;
        }
        header.ShowWaiting(!hasRows);
        if (showPickNumber && !hasRows && !_duringRefresh)
            SearchLater();
    }

    public void RefreshCool()
    {
        if (MyPlayer.Get()?.GetSkillByDataID(SkillID) is not { } skill || skill.CoolTime(refresh: true) is not { } coolTime)
            return;
        int charges = skill.Count(refresh: false);
        header.ShowCoolDown(coolTime, charges, skill.MaxCount);

        bool isReady = !coolTime.IsCooling || charges > 0;
        if (isReady == _enableClick)
            return;
        _enableClick = isReady;
        foreach (var cell in cells)
            cell.Interactable = isReady;
    }

    /// <summary>Uses the skill on the unit.</summary>
    public void SetTarget(MovableUnit? unit)
    {
        if (MyUnit is not { } me || !me.CheckSkillTargetAvailable(SkillID, unit, usingByAuto: false, verbose: false))
        {
            RefreshAll(showPickNumber: true);
            return;
        }
        targetUnitID = unit!.gs_id;
        me.UseSkill(SkillID, unit);
        OnUsed();
    }

    /// <summary>All windows of this kind search again, and the numbers on the map become this one's.</summary>
    public void OnClickRefresh()
    {
        PlayClick();
        if (_resSkill == null)
            return;
        foreach (var other in Opened.Values.Where(other => other != this && other.IsOpen && other.GetType() == GetType()))
            other.Show(other.SkillID, showPickNumber: false);
        Show(SkillID, showPickNumber: true);
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        OnClickRefresh();
    }

    public override void Hide()
    {
        if (!IsOpen)
            return;
        if (isPlaced)
            SavePrevPositionByKey(ValueGrammar.Print(SkillID));
        isPlaced = false;
        RemoveNumbers();
        _resSkill = null;
        base.Hide();
        Scene?.SetSkillTargeting(Scene_Game.SkillTargeting.NONE, 0);
    }

    protected static T? Find<T>(long skillID) where T : TargetSelector =>
        Opened.GetValueOrDefault(skillID) is T { IsOpen: true } window ? window : null;

    /// <returns>Null for a skill that the kind of window does not serve, and when there is nobody to pick.</returns>
    protected static T? Open<T>(long skillID, Func<ResourceSkill, bool> serves) where T : TargetSelector
    {
        if (ResourceSkill.Get(skillID) is not { } skill || !skill.ContainsTag(ResourceTag.SELECTOR_USE) || !serves(skill))
            return null;

        var open = Find<T>(skillID);
        var window = open ?? Shell.ShowPopup<T>();
        Opened[skillID] = window;
        window.Object.MoveToLast();
        window.Show(skillID, showPickNumber: true);
        if (open == null && window.IsOpen)
        {
            window.SetPrevPositionByKey(ValueGrammar.Print(skillID));
            window.isPlaced = true;
        }
        return window.IsOpen ? window : null;
    }

    /// <summary>The buff or debuff whose time the rows show.</summary>
    protected abstract long EffectOf(ResourceSkill skill, int level);

    protected abstract MovableUnit? StartingTarget(MyPlayerUnit me);

    protected abstract IEnumerable<long> FindCandidates(ResourceSkill skill, Scene_Game scene, MyPlayerUnit me);

    protected abstract MovableUnit? UnitOf(long candidate);

    protected virtual bool CanBePicked(MovableUnit unit) => true;

    protected virtual void OnUsed() => RefreshAll(ShowsNumbers);

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var cell in cells)
            cell.Picked = Pick;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_resSkill == null)
            return;
        RefreshCool();
        _gapTime -= Time.UnscaledDelta;
        if (_gapTime > 0)
            return;
        _gapTime = 1;
        RefreshAll(ShowsNumbers);
    }

    [OnEvent(MY_PARTY_UPDATED)]
    protected void RefreshRows() => RefreshAll(ShowsNumbers);

    [OnEvent(MY_SKILL_UPDATED)]
    protected void FollowToNextRank(PlayerSkillData? changed)
    {
        if (changed?.Data is { } next && next.parentSkillID == SkillID)
            Show(next.id, ShowsNumbers);
    }

    void RefreshCell(SelectorCell cell, MovableUnit? unit, int number, bool showPickNumber)
    {
        cell.SetActive(unit is { gs_tunit: not null, gs_resUnit: not null });
        if (unit == null || !cell.Object.ActiveSelf)
            return;

        bool isInReach = MyUnit?.CheckSkillTargetAvailable(SkillID, unit, usingByAuto: false, verbose: false) == true;
        cell.Show(unit, number, isInReach, isMarked: unit.gs_id == targetUnitID && CanBePicked(unit), _buffID);
        if (showPickNumber && !unit.isLocalPlayer && CanBePicked(unit))
            unit.ShowPick(SkillID, number, isInReach, Color.White);
        else
            unit.HidePick(SkillID);
    }

    void Pick(SelectorCell cell)
    {
        var unit = UnitOf(candidates.GetSafe(cells.IndexOf(cell)));
        if (unit != null && !CanBePicked(unit))
            return;
        PlayClick();
        SetTarget(unit);
    }

    void RemoveNumbers() => candidates.ForEach(candidate => UnitOf(candidate)?.RemovePickFlag(SkillID));

    void SearchLater()
    {
        _duringRefresh = true;
        After(SecondsUntilNextSearch, () =>
        {
            _duringRefresh = false;
            Show(SkillID, showPickNumber: true);
        });
    }
}
