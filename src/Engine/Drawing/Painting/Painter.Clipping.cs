namespace Orvane.Engine;

// Keeping paint inside a rectangle, which is cheap, or inside any form, which costs a little more. Both nest.
public sealed partial class Painter
{
    readonly Stack<Rect> clips = [];

    /// <summary>Until <see cref="PopClip"/>, paints only inside the upright box around the rectangle.</summary>
    public void PushClip(Rect rect)
    {
        clips.Push(List.State.Clip);
        List.State = List.State with { Clip = WholePixels(rect, minSide: 0).Intersect(List.State.Clip) };
    }

    public void PopClip() => List.State = List.State with { Clip = clips.Pop() };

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
}
