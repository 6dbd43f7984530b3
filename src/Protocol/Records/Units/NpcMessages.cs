namespace Orvane.Wire;

/// <summary>The player addresses a unit; the server goes on with a command.</summary>
[ProtoContract]
public sealed class UnitTouched : Extensible
{
    [ProtoMember(1)] public long targetID { get; set; }
    [ProtoMember(2)] public float posX { get; set; }
    [ProtoMember(3)] public float posY { get; set; }
    [ProtoMember(4)] public bool click { get; set; }
    [ProtoMember(5)] public long giveItemID { get; set; }
}

/// <summary>What the NPC wants the client to show next.</summary>
[ProtoContract]
public sealed class GotNPCCommand : Extensible
{
    [ProtoMember(1)] public List<TNPCCommand> commands { get; } = [];
}

/// <summary>One step of an NPC: a dialogue, a shop or another service.</summary>
[ProtoContract]
public sealed class TNPCCommand : Extensible
{
    [ProtoMember(1)] public int type { get; set; } // Constants.NPCCommand
    [ProtoMember(2), DefaultValue("")] public string name { get; set; } = "";
    [ProtoMember(3), DefaultValue("")] public string text { get; set; } = "";
    [ProtoMember(4)] public List<TItem> items { get; } = [];
    [ProtoMember(6)] public List<TQuest> quests { get; } = [];
    [ProtoMember(7)] public bool shopSellable { get; set; }
    [ProtoMember(8)] public int bagID { get; set; }
    [ProtoMember(9)] public int npcDataID { get; set; }
    [ProtoMember(10)] public int storage_item_id { get; set; }
    [ProtoMember(11)] public long mapID { get; set; }
    [ProtoMember(12)] public List<TItem> sellItems { get; } = [];
    [ProtoMember(13)] public List<string> openCategory { get; } = [];
    [ProtoMember(14)] public List<TNPCCommandSelectionTooltip> selectionTooltips { get; } = [];
    [ProtoMember(15)] public List<TNPCCommandSelection> npcSelections { get; } = [];
    [ProtoMember(16)] public TNPCCommandArena? arena { get; set; }
    [ProtoMember(17)] public int timer { get; set; } // seconds
}

/// <summary>An answer that the player can choose.</summary>
[ProtoContract]
public sealed class TNPCCommandSelection : Extensible
{
    [ProtoMember(1), DefaultValue("")] public string textSelection { get; set; } = "";
    [ProtoMember(2), DefaultValue("")] public string textTooltip { get; set; } = "";
    [ProtoMember(3)] public bool isPremium { get; set; }
}

/// <summary>The hint for one answer.</summary>
[ProtoContract]
public sealed class TNPCCommandSelectionTooltip : Extensible
{
    [ProtoMember(1)] public int index { get; set; }
    [ProtoMember(2), DefaultValue("")] public string text { get; set; } = "";
}

/// <summary>The player's answer to an NPC's command.</summary>
[ProtoContract]
public sealed class NPCCommandReply : Extensible
{
    [ProtoMember(1)] public int result { get; set; }
    [ProtoMember(3), DefaultValue("")] public string text { get; set; } = "";
    [ProtoMember(4)] public int type { get; set; } // Constants.NPCCommand
}

/// <summary>One line of a scripted conversation.</summary>
[ProtoContract]
public sealed class ShowConversation : Extensible
{
    [ProtoMember(1)] public int textID { get; set; }
    [ProtoMember(2), DefaultValue("")] public string speaker { get; set; } = "";
    [ProtoMember(3), DefaultValue("")] public string text { get; set; } = "";
    [ProtoMember(4)] public bool hasNext { get; set; }
    [ProtoMember(5)] public float duration { get; set; } // seconds
}
