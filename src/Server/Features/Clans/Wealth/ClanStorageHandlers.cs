/*
 * Lets members read the clan's storage and lets its master change it. Each handler names the role
 * it needs and passes its work as a callback to InClanAs, whose answer becomes the status of the
 * reply. The three lists fill a reply made beforehand, so a refusal inside the callback leaves it
 * without entries. Waiting items enter the bags through ClanStorage.Put, which also logs them as
 * received, while items handed out leave by mail and are logged as given.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>Members look into the clan's storage; its master enlarges it, takes waiting items in, and hands things out.</summary>
static class ClanStorageHandlers
{
    [Handles]
    static ClanBagItemList.Result List(Player player, ClanBagItemList request)
    {
        var reply = new ClanBagItemList.Result();
        reply.status = player.InClanAs(ClanRole.NORMAL, clan =>
        {
            // ElementAtOrDefault gives null for a negative index as well as for one past the end,
            // so a wrong bag number is refused instead of throwing.
            if (clan.Storage.Bags.ElementAtOrDefault(request.bagID) is not { } bag)
                return BAD_REQUEST;
            reply.items.AddRange(bag.items.Select(item => new TClanBagItem { uid = item.id, item = item }));
            // Capacity is kept in slots but the client is told rows: 18 slots are 3 rows.
            reply.unlockedRowCount = bag.capacity / ClanStorage.SlotsInRow;
            reply.lastUpdatedID = clan.Storage.LastArrival;
            return SUCCESS;
        });
        return reply;
    }

    [Handles]
    static ClanBagHistorieList.Result Log(Player player, ClanBagHistorieList request)
    {
        var reply = new ClanBagHistorieList.Result();
        reply.status = player.InClanAs(ClanRole.NORMAL, clan =>
        {
            // Here bagID chooses a log, not a bag: 0 is what came in, 1 is what went out.
            if (request.bagID is not (0 or 1))
                return BAD_REQUEST;
            var log = request.bagID == 0 ? clan.Storage.Received : clan.Storage.Given;
            // The logs run oldest first, so they are reversed to show the newest first.
            // AsEnumerable is needed because List's own Reverse would turn the stored log itself
            // around. A start of zero or more is a cursor: with entries 5, 8 and 9, a start of 9
            // and a count of 1 give entry 8. A negative start begins at the newest.
            reply.histories.AddRange(log.AsEnumerable().Reverse()
                .Where(entry => request.start < 0 || entry.id < request.start)
                .Take(Math.Clamp(request.count, 1, ClanLookupHandlers.LongestPage)));
            return SUCCESS;
        });
        return reply;
    }

    [Handles]
    static ClanBagExcessBaggageList.Result ListWaiting(Player player, ClanBagExcessBaggageList request)
    {
        var reply = new ClanBagExcessBaggageList.Result();
        reply.status = player.InClanAs(ClanRole.NORMAL, clan =>
        {
            // There is no cursor, so the list begins with whatever has waited longest; a count
            // below 1 still asks for one.
            reply.baggages.AddRange(clan.Storage.Waiting.Take(Math.Clamp(request.count, 1, ClanLookupHandlers.LongestPage)));
            return SUCCESS;
        });
        return reply;
    }

    /// <summary>What still finds no room goes on waiting.</summary>
    [Handles]
    static RetrieveClanStorage.Result TakeIn(Player player, RetrieveClanStorage request) => new()
    {
        status = player.InClanAs(ClanRole.MASTER, clan =>
        {
            if (clan.Storage.Waiting.Find(one => one.uid == request.itemID) is not { item: { } item } waiting)
                return NOT_FOUND_ITEM;
            int left = clan.Storage.Put(player.Server, item, waiting.player_name);
            // Nothing fitted, so the waiting entry stays as it was and nothing is published.
            if (left == item.count)
                return STORAGE_FULL;
            // A part may fit: of 10 waiting, with room for 7, the entry stays with 3.
            item.count = left;
            if (left == 0)
                clan.Storage.Waiting.Remove(waiting);
            clan.Publish();
            return SUCCESS;
        }),
    };

    [Handles]
    static ClanUnlockStorage.Result Unlock(Player player, ClanUnlockStorage request) => new()
    {
        status = player.InClanAs(ClanRole.MASTER, clan =>
        {
            int[] prices = GameData.Get().GetIntArray("ClanStorageUnlockPrices");
            var bag = clan.Storage.Bags.ElementAtOrDefault(request.bag_id);
            // The rows already open are the index of the next price: a bag of 12 slots has 2 rows
            // and pays prices[2]. The length of the price list is therefore also the highest
            // number of rows.
            int row = (bag?.capacity ?? 0) / ClanStorage.SlotsInRow;
            if (bag == null || row >= prices.Length)
                return BAD_REQUEST;
            if (clan.Record.game_money < prices[row])
                return NOT_ENOUGH_CLAN_CAPITAL;
            bag.capacity += ClanStorage.SlotsInRow;
            clan.AddCapital(-prices[row]);
            return SUCCESS;
        }),
    };

    /// <summary>Every one of those named gets the same number, by mail.</summary>
    [Handles]
    static ClanBagItemDistribute.Result HandOut(Player player, ClanBagItemDistribute request) => new()
    {
        status = player.InClanAs(ClanRole.MASTER, clan =>
        {
            var ids = request.players.Select(one => one.id).ToHashSet();
            var receivers = clan.Members.Where(member => ids.Contains(member.ID)).ToList();
            // Fewer distinct IDs than names means that someone is named twice, which is refused. A
            // count below 1 must stop here, since a negative one would add to the stack below.
            if (request.count < 1 || ids.Count == 0 || ids.Count < request.players.Count)
                return BAD_REQUEST;
            if (receivers.Count < ids.Count)
                return ClanStatus.NotAMember;
            var bag = clan.Storage.Bags.Find(bag => bag.items.Exists(item => item.id == request.uid));
            if (bag?.items.Find(item => item.id == request.uid) is not { } stack)
                return NOT_FOUND_ITEM;
            // Multiplied as long, since the product of two ints can overflow. Once it is known not
            // to exceed stack.count, it fits an int again.
            long total = (long)request.count * receivers.Count;
            if (total > stack.count)
                return NOT_ENOUGH_ITEM;

            stack.count -= (int)total;
            if (stack.count == 0)
                bag.items.Remove(stack);
            foreach (var receiver in receivers)
            {
                // The stack may be down to zero and out of its bag by now, but it still serves as
                // the pattern, because the copy takes its number from the request.
                var share = ItemMaker.Copy(stack, request.count);
                Mailbox.Send(receiver, MailType.CLAN_STORAGE_DISTRIBUTE, "Mail_Clan_Storage", [share]);
                ClanStorage.Log(player.Server, clan.Storage.Given, share, receiver.Name);
            }
            clan.Publish();
            return ClanStatus.HandedOut;
        }),
    };
}
