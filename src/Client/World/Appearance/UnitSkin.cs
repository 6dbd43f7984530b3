namespace Orvane;

/// <summary>The layers of a body or a pet: it mirrors them, keeps them in order and drives their shadows.</summary>
public sealed class UnitSkin : Component
{
    /// <summary>By <see cref="UnitSkinSlot"/>; any may be missing. The slots below the skin that name a type come here.</summary>
    public readonly SkinSlot?[] slots = new SkinSlot?[(int)UnitSkinSlot.Count];

    /// <summary>A monster's weapons, which the server switches by their place here.</summary>
    public readonly List<SceneObject> monsterWeaponSlots = [];

    /// <summary>Mirrored once more when the skin is, so that they always face the same way.</summary>
    public readonly List<SceneObject> fixedChildren = [];

    /// <summary>The slots and the shadows below the skin enter and leave these by themselves.</summary>
    public readonly List<SkinSlot> childSlots = [];

    /// <inheritdoc cref="childSlots"/>
    public readonly List<ShadowRenderer> childShadows = [];

    /// <summary>On a pet: how far its rider is lifted.</summary>
    public float petOffsetY;

    /// <summary>The unit that shows this skin; none in a preview.</summary>
    public MovableUnit? unit;

    bool _forceShadowUpdate;

    public Animator? animator { get => field ??= Object.GetInChildren<Animator>(); set; }

    /// <summary>While it is set the skin is never mirrored.</summary>
    public bool fixForwardDirection
    {
        get;
        set
        {
            field = value;
            UpdateScaleByDirection(direction);
        }
    }

    public Vector2 direction
    {
        get;
        set
        {
            field = value;
            UpdateScaleByDirection(value);
        }
    } = -Vector2.UnitY;

    /// <summary>The living are mirrored while they face right.</summary>
    public void UpdateScaleByDirection(Vector2 direction)
    {
        var scale = new Vector2(!fixForwardDirection && CheckUnitAlive() && direction.X > 0 ? -1 : 1, 1);
        if (scale == Object.LocalScale)
            return;
        Object.LocalScale = scale;
        foreach (var child in fixedChildren)
            child.OrNull()?.LocalScale = scale;
        _forceShadowUpdate = true;
    }

    public bool CheckUnitAlive() => unit is null or { gs_tunit.dead: false };

    /// <summary>Whether all layers cast shadows, or the clothes alone.</summary>
    public bool CheckUnitShadow() => unit?.GetUseChildShadow() ?? GameSettingsWithPlayer.Get().unitShadow;

    public ShadowRenderer? GetClothShadowRenderer()
    {
        foreach (var shadow in childShadows)
        {
            if (shadow.baseSkinSlot != null && shadow.baseSkinSlot == slots[(int)UnitSkinSlot.Clothes])
                return shadow;
        }
        return null;
    }

    public void SetEnableMonsterWeapon(int index, bool value) => monsterWeaponSlots.ElementAtOrDefault(index)?.SetActive(value);

    public void ClearMonsterWeapon() => monsterWeaponSlots.ForEach(static weapon => weapon.SetActive(false));

    /// <summary>Stops and undresses the skin, for its time in the pool.</summary>
    public void Clear()
    {
        animator?.Enabled = false;
        animator?.Rebind();
        foreach (var slot in slots)
        {
            slot?.dataID = 0;
            slot?.DropItemObject();
        }
    }

    /// <summary>Clips may raise this event. The blow itself is the server's business.</summary>
    public void OnAttack() { }

    protected override void OnCreated()
    {
        foreach (var slot in Object.GetAllInChildren<SkinSlot>())
        {
            if (slot.type is { } type && slot.Object.GetInParents<UnitSkin>() == this)
                slots[(int)type] = slot;
        }
        GameUtility.InitSkinSlotMaterial(slots);
        animator?.IsOffScreen = () => !Enabled;
    }

    protected override void OnFrame()
    {
        foreach (var slot in childSlots)
            slot.DoUpdate();
    }

    protected override void OnLateFrame()
    {
        bool showsAll = CheckUnitShadow();
        bool isCarried = unit is { IsRiding: true } && unit.gs_ridePetSkin != this;
        var only = showsAll ? null : GetClothShadowRenderer();
        for (int i = 0; i < childShadows.Count; i++)
        {
            var shadow = childShadows[i];
            shadow.UpdateVisible(!isCarried && (showsAll || shadow == only));
            if (shadow.GetVisible())
                shadow.DoUpdate(_forceShadowUpdate);
        }
        _forceShadowUpdate = false;
    }
}
