using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>A corner of a quad, in pixels of the target, with its premultiplied colour.</summary>
readonly record struct Vertex(Vector2 Position, Vector2 UV, uint Color);

/// <summary>What a run of quads does with the stencil, which counts the masks that each pixel lies within.</summary>
enum MaskUse : byte
{
    /// <summary>Paints where the count is the depth.</summary>
    Obey,

    /// <summary>Counts up where the count is the depth and the picture is opaque.</summary>
    Add,

    /// <summary>Sets counts above the depth back to it.</summary>
    Remove,
}

/// <summary>Everything but the texture that quads must share to be drawn in one call.</summary>
/// <param name="Effect">A material that needs more than the plain shader.</param>
/// <param name="GlowArea">
/// The texture coordinates beyond which a glow finds nothing, so that a sheet's next cell stays out.
/// </param>
readonly record struct DrawState(Rect Clip, MaskUse MaskUse, int MaskDepth, bool Multiplies, Material? Effect, Rect GlowArea);

readonly record struct Batch(Texture Texture, DrawState State, int FirstQuad);

/// <summary>The quads of one picture in the order of painting, in runs that can each be drawn in one call.</summary>
sealed class DrawList
{
    public const int CornersOfQuad = 4;

    readonly List<Batch> batches = [];
    Vertex[] vertices = new Vertex[4096];
    int used;
    DrawState state;

    public ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, used);

    public ReadOnlySpan<Batch> Batches => CollectionsMarshal.AsSpan(batches);

    public int QuadCount => used / CornersOfQuad;

    /// <summary>The texture with which the last run can go on; none after a change of state.</summary>
    public Texture? OpenTexture { get; private set; }

    public DrawState State
    {
        get => state;
        set
        {
            state = value;
            OpenTexture = batches.Count > 0 && Batches[^1].State == value ? Batches[^1].Texture : null;
        }
    }

    public void Clear()
    {
        batches.Clear();
        used = 0;
        OpenTexture = null;
    }

    /// <summary>Room for one more quad, to be filled counter-clockwise from its lower left corner.</summary>
    public Span<Vertex> AddQuad(Texture texture)
    {
        if (texture != OpenTexture)
        {
            batches.Add(new Batch(texture, state, QuadCount));
            OpenTexture = texture;
        }

        if (used == vertices.Length)
            Array.Resize(ref vertices, used * 2);
        used += CornersOfQuad;
        return vertices.AsSpan(used - CornersOfQuad, CornersOfQuad);
    }
}
