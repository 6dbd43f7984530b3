/*
 * Finds the action behind an achievement's shortcut, or null when it has none. Of chooses between
 * the general table in Screens and, for kill achievements with a known map, an action aimed at
 * that map. Where a level limit applies, OpenFromLevel tests it when the action runs, and either
 * opens the screen or shows the level that is needed.
 */
using static Orvane.ResourceAchievement;
using static Orvane.ResourceAchievement.ShortcutType;

namespace Orvane;

/// <summary>Where the shortcut of an achievement leads.</summary>
static class AchievementShortcuts
{
    const long AnyRaid = -1;

    /// <summary>
    /// A type without an entry has no general screen; FIELD is one of these, since it needs a map
    /// to go to.
    /// </summary>
    static readonly Dictionary<ShortcutType, Action> Screens = new()
    {
        [SKILL] = Unlocked(ContentIDs.Skill, static () => Shell.ShowPopup<Popup_Skills>()),
        [CRAFT] = Unlocked(ContentIDs.Craft, static () => Popup_Craft.Show()),
        [CLAN] = Unlocked(ContentIDs.Clan, Popup_Clan.ShowOwnOrFinder),
        [PARTY_RAID] = static () => ShowRaid(isClanRaid: false, AnyRaid),
        [CLAN_RAID] = static () => ShowRaid(isClanRaid: true, AnyRaid),
        [DAILY_DUNGEON] = ShowDailyDungeon,
        [ABYSS] = Popup_AbyssTower.Show,
        [PET_FRIENDLY] = Unlocked(ContentIDs.Pet, static () => ShowPets(Popup_Pet.MainTab.FRIENDLY)),
        [PET_SUMMON] = Unlocked(ContentIDs.Pet, static () => ShowPets(Popup_Pet.MainTab.SUMMON)),
        [PET_COMPOSE] = Unlocked(ContentIDs.Pet, static () => ShowPets(Popup_Pet.MainTab.COMPOSE)),
        [ITEM_UPGRADE] = Unlocked(ContentIDs.Advance, static () => Popup_Advance.Show(Popup_Advance.TAB_UPGRADE)),
        [ITEM_ENCHANT] = Unlocked(ContentIDs.Advance, static () => Popup_Advance.Show(Popup_Advance.TAB_ENCHANT)),
        [ITEM_PROMOTE] = Unlocked(ContentIDs.Advance, static () => Popup_Advance.Show(Popup_Advance.TAB_PROMOTE)),
        [ITEM_REPAIR_UPDURA] = Unlocked(ContentIDs.Advance, ShowRepair),
        [PVP] = static () => Panel_MainMenu.Get()?.OnPVP(),
        [FRIEND] = static () => Panel_MainMenu.Get()?.OnFriends(),
        [PARTY] = static () => Panel_MainMenu.Get()?.OnParty(),
        [COLLECTION] = static () => Panel_MainMenu.Get()?.OnCollection(),
        [ITEM_DECOMPOSE] = static () => Popup_Decompose.Show(),
    };

    public static Action? Of(ResourceAchievement achievement)
    {
        if (!achievement.ContainsTag(ResourceTag.KILL_UNIT) || MapOf(achievement) is not { } map)
            return Screens.GetValueOrDefault(achievement.shortcutContents);

        // A map that does not fit the shortcut gives null and does not fall back to Screens. Clan
        // party membership is tested here, when the action is looked up, so a caller that keeps
        // the action keeps the old answer.
        Action? open = achievement.shortcutContents switch
        {
            PARTY_RAID when map.ContainsTag(ResourceTag.PARTY_RAID) => () => ShowRaid(isClanRaid: false, map.id),
            CLAN_RAID when map.ContainsTag(ResourceTag.CLAN_RAID) && IsInClanParty() => () => ShowRaid(isClanRaid: true, map.id),
            DAILY_DUNGEON when map.ContainsTag(ResourceTag.DAILY_DUNGEON) => ShowDailyDungeon,
            FIELD => () => Popup_MoveToLocation.Show(map.id),
            _ => null,
        };
        return open == null ? null : () => OpenFromLevel(map.minLevel, open);
    }

    /// <summary>
    /// Prefers the map listed for the castle of the player's home town, then the first general map.
    /// With no player the home town counts as 0, and with no map listed id 0 is looked up.
    /// </summary>
    static ResourceMap? MapOf(ResourceAchievement achievement)
    {
        long castle = Constants.Nation.ToCastleMap(MyPlayer.Get()?.gs_tplayer?.@public?.hometownID ?? 0);
        return ResourceMap.Get(achievement.mapIdByHome.GetValueOrDefault(castle, achievement.mapIDs.FirstOrDefault()));
    }

    static bool IsInClanParty() => MyPlayer.Get() is { gs_tparty.clan_id: > 0 } player && player.HasParty();

    /// <summary>
    /// The unlock level is read each time the action runs, not when the static table is built.
    /// </summary>
    static Action Unlocked(string content, Action open) =>
        () => OpenFromLevel(Panel_MainMenu.GetLevelUnlockContents(content), open);

    static void OpenFromLevel(int level, Action open)
    {
        // With no player the comparison with null is false, so the message is shown instead of the
        // screen.
        if (MyPlayer.Get()?.GetPlayerLevel() >= level)
            open();
        else
            Shell.ShowCenterLabel(StatusCode.L(StatusCode.LOW_LEVEL_TO_ENTER, level));
    }

    static void ShowDailyDungeon() => Popup_DailyDungeon.Show(null);

    static void ShowRaid(bool isClanRaid, long mapID) =>
        MyPlayer.Get()?.ShowRaidPopup(isClanRaid, mapID, initDiff: false, callback: null);

    static void ShowPets(Popup_Pet.MainTab tab) => Popup_Pet.Show()?.SetInitialTab((int)tab);

    static void ShowRepair() => Popup_Advance.Show(Popup_Advance.TAB_UPGRADE, Popup_Advance.SUB_TAB_REPAIR);
}
