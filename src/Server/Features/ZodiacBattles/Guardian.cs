namespace Orvane.Practice;

/// <summary>The guardian of a zodiac battle, asleep or awake. It walks where it is led, and nothing hurts it.</summary>
sealed class Guardian(Field field, ResourceUnit kind, Vector2 home) : Resident(field, kind, home)
{
    Walk walk = Walk.StandAt(home);
    bool isWalking;

    public override Vector2 Position => walk.PositionAt(Server.Now);

    public override TUnit Describe(string language)
    {
        var unit = base.Describe(language);
        unit.type = UnitType.OBJECT;
        return unit;
    }

    public override IExtensible[] MovementMessages(double now) => isWalking ? [walk.ToStroll(UnitID, now)] : [];

    /// <param name="pace">Of its own speed.</param>
    public void WalkTo(Vector2 goal, float pace)
    {
        walk = new Walk(Position, goal, IsVerticalFirst: false, Math.Max(1, (int)(Kind.moveSpeed * pace)), Server.Now);
        Direction = Facing.Along(goal - walk.From);
        isWalking = true;
        Field.Broadcast(walk.ToStroll(UnitID, Server.Now));
    }

    public void Stop()
    {
        if (!isWalking)
            return;
        isWalking = false;
        walk = Walk.StandAt(Vector2.Round(Position));
        Field.Broadcast(new UnitStopMove { id = UnitID });
    }
}
