namespace Orvane;

/// <summary>The map rules, asked about the local player.</summary>
public static class LocalMapRule
{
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
                MyGameManager.Get().ShowCenterLabel(reason);
            return false;
        }

        public static bool CanEntryMap(MapConditionType type, string? value) => MapRule.CanEntryMap(MyPlayer.State, type, value);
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
