namespace Orvane;

/// <summary>A dialog that lists what the workshop has made. It celebrates once, however often it is redrawn.</summary>
public abstract class WorkshopResult : UIPopup
{
    const int EffectFrames = 500;

    public readonly SceneObject objItems = null!;

    UIEffect? _eff;

    protected abstract void Celebrate();

    protected void PlayEffect(string name) =>
        _eff = Shell.scene.Exists() ? UIEffectManager.Get().PlayEffectOnUI(name, objItems, framesTotal: EffectFrames) : null;

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        Celebrate();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        UIEffectManager.Existing?.DestroyEffect(_eff);
    }
}
