/*
 * Finds the methods of a listener's class that are marked with OnEvent or OnPacket and calls them
 * when an event comes. The first delivery to a class builds its tables by reflection, and later
 * ones reuse them, for the tables hold methods and no listener. Deliver runs the event handlers
 * first, then those for the packet that the event carries, if any. A wrongly declared handler
 * throws while the tables are built, whereas one that fails while running is only logged.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Orvane;

/// <summary>
/// Hands an event to the marked methods of its listener, so that each file of a large class brings its own handlers and nobody
/// keeps a list. Those of a base class run first; one that fails is logged and stops no other.
/// </summary>
public sealed class EventRoutes
{
    /// <summary>
    /// DeclaredOnly matters because Gather visits each base class itself; inherited methods would
    /// otherwise be entered again at each level.
    /// </summary>
    const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic
        | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Threads that race for the same class may each build the tables, but one result is kept. A
    /// build that throws stores nothing, so the next delivery throws again.
    /// </summary>
    static readonly ConcurrentDictionary<Type, EventRoutes> ByClass = new();

    readonly Dictionary<GameEventType, List<Handler>> events = [];
    /// <summary>
    /// The same handlers as in events, once per method instead of once per type, which is what lets
    /// a merged event run each just once.
    /// </summary>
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
        // A null list, which means that nobody handles this type, makes the comparison false and
        // the loop ends at once.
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
        // Going to the base before reading this level puts base handlers first in each list.
        Gather(level.BaseType);
        foreach (var method in level.GetMethods(Declared))
        {
            // An override needs no mark of its own: the base's entry already calls it, and marking
            // both would run it twice.
            if (method.GetCustomAttribute<OnEventAttribute>(inherit: false) is { } onEvent)
            {
                var follower = new Handler(method);
                Add(events, onEvent.Types, follower);
                eventsInOrder.Add((onEvent.Types, follower));
            }
            if (method.GetCustomAttribute<OnPacketAttribute>(inherit: false) is not { } onPacket)
                continue;
            var handler = new Handler(method);
            // A packet mark without types takes its type from the record parameter. With neither,
            // the empty array makes Add throw.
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

    sealed class Handler(MethodInfo method)
    {
        readonly MethodInvoker invoker = MethodInvoker.Create(method);
        /// <summary>
        /// Worked out once, so an unsupported parameter type shows at the build and not at some
        /// later event. Run passes two arguments at most.
        /// </summary>
        readonly Func<GameEvent, object?>[] arguments =
            [.. method.GetParameters().Select(taken => Source(method, taken.ParameterType))];

        public Type? Record => method.GetParameters().Select(taken => taken.ParameterType).FirstOrDefault(IsRecord);

        public void Run(object listener, GameEvent e)
        {
            try
            {
                if (arguments is [])
                    invoker.Invoke(listener);
                else if (arguments[0](e) is not { } first)
                    Log.Once(LogLevel.Warning, $"{this} got a packet without its record.");
                else if (arguments.Length == 1)
                    invoker.Invoke(listener, first);
                else if (arguments[1](e) is { } second)
                    invoker.Invoke(listener, first, second);
            }
            catch (Exception error)
            {
                Log.Once(LogLevel.Error, $"{this} failed: {error}");
            }
        }

        public override string ToString() => $"{method.DeclaringType!.Name}.{method.Name}";

        static bool IsRecord(Type type) => type.IsAssignableTo(typeof(ProtoBuf.IExtensible));

        /// <summary>
        /// Reflection closes RecordOf over the parameter's type once, and the delegate is then
        /// called directly for each event.
        /// </summary>
        static Func<GameEvent, object?> Source(MethodInfo method, Type type) =>
            type == typeof(GameEvent) ? static e => e
            : type == typeof(DeserializedPacket) ? static e => e.Packet
            : IsRecord(type) ? typeof(Handler).GetMethod(nameof(RecordOf), Declared)!.MakeGenericMethod(type)
                .CreateDelegate<Func<GameEvent, object?>>()
            : throw new InvalidOperationException($"{method.DeclaringType!.Name}.{method.Name} cannot be given a {type.Name}.");

        static object? RecordOf<T>(GameEvent e) where T : class, ProtoBuf.IExtensible => e.Packet?.Get<T>();
    }
}
