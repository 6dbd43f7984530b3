/*
 * Keeps the state of the character's collections and of the rewards for them, each in a dictionary
 * by id beside a list in the login result. The Set methods fill list and dictionary together,
 * while their List and Dic variants fill just one. Server packets end in UpdateCollection and
 * UpdateCollectionReward, followed by one event that tells listeners to look again.
 */
using static Orvane.ResourceCollection.State;

namespace Orvane;

// The collections, and the rewards for finishing so many of them.
public sealed partial class MyPlayer
{
    readonly Dictionary<int, TCollection> _collectionDic = [];

    /// <summary>Empty until the book has asked; the login fills only the list.</summary>
    readonly Dictionary<int, TCollectionReward> _collectionRewardDic = [];

    public IReadOnlyDictionary<int, TCollection> Collections => _collectionDic;

    public TCollection? GetCollection(int id) => _collectionDic.GetValueOrDefault(id);

    /// <summary>
    /// A collection without a record counts as DOING, so callers need not tell an unknown id from
    /// one just begun.
    /// </summary>
    public int getStateCollection(int id) => GetCollection(id)?.state ?? DOING;

    public bool IsCollectionDoing(int id) => getStateCollection(id) < COMPLETED;

    /// <summary>
    /// COMPLETED means finished with the reward still waiting. With includeGetReward the states
    /// above it count too, so a collection whose reward was taken passes only then.
    /// </summary>
    public bool IsCollectionCompleted(int id, bool includeGetReward) =>
        includeGetReward ? getStateCollection(id) >= COMPLETED : getStateCollection(id) == COMPLETED;

    /// <summary>
    /// Rewards are read from the list, since their dictionary may still be empty. A finished
    /// collection counts only if it is visible and suits the character.
    /// </summary>
    public bool HasNewCollection() =>
        _collectionDic.Values.Any(record => record.state == COMPLETED
            && record.GetData() is { visible: true } data && CollectionRule.Suits(data, gs_tplayer?.@public))
        || GetCollectionRewardList().Exists(static reward => reward.state == COMPLETED);

    public void SetCollections(List<TCollection> collections)
    {
        SetCollectionList(collections);
        SetCollectionDic(collections);
    }

    public void SetCollectionList(List<TCollection> collections) => gs_loginResult.collections.Refill(collections);

    public void SetCollectionDic(List<TCollection> collections) => _collectionDic.Refill(collections, static page => page.id);

    public void ClearCollections() => SetCollections([]);

    /// <summary>
    /// Writes the dictionary only; the list stays as SetCollectionList left it.
    /// </summary>
    public void UpdateCollection(TCollection collection) => _collectionDic[collection.id] = collection;

    public void AddCollection(TCollection collection) => UpdateCollection(collection);

    public TCollectionReward? GetCollectionReward(int id) => _collectionRewardDic.GetValueOrDefault(id);

    public List<TCollectionReward> GetCollectionRewardList() => gs_loginResult.collectionRewards;

    public IReadOnlyDictionary<int, TCollectionReward> GetCollectionRewardDic() => _collectionRewardDic;

    public void SetCollectionRewards(List<TCollectionReward> rewards)
    {
        SetCollectionRewardList(rewards);
        SetCollectionRewardDic(rewards);
    }

    public void SetCollectionRewardList(List<TCollectionReward> rewards) => GetCollectionRewardList().Refill(rewards);

    public void SetCollectionRewardDic(List<TCollectionReward> rewards) =>
        _collectionRewardDic.Refill(rewards, static reward => reward.id);

    public void ClearCollectionRewards() => SetCollectionRewards([]);

    /// <summary>
    /// Appends without looking for the id, so it is for a reward not yet in the list;
    /// UpdateCollectionReward handles both cases.
    /// </summary>
    public void AddCollectionReward(TCollectionReward reward)
    {
        GetCollectionRewardList().Add(reward);
        _collectionRewardDic[reward.id] = reward;
    }

    public void UpdateCollectionReward(TCollectionReward reward)
    {
        var rewards = GetCollectionRewardList();
        // FindIndex gives -1 for an unknown id, which then is appended. A known one is replaced in
        // its place, which keeps the list's order.
        if (rewards.FindIndex(held => held.id == reward.id) is >= 0 and var place)
            rewards[place] = reward;
        else
            rewards.Add(reward);
        _collectionRewardDic[reward.id] = reward;
    }

    [OnPacket]
    void HandlePacket_CollectionUpdated(CollectionUpdated update)
    {
        if (update.collection != null)
            UpdateCollection(update.collection);
        if (update.collectionReward != null)
            UpdateCollectionReward(update.collectionReward);
        // A packet may bring either part alone, so a listener must expect null for the other.
        Publish(GameEventType.MY_COLLECTION_UPDATED, update.collection, update.collectionReward);
    }
}
