/*
 * Fills one pooled cell for each filtered reward with the item's sprite, its count and its name.
 * Initialize also stores the callback that OnOK later invokes with 1, so it has to run first; a
 * null callback is skipped.
 */
namespace Orvane;

/// <summary>Lists a quest's rewards, and answers its opener with 1 on OK.</summary>
[Unused]
public sealed class Popup_CompleteQuest : UIPopup
{
    readonly Label QuestName = null!;
    readonly ObjectPoolManager rewards = null!;

    Callback<int>? _callback;

    public void Initialize(ResourceQuest resQuest, Callback<int>? callback)
    {
        QuestName.Text = QuestRule.GetQuestTitle(resQuest);
        rewards.Show(QuestRule.GetFilteredRewards(resQuest.rewards.Get()), (reward, cell) =>
        {
            cell.Get<Image>("Icon")!.Sprite = ResourceItem.Get(reward.itemID)?.sprite.Get();
            cell.Get<Label>("Name")!.Text = $"{reward.count} {ItemRule.GetName(reward.itemID)}";
        });
        _callback = callback;
    }

    public override void OnOK() => CloseAfter(PlayClick, () => _callback?.Invoke(1));
}
