namespace Orvane.Wire;

/// <summary>The player's progress in a collection.</summary>
[ProtoContract]
public sealed class TCollection : Extensible
{
    [ProtoMember(1)] public int id { get; set; }
    [ProtoMember(2)] public int state { get; set; } // 0 under way, 100 done, 101 rewarded
    [ProtoMember(3)] public List<TCollectionObjective> objectives { get; } = [];
    [ProtoMember(4)] public uint collectedAt { get; set; }
}

/// <summary>The progress in one item or monster of a collection.</summary>
[ProtoContract]
public sealed class TCollectionObjective : Extensible
{
    [ProtoMember(1)] public int itemID { get; set; }
    [ProtoMember(2)] public int unitID { get; set; }
    [ProtoMember(3)] public int currentCount { get; set; }
    [ProtoMember(4)] public int state { get; set; }
    [ProtoMember(5)] public int collectionID { get; set; }
}

/// <summary>Whether a collection reward is due or taken.</summary>
[ProtoContract]
public sealed class TCollectionReward : Extensible
{
    [ProtoMember(1)] public int id { get; set; }
    [ProtoMember(2)] public int state { get; set; }
}

/// <summary>Asks for all collections; the reply's message type is named in the singular.</summary>
[ProtoContract]
public sealed class GetCollections : Extensible, IRequest<GetCollections.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public List<TCollection> collections { get; } = [];
        [ProtoMember(4)] public List<TCollectionReward> collectionRewards { get; } = [];
    }
}

/// <summary>Completes a collection or claims a collection reward.</summary>
[ProtoContract]
public sealed class CompleteCollection : Extensible, IRequest<CompleteCollection.Result>
{
    [ProtoMember(1)] public int collectionID { get; set; }
    [ProtoMember(2)] public int collectionRewardID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public TCollection? collection { get; set; }
        [ProtoMember(4)] public TCollectionReward? collectionReward { get; set; }
    }
}

/// <summary>A collection or its reward changed.</summary>
[ProtoContract]
public sealed class CollectionUpdated : Extensible
{
    [ProtoMember(1)] public TCollection? collection { get; set; }
    [ProtoMember(2)] public TCollectionReward? collectionReward { get; set; }
}
