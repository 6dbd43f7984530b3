using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Orvane;

/// <summary>
/// Hands an event to the marked methods of its listener, so that each file of a large class brings its own handlers and nobody
/// keeps a list. Those of a base class run first; one that fails is logged and stops no other.
/// </summary>
public sealed class EventRoutes
{
    const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic
        | BindingFlags.DeclaredOnly;

    static readonly ConcurrentDictionary<Type, EventRoutes> ByClass = new();

    readonly Dictionary<GameEventType, List<Handler>> events = [];
    readonly List<(GameEventType[] Types, Handler Handler)> eventsInOrder = [];
    readonly Dictionary<Packet.Type, List<Handler>> packets = [];

    EventRoutes(Type listener) => Gather(listener);

    internal IEnumerable<Packet.Type> PacketTypes => packets.Keys.Order();

    /// <summary>The whole of a listener's <c>HandleEvent</c>.</summary>
    public static void Deliver(object listener, GameEvent e)
    {
        var routes = Of(listener.GetType());
        if (e.subTypes.Count > 0)
            routes.RunMerged(listener, e);
        else
            Run(routes.events.GetValueOrDefault(e.type), listener, e);
        if (e.Packet is { } packet)
            Run(routes.packets.GetValueOrDefault(packet.type), listener, e);
    }

    /// <exception cref="InvalidOperationException">A marked method takes something that its event does not bring.</exception>
    internal static EventRoutes Of(Type listener) => ByClass.GetOrAdd(listener, static type => new EventRoutes(type));

    static void Run(List<Handler>? handlers, object listener, GameEvent e)
    {
        for (int i = 0; i < handlers?.Count; i++)
            handlers[i].Run(listener, e);
    }

    /// <summary>A method that waits for several of the kinds that were merged into the event runs once.</summary>
    void RunMerged(object listener, GameEvent e)
    {
        foreach (var (types, handler) in eventsInOrder)
        {
            if (e.IsAnyOf(types))
                handler.Run(listener, e);
        }
    }

    void Gather(Type? level)
    {
        if (level == null || level == typeof(Component) || level == typeof(object))
            return;
        Gather(level.BaseType);
        foreach (var method in level.GetMethods(Declared))
        {
            if (method.GetCustomAttribute<OnEventAttribute>(inherit: false) is { } onEvent)
            {
                var follower = new Handler(method, isOfOneEvent: onEvent.Types is [_]);
                Add(events, onEvent.Types, follower);
                eventsInOrder.Add((onEvent.Types, follower));
            }
            if (method.GetCustomAttribute<OnPacketAttribute>(inherit: false) is not { } onPacket)
                continue;
            var handler = new Handler(method, isOfOneEvent: false);
            var types = onPacket.Types is [] && handler.Record is { } record ? [MessageCatalogue.TypeOf(record)] : onPacket.Types;
            Add(packets, types, handler);
        }
    }

    static void Add<T>(Dictionary<T, List<Handler>> table, T[] keys, Handler handler) where T : notnull
    {
        if (keys is [])
            throw new InvalidOperationException($"{handler} does not say what it handles.");
        foreach (var key in keys)
            table.ComputeIfAbsent(key, static _ => []).Add(handler);
    }

    /// <param name="isOfOneEvent">Its parameters are the event's arguments, in their order.</param>
    sealed class Handler(MethodInfo method, bool isOfOneEvent)
    {
        readonly MethodInvoker invoker = MethodInvoker.Create(method);
        readonly Source[] sources =
            [.. method.GetParameters().Select(taken => SourceOf(method, taken, isOfOneEvent))];

        /// <summary>Whether the event has what the parameter takes, and that.</summary>
        delegate bool Source(GameEvent e, out object? value);

        public Type? Record => method.GetParameters().Select(taken => taken.ParameterType).FirstOrDefault(IsRecord);

        public void Run(object listener, GameEvent e)
        {
            try
            {
                var values = new Values();
                for (int i = 0; i < sources.Length; i++)
                {
                    if (!sources[i](e, out values[i]))
                    {
                        Complain(e);
                        return;
                    }
                }
                invoker.Invoke(listener, values[..sources.Length]);
            }
            catch (Exception error)
            {
                Log.Once(LogLevel.Error, $"{this} failed: {error}");
            }
        }

        public override string ToString() => $"{method.DeclaringType!.Name}.{method.Name}";

        void Complain(GameEvent e)
        {
            if (e.Packet != null)
                Log.Once(LogLevel.Warning, $"{this} got a packet without its record.");
            else
                Log.Once(LogLevel.Error, $"{this} cannot take what {e.type} brings.");
        }

        static bool IsRecord(Type type) => type.IsAssignableTo(typeof(ProtoBuf.IExtensible));

        static Source SourceOf(MethodInfo method, ParameterInfo taken, bool isOfOneEvent)
        {
            var type = taken.ParameterType;
            return type == typeof(GameEvent) ? Whole
                : isOfOneEvent && taken.Position < GameEvent.MostArguments ? new Argument(taken).TryTake
                : type == typeof(DeserializedPacket) ? Packet
                : IsRecord(type) ? typeof(Handler).GetMethod(nameof(RecordOf), Declared)!.MakeGenericMethod(type).CreateDelegate<Source>()
                : throw new InvalidOperationException($"{method.DeclaringType!.Name}.{method.Name} cannot be given a {type.Name}.");
        }

        static bool Whole(GameEvent e, out object? value) => (value = e) != null;

        static bool Packet(GameEvent e, out object? value) => (value = e.Packet) != null;

        static bool RecordOf<T>(GameEvent e, out object? value) where T : class, ProtoBuf.IExtensible =>
            (value = e.Packet?.Get<T>()) != null;
    }

    /// <summary>The place among an event's arguments that a parameter has among its method's, and what fits there.</summary>
    sealed class Argument(ParameterInfo taken)
    {
        readonly int place = taken.Position;
        readonly bool mayBeNull = !taken.ParameterType.IsValueType || Nullable.GetUnderlyingType(taken.ParameterType) != null;
        readonly Type type = Nullable.GetUnderlyingType(taken.ParameterType) ?? taken.ParameterType;

        /// <summary>As in any call, a whole number may go where a longer one is taken.</summary>
        public bool TryTake(GameEvent e, out object? value)
        {
            value = e.args[place];
            return value == null ? mayBeNull : type.IsInstanceOfType(value) || (value is int && type == typeof(long));
        }
    }

    [InlineArray(GameEvent.MostArguments)]
    struct Values
    {
        object? first;
    }
}
