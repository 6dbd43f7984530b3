/*
 * Fills one reward row from what the caller has worked out about the step, turning isReached and
 * isTaken into opacity, ink and the state of the button.
 */
namespace Orvane;

/// <summary>What a step of friendship gives, and the button that takes it.</summary>
public sealed class PetRewardCell : Component
{
    const float Unreached = 0.3f;

    readonly Thumb thumb = null!;
    readonly Label txtStep = null!, txtName = null!;
    readonly ClaimButton btnStep = null!;

    public void Show(int step, PackItem reward, bool isReached, bool isTaken, Action describe, Action claim)
    {
        thumb.RefreshRewardItem(reward.id, reward.count).SetAlpha(isReached ? 1 : Unreached).SetOnClick(_ => describe());
        txtStep.Text = "Popup_PetFriendly_Step_F".L(step);
        txtStep.Ink = isReached ? "text" : "quiet";
        txtName.Text = ItemRule.GetName(reward.id);
        // isTaken is tested first, so a taken reward shows GOT_REWARD whatever isReached says.
        btnStep.Show(
            isTaken ? AchievementState.GOT_REWARD : isReached ? AchievementState.COMPLETED : AchievementState.DOING, claim);
    }
}
