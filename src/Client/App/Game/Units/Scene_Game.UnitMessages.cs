/*
 * Passes each packet to the unit its id names. For a unit that is not made yet, a move goes to the
 * waiting packets, while new records, points and sides go into the stored record; the queue that
 * makes units picks up both. The other orders are dropped when no unit is found. Orders to wander,
 * chase, stop or turn go through GetShownUnit, so a hidden unit ignores them as well.
 */
namespace Orvane;

// The messages with which the server steers a unit. What changes the record also reaches a unit that is not made yet.
public sealed partial class Scene_Game
{
    [OnPacket]
    void Move(UnitMove2 move)
    {
        // If two moves for unit 7 arrive before it is made, the second replaces the first, and
        // CreateUnit plays just that one through HandleWaitingPackets. A move for an id without a
        // stored record is not held.
        if (GetUnitByID(move.unitID) is { } unit)
            unit.HandleUnitMove(move);
        else
            CacheToWaitingPackets(move.unitID, move);
    }

    [OnPacket]
    void Wander(UnitGoAroundMove order) => GetSteerableUnit(order.id)?.HandleUnitGoAroundMove(order);

    [OnPacket]
    void Chase(UnitGoTargetMove order) => GetSteerableUnit(order.id)?.HandleUnitGoTargetMove(order);

    [OnPacket]
    void StopUnit(UnitStopMove order) => GetShownUnit(order.id)?.HandleUnitStopMove(order);

    [OnPacket]
    void Turn(UnitSetDirection order) => GetShownUnit(order.id)?.HandleUnitSetDirection(order);

    [OnPacket]
    void Push(UnitPushed push)
    {
        // The pattern also fails on a unit without a record, so a push moves players and nothing
        // else.
        if (GetUnitByID(push.unitID) is { gs_tunit.type: UnitType.PLAYER } unit)
            unit.PushUnit(push.posX, push.posY, push.time);
    }

    [OnPacket]
    void Jump(JumpToPosition jump) =>
        GetUnitByID(jump.unitID)?.JumpUnit(jump.duration, jump.posX, jump.posY, jump.dirX, jump.dirY);

    [OnPacket]
    void Animate(SetAnimationTrigger trigger) => GetUnitByID(trigger.unitID)?.SetAnimationTrigger(trigger.animationKey);

    [OnPacket]
    void ClearWeapon(ClearMonsterWeapon order) => GetUnitByID(order.unitID)?.ClearMonsterWeapon();

    [OnPacket]
    void EnableWeapon(SetEnableMonsterWeapon order) =>
        GetUnitByID(order.unitID)?.SetEnableMonsterWeapon(order.index, order.value);

    [OnPacket]
    void ChangeRecord(UnitUpdated update)
    {
        // A dead unit that has no stored record is skipped, as UpdateTUnit would otherwise enter
        // it as a new one.
        if (update.unit is not { } record || (record.dead && GetTUnit(record.id) == null))
            return;
        // The fixed place is newer than a held move. Left in, that move would be played when the
        // unit is made and carry it back to the older place.
        if (update.fix_position)
            _lastUnitMove2ByUnitId.Remove(record.id);
        var unit = GetUnitByID(record.id);
        // Without delay nothing is queued here: a unit that is not made yet just gets its record
        // stored or merged.
        UpdateTUnit(record, update.fix_position, IsHandleEvent: true, UseDelay: false);
        if (update.update_collider && unit != null)
            RefreshBlockColliders(unit);
    }

    [OnPacket]
    void ChangePoints(UnitMpHpUpdated update)
    {
        // JoinQueued prefers the stored record to the queued one, so a unit made later starts with
        // these points.
        if (GetTUnit(update.unit_id) is { } record)
        {
            record.hp = update.hp;
            record.mp = update.mp;
        }
        if (GetUnitByID(update.unit_id) is not { } unit)
            return;
        unit.RefreshHP();
        // At 0 hp the pattern fails, so the chat macros are not checked for a dead player.
        if (unit is MyPlayerUnit { gs_tunit: { hp: > 0 } own })
            ChatMacroSettings.Get().CheckEvent(own);
        Shell.DispatchEvent(GameEventType.UNIT_HP_MP_REFRESHED, unit);
    }

    [OnPacket]
    void ChangeSides(UnitCollideUpdate update)
    {
        // The tags are written before the colliders are refreshed, since blocking goes by sides.
        if (GetTUnit(update.unit_id) is { } record)
        {
            record.teamTag = update.team_tag;
            record.collisionTag = update.collision_tag;
        }
        if (GetUnitByID(update.unit_id) is { } unit)
            RefreshBlockColliders(unit);
    }

    /// <summary>
    /// The method takes no packet that would show its type, so the attribute names it.
    /// </summary>
    [OnPacket(Packet.Type.HidePopupDead)]
    static void CloseDeathScreen() => Shell.GetPopup<Popup_Dead>()?.Hide();

    MovableUnit? GetShownUnit(long id)
    {
        if (GetUnitByID(id) is not { } unit)
            return null;
        // Visibility is brought up to date before gs_visible is read, because a quest may have
        // begun or ended since the last refresh.
        RefreshIfBoundToQuest(unit);
        return unit.gs_visible ? unit : null;
    }

    // The player's own unit is never walked by these orders: it would only take over their place and speed.
    MovableUnit? GetSteerableUnit(long id) => GetShownUnit(id) is { isLocalPlayer: false } unit ? unit : null;

    // Who stands in whose way goes by sides, so a player's change of side concerns everybody.
    void RefreshBlockColliders(MovableUnit changed)
    {
        if (changed.gs_tunit?.type == UnitType.PLAYER)
            ForEachUnit(static unit => unit.SetBlockCollider());
        else
            changed.SetBlockCollider();
    }
}
