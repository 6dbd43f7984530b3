namespace Orvane;

/// <summary>A buff that is shown on a unit, with its effect at the middle of the body.</summary>
public sealed class UnitBuff(MovableUnit unit, ResourceBuff resBuff, int level)
{
    public readonly ResourceBuff resBuff = resBuff;

    /// <summary>As it was when the buff came.</summary>
    public readonly int level = level;

    readonly SceneObject? _effect =
        resBuff.prefab.Get() is { } effect ? unit.gs_s.Attach(effect, new(0, (unit.gs_resUnit?.height ?? 0) / 2f)) : null;

    public void Destroy() => TemplatePool.Shared.Return(_effect);
}
