using static Orvane.Formats.ResourceItemType;

namespace Orvane.Practice;

/// <summary>Dresses veterans and bots in the best that the tables offer their job and level.</summary>
static class Outfit
{
    /// <summary>The other slots hold what marriage, clans and guardians give.</summary>
    static readonly ResourceItemType[] Types = [WEAPON, SHIELD, HAT, SHIRT, SHOES, CAPE, NECKLACE, RING, SUB_ACC];

    [BotSetup]
    static void DressBot(Bot bot) => Dress(bot.Player);

    /// <summary>Not by an exchange: a client puts on what it gains, and its request would take the piece off again.</summary>
    [Veteran(Order = -2)]
    static void Dress(Player player)
    {
        var character = player.Character;
        var clothes = character.Record.clothes!;
        var bag = character.Record.gameBag!;
        foreach (var slot in Types.SelectMany(WornSlot.Of))
        {
            if (slot.Type == SHIELD && clothes.equip_slot?.weapon.GetData() is { sub: not ItemCategory.Sub.ONE_HANDED })
                slot.Set(clothes, null);
            else if (bag.items.Count < bag.capacity && BestFor(character.Public, slot.Type) is { } kind)
                PutOn(player, slot, kind);
        }
        player.RefreshEquipment();
    }

    static void PutOn(Player player, WornSlot slot, ResourceItem kind)
    {
        var record = player.Character.Record;
        var item = ItemMaker.Make(player.Server, kind.id);
        item.id = player.Server.NextID();
        record.gameBag!.items.Add(item);
        player.SendItem(item);
        slot.Set(record.clothes!, item);
    }

    static ResourceItem? BestFor(TPlayerPublic wearer, ResourceItemType type) => ResourceManager.Get().allItems
        .Where(kind => !kind.IsPromoted)
        .Where(kind => kind.type == type && EquipRule.CheckWearer(wearer, kind) == StatusCode.SUCCESS)
        .MaxBy(kind => (kind.job == wearer.job, kind.minLevel, kind.minGrade));
}
