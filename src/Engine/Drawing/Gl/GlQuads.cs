using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Orvane.Engine;

/// <summary>Takes a picture's vertices to the graphics card and draws runs of them.</summary>
sealed unsafe class GlQuads
{
    /// <summary>As many as indices of 16 bits reach.</summary>
    const int QuadsInCall = (ushort.MaxValue + 1) / DrawList.CornersOfQuad;

    /// <summary>
    /// The buffers take turns, so that none is written while the card still reads it. Asking for fresh memory each time
    /// does the same, but was measured to double the cost of a frame.
    /// </summary>
    const int Buffers = 8;

    static readonly ushort[] TwoTriangles = [0, 1, 2, 0, 2, 3];

    readonly GL gl;
    readonly (uint Handle, nuint Capacity)[] buffers;
    int turn;

    public GlQuads(GL gl)
    {
        this.gl = gl;
        buffers = [.. Enumerable.Range(0, Buffers).Select(_ => (gl.GenBuffer(), (nuint)0))];
        gl.BindVertexArray(gl.GenVertexArray());

        ushort[] indices = new ushort[QuadsInCall * TwoTriangles.Length];
        for (int i = 0; i < indices.Length; i++)
            indices[i] = (ushort)(i / TwoTriangles.Length * DrawList.CornersOfQuad + TwoTriangles[i % TwoTriangles.Length]);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, gl.GenBuffer());
        gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
    }

    public void Upload(ReadOnlySpan<Vertex> vertices)
    {
        if (vertices.IsEmpty)
            return;

        turn = (turn + 1) % Buffers;
        ref var buffer = ref buffers[turn];
        var bytes = MemoryMarshal.AsBytes(vertices);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer.Handle);
        if ((nuint)bytes.Length > buffer.Capacity)
        {
            buffer.Capacity = BitOperations.RoundUpToPowerOf2((nuint)bytes.Length);
            gl.BufferData(BufferTargetARB.ArrayBuffer, buffer.Capacity, null, BufferUsageARB.DynamicDraw);
        }

        gl.BufferSubData(BufferTargetARB.ArrayBuffer, 0, bytes);
        Describe(attribute: 0, count: 2, VertexAttribPointerType.Float, offset: 0);
        Describe(attribute: 1, count: 2, VertexAttribPointerType.Float, offset: sizeof(Vector2));
        Describe(attribute: 2, count: 4, VertexAttribPointerType.UnsignedByte, offset: sizeof(Vector2) * 2);
    }

    public void Draw(int first, int end)
    {
        for (; first < end; first += QuadsInCall)
        {
            uint indices = (uint)(Math.Min(end - first, QuadsInCall) * TwoTriangles.Length);
            gl.DrawElementsBaseVertex(
                PrimitiveType.Triangles, indices, DrawElementsType.UnsignedShort, null, first * DrawList.CornersOfQuad);
        }
    }

    void Describe(uint attribute, int count, VertexAttribPointerType type, int offset)
    {
        gl.EnableVertexAttribArray(attribute);
        gl.VertexAttribPointer(attribute, count, type, normalized: true, (uint)sizeof(Vertex), (void*)offset);
    }
}
