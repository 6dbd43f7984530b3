namespace Orvane;

/// <summary>Lists a quest's rewards in words, and answers its opener with 1 on OK.</summary>
[Unused]
public sealed class Popup_CompleteQuest : UIPopup
{
    readonly Label QuestName = null!, QuestRewardsList = null!;

    Callback<int>? _callback;

    public void Initialize(ResourceQuest resQuest, Callback<int>? callback)
    {
        QuestName.Text = QuestRule.GetQuestTitle(resQuest);
        QuestRewardsList.Text = string.Join('\n', QuestRule.GetFilteredRewards(resQuest.rewards.Get())
            .Select(static reward => $"{reward.count} {ItemRule.GetName(reward.itemID)}"));
        _callback = callback;
    }

    public override void OnOK() => CloseAfter(PlayClick, () => _callback?.Invoke(1));
}
