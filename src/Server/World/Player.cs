namespace Orvane.Practice;

/// <summary>A character who is online: its connection, its field and its unit there.</summary>
sealed partial class Player(WorldSession session, Character character, string language, Field firstField)
{
    public WorldSession Session { get; } = session;

    public PracticeServer Server => Session.Server;

    public Character Character { get; } = character;

    /// <summary>The language that the client gave at login.</summary>
    public string Language { get; } = language;

    public Field Field { get; private set; } = firstField;

    public long UnitID => Character.Record.id;

    /// <summary>The person who is talking to the player, and the line that they have come to.</summary>
    public (Resident Person, int Line)? Talk { get; set; }

    public void Send(IExtensible record) => Session.Send(record);

    public void MoveTo(Field other, Vector2 position)
    {
        Field.Leave(this);
        Field = other;
        Talk = null;
        other.Enter(this, position);
    }

    /// <summary>Always whole, because clients replace their record by it.</summary>
    public TUnit Describe()
    {
        var record = Character.Record;
        var known = Character.Public;
        var hp = (int)record.stats!.stats[(int)Stat.HP];
        var mp = (int)record.stats.stats[(int)Stat.MP];
        return new TUnit
        {
            id = UnitID,
            type = UnitType.PLAYER,
            playerID = record.id,
            name = known.name,
            level = known.level,
            zodiacSign = known.zodiacSignID,
            dataID = known.avatarUnitID,
            skin_id = known.avatarUnitID,
            clothes = record.clothes,
            hideHat = record.@private!.hide_hat,
            state = LastMove?.state ?? 0,
            posX = Position.X,
            posY = Position.Y,
            dirX = facing.X,
            dirY = facing.Y,
            moveSpeed = Speed,
            moveEnabled = true,
            hp = hp,
            maxHP = hp,
            mp = mp,
            maxMP = mp,
            teamTag = TeamCode.PLAYER,
            collisionTag = CollisionBits.PLAYER,
            visible = true,
            visibleShadow = true,
        };
    }
}
