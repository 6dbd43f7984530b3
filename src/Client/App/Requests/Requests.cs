using ProtoBuf;

namespace Orvane;

/// <summary>The one way to send a request and get its reply. Messages that nobody waits for go by <c>SendPacket</c>.</summary>
public static class Requests
{
    static List<PendingRequest> Pending => Stage.Local<List<PendingRequest>>();

    static LostReplies Lost => Stage.Local<LostReplies>();

    /// <summary>
    /// Sends the request on its connection, under the loading overlay. A refusal or a time-out is shown as a centre label.
    /// No callback runs once the owner, or the screen that it is part of, has gone. While a component waits, asking the very
    /// same again sends nothing, and asking for something else of the same class drops the earlier callbacks. The player model
    /// and the shell get every reply.
    /// <para>
    /// If the connection is lost during play, an <see cref="IRepeatable"/> is sent again when it is back. What came of any other
    /// is not known, so the windows close, and nothing is paid twice. If only the chat is away, they stay and the player is told.
    /// The same holds for a request whose time had run out, if the server was not heard between that and the loss.
    /// </para>
    /// </summary>
    /// <param name="request">Another thread encodes it, so leave it alone afterwards.</param>
    /// <param name="onReply">
    /// Gets the reply if its status is a success, or if it has none. That of an <see cref="IRepeatable"/> may come after
    /// <paramref name="onFailed"/> has run.
    /// </param>
    /// <param name="onFailed">Runs after a refusal, a time-out, or when the connection is down; never inside this call.</param>
    /// <param name="apply">
    /// What a success changes in the player's model. It runs once and before <paramref name="onReply"/>, also when the reply comes
    /// after its time-out, or when the owner has gone.
    /// </param>
    public static void Ask<TReply>(
        this IDestroyable owner, IRequest<TReply> request, Action<TReply>? onReply = null, AskOptions options = AskOptions.None,
        Action? onFailed = null, Action<TReply>? apply = null) where TReply : class, IExtensible
    {
        if (Find(owner, request.GetType()) is { } earlier)
        {
            bool wantsLatest = owner is Component && !options.HasFlag(AskOptions.EveryReply);
            bool isRepeated = (wantsLatest || options.HasFlag(AskOptions.Once)) && earlier.IsSameAs(request);
            if (isRepeated || options.HasFlag(AskOptions.OneAtATime))
                return;
            earlier.IsReplaced = wantsLatest;
        }

        Client connection = request is IChatRequest<TReply> ? ChatClient.Get() : WorldClient.Get();
        var pending = new PendingRequest(owner, request, options);
        Pending.Add(pending);
        var player = MyPlayer.Get();
        connection.SendRequest(request, Finish, pending.Overlay, FinishLate);

        void Finish(DeserializedPacket? packet, bool isConnectionLost)
        {
            Pending.Remove(pending);
            var reply = packet?.Get<TReply>();
            if (reply == null && packet != null)
                Log.Error($"{request.GetType().Name} was answered with a {packet.type} that is not its reply, or is damaged.");

            if (reply == null && isConnectionLost && WillReturn())
            {
                CountAsLost();
                if (request is IRepeatable)
                    return;
            }

            // A lost connection has an alert of its own.
            if (reply == null && !isConnectionLost)
                pending.ShowTimeOut();
            bool isAccepted = reply != null && pending.Accepts(reply);
            Apply(reply);
            if (!pending.IsAwaited)
                return;
            if (isAccepted)
                onReply?.Invoke(reply!);
            else
                onFailed?.Invoke();
        }

        void FinishLate(DeserializedPacket? packet)
        {
            var reply = packet?.Get<TReply>();
            if (packet == null && WillReturn())
                CountAsLost();
            Apply(reply);

            // A list is filled as if it had come in time.
            if (reply != null && request is IRepeatable && IsStillWanted() && pending.Accepts(reply))
                onReply?.Invoke(reply);
        }

        void CountAsLost()
        {
            if (request is IRepeatable)
            {
                Lost.Repeats.Add((connection, AskAgain));
            }
            else if (pending.KeepsPlayer && connection is ChatClient && WorldClient.Get().Connected)
            {
                ChatClient.RequireLogin();
            }
            else if (pending.KeepsPlayer)
            {
                Lost.HasDeed = true;
                Shell.CloseWindows();
            }
        }

        bool WillReturn() => player != null && player == MyPlayer.Get() && Scene_Game.Get() != null;

        bool IsStillWanted() => pending.IsAwaited && Find(owner, request.GetType()) == null;

        void AskAgain()
        {
            if (IsStillWanted())
                Ask(owner, request, onReply, options, onFailed, apply);
        }

        // Another character may play by now.
        void Apply(TReply? reply)
        {
            bool isSuccess = reply != null && (reply is not IHasStatus { status: var status } || StatusCode.IsSuccess(status));
            if (apply != null && isSuccess && player == MyPlayer.Get())
                Guarded.Run(() => apply(reply!), $"Taking the reply to {request.GetType().Name} into the model failed");
        }
    }

    /// <summary>Whether the owner waits for the reply to a request of that class.</summary>
    public static bool IsAsking<TRequest>(this IDestroyable owner) => Find(owner, typeof(TRequest)) != null;

    /// <summary>The player is back after a lost connection.</summary>
    /// <returns>Whether they have done something without learning what came of it.</returns>
    internal static bool ResumeAfterReturn()
    {
        bool hasDeed = Lost.HasDeed;
        Lost.HasDeed = false;
        Repeat(WorldClient.Get());
        return hasDeed;
    }

    /// <summary>The connection is back, and so is the login on it. What was only asked there is asked again.</summary>
    internal static void Repeat(Client connection)
    {
        var due = Lost.Repeats.FindAll(lost => lost.Connection == connection);
        Lost.Repeats.RemoveAll(due.Contains);

        // The latest first: a screen may have asked for something else since a time-out.
        due.Reverse();
        due.ForEach(static lost => lost.AskAgain());
    }

    /// <summary>The session is over, and with it what it left unanswered.</summary>
    internal static void ForgetLost()
    {
        Lost.Repeats.Clear();
        Lost.HasDeed = false;
    }

    /// <summary>The requests that keep the player waiting under an overlay.</summary>
    internal static IEnumerable<IExtensible> Blocking() =>
        Pending.Where(pending => pending.Overlay != null).Select(pending => pending.Request);

    static PendingRequest? Find(IDestroyable owner, Type requestClass) =>
        Pending.FindLast(pending => pending.Owner == owner && pending.Request.GetType() == requestClass && pending.IsAwaited);

    sealed class LostReplies
    {
        public List<(Client Connection, Action AskAgain)> Repeats { get; } = [];

        public bool HasDeed { get; set; }
    }
}
