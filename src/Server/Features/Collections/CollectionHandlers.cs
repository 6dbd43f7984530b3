/*
 * Answers requests to list and claim collections and milestones, with CollectionBook deciding the
 * state of each. Listing first takes stock of what the player holds, so that the counts are up to
 * date. Claiming a collection marks it in the book, and only then refreshes the stats and sends
 * whatever the claim has changed, since all of that is worked out from the claimed ones.
 * Milestones are claimed separately and pay by mail.
 */
using static Orvane.ResourceCollection.State;

namespace Orvane.Practice;

/// <summary>Listing and claiming collections and their milestones, and what the claimed ones add to the stats.</summary>
static class CollectionHandlers
{
    static ResourceManager Store => ResourceManager.Get();

    /// <summary>
    /// Builds its records from the IDs in Claimed alone, so a collection must be entered there
    /// before a refresh of the stats can count it.
    /// </summary>
    [AddsStats]
    static void AddBonuses(Character character, StatSources sources) => sources.Collections =
        character.State<CollectionBook>().Claimed.Keys.Select(id => new TCollection { id = id, state = GOT_REWARD });

    [OnLogin]
    static void ListAtLogin(Player player, LoginResult login)
    {
        // The changed collections need no messages of their own here, because the login result
        // lists them all.
        CollectionCounting.TakeStock(player);
        Fill(player, login.collections, login.collectionRewards);
    }

    [Handles]
    static GetCollections.Result List(Player player, GetCollections _)
    {
        player.SendCollections(CollectionCounting.TakeStock(player));
        var reply = new GetCollections.Result();
        Fill(player, reply.collections, reply.collectionRewards);
        return reply;
    }

    /// <summary>
    /// One of the two IDs must be 0 and the other must exist; a request that names both a
    /// collection and a milestone is refused.
    /// </summary>
    [Handles]
    static CompleteCollection.Result Complete(Player player, CompleteCollection request) => request switch
    {
        { collectionRewardID: 0 } when ResourceCollection.Get(request.collectionID) is { } data => Claim(player, data),
        { collectionID: 0 } when ResourceCollectionReward.Get(request.collectionRewardID) is { } prize => Claim(player, prize),
        _ => new() { status = StatusCode.BAD_REQUEST },
    };

    [TesterCommand("collect", "Meets the objectives of a collection.")]
    static string Collect(Player player, int id)
    {
        var data = ResourceCollection.Get(id) ?? throw new CommandException($"There is no collection {id}.");
        // Raise caps each count at its goal, so returning the goal fills it. Objectives that name
        // another collection go by whether that one is claimed, not by these counts.
        player.State<CollectionBook>().Raise(data, (goal, _) => goal.count);
        player.SendCollections([data]);
        return $"All is gathered for {data.NameIn(player.Language)}.";
    }

    static void Fill(Player player, List<TCollection> collections, List<TCollectionReward> milestones)
    {
        collections.AddRange(Store.allCollections.Select(player.State<CollectionBook>().RecordOf));
        milestones.AddRange(Store.allCollectionRewards.Select(player.State<CollectionBook>().RecordOf));
    }

    static CompleteCollection.Result Claim(Player player, ResourceCollection data)
    {
        var book = player.State<CollectionBook>();
        // A collection that does not suit the character is treated as unfinished, so Refuse
        // answers that its condition is not met.
        int state = CollectionRule.Suits(data, player.Character.Public) ? book.RecordOf(data).state : DOING;
        if (state != COMPLETED)
            return Refuse(state);

        // ToList fixes the unfinished milestones before the claim. Left as a lazy query, it would
        // run after Claimed had changed and miss those that this claim completes.
        var open = Store.allCollectionRewards.Where(milestone => book.RecordOf(milestone).state == DOING).ToList();
        book.Claimed[data.id] = (uint)player.Server.Now;
        player.RefreshStats(data.reward?.statType ?? Stat.UNKNOWN);
        // Besides the claimed one, the next step of its chain may now have its turn, and
        // collections that have this one as an objective see that count go from 0 to 1.
        player.SendCollections(Store.allCollections.Where(other => other == data
            || (CollectionRule.AreChained(other, data) && other.step == data.step + 1)
            || other.objectives.Exists(goal => goal.collectionID == data.id)));
        // With a condition of 10, the tenth matching claim turns the milestone from DOING to
        // COMPLETED, and only such a change is sent.
        foreach (var reached in open.Select(book.RecordOf).Where(milestone => milestone.state == COMPLETED))
            player.Send(new CollectionUpdated { collectionReward = reached });
        player.Report(new CollectionClaimed(data));
        return new() { collection = book.RecordOf(data) };
    }

    static CompleteCollection.Result Claim(Player player, ResourceCollectionReward milestone)
    {
        var book = player.State<CollectionBook>();
        if (book.RecordOf(milestone).state is var state and not COMPLETED)
            return Refuse(state);

        var prize = ItemMaker.Make(player.Server, milestone.rewardID, milestone.rewardCount);
        // From here RecordOf gives GOT_REWARD, so a second claim is refused and the records sent
        // below show the new state.
        book.ClaimedMilestones.Add(milestone.id);
        Mailbox.Send(player.Character, MailType.COLLECTION_REWARD, "Mail_CollectionReward", [prize]);
        player.Send(new CollectionUpdated { collectionReward = book.RecordOf(milestone) });
        return new() { collectionReward = book.RecordOf(milestone) };
    }

    static CompleteCollection.Result Refuse(int state) =>
        new() { status = state == GOT_REWARD ? StatusCode.ALREADY_GOT_REWARD : StatusCode.NOT_ENOUGH_REWARD_CONDITION };
}
