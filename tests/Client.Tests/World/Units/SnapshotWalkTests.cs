/*
 * Feeds a unit the moves a server would send and checks where it walks between them. Trip plays
 * out a walk in advance and gives each move a time of arrival; the long test delivers the moves
 * when they are due and measures the step of every frame. Send gives the short tests a single
 * move, as old as they like. Distances follow from Speed, which is 120 a second or a Stride of 2 a
 * frame.
 */
namespace Orvane.Tests;

public class SnapshotWalkTests : UnitTest
{
    /// <summary>
    /// At 60 frames a second, a move every 12 frames makes five a second.
    /// </summary>
    const int Speed = 120, FramesPerMove = 12;
    const float Stride = Speed / 60f;

    readonly MovableUnit unit;

    public SnapshotWalkTests() => unit = Add();

    /// <summary>
    /// The cases are a good network, a walk whose start is not announced, a steady delay of 150 ms,
    /// and a clock that is up to 120 ms ahead.
    /// </summary>
    [Theory]
    [InlineData(0, true, 0)]
    [InlineData(0, false, 0)]
    [InlineData(0.15, true, 0)]
    [InlineData(0, true, 0.12)]
    public void AWalkOverABadNetworkNeverJumpsNorSlidesBack(double latency, bool announcesStart, double clockError)
    {
        // Fixed seeds make a failure repeatable. The same unit walks all ten trips.
        for (int seed = 0; seed < 10; seed++)
        {
            var random = new Random(seed);
            var (trip, goal) = Trip(random, latency, announcesStart, unit.gs_position);
            var steps = new List<Vector2>();
            // The distance from the local clock to the server's, taken once. Arrivals are measured
            // by it, so the errors put into GameTime below do not shift the delivery.
            double start = Now - Time.Unscaled;
            // Counts up only when no move is waiting, so the unit gets 90 frames, or 1.5 s, to
            // settle after the last one.
            for (int rest = 0; rest < 90; rest += trip.Count == 0 ? 1 : 0)
            {
                if (Time.FrameCount % 100 == 0)
                    GameTime.Get().SetServerTime(Time.Unscaled, start + Time.Unscaled + random.NextDouble() * clockError);
                // Several moves may be due in one frame. They are handled in their order before
                // the unit steps.
                while (trip.TryPeek(out var next) && next.Arrival <= start + Time.Unscaled)
                    unit.HandleUnitMove(trip.Dequeue().Move);
                var before = unit.gs_position;
                Stage.Step();
                steps.Add(unit.gs_position - before);
            }

            // The trip only ever leads right and up, so every step left or down is one back.
            Assert.InRange(steps.Min(step => Math.Min(step.X, step.Y)), -0.01f, 0);
            // The quickest step is at least a full stride, so the unit did walk, and at most 3.02,
            // so it catches up by hurrying and not by a jump.
            Assert.InRange(steps.Max(step => step.Length()), Stride, Stride * 1.51f);
            Assert.InRange(Vector2.Distance(unit.gs_position, goal), 0, 8);
            // Back to the origin and at rest, so that the next trip does not inherit this one's
            // moves.
            unit.ClearState(Vector2.Zero, Vector2.Zero);
        }
    }

    [Fact]
    public void AStopThatComesLateIsNotSlidBackTo()
    {
        Send(0, UnitState.RUNNING);
        Stage.Play(0.45f);
        // The stop is dated 0.25 s back, which is 0.2 s after the start, and 0.2 * 120 = 24. By
        // now the unit is past that place and has to stay where it is, not turn back.
        Send(24, 0, age: 0.25);
        float overshot = unit.gs_position.X;

        Stage.Play(1);

        Assert.InRange(overshot, 25, 32);
        Assert.Equal(overshot, unit.gs_position.X);
    }

    /// <summary>
    /// A place 200 away is taken in one frame, while one 100 away is half reached after the first.
    /// </summary>
    [Theory]
    [InlineData(200, 200)]
    [InlineData(100, 50)]
    public void AFarPlaceIsTakenAtOnceOrByHalves(int x, float afterOneFrame)
    {
        Send(x, 0, age: 1);
        Stage.Step();

        Assert.Equal(new Vector2(afterOneFrame, 0), unit.gs_position);
    }

    [Fact]
    public void WithoutNewsTheWalkEndsAfterTwoSeconds()
    {
        Send(0, UnitState.RUNNING);
        Stage.Play(5);

        // Two seconds at 120 are 240. Up to three strides may be missing, so 234 is the least
        // allowed.
        Assert.InRange(unit.gs_position.X, 2 * Speed - 3 * Stride, 2 * Speed);
        Assert.Equal(0, unit.gs_moveSpeed);
    }

