using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>
/// Any number of quads from one texture: a layer of tiles, or the four corners of a shadow.
/// Only the runs of quads that are in view cost anything, so a whole map may go in, row by row.
/// </summary>
public sealed class QuadMesh : Drawable
{
    const int QuadsInRun = 16;

    readonly List<Quad> quads = [];
    readonly List<Rect> runs = [];
    Rect bounds;

    /// <summary>Without one, the quads are of plain colour.</summary>
    public Texture? Texture { get; set; }

    public int Count => quads.Count;

    public override Rect Bounds => bounds;

    public void Clear()
    {
        quads.Clear();
        runs.Clear();
        bounds = default;
    }

    /// <param name="uv">The part of the texture, from 0 to 1, from its lower left; a negative width or height mirrors it.</param>
    /// <returns>The quad's number.</returns>
    public int Add(Rect rect, Rect uv) =>
        Add(rect.Min, new Vector2(rect.Right, rect.Y), rect.Max, new Vector2(rect.X, rect.Top), uv);

    /// <inheritdoc cref="Add(Engine.Rect, Engine.Rect)"/>
    public int Add(Vector2 lowerLeft, Vector2 lowerRight, Vector2 upperRight, Vector2 upperLeft, Rect uv)
    {
        var box = Engine.Rect.FromCorners(lowerLeft, upperRight).Union(Engine.Rect.FromCorners(lowerRight, upperLeft));
        bounds = Count == 0 ? box : bounds.Union(box);
        if (Count % QuadsInRun == 0)
            runs.Add(box);
        else
            runs[^1] = runs[^1].Union(box);

        quads.Add(new Quad(lowerLeft, lowerRight, upperRight, upperLeft, uv));
        return Count - 1;
    }

    /// <summary>Has a quad show another part of the texture, as an animated tile does.</summary>
    public void SetUV(int quad, Rect uv) => quads[quad] = quads[quad] with { UV = uv };

    public override void Paint(Painter painter)
    {
        var all = CollectionsMarshal.AsSpan(quads);
        uint color = painter.Pack(Color);
        for (int run = 0; run < runs.Count; run++)
        {
            if (!painter.IsVisible(runs[run]))
                continue;
            foreach (ref readonly var quad in all[(run * QuadsInRun)..Math.Min((run + 1) * QuadsInRun, all.Length)])
                painter.AddQuad(Texture, quad, color);
        }
    }
}
