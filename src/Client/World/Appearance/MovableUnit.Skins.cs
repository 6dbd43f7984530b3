using System.Collections;

namespace Orvane;

// The unit's body, and keeping all of its look in step with its record.
public partial class MovableUnit
{
    const float BodyOffsetRange = 16;
    const float HalfSeen = 0.5f;

    /// <summary>Where a ridden pet stands against its rider's own height.</summary>
    const float SaddleHeight = 24;

    readonly List<UnitSkin> _childSkins = [];
    readonly List<Routine> co_refreshIDs = [];

    /// <summary>The instance of the body's template; none for a body that is a plain sheet.</summary>
    SceneObject? _prefab;

    UnitSkin? _unitSkin;

    /// <summary>The body that stands. It lags behind <see cref="gs_resUnit"/> while a template loads.</summary>
    ResourceUnit? shownBody;

    /// <summary>Whether there is a body, with its clothes on.</summary>
    internal bool HasAppeared => shownBody != null && _prefab is not { ActiveSelf: false };

    UnitObjectPooling? SkinPool => (Pool ?? _scene?.unitObjectPooling).OrNull();

    /// <summary>The steps that bring the look in line with the record. For an unchanged body they never wait.</summary>
    /// <param name="IsInit">It is the unit's first record.</param>
    public IEnumerator co_RefreshSkin(bool fixPosition, bool IsInit)
    {
        if (gs_tunit is not { } record)
            yield break;
        if (ResourceUnit.Get(record.skin_id) is not { } body)
            yield break;
        if (shownBody != body)
        {
            gs_resUnit = body;
            MakeRoomFor(body);
            if (!isLocalPlayer)
                yield return body.prefab.GetLoadRoutine(null);

            // A refresh that waited for the same template may have been quicker.
            IsInit = shownBody != body;
            if (IsInit)
                PutOnBody(body);
        }
        RefreshLook(fixPosition, IsInit);
    }

    /// <summary>Starts <see cref="co_RefreshSkin"/>, and first stops what was under way for another body.</summary>
    public void RefreshSkin(bool fixPosition, bool isInit)
    {
        if (ResourceUnit.Get(gs_tunit?.skin_id ?? 0) is { } body && body != gs_resUnit)
            StopCoroutineRefreshSkin();
        co_refreshIDs.RemoveAll(static routine => routine.IsDone);
        if (StartRoutine(co_RefreshSkin(fixPosition, isInit)) is { IsDone: false } waiting)
            co_refreshIDs.Add(waiting);
    }

    public void StopCoroutineRefreshSkin()
    {
        co_refreshIDs.ForEach(static routine => routine.Stop());
        co_refreshIDs.Clear();
        coroutineUpdateClothTUnit?.Stop();
    }

    /// <summary>The last step of every refresh.</summary>
    public void UpdateTunitFinal(bool isTransparent)
    {
        UpdateShowLayer(isTransparent);
        UpdateChildSkinsDirection(gs_direction);
    }

    public void SetRidePetUnitSkin(UnitSkin? petSkin)
    {
        if (_unitSkin == null || gs_tunit?.clothes == null || gs_resUnit is not { } body)
            return;
        gs_ridePetSkin = petSkin;
        petSkin?.unit = this;
        petSkin?.direction = gs_direction;
        SlotOf(UnitSkinSlot.Pet)?.go?.LocalPosition = new Vector3(0, body.offsetY + SaddleHeight - gs_petOffsetY, 0);
    }

    public void InitChildSkins()
    {
        _childSkins.Clear();
        _prefab?.GetAllInChildren(_childSkins);
        foreach (var skin in _childSkins)
            skin.unit = this;
    }

    public void UpdateChildSkinsDirection(Vector2 dir)
    {
        foreach (var skin in _childSkins)
            skin.OrNull()?.direction = dir;
        if (pictureFacing != null && pictureFacing != dir)
            ClearTexturePreview();
    }

    public void SetEnableUnitSkin(bool enable)
    {
        foreach (var skin in _childSkins)
            skin.OrNull()?.Enabled = enable;
    }

    public void UpdateSprite(ResourceSprite? sprite)
    {
        _useSpriteAnimator = sprite != null;
        if (sprite != null)
            SetSpriteAnimatorResSprite(sprite);
    }

    /// <summary>Takes the body off, undressed and in its plain colours, and keeps nothing that points into it.</summary>
    public void ReturnSkinObjectToPooler()
    {
        ClearTexturePreview();
        ClearPrefabRenderersAll(Color.White, doKill: true);
        SetEnableUnitSkin(true);
        foreach (var skin in _childSkins)
        {
            skin.OrNull()?.Clear();
            skin.unit = null;
        }
        if (_prefab.Exists() && shownBody != null && SkinPool is { } pool)
            pool.ReturnUnitSkinObject(shownBody, _prefab);
        else
            _prefab?.DestroyNow();

        _childSkins.Clear();
        _partsAnimator.Clear();
        _animationKeys.Clear();
        readyCoroutines.Clear();
        shownBody = null;
        _prefab = null;
        _unitSkin = null;
        gs_ridePetSkin = null;
        _unitSkinAnimator = null;
        _useSpriteAnimator = false;
        _unitSkinSortingGroup = null;
        _sortingGroupOffset = 0;
        _oldSortingOrder = null;
    }

    public virtual void EquipItem(TItem? titem) => gs_selectedItem = titem;

    /// <summary>What belongs to no side in a castle battle leaves no mark when it dies.</summary>
    public bool isShowDeadIconByMode() =>
        !(gs_tunit is { type: not UnitType.PLAYER, teamTag: -1 } && Room.Get()?.mode == Room.Mode.CASTLE_BATTLE);

