/*
 * Paints one milestone from the record and state given to Show, and keeps neither, so a changed
 * state needs another call. The reward is claimed through the button or, where there is none,
 * through a tap on the icon. Celebrate plays its effect on the thumb and leaves the rest as it is.
 */
using static Orvane.ResourceCollection.State;

namespace Orvane;

/// <summary>The reward for completing so many collections.</summary>
public sealed class MilestoneCell : Widget
{
    public const string Sparkle = "UI_Effect_Sparkle";

    const int CelebrationFrames = 30;
    const float Unreached = 0.3f;

    readonly Thumb thumb = null!;
    readonly Label txtCountNeeded = null!;
    readonly Image imgCircle = null!;
    readonly ClaimButton RewardButton = null!;
    readonly SceneObject ImgNotice = null!, ImgCheck = null!, fxDue = null!;

    /// <param name="hasButton">Without one, the icon itself claims.</param>
    public void Show(ResourceCollectionReward milestone, int state, bool hasButton, Action claim)
    {
        txtCountNeeded.Text = "Popup_Collection_Complete_Reward_Count_F".L(NotationRule.NumberNotation(milestone.condition));
        // The states are compared by their order: one above DOING draws the circle in full, the
        // rest at 0.3.
        imgCircle.Alpha = state > DOING ? 1 : Unreached;
        RewardButton.SetActive(hasButton);
        RewardButton.Show(state, claim);
        var icon = thumb.ShowReward(ToNetwork.GetFakeTItem(milestone.rewardID, 0, milestone.rewardCount));
        // The icon gets its click only while the reward is due, so a milestone still under way has
        // nothing to claim here.
        if (!hasButton && state == COMPLETED)
            icon.SetOnClick(_ => claim());
        ImgNotice.SetActive(state == COMPLETED);
        fxDue.SetActive(state == COMPLETED);
        ImgCheck.SetActive(state == GOT_REWARD);
    }

    public void Celebrate() => UIEffectManager.Get().PlayEffect(
        Sparkle, thumb.Object, localScale: new Vector2(0.5f), framesTotal: CelebrationFrames,
        alignment: UIEffectManager.EffectAlignment.TOP);
}
