/*
 * Finds the record under which a quest is shown, decides whether a hidden quest may appear, and
 * ranks states for sorting. A lookup takes the player's own record first, else an unstarted one
 * from GetFakeTQuest, and returns false when the tables have no such quest.
 */
using System.Diagnostics.CodeAnalysis;
using static Orvane.QuestState;

namespace Orvane;

// Which quests a list shows, and in what order.
public static partial class QuestRule
{
    public static bool TryGetFakeTQuest(int dataID, [NotNullWhen(true)] out TQuest? quest) =>
        TryGetTQuestOrFake(null, dataID, out quest);

    public static bool TryGetTQuestOrFake(IPlayerState? player, int dataID, [NotNullWhen(true)] out TQuest? quest)
    {
        quest = ResourceManager.Get().GetQuestByID(dataID) is { } data
            ? player?.GetTQuestByDataID(dataID) ?? GetFakeTQuest(data)
            : null;
        return quest != null;
    }

    /// <summary>
    /// Without a player or a record the comparison is false, so a tagged quest stays hidden.
    /// </summary>
    public static bool IsHiddenQuest(IPlayerState? player, ResourceQuest quest) =>
        quest.ContainsTag(ResourceTag.HIDDEN_QUEST) && !(player?.GetTQuestByDataID(quest.id)?.state >= DOING);

    /// <summary>
    /// GetData gives null for a null quest, which makes the later quest!.state valid. A hidden
    /// quest drops out again at GOT_REWARD.
    /// </summary>
    public static bool CanShowHiddenQuest(TQuest? quest) => GetData(quest) is { } data
        && (!data.ContainsTag(ResourceTag.HIDDEN_QUEST) || quest!.state is FAILED or DOING or COMPLETED);

    /// <summary>The order of the book and the tracker; smaller comes first.</summary>
    public static int GetSortValueByState(int state) => state switch
    {
        COMPLETED => 1,
        DOING => 2,
        NOT_STARTED => 3,
        NOT_AVAILABLE => 4,
        GOT_REWARD => 5,
        _ => 0,
    };

    /// <summary>The order of a person's quests.</summary>
    public static int GetNpcSaySortValueByState(int state) => state switch
    {
        COMPLETED => 0,
        NOT_STARTED => 1,
        DOING => 2,
        _ => 100,
    };
}
