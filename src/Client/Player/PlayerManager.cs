using ProtoBuf;

namespace Orvane;

/// <summary>One feature's share of the player model, which is made with it and goes with it.</summary>
public abstract class PlayerManager(MyPlayer owner)
{
    protected MyPlayer Owner => owner;

    /// <inheritdoc cref="Requests.Ask"/>
    protected void Ask<TReply>(
        IRequest<TReply> request, Action<TReply>? onReply = null, AskOptions options = AskOptions.None, Action? onFailed = null,
        Action<TReply>? apply = null)
        where TReply : class, IExtensible => Requests.Ask(owner, request, onReply, options, onFailed, apply);
}
