namespace Orvane.Practice;

/// <summary>Somebody in a cut scene, who walks and turns as its script says.</summary>
sealed class Actor(Field field, ResourceUnit kind, Vector2 home) : Resident(field, kind, home)
{
    Walk? walk;

    public override Vector2 Position => walk?.PositionAt(Server.Now) ?? Home;

    /// <returns>The seconds that the way takes.</returns>
    public double WalkTo(Vector2 goal, int speed)
    {
        var way = new Walk(Position, goal, IsVerticalFirst: true, speed, Server.Now);
        walk = way;
        Field.Broadcast(way.ToStroll(UnitID, Server.Now));
        return way.EndsAt - Server.Now;
    }

    /// <summary>Stands still, facing that way.</summary>
    public void Face(Vector2 direction)
    {
        Direction = direction;
        Field.Broadcast(new UnitStopMove { id = UnitID });
        Field.Broadcast(new UnitSetDirection { id = UnitID, directionX = (int)direction.X, directionY = (int)direction.Y });
    }
}
