/*
 * Holds the calls through which the rest of the unit reaches its figure, nearly all of them empty.
 * With the part list empty and the sheet flag false, AnimateBody draws nothing and UpdateShadow
 * casts nothing.
 */
namespace Orvane;

// Not built yet: the body, its clothes and its animation.
public partial class MovableUnit
{
    readonly List<CachedAnimator> _partsAnimator = [];
    readonly CachedAnimator? _unitSkinAnimator = null;
    readonly bool _useSpriteAnimator = false;
    readonly int _sortingGroupOffset = 0;

    /// <summary>
    /// Needs the record to be set first, as its skin_id is read without a null check.
    /// </summary>
    public void RefreshSkin(bool fixPosition, bool isInit) => gs_resUnit = ResourceUnit.Get(gs_tunit!.skin_id);

    public void StopCoroutineRefreshSkin() { }

    /// <summary>
    /// Ends the repeating effect too, since UpdateUnitEffect does nothing without its item.
    /// </summary>
    public void ReturnSkinObjectToPooler() => _resUnitEffect = null;

    public void UpdateChildSkinsDirection(Vector2 dir) { }

    public void SetEnableUnitSkin(bool enable) { }

    public void SetActiveUnitSkin(bool isActive) { }

    public void SetPreview() { }

    public void SetChangeLayerForPhotoOption(bool isShow, bool isForced) { }

    public void UpdateAnimatorParams(CachedAnimator a) { }

    public void SetAnimationKey(string key, bool value) { }

    public void SetSortingOrder(int sortingOrder) { }

    /// <summary>
    /// The fade in _CoDestroy calls this at each step, so for now it only times the return to the
    /// pool.
    /// </summary>
    public void SetColorAlphaValue(float alpha) { }

    public void InitPrefabRenderers() { }

    public void ForEachPrefabRenderer(Action<SpriteRenderer> action) { }

    public void AddPrefabRenderer(UnitSkinSlot type, SpriteRenderer sr) { }

    public void AddPrefabRendererFromSkinSlot(UnitSkinSlot type, SkinSlot slot) { }

    public void RemovePrefabRenderers(UnitSkinSlot type) { }
}
