namespace Orvane.Wire;

/// <summary>Starts or stops a sound or the music.</summary>
[ProtoContract]
public sealed class PlayAudio : Extensible
{
    [ProtoMember(1)] public int action { get; set; } // 1 stop, 2 play
    [ProtoMember(2)] public int audio_id { get; set; }
    [ProtoMember(3)] public float delay { get; set; } // seconds
    [ProtoMember(4)] public float fade_in { get; set; } // seconds
    [ProtoMember(5)] public float fade_out { get; set; } // seconds
}

/// <summary>Draws in an event's game of chance.</summary>
[ProtoContract]
public sealed class PlayEvent : Extensible, IRequest<PlayEvent.Result>
{
    [ProtoMember(1)] public long event_id { get; set; }
    [ProtoMember(2)] public int event_type { get; set; }
    [ProtoMember(3)] public int play_count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Asks for a fresh board in an event's game of chance.</summary>
[ProtoContract]
public sealed class RestartPlayEvent : Extensible, IRequest<RestartPlayEvent.Result>
{
    [ProtoMember(1)] public long event_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Holds the camera on a point.</summary>
[ProtoContract]
public sealed class SetFixCamera : Extensible
{
    [ProtoMember(1)] public float posX { get; set; }
    [ProtoMember(2)] public float posY { get; set; }
    [ProtoMember(3)] public bool quick { get; set; }
}

/// <summary>Lets the camera follow the player again.</summary>
[ProtoContract]
public sealed class ClearFixCamera : Extensible
{
    [ProtoMember(1)] public bool quick { get; set; }
}

/// <summary>Shakes the camera.</summary>
[ProtoContract]
public sealed class ShakeCamera : Extensible
{
    [ProtoMember(1)] public float duration { get; set; } // seconds
    [ProtoMember(2)] public float strength { get; set; }
}

/// <summary>The cut-scene is over.</summary>
[ProtoContract]
public sealed class ClearCutScene : Extensible;

/// <summary>Walks the player's unit to a point in a cut-scene.</summary>
[ProtoContract]
public sealed class UnitCutSceneMove : Extensible
{
    [ProtoMember(1)] public float posX { get; set; }
    [ProtoMember(2)] public float posY { get; set; }
    [ProtoMember(3)] public int speed { get; set; }
    [ProtoMember(4)] public bool getDropItem { get; set; }
}

/// <summary>Skips the line being spoken in a cut-scene.</summary>
[ProtoContract]
public sealed class UnitCutSceneSkipChat : Extensible
{
    [ProtoMember(1)] public int chatID { get; set; }
}

/// <summary>A unit starts or stops playing music.</summary>
[ProtoContract]
public sealed class PlayInstrument : Extensible
{
    [ProtoMember(1)] public long unitID { get; set; }
    [ProtoMember(2), DefaultValue("")] public string mml { get; set; } = "";
    [ProtoMember(3)] public float time { get; set; } // seconds already played
    [ProtoMember(4)] public bool stopOthers { get; set; }
}

/// <summary>The player finished a tutorial.</summary>
[ProtoContract]
public sealed class CompleteTutorialQuest : Extensible
{
    [ProtoMember(1)] public int questID { get; set; }
}

/// <summary>The player skips the running tutorial.</summary>
[ProtoContract]
public sealed class SkipTutorialQuest : Extensible, IRequest<SkipTutorialQuest.Result>
{
    [ProtoMember(1, IsRequired = true)] public long quest_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>The player skips the main tutorial altogether.</summary>
[ProtoContract]
public sealed class SkipMainTutorial : Extensible;
