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

        foreach (var component in target.Components)
        {
            if (component.IsActive && test(component, state))
                return component;
        }

        return null;
    }

    struct Search(Vector2 pixel, List<SceneObject> found, int most)
    {
        public Backdrop? Veil { get; private set; }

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
                if (component is CanvasGroup group)
                    isReachable = group.BlocksPointer && (isReachable || group.IgnoresParents);
                isClipped |= component is Clipper { Clip: not ClipForm.None } clipper
                    && !clipper.Area.Contains(target.ToLocal(pixel));
                isSolid |= component is IPointerHandler or (Graphic { Solid: true } and not Panel { Skin: null });
                isHollow |= component is ScrollView { Hollow: true };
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
            if (isReachable && found.Count < most)
                Veil = backdrop;
            return found.Count >= most || Veil != null;
        }
    }
}
