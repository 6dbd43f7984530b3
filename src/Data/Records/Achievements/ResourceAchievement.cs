namespace Orvane;

/// <summary>A mission: a repeating task, a one-time challenge, part of an event or package, or the way to a title.</summary>
public sealed class ResourceAchievement(SmartXmlNode e) : ResourceBase(e, "Achievement")
{
    /// <summary>Where an achievement's shortcut button leads.</summary>
    public enum ShortcutType
    {
        NONE,
        SKILL,
        CRAFT,
        CLAN,
        FIELD,
        PARTY_RAID,
        CLAN_RAID,
        DAILY_DUNGEON,
        ABYSS,
        PET_FRIENDLY,
        PET_SUMMON,
        PET_COMPOSE,
        ITEM_UPGRADE,
        ITEM_ENCHANT,
        ITEM_PROMOTE,
        ITEM_REPAIR_UPDURA,
        PVP,
        FRIEND,
        PARTY,
        COLLECTION,
        ITEM_DECOMPOSE,
    }

    public readonly AchievementType type = e.GetChildEnum("Type", AchievementType.UNKNOWN);
    public readonly bool visible = e.GetChildBoolean("Visible", true);
    public readonly string? titleName = e.GetChildLocalizedText("TitleName");
    public readonly string descReward = e.GetChildLocalizedText("DescReward") ?? "";
    public readonly LazyLoad<Sprite> sprite = e.GetSprite("Sprite");
    public readonly float order = e.GetChildFloat("Order");

    /// <summary>The chain of which the screens show one <see cref="step"/> at a time; below 1 for none.</summary>
    public readonly int group = e.GetChildInt("Group");

    public readonly int step = e.GetChildInt("Step");

    // The targets of the four progress counters
    public readonly long completeParam1 = e.GetChild("Complete")?.GetAttributeLong("Param1", 1) ?? 0;
    public readonly long completeParam2 = e.GetChild("Complete")?.GetAttributeLong("Param2") ?? 0;
    public readonly long completeParam3 = e.GetChild("Complete")?.GetAttributeLong("Param3") ?? 0;
    public readonly long completeParam4 = e.GetChild("Complete")?.GetAttributeLong("Param4") ?? 0;

    /// <summary>The stat bonuses that an earned title grants.</summary>
    public readonly LazySmartXmlNode<List<AchievementOption>> options =
        new(e, node => [.. node.GetChildren("Option", option => new AchievementOption(option))]);

    public readonly LazySmartXmlNode<List<AchievementConditionalReward>> conditionalRewards =
        new(e, node => [.. node.GetChildren("Reward", AchievementConditionalReward.Read)]);

    /// <summary>What the practice server counts or measures for it, where no tag says so.</summary>
    public readonly string goal = e.GetChildText("Goal", "");

    public readonly HashSet<long> itemIDs = [.. e.GetEach<long>("ItemID")];
    public readonly HashSet<long> unitIDs = [.. e.GetEach<long>("UnitID")];
    public readonly HashSet<long> mapIDs = [.. e.GetEach<long>("MapID")];
    public readonly ShortcutType shortcutContents = e.GetChildEnum("ShortcutContents", ShortcutType.NONE);

    /// <summary>The map that the shortcut leads to, by the character's home nation.</summary>
    public readonly Dictionary<long, long> mapIdByHome =
        e.GetMap("MapIdByHome", entry => entry.GetAttributeLong("HomeID"), entry => entry.GetAttributeLong("MapID"));

    public readonly string crossPromotionEventID = e.GetChildText("CrossPromotionEventID", "");
    public readonly string crossPromotionRuleID = e.GetChildText("CrossPromotionRuleID", "");
}

public enum AchievementType
{
    UNKNOWN,
    REPEAT,
    ONCE,
    EVENT,
    PACKAGE,
    TITLE,
}
