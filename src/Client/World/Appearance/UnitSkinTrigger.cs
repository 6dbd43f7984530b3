namespace Orvane;

/// <summary>Hands the events of an animator that lies elsewhere in a template on to its skin.</summary>
[Unused]
public sealed class UnitSkinTrigger : Component, IAnimationListener
{
    public UnitSkin? skin;

    public void OnAttack() => skin?.OnAttack();

    void IAnimationListener.OnAnimationEvent(string name, string argument)
    {
        if (name == nameof(OnAttack))
            OnAttack();
    }
}
