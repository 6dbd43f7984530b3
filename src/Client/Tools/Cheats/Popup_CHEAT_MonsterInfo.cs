/*
 * Shows the name, health, mana, attack and defence of one unit and remembers it in _target.
 * Opening the popup or selecting a target sets that unit; later events redraw the text only if
 * they concern it.
 */
namespace Orvane;

/// <summary>For testers: the figures of the unit that the player has targeted.</summary>
public sealed class Popup_CHEAT_MonsterInfo : UIPopupMovable
{
    readonly Label txtContent = null!;
    MovableUnit? _target;

    public void RefreshInfo(MovableUnit? unit)
    {
        // A null unit, or one without its data, leaves both the text and _target as they were.
        if (unit is not { gs_resUnit: { } kind, gs_tunit: { } state })
            return;
        _target = unit;
        Show(kind, state);
    }

    internal void Show(ResourceUnit kind, TUnit state) => txtContent.Text = string.Join('\n',
        $"{kind.name} ({kind.id})",
        "MonsterInfo_HP_F".L(state.hp, state.maxHP),
        "MonsterInfo_MP_F".L(state.mp, state.maxMP),
        "MonsterInfo_Attack_F".L(kind.attackPower),
        "MonsterInfo_Defence_F".L(kind.defense));

    protected override void OnOpening()
    {
        base.OnOpening();
        RefreshInfo(MyPlayerUnitManager.GetSelectTarget());
        blockRaycasts = _target == null;
    }

    [OnEvent(GameEventType.MY_UNIT_TARGET_SELECTED)]
    void Follow(MovableUnit? unit) => RefreshInfo(unit);

    [OnEvent(GameEventType.UNIT_HP_MP_REFRESHED, GameEventType.TUNIT_UPDATED)]
    void Redraw(GameEvent e)
    {
        var unit = e.args[0] as MovableUnit;
        // The event may carry a unit or only its TUnit, so ids are compared; with a TUnit, the
        // remembered unit is redrawn.
        if (_target != null && (unit?.gs_id ?? (e.args[0] as TUnit)?.id) == _target.gs_id)
            RefreshInfo(unit ?? _target);
    }
}
