namespace Orvane.Engine;

// How the content moves: under the pointer, by its own swing, back from beyond an edge, and after the wheel.
public partial class ScrollView : IPotentialDragHandler, IDragHandler, IWheelHandler
{
    const float PointsPerNotch = 72;

    /// <summary>A page key leaves a little of what was in view, for the eye to hold on to.</summary>
    const float PagePart = 0.9f;

    /// <summary>Rates are per second: after 1 / rate seconds about a third is left.</summary>
    const float CoastRate = 2.6f, BrakeRate = 30, ReturnRate = 14, GlideRate = 22, SpeedRate = 25;

    const float SlowestSpeed = 8, NearEnough = 0.25f;

    /// <summary>Beyond an edge the content follows the pointer this readily at first, and ever less.</summary>
    const float Give = 0.5f;

    Vector2 speed, grabbedAt, grabbedPosition, lastPosition;

    /// <summary>Where a glide is going.</summary>
    Vector2? goal;

    float glideRate = GlideRate;

    /// <summary>Goes on moving after a fling.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>Can be pulled beyond its edges, and springs back.</summary>
    public bool Elastic { get; set; } = true;

    /// <summary>In points: it comes to rest only at multiples of this, such as a row's height. 0 stands for anywhere.</summary>
    public float RestsEvery { get; set; }

    public bool IsDragging { get; private set; }

    /// <summary>It glides or swings on by itself.</summary>
    public bool IsMoving => goal != null || speed != default;

    /// <summary>How fast the content moves, in points a second with y up.</summary>
    public Vector2 Velocity
    {
        get => new(-speed.X, speed.Y);
        set
        {
            speed = new(-value.X, value.Y);
            goal = null;
        }
    }

    Vector2 Axes => new(Horizontal ? 1 : 0, Vertical ? 1 : 0);

    public void StopMovement()
    {
        speed = default;
        goal = null;
    }

    /// <summary>Moves smoothly to a <see cref="Position"/>, or as near as the content goes.</summary>
    public void GlideTo(Vector2 position, float rate = GlideRate)
    {
        speed = default;
        goal = Within(RestsEvery > 0 ? Vector2.Round(position / RestsEvery) * RestsEvery : position);
        glideRate = rate;
    }

    /// <summary>Page Up, Page Down, Home or End went down while the keyboard was in or near this view.</summary>
    public virtual void OnPageKey(Key key)
    {
        var page = Rect.Size * PagePart * Axes;
        var wanted = key switch
        {
            Key.Home => Vector2.Zero,
            Key.End => Range,
            _ => Position + (key == Key.PageUp ? -page : page),
        };
        StopMovement();
        MoveTo(Vector2.Clamp(wanted, Vector2.Zero, Range));
    }

    public virtual void OnPotentialDrag(PointerEvent pointer)
    {
        // A press that only stops a running list is not meant for the row that happens to be under it.
        const float RunningSpeed = 150;
        if (speed.Length() > RunningSpeed)
            pointer.CancelClick();
        // It would stop between two rows.
        if (RestsEvery == 0)
            StopMovement();
    }

    /// <summary>A drag that the view cannot follow goes to whatever around it can be dragged.</summary>
    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        bool isSideways = way.X > way.Y;
        bool canMove = (isSideways ? Horizontal : Vertical) && (isSideways ? Range.X : Range.Y) > 0;
        if (!canMove && pointer.HandDragUp(Object))
            return;
        IsDragging = true;
        grabbedAt = pointer.In(Object);
        grabbedPosition = Position;
        lastPosition = Position;

        // Content that is caught on its way back goes on from the pull that would have brought it there.
        for (int axis = X; axis <= Y; axis++)
        {
            float inside = Math.Clamp(grabbedPosition[axis], 0, Range[axis]);
            grabbedPosition[axis] = inside + PullFor(grabbedPosition[axis] - inside, axis);
        }
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (!IsDragging)
            return;
        var way = pointer.In(Object) - grabbedAt;
        var wanted = grabbedPosition + new Vector2(-way.X, way.Y);
        var position = Position;
        for (int axis = X; axis <= Y; axis++)
        {
            if (Axes[axis] == 0)
                continue;
            float inside = Math.Clamp(wanted[axis], 0, Range[axis]);
            position[axis] = inside + (Elastic ? StretchOf(wanted[axis] - inside, axis) : 0);
        }

