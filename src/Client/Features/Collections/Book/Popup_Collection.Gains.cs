/*
 * Draws the milestone strip and the summed bonuses for the shown sub tab. RefreshContents calls
 * RefreshGains with the shown collections on each draw of a tab other than the main one; title,
 * notice and bonuses are redone each time, the strip only on request. A click on a cell leads to
 * SendCompleteRewardPacket, which leaves its id in CompleteRewardID for the next rebuild.
 */
using static Orvane.ResourceCollection.State;

namespace Orvane;

// What the shown collections have earned: the strip of milestones, and the sum of their bonuses.
public sealed partial class Popup_Collection
{
    readonly Label titleRewardList = null!;
    readonly SceneObject ImgRewardNotice = null!;
    readonly UITableView rewardList = null!, optionList = null!;

    /// <summary>The milestone that has just been claimed, whose cell celebrates once.</summary>
    int? CompleteRewardID;

    /// <summary>
    /// A milestone without a record counts as still under way.
    /// </summary>
    static int StateOf(ResourceCollectionReward milestone) =>
        MyPlayer.Get()?.GetCollectionRewardList().Find(record => record.id == milestone.id)?.state ?? DOING;

    void RefreshGains(List<ResourceCollection> cols, bool rebuildsStrip)
    {
        var category = CollectionRule.GetRewardCategory(ShownCategory, ShownDetail);
        var milestones = ResourceManager.Get().allCollectionRewards.Where(milestone => milestone.category == category).ToList();
        int firstDue = milestones.FindIndex(static milestone => StateOf(milestone) == COMPLETED);
        titleRewardList.Text = StripTitle();
        ImgRewardNotice.SetActive(firstDue >= 0 && CurrentTab != Tab.EXPLORATION);
        optionList.Show(CollectionRule.SumRewards(cols.Where(LocalCollections.IsGained)).Entries(), LocalCollections.ShowStatRow);
        if (!rebuildsStrip)
            return;

        // The strip shows the first that waits, or else the one that was just claimed.
        int claimed = milestones.FindIndex(milestone => milestone.id == CompleteRewardID);
        rewardList.Show(milestones, InitRewardCell);
        // Scrolls to one row before the target, so that its predecessor stays in view: a due
        // milestone at index 4 scrolls to row 3. With neither found, -1 - 1 is raised to 0.
        rewardList.ScrollToRow(Math.Max((firstDue < 0 ? claimed : firstDue) - 1, 0));
        rewardList.GetObject(claimed)?.Get<MilestoneCell>()!.Celebrate();
        // Cleared so that a later rebuild does not celebrate the same milestone again.
        CompleteRewardID = null;
    }

    string StripTitle()
    {
        string tabName = $"Popup_Collection_Tab_{ShownCategory}".L();
        if (CurrentTab == Tab.EXPLORATION)
            return "Popup_Collection_Complete_Reward_F".L(tabName, NameOf(ShownDetail));
        // Counts the whole category, not just the shown sub tab: the title speaks for the tab.
        var all = LocalCollections.Of(ShownCategory);
        string gained = LocalCollections.Fraction(all.Count(LocalCollections.IsGained), all.Count);
        return $"{"Popup_Collection_Complete_Reward2_F".L(tabName)}{(SuperLayoutElement.landscape ? '\n' : ' ')}{gained}";
    }

    void InitRewardCell(ResourceCollectionReward milestone, SceneObject cell) => cell.Get<MilestoneCell>()!
        .Show(milestone, StateOf(milestone), CurrentTab == Tab.EXPLORATION, () => SendCompleteRewardPacket(milestone.id));
}
