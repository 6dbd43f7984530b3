/*
 * Checks which step of an achievement chain or hunt is shown and how the rows are sorted. A text
 * such as "101 0 -" gives the state of ids 1, 2 and 3; StateOf reads it, and small lookups turn
 * the number into a record or null. Arrange runs the achievement rules in their required order,
 * first grouping by chain and then arranging, and returns only the ids.
 */
namespace Orvane.Tests;

/// <summary>Which step of a chain is shown, and in which order. States are listed by id; a dash is no record.</summary>
public sealed class AchievementRuleTests : DataTest
{
    /// <summary>
    /// State 100 is a reward waiting and holds the chain at that step, while 101 and 105 let it
    /// move on. When all are past, the last step stays. A missing record after two rewarded steps
    /// sends the chain back to step 1.
    /// </summary>
    [Theory]
    [InlineData("101 0 0", 2)]
    [InlineData("100 100 0", 1)]
    [InlineData("101 101 100", 3)]
    [InlineData("101 105 101", 3)]
    [InlineData("101 101 -", 1)]
    [InlineData("- - -", 1)]
    public void AChainShowsTheStepThatMatters(string states, int shown) =>
        Assert.Equal([shown], Arrange(states, "<Group>7</Group>", "<Group>7</Group>", "<Group>7</Group>"));

    /// <summary>
    /// The order 2.5 must keep its fraction: cut to 2 it would tie with the others, and id 1 would
    /// come first.
    /// </summary>
    [Theory]
    [InlineData("102 0 100", "3 2 1")]
    [InlineData("0 - -1", "2 3 1")]
    public void WaitingRewardsComeFirstThenTheOrderThenTheID(string states, string expected) =>
        Assert.Equal(expected, string.Join(' ', Arrange(states, "<Order>2.5</Order>", "<Order>2</Order>", "<Order>2</Order>")));

    /// <summary>
    /// Unlike the achievement chain, a hunt whose third record is missing does show step 3.
    /// </summary>
    [Theory]
    [InlineData("- - -", 1)]
    [InlineData("100 0 0", 1)]
    [InlineData("101 0 0", 2)]
    [InlineData("101 101 -", 3)]
    [InlineData("101 101 101", 3)]
    public void TheBookAndTheTrackerFollowTheFirstHuntThatIsNotRewarded(string states, int shown)
    {
        List<ResourceCollection> chain = [.. Enumerable.Range(1, 3).Select(step => new ResourceCollection(SmartXmlNode.Parse(
            $"<C ID='{step}'><Category Type1='Exploration' /><StepGroup>1</StepGroup><Step>{step}</Step></C>")))];

        Assert.Equal(shown, CollectionRule.GetCurrentStep(chain, RecordOf).id);
        Assert.Equal(shown, CollectionRule.ChooseHunt(chain, RecordOf)!.id);
        // The reversed chain proves that the choice goes by Step and not by the order of the
        // input.
        Assert.Equal(shown, CollectionRule.ChooseHunt(Enumerable.Reverse(chain), RecordOf)!.id);

        TCollection? RecordOf(int id) => StateOf(states, id) is { } state ? new() { state = state } : null;
    }

    /// <summary>
    /// Ids count from 1, hence the minus one. A dash fails to parse and becomes null, while "-1" is
    /// a real state.
    /// </summary>
    static int? StateOf(string states, long id) => int.TryParse(states.Split(' ')[id - 1], out int state) ? state : null;

    static IEnumerable<int> Arrange(string states, params string[] records) => AchievementRule.ArrangeAchieveData(
        AchievementRule.GroupByChain(
            records.Select((xml, index) => new ResourceAchievement(SmartXmlNode.Parse($"<A ID='{index + 1}'>{xml}</A>")))),
        id => StateOf(states, id) is { } state ? new() { state = state } : null).Select(row => row.id);
}
