/*
 * Checks how EventRoutes finds the methods marked with OnEvent or OnPacket on a listener and calls
 * them with fitting arguments. The nested classes are the listeners: Base and Derived for order
 * and failures, Taker for arguments, Counter for allocations. Each notes its calls, and the tests
 * hand it events through Deliver, wrapping packets with Bringing.
 */
namespace Orvane.Tests;

public class EventRoutesTests : StageTest
{
    [Fact]
    public void MarkedMethodsGetWhatTheyAskForBaseFirstAndDespiteFailures()
    {
        var listener = new Derived();

        EventRoutes.Deliver(listener, GameEvent.Get(GameEventType.ITEM_USED, "potion"));
        EventRoutes.Deliver(listener, Bringing(Packet.Of(new Toast { text = "hello" }, 7)));
        // This packet has a type but no Toast, so only NoteAny, which asks for no content, is
        // called.
        EventRoutes.Deliver(listener, Bringing(new Packet { type = Packet.Type.Toast }));

        Assert.Equal(["base", "potion", "hello 7", "any", "any"], listener.Received);
        Assert.Contains("Derived.Fail", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void AMethodRunsOnceForAllKindsThatAreMergedIntoAnEvent()
    {
        var listener = new Derived();
        GameEventType[] merged = [GameEventType.BUFF_ADDED, GameEventType.BUFF_REMOVED, GameEventType.ITEM_USED];

        // The event's own type is marked on no method here; the sub types do the matching. Note
        // listens to both BUFF_ADDED and ITEM_USED, yet runs once per event.
        EventRoutes.Deliver(listener, GameEvent.Get(GameEventType.MY_PLAYER_UPDATED, subTypes: merged[..2]));
        Assert.Equal(["base"], listener.Received);

        EventRoutes.Deliver(listener, GameEvent.Get(GameEventType.MY_PLAYER_UPDATED, "potion", subTypes: merged));
        Assert.Equal(["base", "base", "potion"], listener.Received);
        TakeErrors();
    }

    [Fact]
    public void AMethodOfOneEventTakesItsArguments_AndWhatDoesNotFitIsLoggedOnce()
    {
        var listener = new Taker();
        // An int fits a long, and null fits a string. Text or null for the id, and a number for
        // the name, do not fit: six misfits over two rounds, but one log entry.
        object?[][] brought = [[7L, "seven"], [7, null], ["seven"], [null], [8L, 8]];

        foreach (object?[] arguments in brought.Concat(brought))
            EventRoutes.Deliver(listener, GameEvent.Get(GameEventType.TUTORIAL_END, arguments[0], arguments.ElementAtOrDefault(1)));

        Assert.Equal(["7 seven", "7 ", "7 seven", "7 "], listener.Received);
        Assert.Contains("Taker.Take", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void DeliveryMakesNoGarbage()
    {
        var listener = new Counter();
        var packet = Bringing(Packet.Of(new Toast()));
        var e = GameEvent.Get(GameEventType.TUTORIAL_END, 1L, true);
        Stage.Each(FramePhase.Late, () => EventRoutes.Deliver(listener, packet));
        Stage.Each(FramePhase.Late, () => EventRoutes.Deliver(listener, e));

        // Each frame adds 1 for the packet and 1 for the event, so 80 means 40 frames. GarbageOf
        // stands first because the frames must run before Count is read.
        Assert.Equal((0, 80), (GarbageOf(20), listener.Count));
    }

    /// <summary>
    /// Of has to accept the marked methods of each type without throwing, so an unusable signature
    /// shows up here and not in play. Open generic types are left out, since their methods cannot
    /// be called without type arguments.
    /// </summary>
    [Fact]
    public void EveryMarkedMethodOfTheClientCanBeCalled() =>
        Assert.All(typeof(Game).Assembly.GetTypes().Where(type => !type.ContainsGenericParameters), type => EventRoutes.Of(type));

    static GameEvent Bringing(Packet packet) =>
        GameEvent.Get(GameEventType.SOCKET_GOT_PACKET, DeserializedPacketMapper.Decode(packet));

    class Base
    {
        public List<string> Received { get; } = [];

        [OnEvent(GameEventType.ITEM_USED, GameEventType.BUFF_ADDED)]
        void Note() => Received.Add("base");
    }

    sealed class Derived : Base
    {
        [OnEvent(GameEventType.ITEM_USED)]
        static void Fail() => throw new InvalidOperationException();

        [OnEvent(GameEventType.ITEM_USED)]
        void NoteItem(GameEvent e) => Received.Add($"{e.args[0]}");

        /// <summary>
        /// The parameter type tells which packet is meant, as the attribute names none.
        /// </summary>
        [OnPacket]
        void NoteToast(Toast toast, DeserializedPacket packet) => Received.Add($"{toast.text} {packet.p.id}");

        [OnPacket(Packet.Type.Toast)]
        void NoteAny() => Received.Add("any");
    }

    sealed class Counter
    {
        public int Count { get; private set; }

        [OnPacket]
        void Add(Toast toast) => Count++;

        [OnEvent(GameEventType.TUTORIAL_END)]
        void Add(long amount, bool isMeant) => Count += (int)amount;
    }

    sealed class Taker
    {
        public List<string> Received { get; } = [];

        [OnEvent(GameEventType.TUTORIAL_END)]
        void Take(long id, string? name) => Received.Add($"{id} {name}");
    }
}
