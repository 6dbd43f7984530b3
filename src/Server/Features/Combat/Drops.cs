using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>The items on the ground of one field.</summary>
sealed class Drops(Field field)
{
    /// <summary>Seconds for which only its owners may take a drop, and after which it is gone.</summary>
    public const int ReservedFor = 15, KeptFor = 120;

    public const float Reach = 3 * Land.Tile;

    const float Spacing = 20;

    static readonly Vector2 NameSize = new(80, 10);

    readonly Dictionary<long, (TDropItem Record, TItem Item, long[] OwnerIDs)> drops = [];

    public IEnumerable<TDropItem> All => drops.Values.Select(drop => drop.Record);

    /// <summary>Lays an item down at or beside a place.</summary>
    /// <param name="owners">Those for whom it is reserved at first; null leaves it to anybody.</param>
    /// <param name="type">A <see cref="DropType"/>. A quest's item does not move aside and stays until it is taken.</param>
    public TDropItem Add(TItem item, Vector2 near, IEnumerable<Player>? owners = null, int type = DropType.ITEM)
    {
        bool isLoose = type != DropType.FIELD_ITEM;
        var place = isLoose ? FreePlace(near) : near;
        var drop = new TDropItem
        {
            id = field.Server.World.NextUnitID(),
            type = type,
            item = AsShown(item),
            pos_x = place.X,
            pos_y = place.Y,
            lock_until_at = owners == null ? 0 : (long)field.Server.Now + ReservedFor,
        };
        drops.Add(drop.id, (drop, item, [.. owners?.Select(owner => owner.UnitID) ?? []]));
        field.Broadcast(new DropItemAdded { dropItem = drop, erupt = isLoose });
        if (isLoose && !field.Mode.KeepsDrops)
            field.After(KeptFor, () => Remove(drop.id));
        return drop;
    }

    public void Remove(long dropID, Player? taker = null)
    {
        if (drops.Remove(dropID))
            field.Broadcast(new DropItemRemoved { drop_item_id = dropID, owner_unit_id = taker?.UnitID ?? 0 });
    }

    public void PickUp(Player player, long dropID)
    {
        if (!drops.TryGetValue(dropID, out var entry))
        {
            player.Send(new GotDropItem { status = NOT_FOUND_ITEM, dropItem = new TDropItem { id = dropID } });
            return;
        }

        var drop = entry.Record;
        int status = player.IsDead ? UNIT_DEAD
            : Vector2.Distance(player.Position, PlaceOf(drop)) > Reach ? SKILL_TARGET_TOO_FAR
            : field.Server.Now < drop.lock_until_at && !entry.OwnerIDs.Contains(player.UnitID) ? LOCKED_DROP_ITEM
            : drop.type == DropType.FIELD_ITEM && !QuestItems.IsSought(player, entry.Item.data_id) ? NOT_ENOUGH_REWARD_CONDITION
            : new Exchange(player).Give(entry.Item).Commit();
        player.Send(new GotDropItem { status = status, dropItem = drop });
        if (status != SUCCESS)
            return;

        var item = drop.item!;
        if (item.data_id == ItemIDs.GOLD)
        {
            player.Send(new GotCoin { posX = drop.pos_x, posY = drop.pos_y });
            player.Send(new ShowEventText { item = item });
        }
        else
        {
            player.Send(new Alert { type = AlertType.GET_ITEM, itemDataID = item.data_id, itemCount = item.count });
        }
        Remove(dropID, player);
        player.Report(new PickedUp(drop));
    }

    /// <summary>
    /// Gives what still lies here to its owners, each thing to one of them, and by mail if the bag is full. Bots leave it to
    /// people. What a quest wants found, and what somebody threw away, has no owner.
    /// </summary>
    /// <param name="leaver">Only this player, who has just left, and only what nobody else here owns.</param>
    public void HandOut(Player? leaver = null)
    {
        foreach (var share in drops.Values.GroupBy(drop => HeirOf(drop.OwnerIDs, leaver)).ToList())
        {
            if (share.Key is not { } heir)
                continue;

            var exchange = new Exchange(heir).MailOverflow();
            foreach (var (_, item, _) in share)
                exchange.Give(item);
            if (exchange.Commit() != SUCCESS)
                continue;

            // One notice for all, since a result may be about to open beneath it.
            var notice = new Toast { text = heir.Translate(exchange.HasMailed ? "Drops_HandedOutByMail" : "Drops_HandedOut") };
            notice.items.AddRange(exchange.ReceivedKinds);
            heir.Send(notice);
            foreach (var (drop, _, _) in share)
            {
                Remove(drop.id, heir);
                heir.Report(new PickedUp(drop));
            }
        }
    }

    /// <summary>What nobody has owned yet shows no date of making, or clients would call it "bound", even gold.</summary>
    static TItem AsShown(TItem item)
    {
        if (item.id != 0)
            return item;
        var shown = ItemMaker.Copy(item, item.count);
        shown.created_at = 0;
        return shown;
    }

    Player? HeirOf(long[] ownerIDs, Player? leaver)
    {
        Player[] here = [.. field.Players.Where(player => !player.Character.IsBot && ownerIDs.Contains(player.UnitID))];
        return leaver == null ? here.ElementAtOrDefault(field.Random.Next(here.Length))
            : here is [] && ownerIDs.Contains(leaver.UnitID) ? leaver
            : null;
    }

    static Vector2 PlaceOf(TDropItem drop) => new(drop.pos_x, drop.pos_y);

    /// <summary>The nearest place around there where it hides no other drop and, if possible, its name no other name.</summary>
    Vector2 FreePlace(Vector2 near) => (
        from y in Enumerable.Range(-4, 9)
        from x in Enumerable.Range(-2, 5)
        let place = near + new Vector2(x * Spacing, y * NameSize.Y)
        let gaps = All.Select(other => Vector2.Abs(PlaceOf(other) - place))
        where field.Land.CanWalk(near, place) && gaps.All(gap => gap.Length() >= Spacing)
        orderby gaps.Any(gap => gap.X < NameSize.X && gap.Y < NameSize.Y / 2), Vector2.Distance(near, place)
        select place).FirstOrDefault(near);
}
