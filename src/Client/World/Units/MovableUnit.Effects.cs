using System.Runtime.InteropServices;

namespace Orvane;

// What a unit shows beyond its body: effects, light and shadow. Also which buffs it has.
public partial class MovableUnit
{
    readonly Dictionary<string, SceneObject> _fxPrefabDict = [];
    readonly Dictionary<string, Routine> effectTimers = [];

    /// <summary>The item whose effect plays on the unit again and again.</summary>
    ResourceItem? _resUnitEffect;
    float _effectTimer;
    bool _useChildShadow;

    /// <summary>Where skills start and land.</summary>
    public Vector2 MidHeightPoint => gs_position + MidHeight;

    Vector2 MidHeight => new(0, gs_resUnit is { } body ? body.height / 2f + body.shotOffsetY : 0);

    public bool HasBuff(long id) => GetBuff(id) != null;

    public TBuff? GetBuff(long id) => _tunit?.buff.FindBy(id, static buff => buff.id);

    public TBuff? GetBuff(ResourceBuff? resbuff, bool checkGroup) =>
        resbuff == null ? null
        : checkGroup && resbuff.group != 0 ? FindBuff(resbuff, static (worn, wanted) => worn.group == wanted.group)
        : GetBuff(resbuff.id);

    public bool HasBuffByTag(ResourceTag tag) => FindBuff(tag, static (worn, tag) => worn.ContainsTag(tag)) != null;

    /// <summary>None, not an empty list, when no buff has the tag.</summary>
    public List<TBuff>? GetBuffsByTag(ResourceTag tag) =>
        _tunit?.buff.FindAll(buff => ResourceBuff.Get(buff.id)?.ContainsTag(tag) == true) is [_, ..] found ? found : null;

    public void UpdateEffect(ItemEffect? effect) => gs_s.UpdateEffect(effect);

    public void EffectPlay() => gs_s.EffectPlay();

    public void SetEffectAnimatorActive(bool active) => gs_s.SetEffectAnimatorActive(active);

    public bool GetEffectAnimatorActive() => gs_s.GetEffectAnimatorActive();

    public AnimatedSprite GetEffectAnimator() => gs_s.GetEffectAnimator();

    public void ShowLight(bool isShow) => gs_s.ShowLight(isShow);

    public void ShowLightGlow(bool isShow) => gs_s.ShowLightGlow(isShow);

    public void UpdateLightScale(bool forced) => gs_s.UpdateLightScale(forced);

    public void SetUseChildShadow(bool use) => _useChildShadow = use;

    public bool GetUseChildShadow() => _useChildShadow && GameSettingsWithPlayer.Get().unitShadow;

    public bool GetShadowVisible() => gs_s.GetShadowRenderer().GetVisible();

    public void UpdateShadowVisible(bool isVisible) => gs_s.GetShadowRenderer().UpdateVisible(isVisible);

    public void DoUpdateShadow(bool force) => gs_s.GetShadowRenderer().DoUpdate(force);

    public void CarryAtMidHeight(SceneObject effect)
    {
        effect.SetParent(Object);
        effect.LocalPosition = MidHeight.WithZ();
    }

    /// <summary>Plays an effect at the unit's feet, in place of one of the same name.</summary>
    /// <param name="isLoop">It stays until it is cleared.</param>
    /// <param name="endTime">The least seconds that it plays otherwise.</param>
    public SceneObject? PlayEffect(string name, bool isLoop, float endTime)
    {
        ClearEffect(name);
        if (GameUtility.GetEffectPrefab(name) is not { } template)
            return null;

        var effect = TemplatePool.Shared.Take(template, Object);
        _fxPrefabDict[name] = effect;
        effect.Name = name;
        if (!isLoop)
        {
            float seconds = Math.Max(endTime, Math.Max(EffectLength.OfParticles(effect), EffectLength.OfAnimation(effect))) + 1;
            effectTimers[name] = Object.Stage.Routines.Start(Routine.Delayed(seconds, () => ClearEffect(name)));
        }

        return effect;
    }

    public void ClearEffect(string name)
    {
        if (effectTimers.Remove(name, out var timer))
            timer.Stop();
        if (_fxPrefabDict.Remove(name, out var effect))
            TemplatePool.Shared.Return(effect);
    }

    public void ClearEffectAll()
    {
        foreach (string name in _fxPrefabDict.Keys)
            ClearEffect(name);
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
        if (_resUnitEffect?.effect is not { } effect)
            return;
        _effectTimer -= Time.Delta;
        if (_effectTimer >= 0)
            return;
        _effectTimer = effect.time;
        EffectPlay();
    }

    // What is wanted is handed through, so that a look-up in every frame captures nothing.
    TBuff? FindBuff<T>(T wanted, Func<ResourceBuff, T, bool> matches)
    {
        foreach (var buff in CollectionsMarshal.AsSpan(_tunit?.buff))
        {
            if (ResourceBuff.Get(buff.id) is { } worn && matches(worn, wanted))
                return buff;
        }
        return null;
    }
}