    public void SetEnableMonsterWeapon(int index, bool value) => _unitSkin?.SetEnableMonsterWeapon(index, value);

    public void ClearMonsterWeapon() => _unitSkin?.ClearMonsterWeapon();

    // Hiding a unit ends its routines, and records that come meanwhile start none: it catches up when it is shown again.
    protected override void OnActivate()
    {
        if (gs_tunit != null && !_checkUpdateClothes)
            RefreshSkin(fixPosition: false, isInit: false);
    }

    static bool IsMadeTransparent(TUnit record)
    {
        bool isTransparent = false;
        foreach (var buff in record.buff)
        {
            var known = ResourceBuff.Get(buff.id);
            if (known?.ContainsTag(ResourceTag.NO_TRANSPARENT) == true)
                return false;
            isTransparent |= known?.ContainsTag(ResourceTag.TRANSPARENT) == true;
        }
        return isTransparent;
    }

    SkinSlot? SlotOf(UnitSkinSlot type) => _unitSkin?.slots.GetSafe((int)type);

    void MakeRoomFor(ResourceUnit body)
    {
        offsetMaxRange = BodyOffsetRange;
        ShowSprite(false);
        SetCollider(IsRiding);
        RelayoutHP();
        if (!isLocalPlayer)
            UpdateStencilMask();
        ReturnSkinObjectToPooler();
    }

    /// <remarks>A body whose template cannot be loaded has none from then on, and is shown by its plain sheet.</remarks>
    void PutOnBody(ResourceUnit body)
    {
        shownBody = body;
        _prefab = body.prefab.Get() is { } template ? SkinPool?.GetUnitSkinObject(body) ?? template.Create() : null;
        if (_prefab == null)
        {
            UpdateSprite(body.resSprite);
            ShowSprite(_useSpriteAnimator);
            return;
        }

        _prefab.SetParent(Object);
        _prefab.SetLayerDeep(Object.Layer);
        // Until it is dressed.
        _prefab.SetActive(false);
        _unitSkinSortingGroup = _prefab.GetOrAdd<SortingGroup>();
        _unitSkinSortingGroup.Enabled = !body.ContainsTag(ResourceTag.IGNORE_SORTING_GROUP);
        _sortingGroupOffset = _prefab.Get<SortingGroupOffset>()?.offset ?? 0;
        _unitSkin = _prefab.GetInChildren<UnitSkin>();
        if (_unitSkin?.animator is { } animator)
        {
            _unitSkin.SetActive(true);
            animator.Enabled = true;
            _unitSkinAnimator = new CachedAnimator(animator);
            _partsAnimator.Insert(0, _unitSkinAnimator);
        }
        if (_unitSkin != null)
            AddPrefabRenderers(UnitSkinSlot.Count, _prefab);
        InitChildSkins();
    }

    void RefreshLook(bool fixPosition, bool isInit)
    {
        if (gs_tunit is not { } record || gs_resUnit is not { } body)
            return;
        ShowLifeOrDeath(record);
        RefreshTrail();
        RefreshUnitEffect(record);
        RefreshHP();
        if (fixPosition)
            HandleStateChanged(new StateChanged { fixPosition = true });

        bool isTransparent = IsMadeTransparent(record);
        RefreshOpacity(isTransparent, isInit);
        UpdateAnimationKeys();
        UpdateLightScale(false);
        UpdateNightGlow();
        if (isLocalPlayer)
            RefreshCollisionTag(false);
        RefreshAura();
        if (isInit)
            gs_s.ReapplyAnimationKeys();
        gs_s.RefreshBuffs(record.buff);
        RefreshMiniMap(null);

        if (isInit)
            Undress();
        if (_unitSkin != null)
            UpdateClothTUnit(record, isTransparent);
        else
            FinishDressing(isTransparent);
        SetUseChildShadow(!body.ContainsTag(ResourceTag.HIDE_SHADOW));
    }

    void ShowLifeOrDeath(TUnit record)
    {
        ShowDeadIcon(record.dead && record.type != UnitType.PLAYER && isShowDeadIconByMode());
        if (!record.dead)
            return;
        SetActiveBlockCollider(false);
        _checkDead = true;
        if (_useSpriteAnimator)
            PlaySpriteAnimator("dead", AnimatedSprite.Endless);
    }

    void RefreshUnitEffect(TUnit record)
    {
        if (_resUnitEffect?.id != record.unitEffectID)
        {
            var item = ResourceManager.Get().GetItemByID(record.unitEffectID);
            _resUnitEffect = item?.type == ResourceItemType.AVATAR_EFFECT ? item : null;
            if (_resUnitEffect != null)
                UpdateEffect(_resUnitEffect.effect);
        }
        SetEffectAnimatorActive(_resUnitEffect != null);
    }

    // Who is hidden is half seen by himself and his friends, and not at all by others.
    void RefreshOpacity(bool isTransparent, bool isInit)
    {
        if (isTransparent)
            transparency = isLocalPlayer || MyPlayerUnitManager.IsFriendlyWith(this, includeNPC: true) ? HalfSeen : 0;
        else
            transparency = 1;
        if (transparency <= 0 && MyPlayerUnitManager.GetPureSelectTarget() == this)
            MyPlayerUnitManager.ClearSelectTarget();
        UpdateTransparency(isInit);
    }

    void PlaceBody()
    {
        _prefab?.LocalPosition = new Vector3(0, (gs_resUnit?.offsetY ?? 0) + (IsRiding ? gs_petOffsetY : 0), 0);
        SetStatUIPosition(new Vector2(0, Height));
        SetEmoticonPosition(Height);
    }
}
