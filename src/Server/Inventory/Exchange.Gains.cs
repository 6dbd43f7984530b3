using static Orvane.Formats.ResourceItemType;
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

// What an exchange gives. The item's type decides where it goes: purse, experience, pets, a feature's own state, or a bag.
sealed partial class Exchange
{
    /// <summary>Tables may put boxes into boxes, but one that holds itself must end.</summary>
    const int DeepestBox = 8;

    int boxDepth;

    /// <summary>Something has been drawn. From then on nothing is turned away for want of room, or one could draw again.</summary>
    bool hasDrawn;

    /// <summary>What is gained now comes out of a draw of pets.</summary>
    bool isDrawingPets;

    /// <summary>Gives new items, money, experience or pets. A count of 0 gives nothing.</summary>
    public Exchange Give(long dataID, long count = 1) => Add(gains, () => GainNew(dataID, count));

    /// <summary>Gives a copy of an item as it is, with its level, options and time limit.</summary>
    public Exchange Give(TItem item) => Add(gains, () => Gain(item, item.count));

    public Exchange Give(IEnumerable<PackItem> rewards, int times = 1) => rewards.Aggregate(this, (_, reward) =>
    {
        var model = ItemMaker.Make(Server, reward);
        return Add(gains, () => Gain(model, (long)reward.count * times));
    });

    /// <summary>Gives what is attached. Taking the mail out of the mailbox is the caller's part.</summary>
    public Exchange Give(TMail mail) => Mailbox.Unpack(mail, Server.Now).Aggregate(this, (exchange, item) => exchange.Give(item));

    /// <summary>Gives all that a set holds, or one draw of a random box, so many times.</summary>
    public Exchange GiveContents(ResourceItem box, int times = 1) => Add(gains, () => Open(box, times));

    int GainNew(long dataID, long count, TimeSpan? lifetime = null) =>
        ResourceItem.Get(dataID) == null ? NOT_FOUND_GAME_DATA : Gain(ItemMaker.Make(Server, dataID, 1, lifetime), count);

    int Gain(TItem model, long count)
    {
        if (count <= 0)
            return count == 0 ? SUCCESS : BAD_REQUEST;
        if (ResourceItem.Get(model.data_id) is not { } kind)
            return NOT_FOUND_GAME_DATA;
        if (kind.type is SET or GACHA or GACHA_PET)
            return Open(kind, count);
        if (count > int.MaxValue && !Purse.Holds(kind))
            return BAD_REQUEST;

        var item = ItemMaker.Copy(model, int.CreateSaturating(count));
        received.Add(item);
        if (parcel != null && parcel.Except != kind.id)
        {
            mailed.Add(item);
            return count > int.MaxValue ? BAD_REQUEST : SUCCESS;
        }
        if (isDrawingPets && Nominees.Includes(kind))
        {
            consequences.Add(() => Nominees.Offer(player, kind, item.count));
            return SUCCESS;
        }
        if (Purse.Holds(kind))
            Purse.Add(Character, kind, count);
        else if (Grants.Of(kind.type) is { } grant)
            consequences.Add(() => grant(player, item));
        else
            return PutIntoBag(item, Character.BagFor(kind));

        consequences.Add(() => player.Report(new Gained(kind.id, count)));
        return SUCCESS;
    }

    int Open(ResourceItem box, long times)
    {
        if (times is < 1 or > short.MaxValue || boxDepth >= DeepestBox)
            return BAD_REQUEST;

        var suitable = box.AddItems.Where(entry => entry.Suits(Character.Public)).ToList();
        bool isRandom = box.type is not (SET or SET_BAG_ITEM);
        if (isRandom && parcel == null && !MailsWhatDoesNotFit && !suitable.TrueForAll(HasFreeSlotsFor))
            return BAG_FULL;
        hasDrawn |= isRandom;
        var contents = !isRandom
            ? suitable.Select(entry => (Entry: entry, Times: times))
            : Enumerable.Range(0, (int)times).Select(_ => Boxes.Draw(suitable, entry => entry.ratio, Server.Luck))
                .OfType<ResourceAddItem>().Select(entry => (Entry: entry, Times: 1L));
        bool wasDrawingPets = isDrawingPets;
        isDrawingPets |= box.type is GACHA_PET or GACHA_PET_ITEM;
        boxDepth++;
        int status = FirstRefusal(
            contents.Select(part => GainNew(part.Entry.id, part.Entry.count * part.Times, Boxes.LifetimeOf(part.Entry))));
        boxDepth--;
        isDrawingPets = wasDrawingPets;
        return status;
    }

    /// <summary>Whether a single draw of it would fit, whatever else lies in the bag.</summary>
    bool HasFreeSlotsFor(ResourceAddItem entry)
    {
        if (entry.Data is not { type: not (SET or GACHA or GACHA_PET) } kind || Purse.Holds(kind) || Grants.Of(kind.type) != null)
            return true;
        var bag = Character.BagFor(kind);
        return (bag.capacity - bag.items.Count) * Math.Max(1, kind.maxCount) >= entry.count;
    }

    int PutIntoBag(TItem item, TPlayerGameBag bag)
    {
        List<TItem> stored = [];
        int left = Stacking.Put(Server, item, bag, stored);
        if (left > 0 && !MailsWhatDoesNotFit)
            return BAG_FULL;

        arrivals.AddRange(stored.Select(stack => (bag.bag_id, stack)));
        if (stored is [var first, ..])
            item.id = first.id;
        if (left > 0)
            overflow.Add(ItemMaker.Copy(item, left));
        if (left < item.count)
            consequences.Add(() => player.Report(new Gained(item.data_id, item.count - left)));
        return SUCCESS;
    }
}
