/*
 * Walks the canvases from the last view to the first, and within each the children from last to
 * first before their parent, so what is drawn on top is met first. Pick gathers what stops a
 * pointer through one Search, whose list, veil and nearest control carry over from canvas to
 * canvas. Topmost ignores places and returns the first active component that passes a test. Both
 * skip children that are inactive or overlays.
 */
namespace Orvane.Engine;

/// <summary>Looks through the canvases from the top down, as the player's eye does.</summary>
static class Picker
{
    /// <summary>Adds what stops a pointer at a place to the list, the topmost first, until it holds so many.</summary>
    /// <returns>The backdrop whose veil ended the search, if one did.</returns>
    public static Backdrop? Pick(Vector2 pixel, List<SceneObject> found, int most)
    {
        var search = new Search(pixel, found, most);
        var views = Stage.Local<RenderScene>().ViewsInOrder();
        for (int i = views.Length - 1; i >= 0; i--)
        {
            if (views[i] is Canvas canvas && search.Ends(canvas.Object, isReachable: true))
                break;
        }

        // A ground or the world is there, but nothing that is pressed: a thin control beside it may be meant.
        if (search.Nearest is { } near && (found.Count == 0 || PointerEvent.Nearest<IPointerClickHandler>(found[0]) == null))
            found.Insert(0, near);
        return search.Veil;
    }

    /// <summary>The last-drawn active component that passes the test.</summary>
    public static Component? Topmost<TState>(TState state, Func<Component, TState, bool> test)
    {
        var views = Stage.Local<RenderScene>().ViewsInOrder();
        for (int i = views.Length - 1; i >= 0; i--)
        {
            if (views[i] is Canvas canvas && Topmost(canvas.Object, state, test) is { } found)
                return found;
        }

        return null;
    }

    static Component? Topmost<TState>(SceneObject target, TState state, Func<Component, TState, bool> test)
    {
        for (int i = target.Children.Length - 1; i >= 0; i--)
        {
            if (target.Children[i] is { ActiveSelf: true, IsOverlay: false } child && Topmost(child, state, test) is { } found)
                return found;
        }

        // No child passed, so the object itself is asked; among its own components the first to
        // pass wins.
        foreach (var component in target.Components)
        {
            if (component.IsActive && test(component, state))
                return component;
        }

        return null;
    }

    struct Search(Vector2 pixel, List<SceneObject> found, int most)
    {
        float nearestDistance;

        public Backdrop? Veil { get; private set; }

        /// <summary>The control whose <see cref="Control.Reach"/> comes nearest to the place.</summary>
        public SceneObject? Nearest { get; private set; }

        /// <summary>
        /// True stops the whole search. A group's change to isReachable holds for this object and
        /// what lies below it, not for its siblings.
        /// </summary>
        public bool Ends(SceneObject target, bool isReachable)
        {
            bool isSolid = false;
            bool isHollow = false;
            bool isClipped = false;
            var backdrop = (Backdrop?)null;
            foreach (var component in target.Components)
            {
                if (!component.IsActive)
                    continue;
                // A group that does not block shuts out its whole subtree; one that ignores its
                // parents opens it again.
                if (component is CanvasGroup group)
                    isReachable = group.BlocksPointer && (isReachable || group.IgnoresParents);
                // Being clipped only skips the children; the object itself can still be found.
                isClipped |= component is Clipper { Clip: not ClipForm.None } clipper
                    && !clipper.Area.Contains(target.ToLocal(pixel));
                isSolid |= component is IPointerHandler or (Graphic { Solid: true } and not Panel { Skin: null });
                isHollow |= component is ScrollView { Hollow: true };
                if (component is Control { Reach: > 0 and var reach } && isReachable)
                    Measure(target, reach);
                if (component is Backdrop veil && veil.Covers(pixel))
                    backdrop ??= veil;
            }

            for (int i = target.Children.Length - 1; i >= 0 && !isClipped; i--)
            {
                if (target.Children[i] is { ActiveSelf: true, IsOverlay: false } child && Ends(child, isReachable))
                    return true;
            }

            if (isReachable && isSolid && !isHollow && target.HasRect && target.Rect.Contains(pixel))
                found.Add(target);
            // The object was added first, so with a limit of 1 a solid object that also bears the
            // veil is reported as found, without a veil.
            if (isReachable && found.Count < most)
                Veil = backdrop;
            return found.Count >= most || Veil != null;
        }

        void Measure(SceneObject target, float reach)
        {
            var area = target.Rect.Local;
            var place = target.ToLocal(pixel);
            // Zero inside the rectangle, otherwise the gap to its edge in the object's own units:
            // 3 beyond the edge passes a reach of 4, not of 2.
            float distance = Vector2.Distance(place, Vector2.Clamp(place, area.Min, area.Max));
            // On a tie the one measured first stays, and a parent is measured before its children.
            if (distance > reach || (Nearest != null && distance >= nearestDistance))
                return;
            Nearest = target;
            nearestDistance = distance;
        }
    }
}
