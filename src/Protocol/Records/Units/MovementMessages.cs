namespace Orvane.Wire;

/// <summary>A unit came into the field.</summary>
[ProtoContract]
public sealed class UnitJoined : Extensible
{
    [ProtoMember(1)] public TUnit? unit { get; set; }
}

/// <summary>A unit went out of the field.</summary>
[ProtoContract]
public sealed class UnitLeft : Extensible
{
    [ProtoMember(1)] public long unitID { get; set; }
}

/// <summary>Replaces a unit's whole record; only the clothes may be left out to keep them.</summary>
[ProtoContract]
public sealed class UnitUpdated : Extensible
{
    [ProtoMember(1)] public TUnit? unit { get; set; }
    [ProtoMember(2)] public bool fix_position { get; set; }
    [ProtoMember(3)] public bool update_collider { get; set; }
}

/// <summary>A unit's present hit and mana points.</summary>
[ProtoContract]
public sealed class UnitMpHpUpdated : Extensible
{
    [ProtoMember(1)] public long unit_id { get; set; }
    [ProtoMember(2)] public long hp { get; set; }
    [ProtoMember(3)] public int mp { get; set; }
}

/// <summary>Changes whom a unit blocks and sides with.</summary>
[ProtoContract]
public sealed class UnitCollideUpdate : Extensible
{
    [ProtoMember(1, IsRequired = true)] public long unit_id { get; set; }
    [ProtoMember(2)] public int team_tag { get; set; }
    [ProtoMember(3)] public int collision_tag { get; set; }
}

/// <summary>The long form of a move, which the client ignores.</summary>
[ProtoContract]
public sealed class UnitMove : Extensible
{
    [ProtoMember(1)] public TUnit? unit { get; set; }
    [ProtoMember(3)] public int dt { get; set; }
    [ProtoMember(4)] public int velX { get; set; }
    [ProtoMember(5)] public int velY { get; set; }
    [ProtoMember(6)] public int command { get; set; }
    [ProtoMember(7)] public List<long> args { get; } = [];
    [ProtoMember(8)] public bool fixPosition { get; set; }
    [ProtoMember(9)] public double timestamp { get; set; }
}

/// <summary>One move of a player's unit, sent by its client and passed on to the others.</summary>
[ProtoContract]
public sealed class UnitMove2 : Extensible
{
    [ProtoMember(1)] public long unitID { get; set; }
    [ProtoMember(2)] public int state { get; set; } // UnitState bits
    [ProtoMember(3)] public int posX { get; set; }
    [ProtoMember(4)] public int posY { get; set; }
    [ProtoMember(5)] public double timestamp { get; set; } // Unix seconds
    [ProtoMember(6)] public int direction { get; set; } // bits: 1 right, 2 left, 4 up, 8 down
    [ProtoMember(7)] public int moveSpeed { get; set; } // world units a second
    [ProtoMember(8)] public int command { get; set; } // Command
    [ProtoMember(9)] public List<long> args { get; } = [];
    [ProtoMember(10)] public bool fixPosition { get; set; }
}

/// <summary>A unit led by the server strolls to a point.</summary>
[ProtoContract]
public sealed class UnitGoAroundMove : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2)] public int moveStyle { get; set; } // 0 sideways first, 1 up or down first
    [ProtoMember(3)] public int positionX { get; set; }
    [ProtoMember(4)] public int positionY { get; set; }
    [ProtoMember(5)] public int targetX { get; set; }
    [ProtoMember(6)] public int targetY { get; set; }
    [ProtoMember(7)] public int moveSpeed { get; set; } // world units a second
}

/// <summary>A unit led by the server heads for a point or chases another.</summary>
[ProtoContract]
public sealed class UnitGoTargetMove : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2)] public int moveStyle { get; set; } // 0 sideways first, 1 up or down first
    [ProtoMember(3)] public int positionX { get; set; }
    [ProtoMember(4)] public int positionY { get; set; }
    [ProtoMember(5)] public int targetX { get; set; }
    [ProtoMember(6)] public int targetY { get; set; }
    [ProtoMember(7)] public int targetID { get; set; }
    [ProtoMember(8)] public int moveSpeed { get; set; } // world units a second
    [ProtoMember(9)] public double timestamp { get; set; } // Unix seconds
    [ProtoMember(10)] public float offsetX { get; set; }
    [ProtoMember(11)] public float offsetY { get; set; }
}

/// <summary>A unit led by the server halts.</summary>
[ProtoContract]
public sealed class UnitStopMove : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
}

/// <summary>A unit led by the server turns.</summary>
[ProtoContract]
public sealed class UnitSetDirection : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2)] public int directionX { get; set; }
    [ProtoMember(3)] public int directionY { get; set; }
}

/// <summary>A player's unit is shoved to a point.</summary>
[ProtoContract]
public sealed class UnitPushed : Extensible
{
    [ProtoMember(1)] public long unitID { get; set; }
    [ProtoMember(2)] public float posX { get; set; }
    [ProtoMember(3)] public float posY { get; set; }
    [ProtoMember(4)] public float time { get; set; } // seconds
}

/// <summary>A unit leaps to a point.</summary>
[ProtoContract]
public sealed class JumpToPosition : Extensible
{
    [ProtoMember(1)] public long unitID { get; set; }
    [ProtoMember(2)] public float duration { get; set; } // seconds
    [ProtoMember(3)] public float posX { get; set; }
    [ProtoMember(4)] public float posY { get; set; }
    [ProtoMember(5)] public float dirX { get; set; }
    [ProtoMember(6)] public float dirY { get; set; }
}

/// <summary>Asks where the moving units are now.</summary>
[ProtoContract]
public sealed class RequestUnitsPositionUpdate : Extensible;

/// <summary>Sets automatic play on its way to a map.</summary>
[ProtoContract]
public sealed class StartNavigationTo : Extensible
{
    [ProtoMember(1), DefaultValue("")] public string object_name { get; set; } = "";
    [ProtoMember(2)] public int map_id { get; set; }
}

/// <summary>Asks to be freed from a spot where the unit is stuck.</summary>
[ProtoContract]
public sealed class MoveToSafePosition : Extensible, IRequest<MoveToSafePosition.Result>
{
    [ProtoMember(1)] public int request_type { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public long safe_position_next_move_time { get; set; } // Unix milliseconds
    }
}

/// <summary>Asks the ridden pet to dash.</summary>
[ProtoContract]
public sealed class StartRideDash : Extensible, IRequest<StartRideDash.Result>
{
    [ProtoMember(1)] public long pet_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public long usingUntilAt { get; set; } // Unix milliseconds
    }
}

/// <summary>A pet's dash has ended.</summary>
[ProtoContract]
public sealed class EndRideDash : Extensible
{
    [ProtoMember(1)] public long pet_id { get; set; }
    [ProtoMember(2)] public long coolingUntilAt { get; set; } // Unix milliseconds
}
