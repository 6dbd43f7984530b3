using ProtoBuf;

namespace Orvane;

/// <summary>
/// What screens and panels have in common: they hear events, ask the server in their own name, and click when something in
/// them is pressed.
/// </summary>
public abstract class ScreenPart : Component, EventListener, IPressListener
{
    /// <summary>Runs the methods marked with <see cref="OnEventAttribute"/> and <see cref="OnPacketAttribute"/>.</summary>
    public virtual void HandleEvent(GameEvent e) => EventRoutes.Deliver(this, e);

    /// <inheritdoc cref="Requests.Ask"/>
    protected void Ask<TReply>(
        IRequest<TReply> request, Action<TReply>? onReply = null, AskOptions options = AskOptions.None, Action? onFailed = null,
        Action<TReply>? apply = null)
        where TReply : class, IExtensible => Requests.Ask(this, request, onReply, options, onFailed, apply);

    // What keys and the shell call too plays the click itself, and it sounds once.
    void IPressListener.OnPressing() => Shell.PlayClick();
}
