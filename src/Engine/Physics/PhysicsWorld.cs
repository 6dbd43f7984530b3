/*
 * Keeps the colliders and bodies of one stage, moves the bodies in fixed steps and works out which
 * colliders began, went on or ceased to overlap. A step brings the grid up to date, then carries
 * each active moving body along its velocity through Move, which asks FirstObstacle and thus Cast
 * what is in the way. Only when the bodies stand in their new places does FindContacts fill the
 * set of contacts, and comparing it with the set of the step before decides which hook is told.
 */
namespace Orvane.Engine;

/// <summary>The colliders and bodies of a stage. After each fixed step it moves the bodies and reports the triggers.</summary>
sealed class PhysicsWorld
{
    /// <summary>A body stops this short of an obstacle, so that rounding never leaves it inside.</summary>
    const float Skin = 0.01f;

    const int MaxSlides = 3;

    /// <summary>
    /// Indexed by layer, one mask for each of the 32 bits of a LayerMask. All bits are set at
    /// first, so every layer meets every other until Ignore clears some.
    /// </summary>
    readonly LayerMask[] partners = [.. Enumerable.Repeat(LayerMask.All, 32)];
    HashSet<Contact> contacts = [], earlier = [];

    public PhysicsWorld() => Stage.Current.Each(FramePhase.FixedStep, Step);

    public ColliderGrid Grid { get; } = new();

    public List<Body> Bodies { get; } = [];

    /// <param name="leavesFreely">A piece that the box is in already does not count, so that what is stuck can walk out.</param>
    public static Hit? Cast(in Convex box, Vector2 way, Collider collider, bool leavesFreely)
    {
        Hit? first = null;
        for (int i = 0; i < collider.Pieces; i++)
        {
            var piece = collider.Piece(i);
            // A zero normal marks a piece that the box is in from the start.
            if (!box.Sweep(way, piece, out float share, out var normal) || (leavesFreely && normal == default))
                continue;
            var moved = box with { Center = box.Center + way * share };
            // The share is a fraction of the way: 0.25 of a way 8 long is a distance of 2. Among
            // equal distances the earlier piece stays.
            if (first is not { } other || share * way.Length() < other.Distance)
                first = new Hit(collider, moved.Nearest(piece.Nearest(moved.Center)), normal, share * way.Length());
        }

        return first;
    }

    public void Ignore(Layer layer, LayerMask others)
    {
        partners[layer.Index] = partners[layer.Index].Without(others);
        // The rule is kept on both sides, since a lookup starts from whichever collider is asking.
        // Ignoring layer 3 for layer 2 clears bit 3 in partners[2] and bit 2 in partners[3].
        for (int other = 0; other < partners.Length; other++)
        {
            if ((others.Bits >> other & 1) != 0)
                partners[other] = partners[other].Without(layer);
        }
    }

    static void Tell(Hook hook, Collider own, Collider other)
    {
        own.Object.Tell(hook, other);
        // A collider may sit on another object than its body; then the components beside the body
        // hear of it too.
        if (own.Body is { } body && body.Object != own.Object)
            body.Object.Tell(hook, other);
    }

    static void Report(Hook hook, Contact contact)
    {
        // An earlier report of this step may have switched one of the two off.
        if (hook != Hook.OnAreaLeft && !(contact.One.IsActive && contact.Other.IsActive))
            return;
        Tell(hook, contact.One, contact.Other);
        Tell(hook, contact.Other, contact.One);
    }

    void Step()
    {
        Grid.Reindex();
        foreach (var body in Bodies)
        {
            if (body.IsActive && body.Velocity != default)
                Move(body, body.Velocity * Time.FixedDelta);
        }

        (earlier, contacts) = (contacts, earlier);
        // After the swap this is the set of two steps ago, emptied to be filled again without a
        // new allocation.
        contacts.Clear();
        foreach (var body in Bodies)
        {
            for (int i = 0; body.IsActive && i < body.Colliders.Count; i++)
                FindContacts(body.Colliders[i]);
        }

        foreach (var contact in earlier)
        {
            if (!contacts.Contains(contact))
                Report(Hook.OnAreaLeft, contact);
        }

        foreach (var contact in contacts)
            Report(earlier.Contains(contact) ? Hook.OnAreaStaying : Hook.OnAreaEntered, contact);
    }

    void Move(Body body, Vector2 way)
    {
        for (int slide = 0; slide < MaxSlides; slide++)
        {
            // A kinematic body goes the whole way and is stopped by nothing.
            if (body.IsKinematic || FirstObstacle(body, way) is not { } hit)
            {
                body.Object.Position2D += way;
                return;
            }

            // With a way of (3, 4) and a wall of normal (-1, 0) at distance 2.51, the body moves
            // 2.5, which is (1.5, 2). Of the remaining (1.5, 2) the part into the wall is taken
            // out, and (0, 2) is left to slide.
            var done = way.Normalized * Math.Max(hit.Distance - Skin, 0);
            body.Object.Position2D += done;
            way -= done;

            // Leaning a hair outwards keeps a slide along a slanted wall from meeting that wall again.
            way -= hit.Normal * Vector2.Dot(way, hit.Normal);
            if (way.Length() < Skin)
                return;
            way += hit.Normal * (hit.Normal.X * hit.Normal.Y == 0 ? 0 : Skin);
        }
    }

    Hit? FirstObstacle(Body body, Vector2 way)
    {
        Hit? first = null;
        foreach (var own in body.Colliders)
        {
            if (own.IsTrigger)
                continue;
            var bounds = own.Bounds;
            foreach (var other in Grid.Near(bounds.Union(bounds.Move(way)), partners[own.Object.Layer.Index]))
            {
                // The body's own box is swept, not its exact shape. While first is null the last
                // comparison is false and the negation lets the hit through.
                if (!other.IsTrigger && other.Body != body
                    && Cast(Convex.Box(bounds.Center, bounds.Size), way, other, leavesFreely: true) is { } hit
                    && !(first?.Distance <= hit.Distance))
                    first = hit;
            }
        }

        return first;
    }

    void FindContacts(Collider own)
    {
        foreach (var other in Grid.Near(own.Bounds, partners[own.Object.Layer.Index]))
        {
            if (!(own.IsTrigger || other.IsTrigger) || other.Body == own.Body)
                continue;
            // Ordered by object id, so that a pair found from both sides is one contact. A changed
            // Life makes it a different contact, reported as left and entered anew.
            var contact = own.Object.Id < other.Object.Id
                ? new Contact(own, own.Life, other, other.Life)
                : new Contact(other, other.Life, own, own.Life);
            if (!contacts.Contains(contact) && own.Overlaps(other))
                contacts.Add(contact);
        }
    }

    readonly record struct Contact(Collider One, int OneLife, Collider Other, int OtherLife);
}
