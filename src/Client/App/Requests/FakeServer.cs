using ProtoBuf;

namespace Orvane;

/// <summary>
/// Takes the place of both servers for samples and screen tests: the connections count as open, and a request gets the answer
/// that was set up for its class, with the next frame. One without an answer waits for <see cref="Reply"/> or its time-out.
/// </summary>
public sealed class FakeServer
{
    readonly Dictionary<Type, Func<IExtensible, IExtensible>> answers = [];
    readonly List<IExtensible> received = [];
    readonly List<(Client Connection, long ID, IExtensible Request)> waiting = [];

    FakeServer()
    {
        WorldClient.Get().Diversion = Receive;
        ChatClient.Get().Diversion = Receive;
        new SceneObject(nameof(FakeServer)).Add(new ConnectionPump());
    }

    /// <summary>The requests that wait for a reply, the oldest first.</summary>
    public IEnumerable<IExtensible> Unanswered => waiting.Select(entry => entry.Request);

    /// <summary>From the first call on, the stage's connections lead here.</summary>
    public static FakeServer Get() => Stage.Local(static () => new FakeServer());

    /// <summary>Answers every request of a class, as in <c>Answer((GetMailbox _) => new GetMailbox.Result())</c>.</summary>
    public void Answer<TRequest, TReply>(Func<TRequest, TReply> answer)
        where TRequest : IRequest<TReply> where TReply : class, IExtensible =>
        answers[typeof(TRequest)] = request => answer((TRequest)request);

    /// <summary>Answers the oldest waiting request that has this kind of reply.</summary>
    public void Reply<TReply>(TReply reply) where TReply : class, IExtensible
    {
        int index = waiting.FindIndex(entry => entry.Request is IRequest<TReply>);
        if (index < 0)
            throw new InvalidOperationException($"No request waits for a {typeof(TReply).FullName}.");
        waiting[index].Connection.AddDeserializeHandlePacket(Packet.Of(reply, waiting[index].ID));
        waiting.RemoveAt(index);
    }

    /// <summary>All that the client has sent of a class, the oldest first.</summary>
    public List<T> Received<T>() => [.. received.OfType<T>()];

    void Receive(Client connection, long id, IExtensible sent)
    {
        var record = WireCodec.Clone(sent);
        received.Add(record);
        if (answers.TryGetValue(record.GetType(), out var answer))
            connection.AddDeserializeHandlePacket(Packet.Of(answer(record), id));
        else if (id != 0)
            waiting.Add((connection, id, record));
    }

    /// <summary>A sample has no scene to do this.</summary>
    sealed class ConnectionPump : Component
    {
        protected override void OnLateFrame()
        {
            if (Shell.scene is { Enabled: true })
                return;
            WorldClient.Get().Pump();
            ChatClient.Get().Pump();
        }
    }
}
