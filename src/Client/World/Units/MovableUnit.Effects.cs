namespace Orvane;

// What a unit shows beyond its body: effects, trail, glow, shadow and markers.
public partial class MovableUnit
{
    public bool isEquippedFullRaidItems;

    /// <summary>The item whose effect plays on the unit again and again.</summary>
    ResourceItem? _resUnitEffect;
    float _effectTimer;
    bool _useChildShadow;
    MiniMapItem? _miniMapItem;

    public bool HasBuff(long id) => GetBuff(id) != null;

    public TBuff? GetBuff(long id) => _tunit?.buff.Find(buff => buff.id == id);

    public TBuff? GetBuff(ResourceBuff? resbuff, bool checkGroup) => resbuff == null ? null
        : _tunit?.buff.Find(buff => buff.id == resbuff.id || (checkGroup && ResourceBuff.Get(buff.id)?.group == resbuff.group));

    public bool HasBuffByTag(ResourceTag tag) => _tunit is { buff.Count: > 0 } && GetBuffsByTag(tag) != null;

    /// <summary>None, not an empty list, when no buff has the tag.</summary>
    public List<TBuff>? GetBuffsByTag(ResourceTag tag) =>
        _tunit?.buff.FindAll(buff => ResourceBuff.Get(buff.id)?.ContainsTag(tag) == true) is [_, ..] found ? found : null;

    public void UpdateEffect(ItemEffect? effect) => gs_s.UpdateEffect(effect);

    public void EffectPlay() => gs_s.EffectPlay();

    public void SetEffectAnimatorActive(bool active) => gs_s.SetEffectAnimatorActive(active);

    public bool GetEffectAnimatorActive() => gs_s.GetEffectAnimatorActive();

    public void ClearTrail() => gs_s.ClearTrail();

    public void ShowLight(bool isShow) => gs_s.ShowLight(isShow);

    public void ShowLightGlow(bool isShow) => gs_s.ShowLightGlow(isShow);

    public void UpdateLightScale(bool forced) => gs_s.UpdateLightScale(forced);

    public void SetUseChildShadow(bool use) => _useChildShadow = use;

    public bool GetUseChildShadow() => _useChildShadow && GameSettingsWithPlayer.Get().unitShadow;

    public bool GetShadowVisible() => gs_s.GetShadowRenderer().GetVisible();

    public void UpdateShadowVisible(bool isVisible) => gs_s.GetShadowRenderer().UpdateVisible(isVisible);

    public void DoUpdateShadow(bool force) => gs_s.GetShadowRenderer().DoUpdate(force);

    public void RefreshUnitUI()
    {
        RefreshMiniMap(null);
        RefreshHP();
        RefreshAllNames();
    }

    // Not built yet: named effects.
    public SceneObject? PlayEffect(string name, bool isLoop, float endTime) => null;

    public void ClearEffect(string name) { }

    public void ClearEffectAll() { }

    // Not built yet: the effects of item sets.
    public void PlayRaidItemsetEffect(ResourceTag playPointTag) { }

    public bool IsEquippedFullSet(ResourceItemSet set) => false;

    // Not built yet: trails.
    public void RefreshTrail() { }

    public void StopTrail() { }

    // Not built yet: clothes that glow at night.
    public void UpdateNightGlow() { }

    // Not built yet: the quest marker over a person.
    public void RefreshNPCUnitIcon() { }

    // Not built yet: the minimap.
    public void RefreshMiniMap(TQuest? tQuest) { }

    void DestroyMiniMapItem()
    {
        _miniMapItem?.Destroy();
        _miniMapItem = null;
    }

    /// <summary>The shadow of a body that is a plain sheet; one with layers casts its own.</summary>
    void UpdateShadow()
    {
        bool isCast = _useSpriteAnimator && GetUseChildShadow();
        if (isCast != GetShadowVisible())
            UpdateShadowVisible(isCast);
        if (isCast)
            DoUpdateShadow(force: false);
    }

    void UpdateUnitEffect()
    {
        if (_resUnitEffect?.effect is not { } effect || (_effectTimer -= Time.Delta) >= 0)
            return;
        _effectTimer = effect.time;
        EffectPlay();
    }
}
