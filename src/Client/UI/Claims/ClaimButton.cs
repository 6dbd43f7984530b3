namespace Orvane;

/// <summary>A reward's button: idle or a shortcut at first, gold while it can be claimed, and then a check.</summary>
public sealed class ClaimButton : Widget
{
    /// <summary>The keys of the captions.</summary>
    public string getReward = "Get", goingReward = "ResourceAchievement_State_0", gotReward = "Done", goThere = "Claim_GoThere";

    readonly Button btClaim = null!, btPending = null!;
    readonly SceneObject taken = null!;
    readonly Label txtClaim = null!, txtPending = null!, txtTaken = null!;

    /// <param name="state">100 can be claimed, above that it has been.</param>
    /// <param name="shortcut">Offered while the reward is not earned.</param>
    public void Show(int state, Action? claim, Action? shortcut = null)
    {
        btClaim.SetActive(state == AchievementState.COMPLETED);
        txtClaim.Text = getReward.L();
        btClaim.Click = claim;
        btPending.SetActive(state < AchievementState.COMPLETED);
        txtPending.Text = (shortcut == null ? goingReward : goThere).L();
        btPending.Interactable = shortcut != null;
        btPending.Click = shortcut;
        taken.SetActive(state > AchievementState.COMPLETED);
        txtTaken.Text = gotReward.L();
    }
}
