using System.Text.Json.Serialization;

namespace Orvane.Practice;

/// <summary>
/// A character as it is kept: its whole record in the wire's own form, and the little that the record has no field for.
/// </summary>
sealed partial class Character
{
    readonly Transients transients = [];

    public required TPlayer Record { get; init; }

    /// <summary>Null until it has stood on its map.</summary>
    public Vector2? Position { get; set; }

    /// <summary>Unix milliseconds.</summary>
    public long NextEscapeAt { get; set; }

    public Sections Sections { get; } = [];

    public long ID => Record.id;

    public TPlayerPublic Public => Record.@public!;

    public string Name => Public.name;

    public int MapID => (int)Record.location!.map_id;

    /// <summary>Unix seconds; 0 when no deletion is pending.</summary>
    [JsonIgnore]
    public long DeleteAt { get => Record.account!.deleteAt; set => Record.account!.deleteAt = value; }

    /// <summary>Null while it is offline.</summary>
    public Player? Player => Server.World.PlayerOf(this);

    public bool IsBot => Account.IsBots(Account.ID);

    public PracticeServer Server => Account.Server;

    /// <summary>It has all the parts that the server takes for granted.</summary>
    public bool IsComplete => Record is
    {
        id: > 0, @public: { name.Length: > 0, level: > 0 }, @private: not null, account: not null, location: not null,
        currency: not null, clothes: not null, gameBag: not null, skills: not null, quick_slot: not null,
    } && Job.IsValid(Public.job);

    internal Account Account { get; set; } = null!;

    public T State<T>() where T : CharacterState, new() => Sections.Get<T>(Server);

    /// <summary>What a feature keeps until the server ends, and so also over a lost connection.</summary>
    public T Transient<T>() where T : class, new() => transients.Get<T>();

    /// <summary>Sends it if the character is online.</summary>
    public void Send(IExtensible record) => Player?.Send(record);

    /// <summary>What other players may know.</summary>
    public TPlayer ToPublicRecord() => new()
    {
        id = Record.id,
        @public = Public,
        @private = new TPlayerPrivate { hide_hat = Record.@private!.hide_hat },
        clothes = Record.clothes,
        location = Record.location,
    };

    /// <summary>Enough for a row of a list: no clothes.</summary>
    public TPlayer ToListRecord() => new() { id = Record.id, @public = Public, location = Record.location };

    public TPlayerStub ToStub() => new()
    {
        id = ID,
        name = Name,
        level = Public.level,
        job = Public.job,
        jobLevel = Public.jobLevel,
        clanID = Public.clanID,
        clanName = Public.clanName,
        attackPower = Public.totalAttackPower,
    };
}
