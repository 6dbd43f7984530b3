using ProtoBuf;

namespace Orvane.Tests;

/// <summary>A journey of Ann's in the world, in which the server may also say things of the test's own making.</summary>
public abstract partial class FieldJourney : Journey
{
    protected FieldJourney(
        bool hasMonsters = false, bool isSaved = false, bool hasBots = false, bool hasEvents = false, bool hasTutorials = false)
        : base(hasMonsters, isSaved, hasBots, hasEvents, hasTutorials) => Server.Received += Received.Add;

    /// <summary>All that the server has been sent.</summary>
    protected List<IExtensible> Received { get; } = [];

    protected static Scene_Game Scene => Scene_Game.Get()!;

    protected static MyPlayerUnit Ann => MyPlayerUnit.Get()!;

    protected static Room Room => Room.Get()!;

    /// <summary>Ann's character, as her client knows it.</summary>
    protected static MyPlayer Me => MyPlayer.Get()!;

    protected static long Gold => Me.GetCurrency(Formats.Currency.GOLD);

    /// <summary>Her name stands in the status frame anyway, so the plate is its second showing.</summary>
    protected bool SeesOwnNamePlate => Texts.Count(text => text == "Ann") == 2;

    protected override void EndProgram()
    {
        base.EndProgram();
        Server.Received += Received.Add;
    }

    /// <summary>Sends them to Ann all at once, and plays the frame in which they arrive.</summary>
    protected void Push(params IExtensible[] records)
    {
        Array.ForEach(records, record => Server.Push("Ann", record));
        Lockstep.Settle(Server);
        Frame();
    }

    /// <summary>Sets the scene with a tester's command of Ann's, such as "//veteran", and plays until she has heard.</summary>
    protected void Command(string line)
    {
        Server.Command("Ann", line);
        Push();
    }

    /// <summary>A player of whom only Ann's client knows, a few steps from her.</summary>
    protected TUnit Stranger(long id, Action<TUnit>? edit = null)
    {
        var unit = Serializer.DeepClone(Server.UnitOf("Ann"));
        unit.id = id;
        unit.playerID = id;
        unit.name = $"Stranger{id}";
        unit.posX += 64;
        edit?.Invoke(unit);
        return unit;
    }

    protected WelcomeField Welcome(int mapID, params TUnit[] units)
    {
        var welcome = new WelcomeField { field = new TField { map_data_id = mapID } };
        welcome.units.AddRange(units);
        return welcome;
    }

    /// <summary>Ends the program and comes back as Ann. It needs <c>isSaved</c>.</summary>
    protected void Restart()
    {
        EndProgram();
        OpenCharacterList();
        PlayAs("Ann");
        WaitForWorld();
    }

    /// <summary>As a player does, once the notices that would take the Escape have gone.</summary>
    protected void LogOutAndIn()
    {
        WaitUntil(static () => MyGameManager.Get().popups.Count == 0, 10, "Something stays open");
        Press(Key.Escape);
        Click("Leave");
        OpenCharacterList();
        PlayAs("Ann");
        WaitForWorld();
        Pass(1);
    }

    /// <summary>Cuts the connection, and plays until the client has come back by itself.</summary>
    protected void LoseConnection()
    {
        Server.DropConnections();
        WaitFor("Reconnecting");
        WaitUntilGone("Reconnecting", 20);
        WaitForField();
    }

    protected void WaitForField()
    {
        int before = Received.OfType<FieldJoined>().Count();
        WaitUntil(() => Received.OfType<FieldJoined>().Count() > before, 10, "No field was joined");
    }
}
