/*
 * Shows the button in its claimable state, without a claim action.
 */
namespace Orvane;

sealed class ClaimButtonSample : Sample<ClaimButton>
{
    protected override void Fill(ClaimButton button) => button.Show(AchievementState.COMPLETED, null);
}
