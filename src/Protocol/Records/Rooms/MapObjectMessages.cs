namespace Orvane.Wire;

/// <summary>An object that the server puts on the map, with its animation values.</summary>
[ProtoContract]
public sealed class TSpawnMapObject : Extensible
{
    [ProtoMember(1)] public int id { get; set; }
    [ProtoMember(2)] public int type { get; set; }
    [ProtoMember(3)] public float pos_x { get; set; }
    [ProtoMember(4)] public float pos_y { get; set; }
    [ProtoMember(5), DefaultValue("")] public string templatePath { get; set; } = "";
    [ProtoMember(6)] public int height { get; set; }
    [ProtoMember(7)] public List<string> args { get; } = [];
    [ProtoMember(8)] public List<TSpawnMapObjectAnimation> animations { get; } = [];
}

/// <summary>One animation parameter of a spawned object.</summary>
[ProtoContract]
public sealed class TSpawnMapObjectAnimation : Extensible
{
    [ProtoMember(1)] public int type { get; set; } // 0 trigger, 1 number, 2 flag
    [ProtoMember(2), DefaultValue("")] public string key { get; set; } = "";
    [ProtoMember(3), DefaultValue("")] public string value { get; set; } = "";
}

/// <summary>Puts an object on the map.</summary>
[ProtoContract]
public sealed class SpawnObject : Extensible
{
    [ProtoMember(1)] public int id { get; set; }
    [ProtoMember(2)] public float posX { get; set; }
    [ProtoMember(3)] public float posY { get; set; }
    [ProtoMember(4), DefaultValue("")] public string templatePath { get; set; } = "";
    [ProtoMember(5)] public int type { get; set; }
    [ProtoMember(6)] public List<string> args { get; } = [];
    [ProtoMember(7)] public int height { get; set; }
}

/// <summary>Takes a spawned object off the map.</summary>
[ProtoContract]
public sealed class RemoveSpawnedObject : Extensible
{
    [ProtoMember(1)] public int id { get; set; }
}

/// <summary>Fires an animation trigger of a spawned object.</summary>
[ProtoContract]
public sealed class SetSpawnedObjectAnimationTrigger : Extensible
{
    [ProtoMember(1)] public int id { get; set; }
    [ProtoMember(2), DefaultValue("")] public string key { get; set; } = "";
}

/// <summary>Sets an animation flag of a spawned object.</summary>
[ProtoContract]
public sealed class SetSpawnedObjectAnimationKey : Extensible
{
    [ProtoMember(1)] public int id { get; set; }
    [ProtoMember(2), DefaultValue("")] public string key { get; set; } = "";
    [ProtoMember(3)] public bool value { get; set; }
}

/// <summary>Sets an animation number of a spawned object.</summary>
[ProtoContract]
public sealed class SetSpawnedObjectAnimationInt : Extensible
{
    [ProtoMember(1)] public int id { get; set; }
    [ProtoMember(2), DefaultValue("")] public string key { get; set; } = "";
    [ProtoMember(3)] public int value { get; set; }
}

/// <summary>Fires an animation trigger of a unit.</summary>
[ProtoContract]
public sealed class SetAnimationTrigger : Extensible
{
    [ProtoMember(1)] public long unitID { get; set; }
    [ProtoMember(2), DefaultValue("")] public string animationKey { get; set; } = "";
}

/// <summary>The player stepped into a map object.</summary>
[ProtoContract]
public sealed class MapObjectTouched : Extensible, IRequest<MapObjectTouched.Result>
{
    [ProtoMember(1), DefaultValue("")] public string name { get; set; } = "";
    [ProtoMember(2)] public long ownerID { get; set; }
    [ProtoMember(3)] public long skillID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>The player stepped out of a map object.</summary>
[ProtoContract]
public sealed class MapObjectDetouched : Extensible
{
    [ProtoMember(1), DefaultValue("")] public string name { get; set; } = "";
}

/// <summary>The player has filled the gauge of a capture point.</summary>
[ProtoContract]
public sealed class MapObjectCaptured : Extensible
{
    [ProtoMember(1, IsRequired = true)] public int object_id { get; set; }
}

/// <summary>Changes whom a map object blocks.</summary>
[ProtoContract]
public sealed class MapObjectCollisionUpdated : Extensible
{
    [ProtoMember(1), DefaultValue("")] public string name { get; set; } = "";
    [ProtoMember(2)] public int collideTo { get; set; }
}

/// <summary>The player tapped an arena champion's statue.</summary>
[ProtoContract]
public sealed class StatueTouched : Extensible, IRequest<StatueTouched.Result>
{
    [ProtoMember(1)] public int type { get; set; } // ArenaSubType
    [ProtoMember(2)] public int rank { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public List<string> topranker_name { get; } = [];
        [ProtoMember(4)] public long top_ranker_buff_id { get; set; }
        [ProtoMember(5)] public bool is_can_top_ranker_buff { get; set; }
    }
}

/// <summary>Asks to set a switch of the world.</summary>
[ProtoContract]
public sealed class SetSwitch : Extensible
{
    [ProtoMember(1)] public int key { get; set; }
    [ProtoMember(2)] public int value { get; set; }
}

/// <summary>A switch of the world changed.</summary>
[ProtoContract]
public sealed class SwitchUpdated : Extensible
{
    [ProtoMember(1)] public TSwitch? @switch { get; set; }
}
