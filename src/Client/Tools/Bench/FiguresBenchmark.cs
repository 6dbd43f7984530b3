/*
 * Measures the drawing of dressed units without a server or a map. Measure sets up a grid of units
 * in a UnitLineup and gives each a SquareWalker, which turns and moves it in every frame. The draw
 * calls are read after the frames have run.
 */
namespace Orvane;

/// <summary>Whole frames of 150 units in every mix of clothes, all in view, walking and turning.</summary>
public sealed class FiguresBenchmark : IBenchmark
{
    const int Columns = 15, Rows = 10;

    public string Name => "figures";

    public IEnumerable<Figure> Measure()
    {
        using var renderer = new OffscreenRenderer();
        using var stage = new Stage { Renderer = renderer };
        GameContent.Load();
        var lineup = new UnitLineup(Columns, Rows, new Vector2(56), zoom: 1);
        // The index fills the grid row by row: unit 47 stands in column 2 of row 3.
        for (int i = 0; i < Columns * Rows; i++)
            lineup.Add(UnitLineup.RecordOf(Outfit.Mixed(i)), i % Columns, i / Columns,
                UnitLineup.Facings[0]).Object.Add<SquareWalker>();

        var (median, garbage) = FrameTimes.Measure(stage);
        return
        [
            new Figure("median frame of 150 dressed, walking units", median, "ms", 1),
            new Figure("draw calls of such a frame", renderer.DrawCalls, "calls", 4),
            new Figure($"garbage of {FrameTimes.Measured} such frames", garbage, "bytes", 0),
        ];
    }

    /// <summary>Walks down, left, right and up, each for a second.</summary>
    sealed class SquareWalker : Component
    {
        const float Speed = 30;

        protected override void OnFrame()
        {
            var unit = Get<MovableUnit>()!;
            // A facing lasts one second, and the ID shifts the moment of turning by a seventh of a
            // second per unit, so the units do not all turn in the same frame.
            unit.gs_direction = UnitLineup.Facings[(int)(Time.Now + unit.gs_id / 7f) % UnitLineup.Facings.Length];
            unit.SetVelocity(unit.gs_direction * Speed);
            unit.gs_position += unit.gs_direction * Speed * Time.Delta;
        }
    }
}
