/*
 * Follows one unit by its id and shows it while it lives and the room is an instance. Selections,
 * unit updates and timer changes lead to RefreshTargetStatusPanel, which looks the unit up anew
 * each time. It then opens the frame, fills it and raises SHOW_TIMER, in that order, because
 * StartTimer needs the _useTimer that Initialize sets and the _target that Refresh sets.
 */
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The target's name, health and buffs, and a boss's timer. It shows in instances only.</summary>
public sealed class Panel_TargetStatus : SideBase
{
    const string TimerKey = "TargetStatus";
    const float EmergencySeconds = 180;
    const long Nobody = -1;

    readonly Label txtName = null!;
    readonly Label txtHP = null!;
    readonly Gauge gaugeHP = null!;
    readonly Panel_Buffs panelBuffs = null!;
    readonly Panel_Timer panelTimer = null!;
    MovableUnit? _target;
    bool _useTimer;

    /// <summary>Kept beside the unit, which goes back to its pool when it leaves.</summary>
    long targetID = Nobody;

    public void RefreshTargetStatusPanel(long targetUnitID)
    {
        var unit = Room.Get()?.IsInstantMode == true ? Scene_Game.Get()?.GetUnitByID(targetUnitID) : null;
        // A unit that is missing, dead or without a record fails this pattern, and so does every
        // unit outside an instance. Refresh(null) then clears the target and hides the frame.
        if (unit is not { gs_tunit.dead: false })
        {
            Refresh(null);
            return;
        }
        Initialize(unit, useTimer: true);
        Refresh(unit);
        if (HasTimer(unit))
            Shell.DispatchEvent(SHOW_TIMER);
    }

    /// <summary>A frame that is shown already keeps its timer when the target changes.</summary>
    public void Initialize(MovableUnit target, bool useTimer)
    {
        if (Object.ActiveSelf)
            return;
        SetActive(true);
        _useTimer = useTimer && HasTimer(target);
        panelTimer.SetActive(false);
    }

    public void Refresh(MovableUnit? target)
    {
        _target = target;
        targetID = target?.gs_tunit?.id ?? Nobody;
        Refresh();
    }

    public void Refresh()
    {
        // The id must still lead to the same object. A unit that went back to its pool may stand
        // for another one by now, and its name and health would be shown as the target's.
        if (Scene_Game.Get()?.GetUnitByID(targetID) != _target)
            _target = null;
        if (_target is { gs_resUnit: { } data, gs_tunit: { } record })
        {
            Show(data.name, record);
            return;
        }
        targetID = Nobody;
        panelTimer.SetActive(false);
        SetActive(false);
    }

    /// <summary>
    /// Needs only a name and a record, so a frame can be filled without a unit in the scene.
    /// </summary>
    internal void Show(string name, TUnit record)
    {
        SetActive(true);
        txtName.Text = name;
        Panel_Player.ShowAmount(gaugeHP, txtHP, record.hp, record.maxHP);
        panelBuffs.HandleTBuffs(record.id, record.buff);
    }

    static bool HasTimer(MovableUnit unit) => unit.gs_resUnit?.ContainsTag(ResourceTag.SHOW_TIMER) == true;

    [OnEvent(TUNIT_UPDATED, TUNIT_LEFT)]
    void FollowUnit(GameEvent e)
    {
        // The id is compared with the stored one and not with _target's record, which may have
        // changed hands in the pool.
        if (e.args[0] is TUnit record && record.id == targetID)
            RefreshTargetStatusPanel(targetID);
    }

    [OnEvent(GAME_SCENE_TARGET_UNIT_ID_REFRESHED)]
    void FollowSelection(long unitID) => RefreshTargetStatusPanel(unitID);

    [OnEvent(MY_UNIT_JOINED)]
    void ForgetTarget() => Refresh(null);

    // A blow changes the health in place, without a new record.
    [OnEvent(MY_ROOM_TIMER_CHANGED, UNIT_HP_MP_REFRESHED)]
    void FollowTarget()
    {
        if (_target != null)
            RefreshTargetStatusPanel(targetID);
    }

    [OnEvent(SHOW_TIMER)]
    void StartTimer()
    {
        // Any listener's SHOW_TIMER ends here unless there is a target, the frame was opened with
        // a timer and the room has time left.
        if (_target == null || !_useTimer || Room.Get() is not { timer: > 0 and var seconds })
            return;
        var pack = new TimerPack();
        pack.Set_BossRaid(_target, seconds, EmergencySeconds, isReverse: true);
        panelTimer.Initialize(TimerKey, pack);
    }
}
