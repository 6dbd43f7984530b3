/*
 * Turns the quads, batches and states collected in the painter's list into OpenGL calls. Draw
 * expects that list to be filled already and the context entered through TakeTurn; it clears the
 * target, uploads all vertices together and then walks the batches in order. Vertex buffers,
 * textures and shaders are left to three helpers, while blending, scissor and stencil are set
 * here, and only where they differ from the last batch drawn.
 */
using Silk.NET.OpenGL;

namespace Orvane.Engine;

/// <summary>Draws what its painter has collected, with one upload of vertices and one call for each run of quads.</summary>
sealed class GlDevice
{
    const uint AllStencilBits = 0xFF;

    readonly GL gl;
    readonly IGlContext context;
    readonly GlQuads quads;
    readonly GlTextures textures;
    readonly GlPrograms programs;

    /// <summary>
    /// Calls GL without entering the context itself, so the context must already be current.
    /// </summary>
    public GlDevice(GL gl, IGlContext context)
    {
        this.gl = gl;
        this.context = context;
        quads = new GlQuads(gl);
        textures = new GlTextures(gl);
        programs = new GlPrograms(gl);
        gl.Enable(EnableCap.Blend);
    }

    public Painter Painter { get; } = new();

    /// <summary>All else is done within a turn. Turns nest.</summary>
    public Turn TakeTurn()
    {
        context.Enter();
        return new Turn(context);
    }

    /// <param name="target">Null for the window.</param>
    public void Draw(RenderTexture? target, Vector2 size, Color background)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target == null ? 0 : textures.FramebufferOf(target));
        gl.Viewport(0, 0, (uint)size.X, (uint)size.Y);
        // Clearing obeys both the scissor and the colour mask, and the last batch of an earlier
        // picture may have left either of them restrictive.
        gl.Disable(EnableCap.ScissorTest);
        gl.ColorMask(true, true, true, true);
        gl.ClearColor(background.R, background.G, background.B, background.A);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.StencilBufferBit);
        gl.Enable(EnableCap.ScissorTest);
        quads.Upload(Painter.List.Vertices);

        var batches = Painter.List.Batches;
        // Null differs from every value that Apply compares, so the first batch drawn sets all its
        // state and relies on nothing from an earlier picture.
        DrawState? applied = null;
        for (int i = 0; i < batches.Length; i++)
        {
            ref readonly var batch = ref batches[i];
            if (batch.Texture == target || batch.State.Clip.IsEmpty || !textures.Bind(batch.Texture))
                continue;
            if (batch.State != applied)
                Apply(batch.State, applied, size);
            // Skipped batches don't get here, so this stays equal to what GL was last told.
            applied = batch.State;
            // A batch knows only its start. It ends where the next one begins, even if that one is
            // skipped.
            quads.Draw(batch.FirstQuad, i + 1 < batches.Length ? batches[i + 1].FirstQuad : Painter.List.QuadCount);
        }
    }

    public Texture Read(RenderTexture texture)
    {
        var picture = new Texture(texture.Width, texture.Height);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, textures.FramebufferOf(texture));
        uint width = (uint)picture.Width;
        uint height = (uint)picture.Height;
        gl.ReadPixels<uint>(0, 0, width, height, PixelFormat.Rgba, PixelType.UnsignedByte, picture.Pixels);
        GpuPixels.FromGpuFormat(picture.Pixels, picture.Width);
        return picture;
    }

    /// <summary>Waits until all is drawn.</summary>
    public void Finish() => gl.Finish();

    public void FreeUnused()
    {
        textures.FreeUnused();
        programs.FreeUnused();
    }

    void Apply(in DrawState state, in DrawState? before, Vector2 size)
    {
        if (state.Clip != before?.Clip)
            gl.Scissor((int)state.Clip.X, (int)state.Clip.Y, (uint)state.Clip.Width, (uint)state.Clip.Height);
        // Colours are premultiplied by alpha. Multiplying gives source * target + target * (1 -
        // alpha), so an opaque 0.5 over 0.8 leaves 0.4 and a clear pixel changes nothing.
        if (state.Multiplies != before?.Multiplies)
            gl.BlendFunc(state.Multiplies ? BlendingFactor.DstColor : BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        if (state.MaskUse != before?.MaskUse || state.MaskDepth != before?.MaskDepth)
            ApplyMask(state.MaskUse, state.MaskDepth);
        programs.Use(state, size);
    }

    /// <summary>
    /// The stencil counts how many masks cover a pixel. At depth 1, Add raises pixels holding
    /// exactly 1 to 2, Obey paints only where there is 1, and Remove sets anything above 1 back to
    /// 1.
    /// </summary>
    void ApplyMask(MaskUse use, int depth)
    {
        bool paints = use == MaskUse.Obey;
        gl.ColorMask(paints, paints, paints, paints);
        if (paints && depth == 0)
        {
            gl.Disable(EnableCap.StencilTest);
            return;
        }

        gl.Enable(EnableCap.StencilTest);
        gl.StencilFunc(use == MaskUse.Remove ? StencilFunction.Less : StencilFunction.Equal, depth, AllStencilBits);
        var change = paints ? StencilOp.Keep : use == MaskUse.Add ? StencilOp.Incr : StencilOp.Replace;
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, change);
    }

    public readonly struct Turn(IGlContext context) : IDisposable
    {
        public void Dispose() => context.Leave();
    }
}
