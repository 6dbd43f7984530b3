namespace Orvane.Practice;

// Who is whose friend, and who may strike whom.
abstract partial class Unit
{
    /// <summary>Monsters overlook it and skills cannot be aimed at it.</summary>
    public bool IsHidden => HasBuff(ResourceTag.TRANSPARENT) || HasBuff(ResourceTag.INVISIBLE);

    /// <summary>Whether skills work on it at all. They do not on people and pets.</summary>
    public virtual bool IsCombatant => false;

    protected virtual Side Side => new(Team, IsPlayer: false);

    public bool IsFriendOf(Unit other)
    {
        var one = Master ?? this;
        other = other.Master ?? other;
        if (one == other)
            return true;
        if ((one as Player)?.DuelOpponent == other
            || one.HasBuff(ResourceTag.HOSTILE_TO_ALL) || other.HasBuff(ResourceTag.HOSTILE_TO_ALL))
            return false;
        return SideRule.AreFriends(one.Side, other.Side, Field.Mode.IsArena, Field.Land.Record);
    }

    public bool CanStrike(Unit other) =>
        other is { IsCombatant: true, IsDead: false, Kind.invincible: false } && other.IsOn(Field)
        && !other.HasBuff(ResourceTag.INVINCIBLE) && Field.Mode.AllowsFighting && !IsFriendOf(other);

    /// <summary>What the other is to this unit, as a <see cref="ResourceTargetType"/>.</summary>
    public int RelationTo(Unit other) =>
        other == this ? ResourceTargetType.SELF
        : !IsFriendOf(other) ? ResourceTargetType.ENEMY
        : Side.PartyID != 0 && Side.PartyID == other.Side.PartyID ? ResourceTargetType.PARTY
        : ResourceTargetType.FRIENDLY;
}
