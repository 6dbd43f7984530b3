namespace Orvane;

/// <summary>Says that a quest is done, and what it brought.</summary>
public sealed class Popup_QuestCompleted : UIPopup
{
    readonly Label txtName = null!;
    readonly ObjectPoolManager rewards = null!;

    Action? _callback;

    /// <param name="callback">Runs once the player has closed the notice.</param>
    public void Initialize(ResourceQuest resQuest, Action? callback)
    {
        _callback = callback;
        txtName.Text = resQuest.name ?? "";
        foreach (var reward in QuestRule.GetFilteredRewards(resQuest.rewards.Get()))
        {
            if (ResourceManager.Get().GetItemByID(reward.itemID) is not { } item)
                continue;
            var cell = rewards.CloneCell().Get<MultiPurposeCell>()!;
            cell.Get<Image>("Icon")!.Sprite = item.sprite.Get();
            cell.Get<Label>("Name")!.Text = ItemRule.GetItemNameByType(item, reward.count);
        }
        rewards.SetActive(rewards.GetUsedCellCount() > 0);
        Shell.PlaySE("ui_quest_done");
    }

    public override void OnOK() => OnCancel();

    public override void OnCancel()
    {
        var callback = _callback;
        _callback = null;
        base.OnCancel();
        callback?.Invoke();
    }

    // The key that led through the talk before it leads on.
    protected override void OnFrame() => TalkKeys.Run(this, [], OnOK);
}