        MoveTo(position);
    }

    public virtual void OnEndDrag(PointerEvent pointer)
    {
        IsDragging = false;
        if (RestsEvery > 0)
            GlideTo(Position + speed / CoastRate);
    }

    /// <summary>
    /// The wheel turns a view that only scrolls sideways too; at an end it is left to the view around this one.
    /// </summary>
    public virtual bool OnWheel(PointerEvent pointer)
    {
        var notches = new Vector2(pointer.Scroll.X, -pointer.Scroll.Y);
        if (!Vertical && notches.X == 0)
            notches.X = notches.Y;
        var turn = RestsEvery > 0 ? new Vector2(Math.Sign(notches.X), Math.Sign(notches.Y)) * RestsEvery : notches * PointsPerNotch;
        var from = goal ?? Position;
        var way = (Vector2.Clamp(from + turn, Vector2.Zero, Range) - from) * Axes;
        if (IsDragging || way.Length() < NearEnough)
            return false;
        GlideTo(from + way);
        return true;
    }

    protected override void OnLateFrame()
    {
        float seconds = Time.UnscaledDelta;
        if (Content?.Object.Exists() != true || seconds <= 0)
            return;

        var position = Position;
        if (IsDragging)
        {
            speed = Inertia ? Vector2.Lerp((position - lastPosition) / seconds, speed, Remaining(SpeedRate)) : default;
            lastPosition = position;
            return;
        }

        // A glide ends within the content, which may have shrunk since; springing back as well would carry it too far.
        if (goal is { } wanted)
        {
            var end = Within(wanted);
            goal = Vector2.Distance(position, end) < NearEnough ? null : end;
            MoveTo(goal == null ? end : Vector2.Lerp(end, position, Remaining(glideRate)));
            return;
        }

        position += speed * seconds;
        for (int axis = X; axis <= Y; axis++)
        {
            if (Axes[axis] != 0)
                position[axis] = Settle(axis, position[axis]);
        }

        MoveTo(position);
    }

    /// <summary>Follows content that has grown before the view, without disturbing a drag or a glide.</summary>
    protected void Shift(Vector2 way)
    {
        grabbedPosition += way;
        lastPosition += way;
        goal += way;
        MoveTo(Position + way);
    }

    /// <summary>The nearest position that the view can come to rest at, along the axes that it may move on.</summary>
    Vector2 Within(Vector2 position) => Vector2.Lerp(Position, Vector2.Clamp(position, Vector2.Zero, Range), Axes);

    /// <summary>The part that is left after this frame of something that fades at a rate.</summary>
    static float Remaining(float rate) => MathF.Exp(-rate * Time.UnscaledDelta);

    /// <summary>How far the content goes beyond an edge when it is pulled so far: never a whole view.</summary>
    float StretchOf(float pull, int axis) => pull * Give / (1 + Math.Abs(pull * Give) / Math.Max(Rect.Size[axis], 1));

    /// <summary>The inverse of <see cref="StretchOf"/>.</summary>
    float PullFor(float stretch, int axis)
    {
        const float MinRest = 0.05f;
        return stretch / Give / Math.Max(1 - Math.Abs(stretch) / Math.Max(Rect.Size[axis], 1), MinRest);
    }

    float Settle(int axis, float position)
    {
        float inside = Math.Clamp(position, 0, Range[axis]), beyond = position - inside;
        speed[axis] *= beyond == 0 ? Remaining(CoastRate) : Elastic ? Remaining(BrakeRate) : 0;
        if (Math.Abs(speed[axis]) < SlowestSpeed)
            speed[axis] = 0;
        return Elastic && Math.Abs(beyond) > NearEnough ? inside + beyond * Remaining(ReturnRate) : inside;
    }
}
