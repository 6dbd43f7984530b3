namespace Orvane.Wire;

/// <summary>A dialog that the server wants shown.</summary>
[ProtoContract]
public sealed class Alert : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2), DefaultValue("")] public string text { get; set; } = "";
    [ProtoMember(3)] public int type { get; set; } // Constants.Alert
    [ProtoMember(4)] public long itemDataID { get; set; }
    [ProtoMember(5)] public int itemGrade { get; set; }
    [ProtoMember(6)] public int itemCount { get; set; }
    [ProtoMember(7)] public List<string> args { get; } = [];
}

/// <summary>The player's answer to an alert.</summary>
[ProtoContract]
public sealed class AlertResult : Extensible
{
    [ProtoMember(1)] public long id { get; set; }
    [ProtoMember(2)] public int type { get; set; } // Constants.Alert
    [ProtoMember(3)] public bool result { get; set; }
    [ProtoMember(4)] public List<string> args { get; } = [];
}

/// <summary>A short notice that fades by itself.</summary>
[ProtoContract]
public sealed class Toast : Extensible
{
    [ProtoMember(1), DefaultValue("")] public string text { get; set; } = "";
    [ProtoMember(2)] public TItem? item { get; set; }
    [ProtoMember(3)] public int type { get; set; } // Constants.ToastType
    [ProtoMember(4)] public List<TItem> items { get; } = [];
    [ProtoMember(5)] public int option_id { get; set; }
    [ProtoMember(6)] public int stat_total { get; set; }
    [ProtoMember(7)] public int stat_amount { get; set; }
    [ProtoMember(8)] public int stat_previous { get; set; }
    [ProtoMember(9), DefaultValue("")] public string title { get; set; } = "";
    [ProtoMember(10)] public long npc_id { get; set; }
    [ProtoMember(11)] public float time { get; set; } // seconds
}

/// <summary>A text for the middle of the screen.</summary>
[ProtoContract]
public sealed class SendCenterLabel : Extensible
{
    [ProtoMember(1), DefaultValue("")] public string text { get; set; } = "";
    [ProtoMember(2)] public int color { get; set; } // 0xRRGGBB
}

/// <summary>A line for the event log about an item received.</summary>
[ProtoContract]
public sealed class ShowEventText : Extensible
{
    [ProtoMember(1), DefaultValue("")] public string text { get; set; } = "";
    [ProtoMember(3)] public TItem? item { get; set; }
}
