namespace Orvane;

/// <summary>One of the two ways in which a guardian is raised, by gifts that add HP or MP.</summary>
public sealed class GuardianTrack : Widget
{
    public readonly CostButton price = null!;

    readonly Label txtUpgradedCount = null!, txtUsedExpToken = null!, txtPure = null!, txtMax = null!, txtBeAdded = null!;

    /// <param name="given">What the player's guardians add together.</param>
    /// <param name="pure">The player's pure HP or MP, of which that is a part.</param>
    /// <param name="next">What the next gift adds.</param>
    public void Show(int upgrades, int tokens, float given, float pure, long next, long cost)
    {
        txtUpgradedCount.Text = upgrades.ToMoneyNum();
        txtUsedExpToken.Text = tokens.ToMoneyNum();
        txtPure.Text = given.ToMoneyNum();
        txtMax.Text = ((int)pure).ToMoneyNum();
        txtBeAdded.Text = $"+{next.ToMoneyNum()}";
        price.SetName("UI_Upgrade".L()).SetPrice(Currency.EXP_TOKEN, cost);
    }
}
