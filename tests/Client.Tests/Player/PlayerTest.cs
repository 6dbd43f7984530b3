namespace Orvane.Tests;

/// <summary>A player model without screens or server, and a diary of what it publishes.</summary>
public abstract class PlayerTest : StoreTest, EventListener
{
    protected const int Bag = ItemIDs.GAME_BAG;

    protected PlayerTest()
    {
        LoadTables();
        Shell.AddListener(this);
        SetTime(1000);
    }

    protected static MyPlayer Me => MyPlayer.Get()!;

    List<string> Received { get; } = [];

    public void HandleEvent(GameEvent e) => Received.Add(string.Join(' ', [e.type, .. e.args.Where(arg => arg is int or long)]));

    protected static void SetTime(double seconds) => GameTime.Get().SetServerTime(Time.Real, seconds);

    /// <summary>Hands the client a record as if the world server had sent it.</summary>
    protected static void Receive(ProtoBuf.IExtensible record)
    {
        WorldClient.Get().AddDeserializeHandlePacket(Packet.Of(record));
        WorldClient.Get().Pump();
    }

    protected static TItem Item(long id, int dataID, int count = 1) => new() { id = id, data_id = dataID, count = count };

    /// <summary>A warrior of level 10 with a record that has every part.</summary>
    protected MyPlayer LogIn(Action<TPlayer>? edit = null, LoginResult? login = null)
    {
        login ??= new();
        login.player = new()
        {
            id = 1,
            @public = new() { level = 10, job = Job.WARRIOR, zodiacSignID = 2 },
            @private = new(),
            currency = new(),
            skills = new(),
            stats = new(),
            clothes = new() { equip_slot = new() },
            gameBag = new() { capacity = 20 },
            cabinetBag = new(),
            pets = new(),
            quick_slot = new() { quick = new() },
        };
        edit?.Invoke(login.player);
        Shell.MyPlayer = new(login);
        Received.Clear();
        return Me;
    }

    /// <summary>All that was published since the last call, each event with its numbers.</summary>
    protected void Expect(params string[] events)
    {
        Assert.Equal(events, Received);
        Received.Clear();
    }
}
