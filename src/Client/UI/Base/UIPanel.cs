using ProtoBuf;

namespace Orvane;

/// <summary>
/// A component that listens to the shell and both connections for as long as it exists, and draws when it is first shown.
/// </summary>
public abstract class UIPanel : Component, EventListener
{
    public virtual void Refresh() { }

    /// <summary>Runs the methods marked with <see cref="OnEventAttribute"/> and <see cref="OnPacketAttribute"/>.</summary>
    public virtual void HandleEvent(GameEvent e) => EventRoutes.Deliver(this, e);

    /// <inheritdoc cref="Requests.Ask"/>
    protected void Ask<TReply>(
        IRequest<TReply> request, Action<TReply>? onReply = null, AskOptions options = AskOptions.None, Action? onFailed = null)
        where TReply : class, IExtensible => Requests.Ask(this, request, onReply, options, onFailed);

    protected override void OnCreated() => Publishers.Join(this);

    protected override void OnFirstActivate() => Refresh();

    protected override void OnDestroyed() => Publishers.Leave(this);
}
