/*
 * Keeps a copy on the graphics card of each texture that is drawn or drawn into. Bind makes the
 * copy on first use and uploads what has changed since; FramebufferOf gives the framebuffer
 * through which a render texture is drawn into. A texture points to its copy through GpuCopy, and
 * the list of copies points back only weakly. FreeUnused checks both links, some copies in each
 * call, and deletes those that no longer belong to a living texture. The OpenGL context must be
 * current throughout, even for the constructor.
 */
using System.Buffers;
using Silk.NET.OpenGL;

namespace Orvane.Engine;

/// <summary>The graphics card's copy of a texture.</summary>
sealed class GlTexture(GlTextures owner, Texture texture, uint handle)
{
    public GlTextures Owner => owner;

    /// <summary>
    /// Weak, so that the list of copies does not keep a forgotten texture alive.
    /// </summary>
    public WeakReference<Texture> Source { get; } = new(texture);

    public uint Handle => handle;

    /// <summary>
    /// Stays 0, like Stencil, unless the texture is a render target; OpenGL ignores a 0 that is to
    /// be deleted.
    /// </summary>
    public uint Framebuffer { get; set; }

    public uint Stencil { get; set; }

    /// <summary>
    /// Null until the first Bind. That equals no version, so the first Bind uploads whatever pixels
    /// there are.
    /// </summary>
    public int? Version { get; set; }

    public bool? Smooth { get; set; }
}

/// <summary>
/// Uploads textures when they are first drawn or have changed, and frees those that were destroyed, forgotten or released.
/// </summary>
sealed unsafe class GlTextures(GL gl)
{
    /// <summary>Looking through all of them in every frame would be a waste.</summary>
    const int CheckedInFrame = 64;

    readonly List<GlTexture> copies = [];
    readonly int largestSide = gl.GetInteger(GetPName.MaxTextureSize);
    int nextChecked;

    /// <returns>False when the texture cannot be drawn.</returns>
    public bool Bind(Texture texture)
    {
        if (texture.IsDestroyed || texture.Width == 0 || texture.Height == 0)
            return false;
        if (texture.Width > largestSide || texture.Height > largestSide)
        {
            Log.Once(LogLevel.Error, $"The picture \"{texture.Name}\" is larger than the graphics card's {largestSide} pixels.");
            return false;
        }

        var copy = CopyOf(texture);
        // Must come before the filter and the uploads, which act on whichever texture is bound.
        gl.BindTexture(TextureTarget.Texture2D, copy.Handle);
        if (copy.Smooth != texture.Smooth)
            SetFilter(texture.Smooth);
        copy.Smooth = texture.Smooth;
        if (texture is AtlasPage page)
            UploadPatches(page);
        else if (copy.Version != texture.Version && texture.HasPixels)
            Upload(texture);
        copy.Version = texture.Version;
        return true;
    }

    public uint FramebufferOf(RenderTexture texture) => CopyOf(texture).Framebuffer;

    public void FreeUnused()
    {
        for (int left = Math.Min(CheckedInFrame, copies.Count); left > 0; left--)
        {
            // Walks from the end to the start and round again: with 3 copies, 0 is followed by 2,
            // 1, 0. An index equal to the count is valid too, as it is left behind when the last
            // copy was removed. Each step removes one copy at most, so the list cannot run empty
            // before the loop ends.
            nextChecked = nextChecked > 0 && nextChecked <= copies.Count ? nextChecked - 1 : copies.Count - 1;
            var copy = copies[nextChecked];
            // A living texture may also have moved on to another copy, which leaves this one
            // without use.
            if (copy.Source.TryGetTarget(out var texture) && !texture.IsDestroyed && texture.GpuCopy == copy)
                continue;

            // Otherwise the texture would go on pointing to a deleted handle.
            if (texture?.GpuCopy == copy)
                texture.GpuCopy = null;
            gl.DeleteTexture(copy.Handle);
            gl.DeleteFramebuffer(copy.Framebuffer);
            gl.DeleteRenderbuffer(copy.Stencil);
            copies[nextChecked] = copies[^1];
            copies.RemoveAt(copies.Count - 1);
        }
    }

