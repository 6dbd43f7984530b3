namespace Orvane;

/// <summary>
/// A component that listens to the shell and both connections for as long as it exists, and draws when it is first shown.
/// </summary>
public abstract class UIPanel : ScreenPart
{
    public virtual void Refresh() { }

    protected override void OnCreated() => Publishers.Join(this);

    protected override void OnFirstActivate() => Refresh();

    protected override void OnDestroyed() => Publishers.Leave(this);
}
