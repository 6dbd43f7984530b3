namespace Orvane.Wire;

/// <summary>Uses a skill; the reply's form also announces the skills of other units.</summary>
[ProtoContract]
public sealed class UseSkill : Extensible, IRequest<UseSkill.Result>
{
    [ProtoMember(1)] public int skill_id { get; set; }
    [ProtoMember(2)] public long selected_unit_id { get; set; }
    [ProtoMember(3)] public float pos_x { get; set; }
    [ProtoMember(4)] public float pos_y { get; set; }
    [ProtoMember(6)] public float dir_x { get; set; }
    [ProtoMember(7)] public float dir_y { get; set; }
    [ProtoMember(8)] public int param1 { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public long fire_id { get; set; }
        [ProtoMember(3)] public long unit_id { get; set; }
        [ProtoMember(4)] public int skill_id { get; set; } // -1000 for a plain attack
        [ProtoMember(5)] public float pos_x { get; set; }
        [ProtoMember(6)] public float pos_y { get; set; }
        [ProtoMember(7)] public float dir_x { get; set; }
        [ProtoMember(8)] public float dir_y { get; set; }
        [ProtoMember(9)] public List<long> targets { get; } = [];
        [ProtoMember(10)] public List<int> random_tiles { get; } = [];
        [ProtoMember(11)] public List<TCoolTime> tcooltimes { get; } = [];
        [ProtoMember(12)] public long global_cooltime_until_at { get; set; } // Unix milliseconds
        [ProtoMember(13)] public bool use_skill_effect { get; set; }
    }
}

/// <summary>The player begins or breaks off a cast.</summary>
[ProtoContract]
public sealed class RequestCastSkill : Extensible
{
    [ProtoMember(1)] public int skill_id { get; set; }
    [ProtoMember(2)] public float cast_time { get; set; } // seconds
    [ProtoMember(3)] public bool enable { get; set; }
}

/// <summary>A unit begins or ends a cast.</summary>
[ProtoContract]
public sealed class CastSkill : Extensible
{
    [ProtoMember(1)] public long unit_id { get; set; }
    [ProtoMember(2)] public int skill_id { get; set; }
    [ProtoMember(3)] public float cast_time { get; set; } // seconds
    [ProtoMember(4)] public bool enable { get; set; }
}

/// <summary>From the client, a skill touched a unit; from the server, a hit and its damage.</summary>
[ProtoContract]
public sealed class UnitAttacked : Extensible
{
    [ProtoMember(1)] public long senderID { get; set; }
    [ProtoMember(2)] public long targetID { get; set; }
    [ProtoMember(3)] public float posX { get; set; }
    [ProtoMember(4)] public float posY { get; set; }
    [ProtoMember(5)] public int damage { get; set; }
    [ProtoMember(6)] public int skillDataID { get; set; }
    [ProtoMember(7)] public long fire_id { get; set; }
    [ProtoMember(8)] public int damageType { get; set; } // Constants.DamageType
    [ProtoMember(11)] public long hp { get; set; }
    [ProtoMember(14)] public float directionX { get; set; }
    [ProtoMember(15)] public float directionY { get; set; }
}

/// <summary>The player chose another target.</summary>
[ProtoContract]
public sealed class SetSelectTarget : Extensible
{
    [ProtoMember(1)] public long unit_id { get; set; } // -1 for none
}

/// <summary>The player switched automatic combat on or off.</summary>
[ProtoContract]
public sealed class SetPlayerAutoEnabled : Extensible
{
    [ProtoMember(1)] public bool enabled { get; set; }
}

/// <summary>Shows or hides one of a monster's weapons.</summary>
[ProtoContract]
public sealed class SetEnableMonsterWeapon : Extensible
{
    [ProtoMember(1)] public long unitID { get; set; }
    [ProtoMember(2)] public int index { get; set; }
    [ProtoMember(3)] public bool value { get; set; }
}

/// <summary>Hides all weapons of a monster.</summary>
[ProtoContract]
public sealed class ClearMonsterWeapon : Extensible
{
    [ProtoMember(1)] public long unitID { get; set; }
}

/// <summary>A unit reloads.</summary>
[ProtoContract]
public sealed class UnitReloadShot : Extensible
{
    [ProtoMember(1)] public long unitID { get; set; }
    [ProtoMember(2)] public float reloadTime { get; set; }
    [ProtoMember(3)] public int reloadCount { get; set; }
}

/// <summary>The player died; these are the ways back.</summary>
[ProtoContract]
public sealed class ShowUnitDead : Extensible
{
    [ProtoMember(1)] public int type { get; set; } // Constants.DeadType
    [ProtoMember(2)] public int reviveCashPrice { get; set; }
    [ProtoMember(3)] public int timer { get; set; } // seconds
    [ProtoMember(4), DefaultValue("")] public string text { get; set; } = "";
    [ProtoMember(5), DefaultValue("")] public string desc { get; set; } = "";
    [ProtoMember(6)] public bool showReviveAD { get; set; }
    [ProtoMember(7)] public bool showReviveNow5Minutes { get; set; }
    [ProtoMember(8)] public bool showReviveNow { get; set; }
    [ProtoMember(9)] public bool showLeave { get; set; }
    [ProtoMember(10)] public bool canNaturalRevive { get; set; }
    [ProtoMember(11), DefaultValue("")] public string descRespawn { get; set; } = "";
    [ProtoMember(12), DefaultValue("")] public string descRubyRespawn { get; set; } = "";
}

/// <summary>Closes the death dialog.</summary>
[ProtoContract]
public sealed class HidePopupDead : Extensible;

/// <summary>The way back to life that the player chose.</summary>
[ProtoContract]
public sealed class Respawn : Extensible, IRequest<Respawn.Result>
{
    [ProtoMember(1)] public int type { get; set; } // RespawnType
    [ProtoMember(2)] public bool watchedAD { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Puts the character to sleep.</summary>
[ProtoContract]
public sealed class SleepUnit : Extensible, IRequest<SleepUnit.Result>
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}
