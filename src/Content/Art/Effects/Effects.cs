/*
 * Looks an effect up by its name and paints its frames into one clip, each on a new canvas and
 * with a time of frame / frames, so the last of eight sees 0.875.
 */
namespace Orvane.Content.Art;

/// <summary>All effects that the painters offer.</summary>
static class Effects
{
    const int Width = 160, Height = 176, RoomBelow = 48;

    /// <summary>By the name of the sheet.</summary>
    public static readonly Dictionary<string, EffectSheet> All = Catalog.Named<EffectSheet>();

    public static Clip Paint(string name)
    {
        var (frames, delay, paint) = All[name];
        Canvas Frame(int frame)
        {
            var canvas = Canvas.Standing(Width, Height, RoomBelow);
            paint(new(canvas, frame / (float)frames, frame));
            return canvas;
        }
        // A single blank frame is allowed; only a sheet whose frames are all blank is refused.
        Canvas[] painted = [.. Enumerable.Range(0, frames).Select(Frame)];
        return painted.All(frame => frame.Extent.IsEmpty)
            ? throw new InvalidOperationException($"The effect {name} paints nothing.")
            : new("Action", delay, painted);
    }
}
