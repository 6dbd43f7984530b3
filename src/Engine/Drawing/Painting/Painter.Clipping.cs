namespace Orvane.Engine;

// Keeping paint inside a rectangle, which is cheap, or inside any form, which costs a little more. Both nest.
public sealed partial class Painter
{
    readonly Stack<(Rect Clip, Fade Fade)> clips = [];
    Fade fade;

    /// <summary>Until <see cref="PopClip"/>, paints only inside the upright box around the rectangle.</summary>
    /// <param name="left">How far from that side things fade away.</param>
    public void PushClip(Rect rect, float left = 0, float right = 0)
    {
        clips.Push((List.State.Clip, fade));
        var pixels = WholePixels(rect, minSide: 0);
        List.State = List.State with { Clip = pixels.Intersect(List.State.Clip) };
        if (left > 0 || right > 0)
            fade = new Fade(pixels, Vector2.Min(new Vector2(left, right) * PixelScale, new Vector2(pixels.Width / 2)));
    }

    public void PopClip()
    {
        (var clip, fade) = clips.Pop();
        List.State = List.State with { Clip = clip };
    }

    /// <summary>False when nothing in the rectangle could show, so that painting it can be spared.</summary>
    public bool IsVisible(Rect rect) => !List.State.Clip.IsEmpty && rect.Transform(toPixels).Overlaps(List.State.Clip);

    /// <summary>
    /// What is painted until <see cref="EndMask"/> does not show: where it is opaque, it makes the form of a mask.
    /// </summary>
    public void BeginMask() => List.State = List.State with { MaskUse = MaskUse.Add };

    /// <summary>From here until <see cref="PopMask"/>, paints only inside the form.</summary>
    public void EndMask() => List.State = List.State with { MaskUse = MaskUse.Obey, MaskDepth = List.State.MaskDepth + 1 };

    public void PopMask()
    {
        int depth = List.State.MaskUse == MaskUse.Add ? List.State.MaskDepth : List.State.MaskDepth - 1;
        List.State = List.State with { MaskUse = MaskUse.Remove, MaskDepth = depth };
        AddQuad(WhitePage, List.State.Clip, WhitePage.White, uint.MaxValue, Matrix3x2.Identity);
        List.State = List.State with { MaskUse = MaskUse.Obey };
    }

    /// <summary>Cuts the quad where the fade begins and ends, since colours run evenly from corner to corner.</summary>
    void AddFading(Texture texture, in Rect rect, in Rect uv, uint color, in Matrix3x2 matrix)
    {
        float scale = matrix.M11, origin = matrix.M31;
        if (scale <= 0 || matrix.M12 != 0 || matrix.M21 != 0)
        {
            uint even = fade.Of(color, Vector2.Transform(rect.Center, matrix).X);
            AddQuad(texture, rect, uv, even, even, matrix);
            return;
        }

        ReadOnlySpan<float> cuts = [fade.Left, fade.WholeFrom, fade.WholeTo, fade.Right];
        for (int part = 1; part < cuts.Length; part++)
        {
            float from = Math.Max((cuts[part - 1] - origin) / scale, rect.X), to = Math.Min((cuts[part] - origin) / scale, rect.Right);
            if (from >= to)
                continue;
            float texels = uv.Width / rect.Width;
            AddQuad(texture, rect with { X = from, Width = to - from },
                uv with { X = uv.X + (from - rect.X) * texels, Width = (to - from) * texels },
                fade.Of(color, from * scale + origin), fade.Of(color, to * scale + origin), matrix);
        }
    }
}
