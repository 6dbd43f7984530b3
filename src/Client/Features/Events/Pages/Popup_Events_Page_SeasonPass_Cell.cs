/*
 * Fills one level of the pass from the values given to Show. Nothing is kept between calls and
 * each call sets every mark again, so a cell can be reused for another level.
 */
namespace Orvane;

/// <summary>One level of a season pass, with one reward or two.</summary>
public sealed class Popup_Events_Page_SeasonPass_Cell : Widget
{
    readonly Label txtLv = null!;
    readonly SceneObject imgPurchaserMark = null!, objFreeMark = null!, imgSelected = null!, due = null!, objLocked1 = null!;
    readonly Thumb imgReward1 = null!, imgReward2 = null!;

    public void Show(int level, List<PackItem> rewards, bool isPaid, bool isClaimed, bool isLocked, int passLevel)
    {
        txtLv.Text = level.ToMoneyNum();
        txtLv.Ink = level > passLevel ? "quiet" : "text";
        imgPurchaserMark.SetActive(isPaid);
        objFreeMark.SetActive(!isPaid);
        imgSelected.SetActive(level == passLevel);
        // A claimed level shows neither this mark nor the lock; an unclaimed one shows exactly one
        // of the two.
        due.SetActive(!isLocked && !isClaimed);
        objLocked1.SetActive(isLocked && !isClaimed);
        imgReward2.SetActive(rewards.Count > 1);
        imgReward1.ShowEventReward(rewards.ElementAtOrDefault(0), isClaimed);
        // With a single reward, index 1 yields the default instead of throwing, and this thumb is
        // already hidden.
        imgReward2.ShowEventReward(rewards.ElementAtOrDefault(1), isClaimed);
    }
}
