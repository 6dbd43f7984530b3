/*
 * Joins a character's lasting record to its unit on a field and to the session of its client.
 * UnitID, Kind and Level are read through Character on each call, so a change to the record shows
 * at once. World.Join enters a newly built player into its field; after that MoveTo swaps fields,
 * Advance runs with the ticks, and SendRecord and Announce tell clients what changed.
 */
namespace Orvane.Practice;

/// <summary>A character who is online: its connection, its field and its unit there.</summary>
sealed partial class Player : Unit
{
    /// <summary>What the room's lists last learned of this player.</summary>
    (string Name, int Level, int Job, int JobLevel, long Power, long ClanID) listed;

    public Player(WorldSession session, Character character, string language, Field firstField) : base(firstField)
    {
        Session = session;
        Character = character;
        Language = language;
        PartyID = character.Party?.ID ?? 0;
        character.LinkWornItems();
        // Comes after Character is set, because Kind, Level and UnitID read through it and would
        // fail on null.
        RestoreVitals();
    }

    public WorldSession Session { get; }

    public Character Character { get; }

    /// <summary>The language that the client gave at login.</summary>
    public string Language { get; }

    public override long UnitID => Character.Record.id;

    public override ResourceUnit Kind => ResourceUnit.Get(Character.Public.avatarUnitID)!;

    public override int Level => Character.Public.level;

    public override Player Master => this;

    /// <summary>0 without a party; <see cref="Party"/> keeps it. Members share kills, and count as PARTY for skills.</summary>
    public long PartyID { get; set; }

    public void Send(IExtensible record) => Session.Send(record);

    /// <summary>Pushes those parts of the character's record. The client replaces each part whole.</summary>
    public void SendRecord(RecordParts parts)
    {
        Send(new PlayerUpdated { player = parts.Of(Character.Record) });
        // The pushed list replaces the client's whole, so lent skills must follow it one by one;
        // sent earlier, they would be wiped.
        if (parts.HasFlag(RecordParts.Skills))
            Spells.Lent.ToList().ForEach(skill => Send(new SkillUpdated { skill = skill }));
        var known = Character.Public;
        var entry = (known.name, known.level, known.job, known.jobLevel, known.totalAttackPower, known.clanID);
        // Only a push of the Public part with a changed value goes on to the lists: a rise from
        // level 30 to 31 does, a second push at 31 stops here. The name in listed starts as null,
        // so a named character's first push passes.
        if (!parts.HasFlag(RecordParts.Public) || entry == listed)
            return;
        listed = entry;
        Field.SendMember(this);
    }

    public void MoveTo(Field other, Vector2 position)
    {
        // Runs while Field is still the old one. A step from one instance to another remembers
        // nothing new.
        if (other.IsInstance && !Field.IsInstance)
            Character.State<WayBack>().Remember(this);
        // Compared before Field is replaced; afterwards both sides would be the same land and the
        // Private part would not be sent.
        bool changesRegion = other.Land.Record.castleID != Field.Land.Record.castleID;
        Field.Leave(this);
        Field = other;
        other.Enter(this, position);
        if (changesRegion)
            SendRecord(RecordParts.Private);
    }

    public TUnit Describe() => Describe(Language);

    public override TUnit Describe(string language)
    {
        var unit = base.Describe(language);
        var record = Character.Record;
        var known = Character.Public;
        unit.type = UnitType.PLAYER;
        unit.playerID = record.id;
        unit.name = known.name;
        unit.zodiacSign = known.zodiacSignID;
        unit.titleID = known.titleID;
        unit.clanID = known.clanID;
        unit.clanName = known.clanName;
        unit.clanNameColor = known.clanNameColor;
        unit.isClanMaster = record.clan?.role == ClanRole.MASTER;
        unit.partyID = PartyID;
        unit.clothes = record.clothes;
        unit.hideHat = record.@private!.hide_hat;
        unit.hide_transform_pet = Character.Account.Options.hide_transform_pet;
        unit.extra_skill_id = record.@private.extra_skill_id;
        unit.targetID = SelectedUnitID;
        // & binds before |, so the last move's state is cut to OwnStates and AttackState is then
        // added. Before any move, AttackState alone remains.
        unit.state = (LastMove?.state ?? 0) & OwnStates | AttackState;
        Character.State<Adornments>().Describe(this, unit);
        Outing.Describe(this, unit);
        return unit;
    }

    /// <summary>The record is the same in every language.</summary>
    public override void Announce()
    {
        Field.RelayMoves();
        Field.Broadcast(new UnitUpdated { unit = Describe() });
    }

    public override void Advance(double now)
    {
        base.Advance(now);
        Regenerate(now);
        if (now >= attacksUntil)
            StopAttacking();
    }
}
