/*
 * Moves a figure over a map by the arrow keys. In each frame OnFrame picks a way, lets Steer bend
 * it round walls and gives it to the body as velocity; in flight it shifts the position itself.
 * Pose then redraws the figure if need be. Scene_MapEditor sets IsResting while its list of maps
 * is open.
 */
namespace Orvane;

/// <summary>The figure of <see cref="Scene_MapEditor"/>: it walks, slides round corners, and flies through walls.</summary>
public sealed class EditorUnit : Component
{
    const float OFFSET = 16, WalkSpeed = 200, FlySpeed = 300;

    static readonly (Key Key, Vector2 Way, Direction Facing)[] Arrows =
    [
        (Key.Left, -Vector2.UnitX, Direction.LEFT), (Key.Right, Vector2.UnitX, Direction.RIGHT),
        (Key.Up, Vector2.UnitY, Direction.UP), (Key.Down, -Vector2.UnitY, Direction.DOWN),
    ];

    readonly AnimatedSprite figure = null!;
    readonly TUnitClothes clothes = Outfit.OfJobs[0].Clothes();
    (Direction Facing, bool IsMoving)? pose;
    SortingGroup sorting = null!;

    /// <summary>The keys are somebody else's for now.</summary>
    public bool IsResting { get; set; }

    public Vector2? BoxCast(Vector2 origin, Vector2 size, Vector2 direction, float distance) =>
        Physics.BoxCast(origin, size, direction, distance, Scene_Game.layerTerrain)?.Point;

    protected override void OnCreated()
    {
        Object.Layer = Layer.Named("Feet");
        sorting = figure.Object.GetOrAdd<SortingGroup>();
    }

    protected override void OnFrame()
    {
        // Find returns the first held key in the order of Arrows, so there is no diagonal and Left
        // wins over Right. Without a held key the default has a zero way, which counts as
        // standing.
        var (_, way, facing) = IsResting ? default : Array.Find(Arrows, static arrow => Input.Current.IsHeld(arrow.Key));
        bool isMoving = way != Vector2.Zero;
        bool isFlying = Input.Current.IsHeld(Key.LeftShift);
        var body = Get<Body>()!;
        // In flight the body is kinematic with zero velocity, so that only the change of position
        // below moves it.
        body.IsKinematic = isFlying;
        body.Velocity = isMoving && !isFlying ? Steer(way) * WalkSpeed : Vector2.Zero;
        if (isFlying)
            Object.Position2D += way * FlySpeed * Time.Delta;
        // A standing figure keeps its last facing; before the first pose it looks down.
        Pose(isMoving ? facing : pose?.Facing ?? Direction.DOWN, isMoving);
        sorting.SortingOrder = Terrain2D.SortingOrderAt(Object.Position2D.Y);
    }

    Vector2 Steer(Vector2 way)
    {
        var bounds = Get<BoxCollider>()!.Bounds;
        // The way of one frame, at least 1, and 1 more: at 60 frames a second 200 / 60 + 1, about
        // 4.3.
        float reach = Math.Max(1, WalkSpeed * Time.Delta) + 1;
        if (BoxCast(bounds.Center, bounds.Size, way, reach) == null)
            return way;
        // The probe is a strip 1 wide and as high as the body, cast from the centre, hence half
        // the width on top of the reach. If it hits, points 16 above and then 16 below the centre
        // are tried.
        if (way.X != 0)
            way = Slide(new(1, bounds.Height), bounds.Width / 2 + reach, Vector2.UnitY);
        // A sideways way that was just turned up or down is tested again here in its new
        // direction.
        return way.Y != 0 ? Slide(new(bounds.Width, 1), bounds.Height / 2 + reach, Vector2.UnitX) : way;

        // Where the front edge meets a wall, the way turns to the side that is open.
        Vector2 Slide(Vector2 edge, float distance, Vector2 side) =>
            BoxCast(bounds.Center, edge, way, distance) == null ? way
            : BoxCast(bounds.Center + side * OFFSET, Vector2.One, way, distance) == null ? side
            : BoxCast(bounds.Center - side * OFFSET, Vector2.One, way, distance) == null ? -side
            : way;
    }

    void Pose(Direction facing, bool isMoving)
    {
        // The pose is null at first and equals nothing, so the first call draws; later ones only
        // on a change.
        if (pose == (facing, isMoving))
            return;
        pose = (facing, isMoving);
        var turn = GameUtility.DirData[facing];
        GameUtility.FillUnit(
            Outfit.OfJobs[0].Body, figure, clothes, moving: isMoving, direction: turn.dirValue, reversal: turn.reversal,
            instantiateForce: true);
    }
}
