namespace Orvane;

/// <summary>
/// A panel that listens to the shell's events for as long as it exists, hidden or not, and redraws whenever it is shown.
/// </summary>
public abstract class EventBehaviour : ScreenPart
{
    public virtual void Refresh() { }

    protected override void OnCreated() => Shell.AddListener(this);

    protected override void OnActivate() => Refresh();

    protected override void OnFirstActivate() => Refresh();

    protected override void OnDestroyed() => Shell.RemoveListener(this);
}
