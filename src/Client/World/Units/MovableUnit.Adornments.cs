/*
 * Works out from the worn items and the unit's record which trail, night glow and set effect the
 * unit shows. Trails go through RefreshTrail, which weighs the record's trail against the lent one
 * and passes the result to the unit's starter object. UpdateNightGlow combines darkness outdoors
 * with a tag on the clothes. The set effect plays only while isEquippedFullRaidItems is set, and
 * its object is borrowed from the shared pool and handed back after its clip.
 */
namespace Orvane;

// What worn things add to a unit: a trail, a glow at night, and the effect of a whole set.
public partial class MovableUnit
{
    /// <summary>The accessories of clan and zodiac belong to no set, and do not glow.</summary>
    static readonly WornSlot[] SetSlots = WornSlot.Equipment[..^2];
    /// <summary>
    /// Must stay below SetSlots, since static fields are initialised in the order they are written
    /// and this one spreads the other.
    /// </summary>
    static readonly WornSlot[] GlowSlots = [.. SetSlots, .. WornSlot.Costumes];

    public bool isEquippedFullRaidItems;

    ResourceItem? _resUnitTrail;

    /// <summary>The trail that the player's pet lends. One in the unit's record comes first.</summary>
    long _fixTrailerID;
    bool _showNightGlow;

    public void PlayTrail(long id)
    {
        if (id == _fixTrailerID)
            return;
        _fixTrailerID = id;
        RefreshTrail();
        ClearTrail();
    }

    /// <summary>
    /// Takes away only the lent trail; one in the unit's record stays on.
    /// </summary>
    public void StopTrail() => PlayTrail(0);

    public void RefreshTrail()
    {
        // A missing record or a trail ID of 0 there lets the lent one through: record 0 and lent 7
        // give 7, record 5 and lent 7 give 5.
        long id = _tunit?.unitTrailID > 0 ? _tunit.unitTrailID : _fixTrailerID;
        if (_resUnitTrail?.id != id)
        {
            // An item of another type counts as no trail, and the trail is then switched off
            // below.
            _resUnitTrail = ResourceItem.Get(id) is { type: ResourceItemType.AVATAR_TRAIL } item ? item : null;
            if (_resUnitTrail != null)
                InitTrail(_resUnitTrail);
        }

        SetTrailerActive(_resUnitTrail != null);
    }

    public void InitTrail(ResourceItem data) => gs_s.InitTrail(data);

    public void SetTrailerActive(bool active) => gs_s.SetTrailerActive(active);

    public bool GetTrailerActive() => gs_s.GetTrailerActive();

    public void ClearTrail() => gs_s.ClearTrail();

    public void UpdateNightGlow()
    {
        if (_tunit == null)
            return;
        // Without a terrain the unit counts as not in the dark, so the glow goes out.
        bool isDark = Scene_Game.Get()?.terrain is { interior: false } && !GameTime.Get().Cached_NowLocal.IsDaylightTime();
        ShowLightGlow(isDark && TUnitClothesContainsTag(_tunit, ResourceTag.NIGHT_GLOW));
    }

    /// <summary>A record without clothes gives the last answer again.</summary>
    public bool TUnitClothesContainsTag(TUnit? tunit, ResourceTag tag)
    {
        if (tunit?.clothes is not { } clothes)
            return tunit != null && _showNightGlow;

        // The answer is kept in the field, because a later record may come without clothes.
        _showNightGlow = Has(clothes.pet) || Has(clothes.head) || Has(clothes.hair);
        foreach (var slot in GlowSlots)
            _showNightGlow |= Has(slot.Get(clothes));
        return _showNightGlow;

        bool Has(TItem? item) => item.GetData()?.ContainsTag(tag) == true;
    }

    public List<TItem> GetEquippedSetItems(long setID) =>
    [
        .. SetSlots.Select(slot => slot.Get(_tunit?.clothes)).OfType<TItem>()
            .Where(item => ResourceManager.Get().GetItemSetsbyItemDataID(item.data_id)?.Exists(set => set.id == setID) == true),
    ];

    /// <summary>
    /// The highest key of the effects is the number of pieces that makes the set whole: keys 2, 4
    /// and 6 ask for 6 worn pieces. The floor of 1 keeps a key of 0 from passing with nothing worn.
    /// </summary>
    public bool IsEquippedFullSet(ResourceItemSet? itemSet) =>
        itemSet is { effects.Count: > 0 } && GetEquippedSetItems(itemSet.id).Count >= Math.Max(1, itemSet.effects.Keys.Max());

    /// <summary>Plays the effect of the cape of a whole set, if that is meant for this moment.</summary>
    public void PlayRaidItemsetEffect(ResourceTag playPointTag)
    {
        if (!isEquippedFullRaidItems || (_tunit?.clothes?.equip_slot?.cape).GetData() is not { } cape
            || cape.ContainsTag(ResourceTag.USE_PREFAB) || !cape.ContainsTag(playPointTag)
            || cape.prefab.Get() is not { } template)
        {
            return;
        }

        var effect = TemplatePool.Shared.Take(template);
        var animator = effect.GetInChildren<Animator>();
        // An animator with an attack parameter plays over the middle of the body and is fired by
        // hand; other effects stand at the front bounds.
        bool strikes = animator?.HasParameter(UnitKeys.Attack) == true;
        effect.Position2D = strikes ? gs_bounds.Center : gs_frontBounds.Center;
        if (strikes)
            animator!.Fire(UnitKeys.Attack);
        if (animator?.HasParameter(UnitKeys.Direction) == true)
        {
            animator.Set(UnitKeys.Direction, UnitKeys.DirectionOf(gs_direction));
            // Mirrored when the unit faces right.
            effect.LocalScale = new Vector2(gs_direction.X > 0 ? -1 : 1, 1);
        }

        // The effect goes back to the pool after its first clip named "Attack", or after its whole
        // animation when there is none.
        var strike = EffectLength.ClipsOf(effect).FirstOrDefault(clip => clip.Name.Contains("Attack", StringComparison.Ordinal));
        TemplatePool.Shared.ReturnAfter(effect, strike?.Length ?? EffectLength.OfAnimation(effect));
    }
}
