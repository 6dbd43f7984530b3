namespace Orvane;

/// <summary>One layer of a figure: the item that it shows, as a sprite or as an object of the item's own.</summary>
public sealed class SkinSlot : Component
{
    /// <summary>The layer's place among the others; animations move it.</summary>
    public float SortingOrder;

    /// <summary>The object of the current item, for an item that has a template.</summary>
    public SceneObject? go;

    public Animator? goAnimator;
    public CachedAnimator? cachedAnimator;

    /// <summary>It blinks when its unit is hit.</summary>
    public bool blinkReady = true;

    /// <summary>The item that is shown: -1 before the first update, 0 for none.</summary>
    public int dataID = -1;

    UnitSkin? parent;

    public SpriteRenderer? gs_SpriteRenderer => field ??= Get<SpriteRenderer>();

    /// <summary>The skin calls it in every frame.</summary>
    public void DoUpdate()
    {
        if (gs_SpriteRenderer is { } renderer && renderer.SortingOrder != (int)SortingOrder)
            renderer.SortingOrder = (int)SortingOrder;
    }

    /// <summary>Switches the slot and its renderer together.</summary>
    public void Show(bool isShown)
    {
        Enabled = isShown;
        gs_SpriteRenderer?.Enabled = isShown;
    }

    // A slot that comes back from a pool may be under another skin.
    protected override void OnFirstActivate()
    {
        OnDestroyed();
        parent = Object.GetInParents<UnitSkin>();
        parent?.childSlots.Add(this);
    }

    protected override void OnDestroyed() => parent?.childSlots.Remove(this);
}
