namespace Orvane.Wire;

/// <summary>The player's progress in a quest.</summary>
[ProtoContract]
public sealed class TQuest : Extensible
{
    [ProtoMember(1)] public int data_id { get; set; }
    [ProtoMember(2)] public int type { get; set; }
    [ProtoMember(3)] public int state { get; set; }
    [ProtoMember(4)] public int sub_quest_id { get; set; }
    [ProtoMember(5)] public long param1 { get; set; }
    [ProtoMember(6)] public long param2 { get; set; }
    [ProtoMember(7)] public long param3 { get; set; }
    [ProtoMember(8)] public long param4 { get; set; }
    [ProtoMember(10)] public List<int> mark_object_ids { get; } = [];
    [ProtoMember(11)] public long until_at { get; set; } // Unix milliseconds
}

/// <summary>An item that a quest gives or takes.</summary>
[ProtoContract]
public sealed class TQuestReward : Extensible
{
    [ProtoMember(1)] public int item_id { get; set; }
    [ProtoMember(2)] public int item_count { get; set; }
    [ProtoMember(3)] public bool is_skip { get; set; }
    [ProtoMember(4)] public bool is_remove { get; set; }
}

/// <summary>A task for everybody on a field.</summary>
[ProtoContract]
public sealed class TFieldQuest : Extensible
{
    [ProtoMember(1)] public int type { get; set; }
    [ProtoMember(2), DefaultValue("")] public string title { get; set; } = "";
    [ProtoMember(3)] public int progress { get; set; }
    [ProtoMember(4)] public long value { get; set; }
    [ProtoMember(5)] public long param { get; set; }
    [ProtoMember(6)] public long completeParam { get; set; }
}

/// <summary>Asks for the player's quests.</summary>
[ProtoContract]
public sealed class GetQuests : Extensible, IRequest<GetQuests.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public List<TQuest> quests { get; } = [];
    }
}

/// <summary>Sends the server a list of quests.</summary>
[ProtoContract]
public sealed class UpdateQuests : Extensible, IRequest<UpdateQuests.Result>
{
    [ProtoMember(1)] public List<TQuest> quests { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>A quest advanced.</summary>
[ProtoContract]
public sealed class QuestUpdated : Extensible
{
    [ProtoMember(1)] public TQuest? quest { get; set; }
}

/// <summary>A quest is gone from the player's list.</summary>
[ProtoContract]
public sealed class QuestDeleted : Extensible
{
    [ProtoMember(1)] public long questID { get; set; }
}

/// <summary>Accepts a quest.</summary>
[ProtoContract]
public sealed class SetQuestStart : Extensible, IRequest<SetQuestStart.Result>
{
    [ProtoMember(1)] public long data_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public TQuest? quest { get; set; }
    }
}

/// <summary>Gives a quest up.</summary>
[ProtoContract]
public sealed class SetQuestCancel : Extensible, IRequest<SetQuestCancel.Result>
{
    [ProtoMember(1)] public TQuest? quest { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public TQuest? quest { get; set; }
    }
}

/// <summary>Hands a finished quest in.</summary>
[ProtoContract]
public sealed class GetQuestRewards : Extensible, IRequest<GetQuestRewards.Result>
{
    [ProtoMember(1)] public TQuest? quest { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public TQuest? quest { get; set; }
    }
}

/// <summary>Starts the quest of a scroll.</summary>
[ProtoContract]
public sealed class UseQuestScrollItem : Extensible, IRequest<UseQuestScrollItem.Result>
{
    [ProtoMember(1)] public long data_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Hands an NPC the items that a quest asks for.</summary>
[ProtoContract]
public sealed class GiveQuestBagItemToNPC : Extensible, IRequest<GiveQuestBagItemToNPC.Result>
{
    [ProtoMember(1, IsRequired = true)] public long quest_id { get; set; }
    [ProtoMember(2)] public List<TItem> items { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        [ProtoMember(2, IsRequired = true)] public int result_count { get; set; }
    }
}

/// <summary>Marks a quest's object on the map.</summary>
[ProtoContract]
public sealed class QuestObject_Touched : Extensible, IRequest<QuestObject_Touched.Result>
{
    [ProtoMember(1)] public long quest_id { get; set; }
    [ProtoMember(2)] public int object_id { get; set; }
    [ProtoMember(3)] public long param { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Says whether the player is in a quest dialogue.</summary>
[ProtoContract]
public sealed class SetPlayerTouchingQuestNPC : Extensible
{
    [ProtoMember(1)] public bool value { get; set; }
}

/// <summary>Opens a quest's dialogue.</summary>
[ProtoContract]
public sealed class ShowQuestSayManually : Extensible
{
    [ProtoMember(1)] public long quest_id { get; set; }
    [ProtoMember(2)] public int quest_state { get; set; }
}

/// <summary>The time for a quest has run out.</summary>
[ProtoContract]
public sealed class RequestTimerQuestEnd : Extensible
{
    [ProtoMember(1)] public int questID { get; set; }
}

/// <summary>A quest's scene begins.</summary>
[ProtoContract]
public sealed class StartQuestDrama : Extensible;

/// <summary>A quest's scene ends.</summary>
[ProtoContract]
public sealed class EndQuestDrama : Extensible;

/// <summary>Shows what there is to do.</summary>
[ProtoContract]
public sealed class ShowObjective : Extensible
{
    [ProtoMember(1), DefaultValue("")] public string title { get; set; } = "";
    [ProtoMember(2), DefaultValue("")] public string desc { get; set; } = "";
}

/// <summary>The field has a new task.</summary>
[ProtoContract]
public sealed class SetFieldQuest : Extensible
{
    [ProtoMember(1)] public TFieldQuest? quest { get; set; }
}

/// <summary>The field's task advanced.</summary>
[ProtoContract]
public sealed class UpdateFieldQuest : Extensible
{
    [ProtoMember(1)] public int progress { get; set; }
    [ProtoMember(2)] public long param { get; set; }
}

/// <summary>The field's task is over.</summary>
[ProtoContract]
public sealed class ClearFieldQuest : Extensible;

/// <summary>Sets off an event within a quest; has no message type.</summary>
[ProtoContract]
public sealed class RequestQuestSubEvent : Extensible, IRequest<RequestQuestSubEvent.Result>
{
    [ProtoMember(1)] public long questID { get; set; }
    [ProtoMember(2)] public long subEventID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}
