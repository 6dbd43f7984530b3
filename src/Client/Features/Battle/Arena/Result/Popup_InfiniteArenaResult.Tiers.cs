/*
 * Draws the tier part of the result screen from the player's rating before and after the match.
 * Initialize calls CheckTierUpdated once it has read the old rating; the stamp made here is
 * destroyed in OnDestroyed.
 */
namespace Orvane;

// The player's tier, and whether it has changed.
public sealed partial class Popup_InfiniteArenaResult
{
    readonly SceneObject tierArrow = null!, gradeChangePanel = null!, stampPlace = null!;
    readonly Image tierIconImage = null!;
    readonly Label tierNameText = null!, newTierNameText = null!, ratingScoreTxt = null!, gradeChangeText = null!;
    UIEffect? stamp;

    /// <param name="newTPlayerRating">Null after a match that was not ranked.</param>
    public void CheckTierUpdated(TPlayerRating? oldTPlayerRating, TPlayerRating? newTPlayerRating)
    {
        var shown = newTPlayerRating ?? oldTPlayerRating;
        int tier = shown?.tier ?? 0;
        // From tier 3 to tier 4 the change is 1: the icon shows 4, the first name is that of 4 - 1
        // = 3, and the new name is that of 4. Without an old rating, or without a new one, the
        // change is 0 and the arrow, new name and panel stay hidden.
        int change = oldTPlayerRating == null ? 0 : tier - oldTPlayerRating.tier;
        tierIconImage.ShowTier(tier);
        ratingScoreTxt.Text = (shown?.rating ?? 0).ToMoneyNum();
        tierNameText.Text = ArenaTiers.NameOf(tier - change);
        tierArrow.SetActive(change != 0);
        newTierNameText.SetActive(change != 0);
        gradeChangePanel.SetActive(change != 0);
        if (change == 0)
            return;

        newTierNameText.Text = ArenaTiers.NameOf(tier);
        newTierNameText.Ink = change > 0 ? "good" : "bad";
        gradeChangeText.Text = (change > 0 ? "Popup_InfiniteArenaResult_TierUp" : "Popup_InfiniteArenaResult_TierDown").L();
        stamp = UIEffectManager.Get().PlayEffectOnUI(change > 0 ? "Endless_Stamp_Prmotion" : "Endless_Stamp_Demotion", stampPlace);
    }
}
