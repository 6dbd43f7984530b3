namespace Orvane;

/// <summary>One layer of a figure: the item that it shows, as a sprite or as an object of the item's own.</summary>
public sealed class SkinSlot : Component
{
    /// <summary>Which of its skin's <see cref="UnitSkin.slots"/> it is; none for a layer that no item goes into.</summary>
    public UnitSkinSlot? type;

    /// <summary>The sheet that shows while no item does: a plain face, an undershirt.</summary>
    public Texture? bare;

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
    Sprite? frame;
    bool isGesture;
    Texture? worn;

    /// <summary>The sheet of gestures that belongs to a sheet worn; held only while the figure makes one.</summary>
    (Texture? Worn, Texture? Sheet) gestures;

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

    /// <summary>The renderer's own sprite picks the place; the material puts this sheet in the stead of that sprite's.</summary>
    public void Wear(Texture? sheet, Color tint)
    {
        if (gs_SpriteRenderer is not { } renderer)
            return;
        worn = sheet;
        renderer.Material ??= new Material();
        renderer.Material.Texture = worn ?? bare;
        renderer.Material.Tint = tint;
        if (frame != null)
            ShowFrame(frame, isGesture);
    }

    /// <summary>Makes this a layer that is cut from sheets, and shows that place of the one it wears.</summary>
    public void ShowFrame(Sprite place, bool ofGesture = false)
    {
        frame = place;
        isGesture = ofGesture;
        if (!isGesture)
            gestures = default;
        gs_SpriteRenderer?.Material?.Texture = isGesture ? LoadGestures() : worn ?? bare;
        gs_SpriteRenderer?.Sprite = gs_SpriteRenderer.Material?.Texture == null ? null : place;
    }

    /// <summary>Null for what is held in the hands: whoever makes a gesture has put it away.</summary>
    public Texture? LoadGestures()
    {
        var sheet = worn ?? bare;
        if (gestures.Worn != sheet)
            gestures = (sheet, sheet == null ? null : Assets.Load<Texture>($"{sheet.Name}_gestures.png"));
        return gestures.Sheet;
    }

    /// <summary>Shows an item's picture whole, unless the layer is cut from sheets.</summary>
    public void ShowPicture(Sprite? picture)
    {
        if (frame == null)
            gs_SpriteRenderer?.Sprite = picture;
    }

    public void DropItemObject()
    {
        go.OrNull()?.DestroyNow();
        go = null;
        goAnimator = null;
        cachedAnimator = null;
    }

    // A slot that comes back from a pool may be under another skin.
    protected override void OnFirstActivate()
    {
        LeaveSkin();
        parent = Object.GetInParents<UnitSkin>();
        parent?.childSlots.Add(this);
    }

    protected override void OnDestroyed() => LeaveSkin();

    void LeaveSkin() => parent?.childSlots.Remove(this);
}
