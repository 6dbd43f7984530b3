using System.Diagnostics.CodeAnalysis;
using Orvane.Formats;

namespace Orvane;

/// <summary>Records made by the client: copies to change, stand-ins for display, and merges of partial updates.</summary>
public static class ToNetwork
{
    /// <summary>The id of an item that nobody owns.</summary>
    const int NoID = -1;

    public static TItemOption Clone(TItemOption target) =>
        new() { item_id = target.item_id, data_id = target.data_id, grade = target.grade, value = target.value };

    /// <summary>A look-alike with options of its own. It has no id, is not tradable and holds no charge.</summary>
    public static TItem Clone(TItem target) => new()
    {
        id = NoID,
        data_id = target.data_id,
        count = target.count,
        level = target.level,
        durability = target.durability,
        durability_max = target.durability_max,
        up_guarantee = target.up_guarantee,
        up_durability = target.up_durability,
        up_durability_max = target.up_durability_max,
        seal_available_count = target.seal_available_count,
        color = target.color,
        created_at = target.created_at,
        until_at = target.until_at,
        locked = target.locked,
        @sealed = target.@sealed,
        option1 = CloneIfAny(target.option1),
        option2 = CloneIfAny(target.option2),
        option3 = CloneIfAny(target.option3),
        option4 = CloneIfAny(target.option4),
        special_option = CloneIfAny(target.special_option),
    };

    /// <summary>New slots that hold the very same items.</summary>
    public static TEquipSlots Clone(TEquipSlots target) => target.Copy();

    /// <summary>New slots that hold the very same items.</summary>
    public static TAvatarSlots Clone(TAvatarSlots target) => target.Copy();

    public static TItem GetFakeTItem(long dataID, int itemLevel, int count) =>
        new() { id = NoID, data_id = (int)dataID, level = itemLevel, count = count };

    public static TItem GetFakeTItem(ResourceItem? resItem, int itemLevel, int count) =>
        GetFakeTItem(resItem?.id ?? NoID, itemLevel, count);

    public static TPet GetFakeTPet(long petDataID) => new() { pet_data_id = (int)petDataID };

    public static TPet GetFakeTPet(ResourceItem resItem) => GetFakeTPet(resItem.id);

    /// <summary>The new record, changed in place: it takes some of the sub-records that it lacks from the old one.</summary>
    [return: NotNullIfNotNull(nameof(oldPlayer)), NotNullIfNotNull(nameof(newPlayer))]
    public static TPlayer? GetMergedTPlayer(TPlayer? oldPlayer, TPlayer? newPlayer)
    {
        if (oldPlayer == null || newPlayer == null)
            return newPlayer ?? oldPlayer;

        newPlayer.@public ??= oldPlayer.@public;
        newPlayer.@private ??= oldPlayer.@private;
        newPlayer.cabinetBag ??= oldPlayer.cabinetBag;
        newPlayer.levels ??= oldPlayer.levels;
        newPlayer.gameBag ??= oldPlayer.gameBag;
        newPlayer.avatarBag ??= oldPlayer.avatarBag;
        newPlayer.skills ??= oldPlayer.skills;
        newPlayer.clothes ??= oldPlayer.clothes;
        newPlayer.clan ??= oldPlayer.clan;
        newPlayer.stats ??= oldPlayer.stats;
        return newPlayer;
    }

    /// <summary>The new record, changed in place: when it comes without clothes, the unit keeps what it wore.</summary>
    [return: NotNullIfNotNull(nameof(oldUnit)), NotNullIfNotNull(nameof(newUnit))]
    public static TUnit? GetMergedTUnit(TUnit? oldUnit, TUnit? newUnit)
    {
        if (newUnit == null)
            return oldUnit;

        newUnit.clothes ??= oldUnit?.clothes;
        return newUnit;
    }

    public static TQuickSlot GetTQuickSlot(int skillID, int itemID) => new() { skill_data_id = skillID, item_id = itemID };

    public static TQuestReward GetTQuestReward(int dataID, int count, bool isSkip, bool isRemove) =>
        new() { item_id = dataID, item_count = count, is_skip = isSkip, is_remove = isRemove };

    public static TMapObject GetTMapObject(int id, string name, int x, int y, int width, int height) =>
        new() { id = id, name = name, x = x, y = y, width = width, height = height };

    public static TMapObject GetTMapObject(MapFile.MapObject mapObject)
    {
        var record = GetTMapObject(id: 0, mapObject.name, mapObject.x, mapObject.y, mapObject.width, mapObject.height);
        record.check_condition_type = mapObject.checkConditionType ?? "";
        record.check_condition_value = mapObject.checkConditionValue ?? "";
        return record;
    }

    public static TDecomposeItem GetTDecomposeItem(int bagID, long itemID, int count) =>
        new() { bag_id = bagID, item_id = itemID, count = count };

    static TItemOption? CloneIfAny(TItemOption? option) => option == null ? null : Clone(option);
}
