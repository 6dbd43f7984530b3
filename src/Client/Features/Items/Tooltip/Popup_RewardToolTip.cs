/*
 * Lists the gold, experience and items that a monster or a quest gives, in a tip placed at a given
 * point. Each Initialize fills the two amounts and the item list from its own kind of data and
 * then opens the tip; without data it hides the tip instead. What is shown as an amount is kept
 * out of the list.
 */
namespace Orvane;

/// <summary>What a quest or a monster gives, beside the pointer.</summary>
[Unused]
public sealed class Popup_RewardToolTip : PlacedTip
{
    const float FadeSeconds = 0.5f;

    readonly StatRow txtGold = null!, txtEXP = null!;
    readonly ScrollView eScroll = null!;
    readonly ObjectPoolManager vBoxReward = null!;

    public void Initialize(ResourceUnit? data, Vector2? mousePt = null, Vector2? canvasPt = null, Action? onClose = null)
    {
        if (data == null)
        {
            Hide();
            return;
        }
        // If several entries drop gold, the last one counts, and its range is shown from minCount
        // to maxCount.
        var gold = data.dropItems.LastOrDefault(drop => drop.itemID == ItemIDs.GOLD);
        ShowAmounts(gold == null ? "0" : $"{gold.minCount.ToMoneyNum()} ~ {gold.maxCount.ToMoneyNum()}", data.exp);
        ShowItems(data.dropItems.Select(drop => drop.itemID).Where(id => id != ItemIDs.GOLD));
        Open(mousePt, canvasPt, onClose);
    }

    public void Initialize(ResourceQuest? data, Vector2? mousePt = null, Vector2? canvasPt = null, Action? onClose = null)
    {
        if (data == null)
        {
            Hide();
            return;
        }
        var rewards = QuestRule.GetFilteredRewards(MyPlayer.State, data.rewards.Get() ?? []);
        ShowAmounts(AmountOf(ItemIDs.GOLD).ToMoneyNum(), AmountOf(ItemIDs.EXP));
        ShowItems(rewards.Select(reward => reward.itemID).Where(id => id is not (ItemIDs.GOLD or ItemIDs.EXP)));
        Open(mousePt, canvasPt, onClose);

        int AmountOf(int itemID) => rewards.LastOrDefault(reward => reward.itemID == itemID)?.count ?? 0;
    }

    protected override void Reveal() => canvasGroup.FadeIn(FadeSeconds);

    void ShowAmounts(string gold, int experience)
    {
        txtGold.Show(ItemRule.GetName(ItemIDs.GOLD), gold);
        txtEXP.Show(ItemRule.GetName(ItemIDs.EXP), experience.ToMoneyNum());
    }

    void ShowItems(IEnumerable<long> ids)
    {
        // OfType drops the nulls, so an id without a known item gets no row.
        vBoxReward.Show(ids.Select(ResourceItem.Get).OfType<ResourceItem>(), (item, cell) =>
        {
            var row = cell.Get<MultiPurposeCell>()!;
            row.Get<Thumb>("Thumb")!.SetFlag(Thumb.FlagType.BASIC).RefreshItem(item);
            row.Get<Label>("txtName")!.Text = item.name;
        });
        // Has to follow Show, which settles how many cells are in use; without items the whole
        // list is hidden.
        eScroll.SetActive(vBoxReward.GetUsedCellCount() > 0);
    }

    void Open(Vector2? mousePt, Vector2? canvasPt, Action? onClose)
    {
        // Taking Invoke of a null action would throw, so null is passed on as it is.
        SetOnClose(onClose == null ? null : onClose.Invoke);
        Relayout(mousePt, canvasPt);
    }
}
