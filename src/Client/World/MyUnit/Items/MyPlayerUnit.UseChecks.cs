/*
 * Decides whether an item can be used and, if asked to, shows the reason for a refusal. CanUseItem
 * runs the general tests and passes eatable items on to CanRestore, which the potion and food
 * checks also call directly. CanRestore first has CanUseConsumable look at the place and the
 * level, then compares the item with the unit's health and mana. Refuse and Decline end a check
 * with false and differ only in how the text looks.
 */
using static Orvane.Formats.ResourceItemType;

namespace Orvane;

// Whether an item may be used now, and telling the player why not.
public sealed partial class MyPlayerUnit
{
    /// <param name="item">Null stands for the selected item.</param>
    /// <param name="forced">Lifts the cool-down, and nothing else.</param>
    public bool CanUseItem(ResourceItem? resItem, TItem? item, bool forced, bool isWithCenterMessage)
    {
        // Only the item is filled in, so a caller that passes null must pass the resource of the
        // selected item.
        item ??= gs_selectedItem;
        // These cases fail without a text, even when a message is wanted.
        if (Room.Get() is not { troom.runningCutScene: false } room || gs_tunit is not { } tunit
            || item == null || resItem == null || !UseRule.IsUsable(resItem))
            return false;

        bool verbose = isWithCenterMessage;
        if (tunit.level < resItem.minLevel)
            return Refuse(verbose, StatusCode.LOW_LEVEL);
        if (ItemRule.IsExpired(item, GameTime.Get().NowSeconds))
        {
            Shell.HandleCommonStatus(StatusCode.PASSED_ITEM_UNTIL_AT);
            return false;
        }
        if (!forced && MyPlayer.Get()?.GetItemCoolTime(resItem).IsCooling == true)
            return Decline(verbose, "System_CanNotUse_Cooltime".L());
        // The item's own type is passed, so the type test in CanRestore cannot fail on this path.
        if (ItemRule.IsEatable(resItem) && !CanRestore(resItem, resItem.type, verbose))
            return false;
        if (resItem.ContainsTag(ResourceTag.PORTAL) && room.IsArenaMode)
            return Decline(verbose, "Center_Cannot_Other_Content_In_Arena".L());
        if (!resItem.ContainsTag(ResourceTag.USE_ONLY_QUEST) || CanUseQuestItem(resItem))
            return true;
        // A dead unit is told so first, because the quest text would not name the real obstacle.
        return tunit.dead
            ? Decline(verbose, StatusCode.L(StatusCode.UNIT_DEAD))
            : Refuse(verbose, "System_CannotUsedItem_Quest".L());
    }

    public bool CanUsePotionHP(ResourceItem? resItem, TItem? item, bool verbose) => CanRestore(resItem, HP_POTION, verbose);

    public bool CanUsePotionMP(ResourceItem? resItem, TItem? item, bool verbose) => CanRestore(resItem, MP_POTION, verbose);

    public bool CanUseFood(ResourceItem? resItem, TItem? item, bool verbose) => CanRestore(resItem, FOOD, verbose);

    // Asked in every frame by automatic play, which wants no text.
    static bool Refuse(bool verbose, int status) => verbose && Refuse(verbose, StatusCode.L(status));

    /// <summary>
    /// Returns false in every case, so that a check can show its reason and end in one statement.
    /// </summary>
    static bool Refuse(bool verbose, string reason)
    {
        if (verbose)
            Shell.ShowRefusal(reason);
        return false;
    }

    /// <summary>For what would be possible at another time: a refusal that is not red.</summary>
    static bool Decline(bool verbose, string reason)
    {
        if (verbose)
            Shell.ShowCenterLabel(reason);
        return false;
    }

    bool CanRestore(ResourceItem? resItem, ResourceItemType type, bool verbose)
    {
        if (resItem == null || gs_tunit is not { } tunit || !CanUseConsumable(resItem, tunit, verbose))
            return false;
        // A mana potion given to CanUsePotionHP has the wrong type and becomes BAD_REQUEST, before
        // any need is looked at.
        int status = resItem.type == type
            ? UseRule.CheckNeed(resItem, (tunit.hp, tunit.maxHP), (tunit.mp, tunit.maxMP))
            : StatusCode.BAD_REQUEST;
        return status == StatusCode.SUCCESS || Refuse(verbose, status);
    }

    static bool CanUseConsumable(ResourceItem resItem, TUnit tunit, bool verbose)
    {
        if (!ItemRule.IsConsumable(resItem))
            return false;
        // A map that is not known does not forbid items by itself; an arena does so on every map.
        if (Scene_Game.Get()?.terrain.resMap is { allowItem: false } || Room.Get() is { IsArenaMode: true })
            return Refuse(verbose, "System_CannotUsedHere".L());
        int status = UseRule.CheckLevel(resItem, tunit.level);
        return status == StatusCode.SUCCESS || Refuse(verbose, status);
    }

    bool CanUseQuestItem(ResourceItem resItem) =>
        resItem.QuestIDs.Count > 0 && touchedQuestObjectTrigger.OrNull()?.CheckCanMark(resItem.id) == true;
}
