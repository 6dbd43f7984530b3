namespace Orvane.Engine;

/// <summary>Where a cast met a collider. One that starts inside it meets it at distance 0, with no normal.</summary>
public readonly record struct Hit(Collider Collider, Vector2 Point, Vector2 Normal, float Distance);

/// <summary>Questions about the active colliders of the current stage, triggers included. None of them makes garbage.</summary>
public static class Physics
{
    /// <summary>Farther than any map; an endless ray is cut here so that its arithmetic stays finite.</summary>
    const float Farthest = 100_000;

    static PhysicsWorld World => Stage.Local<PhysicsWorld>();

    /// <summary>Colliders of these layers neither stop nor trigger each other. Queries are not affected.</summary>
    public static void Ignore(Layer layer, LayerMask others) => World.Ignore(layer, others);

    public static Hit? Raycast(Vector2 from, Vector2 direction, float distance, LayerMask layers) =>
        BoxCast(from, Vector2.Zero, direction, distance, layers);

    /// <summary>The first collider that an upright box meets on its way.</summary>
    public static Hit? BoxCast(Vector2 center, Vector2 size, Vector2 direction, float distance, LayerMask layers)
    {
        var first = default(Hit);
        return BoxCastAll(center, size, direction, distance, layers, new Span<Hit>(ref first)) > 0 ? first : null;
    }

    /// <summary>
    /// Fills in as many hits as there is room for, the nearest first, and counts them. A box of no size is a ray.
    /// </summary>
    public static int BoxCastAll(Vector2 center, Vector2 size, Vector2 direction, float distance, LayerMask layers,
        Span<Hit> hits)
    {
        var box = Convex.Box(center, size);
        var way = direction.Normalized * Math.Min(distance, Farthest);
        int count = 0;
        foreach (var collider in World.Grid.Near(box.Bounds.Union(box.Bounds.Move(way)), layers))
        {
            if (PhysicsWorld.Cast(box, way, collider, leavesFreely: false) is not { } hit)
                continue;
            int place = count;
            while (place > 0 && hits[place - 1].Distance > hit.Distance)
                place--;
            if (place == hits.Length)
                continue;
            count = Math.Min(count + 1, hits.Length);
            hits[place..(count - 1)].CopyTo(hits[(place + 1)..]);
            hits[place] = hit;
        }

        return count;
    }

    /// <summary>Fills in as many of the colliders in the box as there is room for, and counts them.</summary>
    public static int OverlapBox(Vector2 center, Vector2 size, float degrees, LayerMask layers, Span<Collider> found) =>
        Overlap(Convex.Box(center, size, degrees), layers, found);

    /// <inheritdoc cref="OverlapBox"/>
    public static int OverlapCircle(Vector2 center, float radius, LayerMask layers, Span<Collider> found) =>
        Overlap(Convex.Circle(center, radius), layers, found);

    static int Overlap(in Convex form, LayerMask layers, Span<Collider> found)
    {
        int count = 0;
        foreach (var collider in World.Grid.Near(form.Bounds, layers))
        {
            if (count < found.Length && collider.Overlaps(form))
                found[count++] = collider;
        }

        return count;
    }
}