    [Fact]
    public void AUnitThatTheServerHasPlacedIsNotDraggedBack()
    {
        Send(0, UnitState.RUNNING);
        Stage.Play(0.5f);
        // Placing the unit has to drop the walk under way as well, or the next frames would pull
        // it back to the old path.
        unit.ClearState(new(500, 500), Vector2.UnitY);
        Stage.Play(0.5f);

        Assert.Equal(new Vector2(500, 500), unit.gs_position);
    }

    /// <summary>
    /// Bit 1 is right, 2 left, 4 up and 8 down. When opposite bits are both set, right and up win:
    /// 3 goes right and 12 goes up. A diagonal has 0.7 of the speed on each axis, so 10 gives -70
    /// and -70. STUCK stops the unit despite RUNNING.
    /// </summary>
    [Theory]
    [InlineData(3, UnitState.RUNNING, 100, 0)]
    [InlineData(12, UnitState.RUNNING, 0, 100)]
    [InlineData(10, UnitState.RUNNING, -70, -70)]
    [InlineData(1, UnitState.RUNNING | UnitState.STUCK, 0, 0)]
    public void TheBitsOfAMoveGiveItsVelocity(int direction, int state, float x, float y) =>
        Assert.Equal(new Vector2(x, y),
            NetworkState.Of(new() { direction = direction, state = state, moveSpeed = 100 }).velocity);

    [Fact]
    public void ACommandNeedsItsItem()
    {
        // Without an argument to name the item the command is passed over, and the state stays as
        // it was.
        unit.HandleUnitMove(new() { command = Command.APPLYING });
        Assert.False(unit.HasState(UnitState.APPLYING));

        unit.HandleUnitMove(new() { command = Command.APPLYING, args = { Potion } });
        Assert.True(unit.HasState(UnitState.APPLYING));
    }

    [Fact]
    public void ACrowdWithPlatesMakesNoGarbage()
    {
        var units = Enumerable.Range(0, 20).Select(i => Add(change: record => record.name = $"Walker{i}")).ToList();
        var move = new UnitMove2 { state = UnitState.RUNNING, direction = 1, moveSpeed = 10, timestamp = Now };
        units.ForEach(walker => walker.HandleUnitMove(move));
        // Each walker gets its own cast, long enough to keep the gauges filling while the garbage
        // is measured.
        units.ForEach(walker => walker.castingSkillData = new() { startedAt = Now, time = 9, untilAt = Now + 9 });

        Assert.Equal(0, GarbageOf(50));
    }

    /// <summary>
    /// Walks, turns and pauses, sent five times a second and at each change, with 100 ms of jitter and one in twenty 150 ms late.
    /// </summary>
    static (Queue<(double Arrival, UnitMove2 Move)> Moves, Vector2 End) Trip(
        Random random, double latency, bool announcesStart, Vector2 place)
    {
        var moves = new Queue<(double, UnitMove2)>();
        double time = Now;
        double arrival = 0.0;
        var way = Vector2.Zero;
        Post(0);
        for (int leg = 0; leg < 12; leg++)
        {
            // A leg that begins from rest may keep its first move back. The first news then comes
            // at frame 12, when the walker is already 24 away.
            bool stood = way == Vector2.Zero;
            way = leg % 2 == 0 ? Vector2.UnitX : Vector2.UnitY;
            // Time and place advance after the body, so a move carries the place that belongs to
            // its timestamp.
            for (int frame = 0, frames = random.Next(15, 150); frame < frames; frame++, time += 1 / 60.0, place += way * Stride)
            {
                if (frame % FramesPerMove == 0 && (frame > 0 || announcesStart || !stood))
                    Post(UnitState.RUNNING);
            }

            // Legs 2, 5, 8 and 11 end in a stop and a pause of up to 3 s. Leg 11 is the last, so a
            // trip ends standing.
            if (leg % 3 != 2)
                continue;
            Post(0);
            time = time + random.NextDouble() * 3;
            way = Vector2.Zero;
        }

        return (moves, place);

        void Post(int state)
        {
            // A move never arrives before the one sent ahead of it: a late one holds up those
            // behind it, and they come in a bunch.
            arrival = Math.Max(arrival, time + latency + random.NextDouble() * 0.1 + (random.Next(20) == 0 ? 0.15 : 0));
            // The place is cut to whole numbers, so it can lie up to one short of the true one on
            // either axis.
            var move = new UnitMove2 { posX = (int)place.X, posY = (int)place.Y, timestamp = time, state = state };
            move.direction = way.X > 0 ? 1 : 4;
            move.moveSpeed = Speed;
            moves.Enqueue((arrival, move));
        }
    }

    void Send(int x, int state, double age = 0) =>
        unit.HandleUnitMove(new() { posX = x, state = state, direction = 1, moveSpeed = Speed, timestamp = Now - age });
}
