using ProtoBuf;

namespace Orvane.Tests;

/// <summary>A journey of Ann's in the world, in which the server may also say things of the test's own making.</summary>
public abstract class FieldJourney : Journey
{
    protected FieldJourney(bool hasMonsters = false, bool isSaved = false) : base(hasMonsters, isSaved) =>
        Server.Heard += Heard.Add;

    /// <summary>All that the server has been sent.</summary>
    protected List<IExtensible> Heard { get; } = [];

    protected static Scene_Game Scene => Scene_Game.Get()!;

    protected static MyPlayerUnit Ann => MyPlayerUnit.Get()!;

    protected static Room Room => Room.Get()!;

    protected override void EndProgram()
    {
        base.EndProgram();
        Server.Heard += Heard.Add;
    }

    /// <summary>Sends them to Ann all at once, and plays the frame in which they arrive.</summary>
    protected void Push(params IExtensible[] records)
    {
        Array.ForEach(records, record => Server.Push("Ann", record));
        Lockstep.Settle(Server);
        Frame();
    }

    /// <summary>A player of whom only Ann's client knows, a few steps from her.</summary>
    protected TUnit Stranger(long id, Action<TUnit>? edit = null)
    {
        var unit = Serializer.DeepClone(Server.UnitOf("Ann"));
        (unit.id, unit.playerID, unit.name, unit.posX) = (id, id, $"Stranger{id}", unit.posX + 64);
        edit?.Invoke(unit);
        return unit;
    }

    protected WelcomeField Welcome(int mapID, params TUnit[] units)
    {
        var welcome = new WelcomeField { field = new TField { map_data_id = mapID } };
        welcome.units.AddRange(units);
        return welcome;
    }

    protected void WaitForField()
    {
        var before = Heard.OfType<FieldJoined>().Count();
        WaitUntil(() => Heard.OfType<FieldJoined>().Count() > before, 10, "No field was joined");
    }
}
