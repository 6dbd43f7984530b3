using System.Drawing;

namespace Orvane.Content.Art;

/// <summary>The frames of one named action, and the milliseconds that each shows.</summary>
sealed record Clip(string Name, int Delay, params Canvas[] Frames);

/// <summary>
/// Frames laid out in rows on one picture. A frame's origin becomes its pivot; a frame used twice lies there once.
/// </summary>
sealed class SpriteSheet
{
    const int MaxWidth = 1024;

    readonly Dictionary<Canvas, Point> places = [];

    public SpriteSheet(IEnumerable<Canvas> frames, int width = MaxWidth)
    {
        var next = Point.Empty;
        var size = Size.Empty;
        foreach (var frame in frames.Distinct())
        {
            if (next.X + frame.Width > width)
                next = new(0, size.Height);
            places[frame] = next;
            next.X += frame.Width;
            size = new(Math.Max(size.Width, next.X), Math.Max(size.Height, next.Y + frame.Height));
        }
        Picture = new Canvas(size.Width, size.Height);
        foreach (var (frame, place) in places)
            Picture.Paste(frame, place.X, place.Y);
    }

    public Canvas Picture { get; }

    /// <summary>
    /// Cuts the same empty margin off all frames. They keep one size, so that a cell which shows them does not jitter, and a
    /// clear pixel all round, so that no neighbour on the sheet bleeds in.
    /// The size is even, so that its middle is a whole number.
    /// </summary>
    public static Clip[] Trim(params Clip[] clips)
    {
        var frames = clips.SelectMany(clip => clip.Frames).Distinct().ToList();
        var used = frames.Select(frame => frame.Extent).Where(extent => !extent.IsEmpty).Aggregate(Rectangle.Union);
        int half = Math.Max(-used.Left, used.Right) + 1;
        var area = new Rectangle(-half, used.Top - 1, half * 2, used.Height + 2 + used.Height % 2);
        var trimmed = frames.ToDictionary(frame => frame, frame => frame.Cropped(area));
        return [.. clips.Select(clip => clip with { Frames = [.. clip.Frames.Select(frame => trimmed[frame])] })];
    }

    public SheetDescriptor Describe(string pictureName, IEnumerable<Clip> clips) =>
        new(pictureName, [.. clips.Select(clip => new SheetAction(clip.Name, clip.Delay, [.. clip.Frames.Select(Shot)]))]);

    SheetShot Shot(Canvas frame) => new(places[frame].X, places[frame].Y, frame.Width, frame.Height,
        -frame.Left / (float)frame.Width, frame.Bottom / (float)frame.Height);
}
