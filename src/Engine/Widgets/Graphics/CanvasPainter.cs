/*
 * Paints a canvas by walking down from its root. At each object one pass over the components
 * gathers opacity, sink, panel, clipper and backdrop; then come the veil, the object's own
 * graphics, the clip and the children. Ambience and opacity travel down as arguments, so one
 * branch cannot alter its siblings. The Painter is shared, so its transform, opacity and material
 * are set again before each draw, and clips and masks are popped once the children are done.
 */
namespace Orvane.Engine;

/// <summary>Walks the objects of a canvas and draws them, parents under children and earlier siblings under later ones.</summary>
static class CanvasPainter
{
    /// <summary>Shadows and rings reach this far beyond a rectangle.</summary>
    static readonly Vector2 Overhang = new(64);

    public static void Paint(Painter painter, SceneObject root, Ambience ambience, float opacity = 1)
    {
        // Under a world canvas the cameras see drawables by themselves.
        var walk = new Walk(painter, PaintsDrawables: root.IsOverlay);
        // The walk applies the root's own group, so only the groups above it are multiplied in
        // here.
        walk.Paint(root, ambience, opacity * OpacityAbove(root));
    }

    /// <summary>
    /// An enabled group of 0.5 inside one of 0.8 gives 0.4, or 0.5 if the inner one ignores its
    /// parents.
    /// </summary>
    static float OpacityAbove(SceneObject target) => target.Parent?.GetInParents<CanvasGroup>() is not { } group ? 1
        : (group.Enabled ? group.Opacity : 1) * (group.IgnoresParents ? 1 : OpacityAbove(group.Object));

    static Matrix3x2 Lowered(SceneObject target, float points)
    {
        // The vertical scale turns points into world units: 3 points at scale 2 lower the picture
        // by 6. The absolute value keeps a mirrored object sinking downwards.
        var transform = target.LocalToWorld;
        transform.M32 -= points * Math.Abs(transform.M22);
        return transform;
    }

    readonly record struct Walk(Painter Painter, bool PaintsDrawables)
    {
        public void Paint(SceneObject target, Ambience ambience, float opacity)
        {
            var panel = (Panel?)null;
            var clipper = (Clipper?)null;
            var backdrop = (Backdrop?)null;
            foreach (var component in target.Components)
            {
                if (!component.IsActive)
                    continue;
                if (component is CanvasGroup group)
                    opacity = group.Opacity * (group.IgnoresParents ? 1 : opacity);
                if (component is Entrance { Progress: < 1 and var progress } entrance)
                {
                    opacity *= progress;
                    // With a Rise of 10 and a progress of 0.25, the object and its children stand
                    // 7.5 points low at a quarter of their opacity.
                    ambience = ambience with { Sink = ambience.Sink + entrance.Rise * (1 - progress) };
                }
                panel ??= component as Panel;
                backdrop ??= component as Backdrop;
                clipper ??= component is Clipper { Clip: not ClipForm.None } found ? found : null;
            }

            if (opacity <= 0)
                return;
            if (backdrop != null)
            {
                // Without a transform the veil covers the whole window, wherever the object
                // stands.
                Painter.Transform = Matrix3x2.Identity;
                Painter.Opacity = opacity;
                Painter.Material = null;
                Painter.Fill(new Rect(Vector2.Zero, target.Stage.Window.Size), backdrop.Veil.In(ambience.Tone));
            }

            if (PaintsDrawables && target.SortingGroup is { } figure)
            {
                PaintSorted(figure, ambience.Sink, opacity);
                return;
            }

            // The panel is drawn at the sink from above and only its content takes the sink of its
            // skin, so a pressed button's label moves within it.
            var inside = panel?.HandDown(ambience) ?? ambience;
            PaintOwn(target, panel, ambience.Sink, inside, opacity);
            if (clipper != null)
                BeginClip(clipper, panel, inside);
            foreach (var child in target.Children)
            {
                if (child.ActiveSelf && !child.IsOverlay)
                    Paint(child, inside, opacity);
            }

            // Undone in the reverse order of BeginClip, where the mask lies inside the clip.
            if (clipper?.Clip == ClipForm.Shape)
                Painter.PopMask();
            if (clipper != null)
                Painter.PopClip();
        }

        void BeginClip(Clipper clipper, Panel? panel, in Ambience inside)
        {
            Painter.Transform = Lowered(clipper.Object, inside.Sink);
            Painter.PushClip(clipper.Area, clipper.Fade.X, clipper.Fade.Y);
            if (clipper.Clip != ClipForm.Shape)
                return;
            // The object's own graphics are drawn again as the mask, at opacity 1, because the
            // children already carry the opacity and would otherwise fade twice.
            Painter.BeginMask();
            PaintOwn(clipper.Object, panel, inside.Sink, inside, 1);
            Painter.EndMask();
        }

        void PaintOwn(SceneObject target, Panel? panel, float panelSink, in Ambience inside, float opacity)
        {
            // Drawn first, so that the panel lies under the other graphics whatever the order of
            // the components.
            if (panel != null)
                Paint(panel, inside with { Sink = panelSink }, opacity);
            foreach (var component in target.Components)
            {
                if (component is Graphic { IsActive: true } graphic and not Panel)
                {
                    Paint(graphic, inside, opacity);
                }
                else if (PaintsDrawables && component is Drawable { IsActive: true } drawable and not WorldCanvas)
                {
                    Paint(drawable, inside.Sink, opacity);
                }
            }
        }

        // A sorting group is a piece of the world within a screen: its drawables go by their orders, not by their places.
        void PaintSorted(SortingGroup group, float sink, float opacity)
        {
            foreach (var drawable in group.DrawablesInOrder())
                Paint(drawable, sink, opacity);
        }

        void Paint(Drawable drawable, float sink, float opacity)
        {
            Painter.Transform = Lowered(drawable.Object, sink);
            Painter.Opacity = opacity;
            Painter.Material = drawable.Material;
            drawable.Paint(Painter);
        }

        void Paint(Graphic graphic, in Ambience ambience, float opacity)
        {
            Painter.Transform = Lowered(graphic.Object, ambience.Sink);
            // A rectangle without size is exempt, since a label without one still draws its text
            // around that point. The test relies on the transform set just before.
            if (graphic.Rect.Size != default && !Painter.IsVisible(graphic.Rect.Local.Grow(Overhang)))
                return;

            Painter.Opacity = opacity * graphic.Alpha;
            Painter.Material = graphic.Material;
            try
            {
                // An exception ends the drawing of this graphic only, and the walk goes on.
                graphic.Draw(Painter, ambience);
            }
            catch (Exception error)
            {
                Log.Once(
                    LogLevel.Error, $"{graphic.Object.SourceLocation()}: {graphic.GetType().Name} could not be drawn: {error}");
            }
        }
    }
}
