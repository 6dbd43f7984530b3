/*
 * Fills a grid with players, lets a Relay component feed them movement snapshots, and measures
 * whole frames twice. The first round has the plates; AllReturnUnitUI then takes them away, and
 * the difference of the medians is what they cost. The order cannot be turned round, and the draw
 * calls are read before the second round replaces them.
 */
namespace Orvane;

/// <summary>Whole frames of 150 dressed players who walk by snapshots, all in view, with and without their plates.</summary>
public sealed class UnitsBenchmark : IBenchmark
{
    const int Players = 150, InRow = 15, FramesPerMove = 12, FramesPerLeg = 120;

    public string Name => "units";

    public IEnumerable<Figure> Measure()
    {
        using var renderer = new OffscreenRenderer();
        using var stage = new Stage { Renderer = renderer };
        GameContent.Load();
        new SceneObject { Position2D = new(520, 320) }.Add(new Camera { OrthographicSize = 360 });
        var sampleUnits = new SampleUnits();
        new SceneObject().Add(new Relay([.. Enumerable.Range(0, Players).Select(i => Join(sampleUnits, i))]));

        var (full, garbage) = FrameTimes.Measure(stage);
        int calls = renderer.DrawCalls;
        Panel_UnitUI.Get()!.AllReturnUnitUI();
        var (bare, _) = FrameTimes.Measure(stage);
        return
        [
            new Figure($"median frame of {Players} walking players with plates, in {calls} calls", full, "ms", 2.5),
            new Figure("of which for their names, clans and gauges", full - bare, "ms", 1),
            new Figure($"garbage of {FrameTimes.Measured} such frames", garbage, "bytes", 0),
        ];
    }

    /// <summary>
    /// Rows of 15, with 60 between neighbours: index 37 stands in column 7 of row 2, at (420, 120).
    /// </summary>
    static Vector2 HomeOf(int index) => new Vector2(index % InRow, index / InRow) * 60;

    static MovableUnit Join(SampleUnits sampleUnits, int index)
    {
        var record = sampleUnits.Player($"Walker{index}", index, HomeOf(index));
        record.clanName = "Lamplighters";
        record.clanNameColor = uint.MaxValue;
        var unit = sampleUnits.Add(record);
        unit.ShowFrameGauge(0.5f);
        return unit;
    }

    /// <summary>Tells each unit, five times a second, where it is on its way to and fro.</summary>
    sealed class Relay(MovableUnit[] units) : Component
    {
        /// <summary>
        /// One object serves all units and is filled anew before each call, so the relay adds no
        /// garbage of its own to the figure.
        /// </summary>
        readonly UnitMove2 move = new() { state = UnitState.RUNNING, moveSpeed = 60 };

        protected override void OnLateFrame()
        {
            // Runs from -120 to 119, so the offset from home climbs from 0 to 120 and falls back
            // to 1 before it starts over.
            int frame = (int)Time.FrameCount, along = frame % (2 * FramesPerLeg) - FramesPerLeg;
            move.timestamp = GameTime.Get().NowSeconds;
            move.direction = along < 0 ? 1 : 2;
            // Frame 0 tells units 0, 12, 24 and so on, frame 1 units 1, 13, 25. That spreads the
            // work: 12 or 13 units a frame.
            for (int i = frame % FramesPerMove; i < units.Length; i += FramesPerMove)
            {
                move.posX = (int)HomeOf(i).X + FramesPerLeg - Math.Abs(along);
                move.posY = (int)HomeOf(i).Y;
                units[i].HandleUnitMove(move);
            }
        }
    }
}
