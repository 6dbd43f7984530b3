using ProtoBuf;

namespace Orvane;

/// <summary>
/// A panel that listens to the shell's events for as long as it exists, hidden or not, and redraws whenever it is shown.
/// </summary>
public abstract class EventBehaviour : Component, EventListener
{
    public virtual void Refresh() { }

    /// <summary>Runs the methods marked with <see cref="OnEventAttribute"/>.</summary>
    public virtual void HandleEvent(GameEvent e) => EventRoutes.Deliver(this, e);

    /// <inheritdoc cref="Requests.Ask"/>
    protected void Ask<TReply>(
        IRequest<TReply> request, Action<TReply>? onReply = null, AskOptions options = AskOptions.None, Action? onFailed = null)
        where TReply : class, IExtensible => Requests.Ask(this, request, onReply, options, onFailed);

    protected override void OnCreated() => Shell.AddListener(this);

    protected override void OnActivate() => Refresh();

    protected override void OnFirstActivate() => Refresh();

    protected override void OnDestroyed() => Shell.RemoveListener(this);
}
