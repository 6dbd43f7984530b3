/*
 * Asks the quest rules on behalf of the local player and adds what the screens need: the tracker
 * setting, the guide to a quest's NPC and the title colour. Members that share a name with a rule
 * pass MyPlayer.State to it. The tracker setting is kept in Preferences, read and written under
 * the key from ViewKeyOf. Both guides end in GuideTo unless a tag makes the walk needless.
 */
using System.Diagnostics.CodeAnalysis;
using static Orvane.Formats.ResourceTag;

namespace Orvane;

/// <summary>The quest rules, asked about the local player, and those that only a client has.</summary>
public static class LocalQuestRule
{
    /// <summary>Places in the table of quest colours.</summary>
    const int MainColor = 0, SideColor = 1, DailyColor = 3, WeeklyColor = 4, CompletedColor = 5;

    extension(QuestRule)
    {
        public static bool CheckQuestComplete(ResourceQuest? resQuest) => QuestRule.CheckQuestComplete(MyPlayer.State, resQuest);

        public static QuestObjective? GetCanDoObjective(ResourceQuest? resQuest) =>
            QuestRule.GetCanDoObjective(MyPlayer.State, resQuest);

        public static List<QuestObjective>? GetCanDoObjectives(ResourceQuest? resQuest) =>
            QuestRule.GetCanDoObjectives(MyPlayer.State, resQuest);

        public static bool TryGetTQuestOrFake(int dataID, [NotNullWhen(true)] out TQuest? quest) =>
            QuestRule.TryGetTQuestOrFake(MyPlayer.State, dataID, out quest);

        public static bool IsHiddenQuest(ResourceQuest quest) => QuestRule.IsHiddenQuest(MyPlayer.State, quest);

        // Takes null as an empty list; GetShowHUDPanelReward relies on this for its own null
        // argument.
        public static List<QuestReward> GetFilteredRewards(List<QuestReward>? rewards) =>
            QuestRule.GetFilteredRewards(MyPlayer.State, rewards ?? []);

        /// <summary>The one reward that the tracker shows.</summary>
        public static QuestReward? GetShowHUDPanelReward(List<QuestReward>? rewards) =>
            QuestRule.GetFilteredRewards(rewards).Find(static reward => reward.showHUDPanel);

        public static string GetObjectiveText(QuestObjective? objective, long questMapID) =>
            QuestRule.GetObjectiveText(MyPlayer.State, objective, questMapID);

        public static string? GetObjectiveProgressText(ResourceQuest resQuest, TQuest? q, QuestObjective objective) =>
            QuestRule.GetObjectiveProgressText(MyPlayer.State, resQuest, q, objective);

        /// <summary>Whether the player has left the quest in the tracker.</summary>
        public static bool IsShow(long questID) => ViewKeyOf(questID) is { } key && Preferences.Current.GetInt(key, 1) == 1;

        // Without a key the choice is dropped, and IsShow answers false. With a key but no saved
        // value IsShow reads 1, so a quest is shown until it is hidden here.
        public static void SetShow(long questID, bool isShown)
        {
            if (ViewKeyOf(questID) is { } key)
                Preferences.Current.Set(key, isShown ? 1 : 0);
        }

        // A quest with the tag is accepted on the spot, so its NPC is not looked up.
        public static string GetStartGuide(ResourceQuest resQuest) => resQuest.ContainsTag(CAN_DIRECT_ACCEPT)
            ? "Quest_DirectAccept".L()
            : GuideTo(resQuest.npcID, resQuest, "Quest_GotoStart");

        public static string GetCompletedGuide(ResourceQuest resQuest) => resQuest.ContainsTag(CAN_DIRECT_COMPLETE)
            ? "Quest_DirectComplete".L()
            : GuideTo(resQuest.completeNpcID, resQuest, "Quest_GotoComplete");

        // The completed colour replaces that of the kind only if the caller asks for it, the state
        // is at least DOING and the quest is completed. For a null quest the comparison with DOING
        // is false, so IsCompleted is not reached.
        public static Color GetQuestTitleColor(TQuest? tQuest, ResourceQuest resQuest, bool checkComplete) =>
            GlobalData.Get().GetColorQuest(checkComplete && tQuest?.state >= QuestState.DOING && tQuest.IsCompleted()
                ? CompletedColor
                : QuestRule.GetQuestColorIndex(resQuest));

        // Tags go before the type, and DAILY before WEEKLY: a MAIN quest tagged DAILY gets 3, not
        // 0. A quest that matches nothing gets 1.
        public static int GetQuestColorIndex(ResourceQuest resQuest) =>
            resQuest.ContainsTag(DAILY) ? DailyColor
            : resQuest.ContainsTag(WEEKLY) ? WeeklyColor
            : resQuest.type == QuestType.MAIN ? MainColor
            : SideColor;
    }

    /// <summary>
    /// Player 7 and quest 301 give QuestView_7301, so characters on one device keep separate
    /// choices. A player id below 1 gives no key. Another form of the key would lose sight of the
    /// choices already saved.
    /// </summary>
    static string? ViewKeyOf(long questID) =>
        MyPlayer.Get()?.gs_tplayer?.id is >= 1 and var playerID ? $"QuestView_{playerID}{questID}" : null;

    /// <summary>
    /// If the NPC's map is found, the text comes from the longer key, such as
    /// Quest_GotoStart_ToMap, with the map's name filled in. Otherwise the plain key gives a text
    /// without a place.
    /// </summary>
    static string GuideTo(long npcID, ResourceQuest quest, string key) =>
        ResourceMap.Get(NavigationManager.GetMapIDFromNPCID(npcID, quest.castleID, -1)) is { } map
            ? $"{key}_ToMap".L(map.name)
            : key.L();
}
