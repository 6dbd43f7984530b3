namespace Orvane.Practice;

// The way into the world, and what the client knows of it.
public sealed partial class ScriptedClient
{
    readonly Dictionary<long, TUnit> units = [];

    /// <summary>The own unit as the server last described it; null before the first field.</summary>
    public TUnit? Me { get; private set; }

    public Land? Land { get; private set; }

    /// <summary>The other units of the field by id. Players are where their last move put them.</summary>
    public IReadOnlyDictionary<long, TUnit> Units => units;

    public string Language { get; set; } = "English";

    /// <summary>Makes a character of that name on an account of the same name, and plays it.</summary>
    public static ScriptedClient Enter(PracticeServer server, string name, int? mapID = null, Vector2? position = null)
    {
        int slot = server.AddCharacter(name, name, mapID: mapID, position: position);
        var client = new ScriptedClient(server, name);
        if (client.LogIn(slot).status is var status and not StatusCode.SUCCESS)
            throw new InvalidOperationException($"The login of {name} was refused with status {status}.");
        return client;
    }

    /// <summary>A request for a new character that the server would grant.</summary>
    public Signup NewSignup(string name, int slot = 0)
    {
        using var data = server.Data.Enter();
        var signup = CharacterMaker.SampleSignup(server.Data, slot);
        signup.snsID = Account;
        signup.name = name;
        signup.slot = slot;
        return signup;
    }

    /// <summary>After a success it also waits for the field.</summary>
    public LoginResult LogIn(int slot = 0, string ticket = "")
    {
        var earlier = Me;
        var result = Request<LoginResult>(LoginRequest(slot, ticket));
        if (result.status == StatusCode.SUCCESS)
            WaitUntil(() => Me != earlier, "the first field");
        return result;
    }

    /// <summary>Touches a map object, such as the portal that the client has walked to, and gives the status.</summary>
    public int Touch(string objectName) => Request<MapObjectTouched.Result>(new MapObjectTouched { name = objectName }).status;

    internal Login LoginRequest(int slot, string ticket = "") =>
        new() { sns_id = Account, slot = slot, ticket_id = ticket, language = Language, client_version = int.MaxValue };

    void Follow(IExtensible record)
    {
        switch (record)
        {
            case WelcomeField welcome:
                Land = server.Data.LandOf((int)welcome.field!.map_data_id);
                AdoptUnit(welcome.me!);
                units.Clear();
                if (!IgnoresMessages)
                    welcome.units.ForEach(unit => units[unit.id] = unit);
                Send(new RequestUnitsPositionUpdate());
                Send(new FieldJoined());
                break;
            case UnitUpdated { unit: { } own, fix_position: true } when own.id == Me?.id:
                AdoptUnit(own);
                walker.Confirm(server.Now);
                break;
            case UnitUpdated { unit: { } other } when other.id != Me?.id:
                units[other.id] = other;
                break;
            case UnitJoined { unit: { } newcomer }:
                units[newcomer.id] = newcomer;
                break;
            case UnitLeft left:
                units.Remove(left.unitID);
                break;
            case UnitMove2 move when units.TryGetValue(move.unitID, out var mover):
                mover.posX = move.posX;
                mover.posY = move.posY;
                mover.state = move.state;
                break;
        }
    }
}