    GlTexture CopyOf(Texture texture)
    {
        // Without a copy the owner is null, which differs as well. A copy made by another
        // GlTextures is replaced here, and that owner's FreeUnused deletes it later.
        if (texture.GpuCopy?.Owner != this)
            texture.GpuCopy = Create(texture);
        return texture.GpuCopy;
    }

    GlTexture Create(Texture texture)
    {
        var copy = new GlTexture(this, texture, gl.GenTexture());
        copies.Add(copy);
        gl.BindTexture(TextureTarget.Texture2D, copy.Handle);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
        // OpenGL's default filter expects mipmaps, and none are made here. Smooth stays null in
        // the copy, so the first Bind sets the filter anew.
        SetFilter(smooth: false);
        gl.TexImage2D(
            TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)texture.Width, (uint)texture.Height, 0,
            PixelFormat.Rgba, PixelType.UnsignedByte, null);
        if (texture is RenderTexture)
            MakeTarget(copy, (uint)texture.Width, (uint)texture.Height);
        return copy;
    }

    /// <summary>It may be met in the middle of drawing something else, which has to go on undisturbed.</summary>
    void MakeTarget(GlTexture copy, uint width, uint height)
    {
        uint former = (uint)gl.GetInteger(GetPName.DrawFramebufferBinding);
        copy.Framebuffer = gl.GenFramebuffer();
        copy.Stencil = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, copy.Stencil);
        gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.Depth24Stencil8, width, height);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, copy.Framebuffer);
        gl.FramebufferTexture2D(
            FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, copy.Handle, 0);
        gl.FramebufferRenderbuffer(
            FramebufferTarget.Framebuffer, FramebufferAttachment.DepthStencilAttachment,
            RenderbufferTarget.Renderbuffer, copy.Stencil);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, former);

        // Fresh memory of the card holds anything, and must not show before a camera has drawn into it.
        UploadArea(0, 0, (int)width, (int)height, new uint[width * height]);
    }

    void SetFilter(bool smooth)
    {
        int filter = (int)(smooth ? GLEnum.Linear : GLEnum.Nearest);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, filter);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, filter);
    }

    void Upload(Texture texture)
    {
        // In bands, so that a large picture needs no second copy of its whole size.
        const int RowsInBand = 64;
        uint[] band = ArrayPool<uint>.Shared.Rent(texture.Width * RowsInBand);
        for (int top = 0; top < texture.Height; top += RowsInBand)
        {
            int rows = Math.Min(RowsInBand, texture.Height - top);
            for (int y = 0; y < rows; y++)
            {
                // The card wants the lowest row first, so a band fills from its back: in a band of
                // 64, row 0 lands in place 63.
                var row = band.AsSpan((rows - 1 - y) * texture.Width, texture.Width);
                texture.Read((top + y) * texture.Width, row);
                // A single row has nothing to flip, so this only premultiplies, in place.
                GpuPixels.ToGpuFormat(row, texture.Width, row);
            }
            // Bands run from the top, but the card counts from the bottom: of 100 rows, the first
            // 64 go to 36 and the last 36 to 0.
            UploadArea(0, texture.Height - top - rows, texture.Width, rows, band);
        }

        ArrayPool<uint>.Shared.Return(band);
    }

    void UploadPatches(AtlasPage page)
    {
        while (page.Patches.TryDequeue(out var patch))
        {
            UploadArea(patch.X, patch.Y, patch.Width, patch.Height, patch.Pixels);
            ArrayPool<uint>.Shared.Return(patch.Pixels);
        }
    }

    void UploadArea(int x, int y, int width, int height, ReadOnlySpan<uint> pixels) =>
        gl.TexSubImage2D(
            TextureTarget.Texture2D, 0, x, y, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
}
