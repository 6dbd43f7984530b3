/*
 * Turns the scene into a list of visible texts and symbols with the points where a click would
 * reach them. World texts come first, then the canvases by their order, so a later entry lies
 * above an earlier one. Read descends through a canvas, carrying the clip and opacity down, and
 * strikes out what an opaque panel covers.
 */
namespace Orvane.Tests;

/// <summary>A text or a symbol that the player can see, and where in the window it is.</summary>
public sealed record Seen(string Text, Vector2 At, SceneObject Object);

/// <summary>Reads the screen as the player does: not what is hidden, faded out, scrolled away or behind another window.</summary>
static class ScreenReader
{
    /// <summary>
    /// Anything at or below the first is unseen; a panel below the second lets what is behind it be
    /// read, unless it blocks the pointer.
    /// </summary>
    const float FaintestSeen = 0.05f, Opaque = 0.9f;

    static readonly Skin[] Covers = [.. new[] { "window", "modal", "sheet", "page", "dark" }.Select(Skin.Parse)];

    /// <summary>In the order of drawing. A symbol reads as its name in brackets: "[close]".</summary>
    public static List<Seen> Read(Stage stage)
    {
        List<Seen> seen = [];
        var window = new Rect(Vector2.Zero, stage.Window.Size);
        foreach (var camera in stage.FindAll<Camera>().Where(camera => camera is { IsActive: true, Target: null }))
            ReadWorld(stage, camera, seen);
        foreach (var canvas in stage.FindAll<Canvas>().Where(canvas => canvas.IsActive).OrderBy(canvas => canvas.Order))
            Read(canvas.Object, window, OpacityAbove(canvas.Object), seen);
        return seen;
    }

    static void ReadWorld(Stage stage, Camera camera, List<Seen> seen)
    {
        foreach (var drawn in stage.FindAll<Drawable>()
            .Where(drawn => drawn.IsActive && camera.CullingMask.Has(drawn.Object.Layer)))
        {
            // A list of its own, because these places are in world units until the camera converts
            // them. A panel here covers only what stands on the same world canvas.
            List<Seen> found = [];
            if (drawn is TextRenderer words)
                Add(found, RichText.Strip(words.Text), words.WorldBounds, camera.ViewRect, drawn.Alpha, drawn.Object);
            else if (drawn is WorldCanvas)
                Read(drawn.Object, camera.ViewRect, drawn.Alpha, found);
            seen.AddRange(found.Select(thing => thing with { At = camera.WorldToScreen(thing.At) }));
        }
    }

    static void Read(SceneObject target, Rect clip, float opacity, List<Seen> seen)
    {
        if (target.Get<CanvasGroup>() is { Enabled: true } group)
            opacity = group.Opacity * (group.IgnoresParents ? 1 : opacity);
        // At half opacity a panel hides nothing, unless its own group blocks the pointer.
        bool isLeaving = opacity < Opaque && target.Get<CanvasGroup>() is not { BlocksPointer: true, Opacity: > FaintestSeen };
        // Done before the panel's own text and children are added, so that they stay. Only the
        // part inside the clip covers.
        if (!isLeaving && target.Get<Panel>() is { Enabled: true } panel && Covers.Contains(panel.Skin))
            seen.RemoveAll(behind => target.Rect.Contains(behind.At) && clip.Contains(behind.At));
        if (TextOf(target) is { } text)
            Add(seen, text, target.Rect.World, clip, opacity, target);
        if (Clipper.On(target) is { } clipper)
            clip = clip.Intersect(clipper.Area.Transform(target.LocalToWorld));
        foreach (var child in target.Children)
        {
            // A nested canvas gets its own turn in the outer loop and would be listed twice here.
            if (child.ActiveSelf && child.Get<Canvas>() == null)
                Read(child, clip, opacity, seen);
        }
    }

    /// <summary>
    /// An empty field reads as its hint, which is how a test finds it by "Your name".
    /// </summary>
    static string? TextOf(SceneObject target) => target switch
    {
        _ when target.Get<Label>() is { Enabled: true } label => label.Rich ? RichText.Strip(label.Text) : label.Text,
        _ when target.Get<InputField>() is { } field => field.Text == "" ? field.Hint : field.Text,
        _ when target.Get<Image>() is { Enabled: true, Sprite: null, Icon: { } icon } =>
            $"[{Theme.Current.Symbols.FirstOrDefault(named => named.Value == icon).Key}]",
        _ => null,
    };

    static void Add(List<Seen> seen, string text, Rect place, Rect clip, float opacity, SceneObject target)
    {
        // The centre of the visible part, so a click on half-scrolled text still lands on it.
        if (text != "" && opacity > FaintestSeen && place.Intersect(clip) is { IsEmpty: false } shown)
            seen.Add(new Seen(text, shown.Center, target));
    }

    /// <summary>
    /// Leaves out the target's own group, which Read applies itself. Two parents at 0.5 give 0.25.
    /// </summary>
    static float OpacityAbove(SceneObject target) =>
        target.Parent is { } parent ? (parent.Get<CanvasGroup>()?.Opacity ?? 1) * OpacityAbove(parent) : 1;
}
