using static Orvane.Wire.StatusCode;

namespace Orvane;

/// <summary>Who may use an item, and what it restores.</summary>
public static class UseRule
{
    /// <summary>Whether using it means anything at all. Putting on counts.</summary>
    public static bool IsUsable(ResourceItem kind) =>
        ItemRule.IsConsumable(kind) || ItemRule.IsNotConsumedUsable(kind) || ItemRule.IsEquippable(kind.type)
        || ItemRule.IsCoupleRing(kind);

    public static int CheckLevel(ResourceItem kind, int level) =>
        level < kind.minLevel ? LOW_LEVEL : kind.maxLevel > 0 && level > kind.maxLevel ? HIGH_LEVEL : SUCCESS;

    /// <summary>Refuses a potion or food whose gauge is full. What restores nothing there is never refused.</summary>
    public static int CheckNeed(ResourceItem kind, (long Now, long Max) hp, (long Now, long Max) mp)
    {
        if (kind.type == ResourceItemType.MP_POTION)
            return mp.Now >= mp.Max && GetRestoredMP(kind, mp.Max) > 0 ? ALREADY_FULL_MP : SUCCESS;
        return hp.Now >= hp.Max && GetRestoredHP(kind, hp.Max) > 0 ? ALREADY_FULL_HP : SUCCESS;
    }

    public static int GetRestoredHP(ResourceItem kind, long maxHP) => Restored(kind.addHP, kind.addHPPercent, maxHP);

    public static int GetRestoredMP(ResourceItem kind, long maxMP) => Restored(kind.addMP, kind.addMPPercent, maxMP);

    /// <summary>The cool-down that it shares with other items, if any.</summary>
    public static ResourceGroupCoolTime? GetGroup(ResourceItem kind) =>
        kind.groupCoolTimeID > 0 ? ResourceManager.Get().GetGroupCoolTime(kind.groupCoolTimeID) : null;

    static int Restored(int flat, float percent, long maximum) => Math.Max(flat, (int)(percent * 0.01f * maximum));
}
