using ProtoBuf;

namespace Orvane;

/// <summary>What screens and panels have in common: they hear events, and ask the server in their own name.</summary>
public abstract class ScreenPart : Component, EventListener
{
    /// <summary>Runs the methods marked with <see cref="OnEventAttribute"/> and <see cref="OnPacketAttribute"/>.</summary>
    public virtual void HandleEvent(GameEvent e) => EventRoutes.Deliver(this, e);

    /// <inheritdoc cref="Requests.Ask"/>
    protected void Ask<TReply>(
        IRequest<TReply> request, Action<TReply>? onReply = null, AskOptions options = AskOptions.None, Action? onFailed = null)
        where TReply : class, IExtensible => Requests.Ask(this, request, onReply, options, onFailed);
}
