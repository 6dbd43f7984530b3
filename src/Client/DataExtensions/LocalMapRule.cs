namespace Orvane;

/// <summary>The map rules, asked about the local player.</summary>
public static class LocalMapRule
{
    static DayOfWeek Today => GameTime.Get().NowLocal.DayOfWeek;

    extension(MapRule)
    {
        /// <summary>Whether the player meets every condition of a map. The label tells the first that is not met.</summary>
        public static bool CheckMapConditions(ResourceMap? resMap, bool showCenterLabel) =>
            resMap?.checkConditions.conditions
                .All(one => MapRule.CheckMapObjectCondition(one.Key, one.Value, showCenterLabel)) != false;

        public static bool CheckMapObjectCondition(MapConditionType type, string? value, bool showCenterLabel)
        {
            if (type == MapConditionType.NONE || MapRule.CanEntryMap(type, value))
                return true;
            if (showCenterLabel && MapRule.GetWarpFailedCondition(type, value) is { Length: > 0 } reason)
                Shell.ShowCenterLabel(reason);
            return false;
        }

        public static bool CanEntryMap(MapConditionType type, string? value) => MapRule.CanEntryMap(MyPlayer.State, type, value);

        /// <summary>Whether the map gives its daily reward today.</summary>
        public static bool CheckMapRewardDay(ResourceMap resMap) => MapRule.IncludesDay(resMap.rewardDay, Today);

        /// <summary>Whether the map is open today.</summary>
        public static bool CheckMapLimitDay(long mapID) =>
            ResourceMap.Get(mapID) is { } map && (Config.ignoreMapLimitDay || MapRule.IncludesDay(map.limitDay, Today));

        /// <summary>Nobody walks into the temple's battle ground: the player is offered the way to its gatekeeper.</summary>
        /// <param name="callbackOK">Is told whether that walk started.</param>
        /// <returns>True when the caller must not start its own walk.</returns>
        public static bool CheckMoveTargetMapCastleID(long targetMapID, Action<bool>? callbackOK)
        {
            if (ResourceMap.Get(targetMapID) is not { castleID: Constants.CASTLE_ZODIAC_P } map)
                return false;

            Scene_Game.SetFollow(FollowMode.DISABLED, verbose: false, forced: true);
            string question = "Alert_Cannot_Move_To_Temple_Zodiac_PVP_F".L(map.name);
            Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, question, () =>
            {
                bool hasStarted = NavigationManager.Get().StartNavigationToTempleZodiaPVPNPC();
                callbackOK?.Invoke(hasStarted);
            }).SetDeed("UI_Walk");
            return true;
        }

        /// <summary>Nobody is followed into a quest field: true for one, and the following ends.</summary>
        public static bool CheckNotFollowTargetMap(long targetMapID)
        {
            if (ResourceMap.Get(targetMapID)?.ContainsTag(ResourceTag.QUEST_FIELD) == false)
                return false;
            if (Scene_Game.GetFollow() == FollowMode.ENABLED && Scene_Game.Get() != null)
                Scene_Game.SetFollow(FollowMode.DISABLED, verbose: false, forced: true);
            return true;
        }

        /// <summary>Whether the direction selector may be used for a map, in a room of that mode.</summary>
        public static bool CasUseMapDirSelector(int mode, ResourceMap? resMap) =>
            !Room.Mode.IsArena(mode) && !Room.Mode.IsInstantMode(mode)
            && resMap is { castleID: > 0 } && !resMap.ContainsTag(ResourceTag.QUEST_FIELD);
    }

    extension(ResourceMap map)
    {
        public long GetAutoMoveMapID(MoveMap.Type type) => map.GetAutoMoveMapID(type, MyPlayer.State?.Record.@public?.hometownID);
    }

    extension(GameDataPlayer settings)
    {
        public void GetSortedPartyDungenMap(out List<ResourceMap> normalDungeons, out List<ResourceMap> pvpDungeons) =>
            settings.GetSortedPartyDungenMap(
                MyPlayer.State?.Record.@public?.hometownID ?? 0, out normalDungeons, out pvpDungeons);
    }
}
