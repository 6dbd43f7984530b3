/*
 * UpdateAutoUseItem checks that the unit lives and the place allows items, then AutoUseItem
 * compares health and mana with the player's settings and drinks from potion_1 and potion_2. Drink
 * finds the item in the bag and hands it to UsePotionItem, which plays the use and sends it.
 * UseHPPotion is a separate way that picks the potion itself and asks for no threshold.
 */
namespace Orvane;

// The potions that the unit drinks by itself.
public sealed partial class MyPlayerUnit
{
    public bool CanUseAutoItem_HP => gs_tunit is { } me && IsAtMost(me.hp, me.maxHP, GameSettingsWithPlayer.Get().hpAutoPotion);

    public bool CanUseAutoItem_MP => gs_tunit is { } me && IsAtMost(me.mp, me.maxMP, GameSettingsWithPlayer.Get().mpAutoPotion);

    /// <summary>The cool-down that a drink starts keeps the next frames from drinking again.</summary>
    public void AutoUseItem()
    {
        if (MyPlayer.Get() is not { } player)
            return;
        // Health and mana are judged apart, so one call may drink both.
        if (CanUseAutoItem_HP && ReadyPotion(player, player.potion_1) is { } health && CanUsePotionHP(health, null, verbose: false))
            Drink(player, health);
        if (CanUseAutoItem_MP && ReadyPotion(player, player.potion_2) is { } mana && CanUsePotionMP(mana, null, verbose: false))
            Drink(player, mana);
    }

    public void UsePotionItem(ResourceItem resItem, TItem item)
    {
        PlayUse(resItem, item);
        UsePotionItemSend(item, resItem, 1);
        MarkQuestObject(resItem);
    }

    /// <summary>The weakest thing in the bag that heals, and rather one that cannot be traded.</summary>
    public TItem? GetHPPotionOrderbyAddHPValue() => MyPlayer.Get()?.GetBagItems(ItemIDs.GAME_BAG)
        .Where(static item => item is { count: > 0, locked: false } && item.GetData() is { addHP: > 0 } or { addHPPercent: > 0 })
        .OrderBy(static item => ItemRule.CanTrade(item))
        .ThenBy(item => UseRule.GetRestoredHP(item.GetData()!, gs_tunit?.maxHP ?? 0))
        .FirstOrDefault();

    /// <summary>
    /// Does nothing if the bag holds no unlocked healing item.
    /// </summary>
    public void UseHPPotion()
    {
        if (GetHPPotionOrderbyAddHPValue() is { } item)
            UseItem(item, showAlert: false, forced: false, isWithCenterMessage: true);
    }

    /// <summary>
    /// The limit itself counts: at 30 percent of 1000, 300 passes and 301 does not. Automatic
    /// healing skills use this test too.
    /// </summary>
    static bool IsAtMost(long value, long maximum, float percent) => percent * maximum / 100 >= value;

    /// <summary>The potion's record, if it is held, allowed for automatic use and not cooling down.</summary>
    static ResourceItem? ReadyPotion(MyPlayer player, int dataID) =>
        ResourceItem.Get(dataID) is { } potion && player.IsAutoPotion(potion)
        && !player.GetItemCoolTime(potion.type).IsCooling && !player.GetItemCoolTime(potion).IsCooling
        && !player.IsEmpthyBagItemsByDataID(ItemIDs.GAME_BAG, dataID, withEquiped: true, checkUntilAt: true)
            ? potion
            : null;

    void UpdateAutoUseItem()
    {
        if (gs_tunit is { dead: false } && Room.Get() is { IsArenaMode: false, ResMap: { allowItem: true } map }
            && !map.ContainsTag(ResourceTag.DEAD_TEMPLE))
            AutoUseItem();
    }

    void Drink(MyPlayer player, ResourceItem potion)
    {
        // Sealed items are left out, so without an unsealed one nothing is sent and no cool-down
        // starts from here.
        if (player.GetBagItemByDataID(ItemIDs.GAME_BAG, potion.id, withSealed: false) is { } item)
            UsePotionItem(potion, item);
    }
}
