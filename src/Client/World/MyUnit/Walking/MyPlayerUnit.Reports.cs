namespace Orvane;

// What the server is told of the unit's moves: every change at once, and a walk five times a second.
public sealed partial class MyPlayerUnit
{
    const float SyncSeconds = Constants.UNIT_MOVE_INTERVAL;
    const int UsualReports = 8;

    readonly OutgoingRecords<UnitMove2> reports = new(UsualReports);

    float _syncTimer = -1;
    Vector2 _prevVelocity;

    /// <summary>The unit is on its way to another map, and says nothing more about this one.</summary>
    bool _isWarping;

    /// <summary>Before its first record has been taken the unit stands nowhere.</summary>
    bool isPlaced;

    public void SendUnitMove(int command = Command.NONE, long[]? args = null, bool fixPosition = false)
    {
        if (_isWarping || !isPlaced)
            return;

        var move = reports.Take(WorldClient.Get());
        move.unitID = gs_id;
        move.state = gs_state;
        move.timestamp = ServerNow;
        move.posX = (int)gs_position.X;
        move.posY = (int)gs_position.Y;
        move.direction = DirectionBits.Of(gs_direction);
        move.moveSpeed = _velocity == Vector2.Zero ? 0 : gs_nominalMoveSpeed;
        move.command = command;
        move.fixPosition = fixPosition;
        move.args.Clear();
        move.args.AddRange(args.AsSpan());
        WorldClient.Get().SendPacket(Packet.Type.UnitMove2, move);
    }

    public void FixedStepSendUnitMove()
    {
        _syncTimer -= Time.FixedDelta;
        bool hasChanged = HasState(UnitState.STUCK) != _hadStuckState || _velocity != _prevVelocity;

        // Half a step of slack, or rounding would make twelve steps thirteen.
        if (!hasChanged && (_syncTimer > Time.FixedDelta / 2 || _velocity == Vector2.Zero))
            return;
        _prevVelocity = _velocity;
        _syncTimer = SyncSeconds;
        SendUnitMove();
    }

    public override StateChanged HandleStateChanged(StateChanged changed)
    {
        changed = base.HandleStateChanged(changed);
        ResetSleep();
        if (changed.sendMove)
            SendUnitMove(changed.command, changed.args, changed.fixPosition);
        return changed;
    }

    public override void PushUnit(float posX, float posY, float duration) =>
        PushUnitDo(posX, posY, duration, ReportLanding);

    public override void JumpUnit(float duration, float posX, float posY, float dirX, float dirY) =>
        JumpUnitDo(duration, posX, posY, dirX, dirY, ReportLanding);

    /// <summary>Tells where a leap or a push has ended. A walk finds its way on from there, and not back to where it was.</summary>
    public void ReportLanding()
    {
        _targetTile = null;
        SendUnitMove();
    }
}
