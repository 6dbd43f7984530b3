/*
 * Answers the server's reply to a claimed quest reward, and passes requests for a quest talk on to
 * the talk panel. ShowQuestRewards chooses by the quest's tags between the completion popup, the
 * tutorial popup and showing nothing. Flying coins and the closing talk start only in the callback
 * handed to the completion popup. A talk that has played those lines itself sets
 * _completeQuestByNPCSay beforehand, and the next reply uses that up.
 */
using static Orvane.Formats.ResourceTag;

namespace Orvane;

// What is shown when a quest is taken without a talk, and when one is rewarded.
public sealed partial class Scene_Game
{
    const int RewardPieces = 3;
    const float SecondsPerRewardPiece = 0.08f;

    readonly Panel_NPCSayQuest panel_NPCSayQuest = null!;

    /// <summary>The talk has already played the lines for a completed quest, so they are not played after the reward.</summary>
    bool _completeQuestByNPCSay;

    public void SetCompleteQuestByNPCSay(bool value) => _completeQuestByNPCSay = value;

    public void StartNPCSayQuest(int state, long questID) => panel_NPCSayQuest.Initialize(state, questID);

    public bool IsActivePanelNPCSayQuest() => panel_NPCSayQuest.Object.ActiveSelf;

    public void SetPanelNPCSayQuestWaitTutorial() => panel_NPCSayQuest.waitStartTutorial = true;

    [OnPacket]
    void ShowQuestRewards(GetQuestRewards.Result reply)
    {
        // Read and cleared before the status check, so that a failed reply uses the flag up too
        // and it cannot silence the talk of a later quest. The callback below needs the local
        // copy, as the field is already false by then.
        bool wasThanked = _completeQuestByNPCSay;
        _completeQuestByNPCSay = false;
        if (!StatusCode.IsSuccess(reply.status) || QuestRule.GetData(reply.quest) is not { } quest)
            return;

        if (!quest.ContainsTag(TUTORIAL_QUEST))
        {
            var notice = Shell.ShowPopup<Popup_QuestCompleted>(order: UIPopup.ORDER.UI_OVER_EFFECT);
            notice.LeaveTyping();
            notice.Initialize(quest, () =>
            {
                PlayRewardEffects(quest);
                if (quest.ContainsTag(CAN_DIRECT_COMPLETE) && !wasThanked)
                    StartNPCSayQuest(QuestState.COMPLETED, quest.id);
            });
        }
        else if (!quest.ContainsTag(NONE_COMPLETE_POPUP))
        {
            Popup_Tutorial.ShowCompleted(reply.quest!);
        }
    }

    void PlayRewardEffects(ResourceQuest quest)
    {
        if (MyUnit is not { } me)
            return;
        // Each gold or ruby entry sends out three pieces whatever its count; other items have no
        // effect here.
        foreach (var reward in QuestRule.GetFilteredRewards(quest.rewards.Get()))
        {
            if (reward.itemID == ItemIDs.GOLD)
                PlayFXCoin(null, me.gs_position, RewardPieces, SecondsPerRewardPiece);
            else if (reward.itemID == ItemIDs.RUBY)
                PlayFXRuby(null, me.gs_position, RewardPieces, SecondsPerRewardPiece);
        }
    }
}
