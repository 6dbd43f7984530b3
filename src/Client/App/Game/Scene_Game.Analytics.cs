/*
 * Turns changes of automatic combat and quests into before and after option lists for
 * AnalyticsLog.SendOptionChange. The two event handlers pass their arguments on to the static
 * senders, which other code can also call directly. Combat modes given as numbers become text
 * through AutoMode first.
 */
namespace Orvane;

// Reports changes of automatic play to the analytics log.
public sealed partial class Scene_Game
{
    public static void SendAutoStateVKLog(string optionType, string beforeOption, string afterOption) =>
        AnalyticsLog.SendOptionChange(optionType, [new("Mode", beforeOption)], [new("Mode", afterOption)]);

    public static void SendAutoVKLog(int beforeMode, int autoMode) =>
        SendAutoStateVKLog("AUTO_COMBAT", AutoMode.ToString(beforeMode), AutoMode.ToString(autoMode));

    /// <summary>An id of 0 stands for no quest.</summary>
    public static void SendQuestStateVKLog(string optionType, long doingQuestID, long startQuestID)
    {
        // With doing 12 and start 34, the list before is 12-ON and 34-OFF, the list after 12-OFF
        // and 34-ON. An id of 0 adds no entry to either.
        AnalyticsLog.SendOptionChange(optionType, Options("ON", "OFF"), Options("OFF", "ON"));

        IEnumerable<KeyValuePair<string, string>> Options(string doing, string start)
        {
            if (doingQuestID > 0)
                yield return new("Doing_Quest", $"{doingQuestID}-{doing}");
            if (startQuestID > 0)
                yield return new("Start_Quest", $"{startQuestID}-{start}");
        }
    }

    [OnEvent(GameEventType.AUTO_COMBAT_STATE_CHANGED)]
    void Handle_AUTO_COMBAT_STATE_CHANGED(string before, string after) => SendAutoStateVKLog("AUTO_COMBAT", before, after);

    [OnEvent(GameEventType.AUTO_QUEST_STATE_CHANGED)]
    void Handle_AUTO_QUEST_STATE_CHANGED(long doingQuestID, long startQuestID) =>
        SendQuestStateVKLog("AUTO_QUEST", doingQuestID, startQuestID);
}
