namespace Orvane.Practice;

/// <summary>Walking on a field, and getting unstuck.</summary>
static class MovementHandlers
{
    public static readonly TimeSpan EscapeCoolDown = TimeSpan.FromMinutes(1);

    [Handles]
    static void Move(Player player, UnitMove2 claim) => player.Move(claim);

    [Handles]
    static void FinishLoading(Player player, FieldJoined _) => player.FinishLoading();

    [Handles]
    static void CatchUp(Player player, RequestUnitsPositionUpdate _) => player.Send(player.Field.MovesUnderWay(player));

    /// <summary>The cool-down holds whatever the reason given, or claiming to be stuck would be a free way home.</summary>
    [Handles]
    static MoveToSafePosition.Result Escape(Player player, MoveToSafePosition _)
    {
        if (player.IsDead)
            return new() { status = StatusCode.UNIT_DEAD };

        long now = player.Server.NowMilliseconds;
        if (now < player.Character.NextEscapeAt)
            return new()
            {
                status = StatusCode.SAFE_POSITION_COOLTIME,
                safe_position_next_move_time = player.Character.NextEscapeAt,
            };

        player.Character.NextEscapeAt = now + (long)EscapeCoolDown.TotalMilliseconds;
        player.Place(player.Field.Mode.RefugeOf(player));
        return new() { safe_position_next_move_time = player.Character.NextEscapeAt };
    }
}
