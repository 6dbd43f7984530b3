namespace Orvane;

// The colours, the opacity and the order of drawing of the unit's parts. Colours multiply: white leaves a picture as it is.
public partial class MovableUnit
{
    const string BlinkReadyTag = "BlinkReady";
    const int EffectAbove = 1, TileMarkBelow = 400, CanvasAbove = 500;

    /// <summary>No camera looks this deep.</summary>
    const float HiddenDepth = 10000;

    /// <summary>What blinks and fades, each with the slot whose item brought it; the body's own come under Count.</summary>
    readonly List<(UnitSkinSlot Slot, SpriteRenderer Renderer)> _prefabRenderersList = [];

    SortingGroup? _unitSkinSortingGroup;
    int _sortingGroupOffset;
    int? _oldSortingOrder;
    float _oldTransparency;

    public void InitPrefabRenderers() => _prefabRenderersList.Clear();

    /// <summary>Lists all that is meant to blink at and below the object.</summary>
    public void AddPrefabRenderers(UnitSkinSlot type, SceneObject part)
    {
        part.GetAllInChildren<SkinSlot>().ForEach(slot => AddPrefabRendererFromSkinSlot(type, slot));
        part.GetAllInChildren<SpriteRenderer>().ForEach(renderer => AddPrefabRenderer(type, renderer));
    }

    public void AddPrefabRenderer(UnitSkinSlot type, SpriteRenderer? sr) =>
        ListRenderer(type, sr?.Object.Tag == BlinkReadyTag ? sr : null);

    public void AddPrefabRendererFromSkinSlot(UnitSkinSlot type, SkinSlot? slot) =>
        ListRenderer(type, slot is { blinkReady: true } ? slot.gs_SpriteRenderer : null);

    public void RemovePrefabRenderers(UnitSkinSlot type) => _prefabRenderersList.RemoveAll(entry => entry.Slot == type);

    /// <param name="doKill">Stops their tweens too.</param>
    public void ClearPrefabRenderersAll(Color color, bool doKill)
    {
        ForEachPrefabRenderer(renderer =>
        {
            if (doKill)
                Tween.StopAll(renderer);
            renderer.Enabled = true;
            renderer.Color = color;
            renderer.Material?.Flash = Color.Black;
        });
        _prefabRenderersList.Clear();
    }

    public void ForEachPrefabRenderer(Action<SpriteRenderer>? action)
    {
        foreach (var (_, renderer) in _prefabRenderersList)
        {
            if (renderer.Exists())
                action?.Invoke(renderer);
        }
    }

    public bool ContainsPrefabRenderer(SpriteRenderer? sr) =>
        sr.Exists() && _prefabRenderersList.Exists(entry => entry.Renderer == sr);

    public void SetColorAlphaValue(float alpha)
    {
        var color = Color.White with { A = alpha };
        SetSpriteAnimatorColor(color);
        foreach (var (_, renderer) in _prefabRenderersList)
            renderer.Color = color;
    }

    public void SetSortingOrder(int sortingOrder)
    {
        if (sortingOrder == _oldSortingOrder)
            return;
        _oldSortingOrder = sortingOrder;
        _unitSkinSortingGroup?.SortingOrder = sortingOrder;
        SetSpriteAnimatorSortingOrder(sortingOrder);
        SetEffectAnimatorSprtingOrder(sortingOrder + EffectAbove);
        SetTileMarkSprtingOrder(sortingOrder - TileMarkBelow);
        SetCanvasSortingOrder(sortingOrder + CanvasAbove);
    }

    /// <summary>Applies <see cref="transparency"/> if it has changed, or to a new body.</summary>
    public void UpdateTransparency(bool isInit)
    {
        if (transparency == _oldTransparency && !isInit)
            return;
        _oldTransparency = transparency;
        Object.Position = Object.Position with { Z = transparency > 0 ? 0 : HiddenDepth };
        if (_prefab != null)
            SetAlphaBelow(_prefab, transparency);
        SetSpriteAnimatorColor(Color.White with { A = transparency });
    }

    public void SetSpriteAnimatorColor(Color color) => gs_s.SetSpriteAnimatorColor(color);

    public void SetSpriteAnimatorColorAlpha(float alpha) => gs_s.SetSpriteAnimatorColorAlpha(alpha);

    public void SetSpriteAnimatorSortingOrder(int order) => gs_s.SetSpriteAnimatorSortingOrder(order);

    public void SetEffectAnimatorSprtingOrder(int order) => gs_s.SetEffectAnimatorSprtingOrder(order);

    public void SetTileMarkSprtingOrder(int order) => gs_s.SetTileMarkSprtingOrder(order);

    public void SetCanvasSortingOrder(int order) => gs_s.SetCanvasSortingOrder(order);

    static void SetAlphaBelow(SceneObject part, float alpha) =>
        part.GetAllInChildren<SpriteRenderer>().ForEach(renderer => renderer.Alpha = alpha);

    // Each has a material of its own, so that a flash lights up this unit alone.
    void ListRenderer(UnitSkinSlot type, SpriteRenderer? renderer)
    {
        if (!renderer.Exists() || _prefabRenderersList.Contains((type, renderer)))
            return;
        renderer.Material ??= new Material();
        _prefabRenderersList.Add((type, renderer));
    }
}
