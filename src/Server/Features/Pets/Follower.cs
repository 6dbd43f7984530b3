/*
 * Keeps a master's companion unit in step with the pet that is out. Attend compares that pet with
 * the follower on the field and adds, swaps or removes the unit. Advance then looks at the
 * distance at intervals and lets the unit be, sends it walking through SetOut, or has CatchUp
 * replace it beside the master. Its position is always read from the current walk.
 */
namespace Orvane.Practice;

/// <summary>The unit of a companion. It trots after its master, and catches up at once when it is left far behind.</summary>
sealed class Follower : Resident
{
    const float Near = 52, Heel = 30, Lost = 12 * Land.Tile;
    const double LookInterval = 0.3;

    Walk walk;
    bool isWalking, wasHidden;
    double nextLookAt;

    Follower(Player master, ResourceUnit kind) : base(master.Field, kind, PlaceBeside(master))
    {
        Master = master;
        Team = master.Team;
        walk = Walk.StandAt(Home);
        wasHidden = master.IsHidden;
    }

    public override Player Master { get; }

    public override Vector2 Position => walk.PositionAt(Server.Now);

    /// <summary>Puts the player's companion beside it, in place of any other that it has on this field.</summary>
    public static void Attend(Player master)
    {
        var kind = master.Companion is { } pet ? ResourceUnit.Get(pet.pet_data_id) : null;
        var present = master.Field.Residents.OfType<Follower>().FirstOrDefault(one => one.Master == master);
        // Both are null when no pet is out and no follower is here, and then there is nothing to
        // do either.
        if (present?.Kind == kind)
            return;
        if (present != null)
            master.Field.Remove(present);
        if (kind != null)
            master.Field.Add(new Follower(master, kind));
    }

    public override TUnit Describe(string language)
    {
        var unit = base.Describe(language);
        unit.type = UnitType.PET;
        unit.visible = !wasHidden;
        return unit;
    }

    public override IExtensible[] MovementMessages(double now) => isWalking ? [walk.ToChase(UnitID, now)] : [];

    public override void Advance(double now)
    {
        if (now < nextLookAt)
            return;
        nextLookAt = now + LookInterval;
        float distance = Vector2.Distance(Position, Master.Position);
        // Hiding is fixed when the unit is built, so a change in it needs a new unit, just as too
        // great a distance or a failed walk does.
        if (!Master.IsOn(Field))
            Field.Remove(this);
        else if (distance > Lost || wasHidden != Master.IsHidden || (distance > Near && !SetOut(distance, now)))
            CatchUp();
        else if (isWalking && now >= walk.EndsAt)
            Stop();
    }

    static Vector2 PlaceBeside(Player master)
    {
        var behind = -master.Direction;
        // A master facing (1, 0) gives (0, 1), (0, -1), then (-1, 0), each tried 30 away. If none
        // can be walked to, the master's own place serves.
        Vector2[] sides = [new(behind.Y, -behind.X), new(-behind.Y, behind.X), behind];
        return Vector2.Round(sides.Select(side => master.Position + side * Heel)
            .FirstOrDefault(place => master.Field.Land.CanWalk(master.Position, place), master.Position));
    }

    /// <summary>The further behind it is, the faster it runs: it keeps up with any mount.</summary>
    bool SetOut(float distance, double now)
    {
        const float SecondsBehind = 0.6f;
        var here = Vector2.Round(Position);
        // Advance calls this only beyond Near, so the two places differ and the direction can be
        // normalized.
        var heel = Vector2.Round(Master.Position + Vector2.Normalize(here - Master.Position) * Heel);
        var goal = Field.Land.CanWalk(Master.Position, heel) ? heel : Vector2.Round(Master.Position);
        // At a distance of 120 the pace is at least 120 / 0.6 = 200.
        if (Walk.Towards(Field.Land, here, goal, (int)Math.Max(Speed, distance / SecondsBehind), now) is not { } way)
            return false;

        walk = way;
        isWalking = true;
        Field.Broadcast(walk.ToChase(UnitID, now));
        return true;
    }

    void CatchUp()
    {
        // Removal comes first, because Attend leaves a follower of the same kind where it is.
        Field.Remove(this);
        Attend(Master);
    }

    void Stop()
    {
        isWalking = false;
        Field.Broadcast(new UnitStopMove { id = UnitID });
    }
}
