/*
 * Checks the fees of the exchange and whether a package still has something to collect. The
 * constructor supplies two packages and the settings for the discount and the added fee; the rules
 * read them when the tests call. The rounding differs from fee to fee, and several prices were
 * picked to land on a half.
 */
namespace Orvane.Tests;

public sealed class ExchangeRuleTests : DataTest
{
    public ExchangeRuleTests() => LoadTables(
        Table("Packages", """<Package ID="1" /><Package ID="2"><BonusReward ID="1" Count="5" /></Package>"""),
        ("GameData.xml", RequiredTables.Settings("""
            <Int Key="Exchange_RegisterFeeVipPercent">50</Int>
            <RangeIntArray Key="Exchange_Sale_Sapphire_Added_Fee_Section">
              <RangeInt Start="0" End="20" Value="0" /><RangeInt Start="20" End="50" Value="3" />
              <RangeInt Start="50" End="90" Value="5" /><RangeInt Start="90" End="9999" Value="10" />
            </RangeIntArray>
            """)));

    /// <summary>
    /// The gold fits 5,000 plus 15 percent of the price, to the nearest whole, and a price of 1
    /// pays as much as 10. The discount halves it and rounds down, 5019 to 2509. The sale fee is 2
    /// percent with halves going to the even number: 2.5 gives 2 and 3.5 gives 4.
    /// </summary>
    [Theory]
    [InlineData(12345, 6852, 3426, 247)]
    [InlineData(125, 5019, 2509, 2)]
    [InlineData(175, 5026, 2513, 4)]
    [InlineData(10, 5002, 2501, 0)]
    [InlineData(1, 5002, 2501, 0)]
    public void FeesAreRoundedEachInItsOwnWay(int price, int gold, int discounted, int saleFee) => Assert.Equal(
        (gold, discounted, saleFee),
        (ExchangeRule.ComputeRegisterFee(price, false), ExchangeRule.ComputeRegisterFee(price, true),
            ExchangeRule.ComputeSaleFee(price)));

    /// <summary>
    /// A weight of 1.3 or 0.7 is 30 percent off the market and falls in the 3 percent section: 1.5
    /// becomes 2. At 1.6 it is 5 percent, 2.5, which also gives 2. A weight far past the last
    /// section still costs 1.
    /// </summary>
    [Theory]
    [InlineData(50, 1, 0)]
    [InlineData(50, 1.3, 2)]
    [InlineData(50, 0.7, 2)]
    [InlineData(50, 1.6, 2)]
    [InlineData(1, 500, 1)]
    public void TheAddedFeeFollowsTheDistanceFromTheMarket(int price, double weight, int fee) =>
        Assert.Equal(fee, ExchangeRule.ComputeSapphireAddedFeeForSale(price, weight));

    /// <summary>
    /// State 100 means ready to collect and 101 no longer so. Package 1 has no bonus, so only its
    /// mission can pay; package 3 is unknown and never pays.
    /// </summary>
    [Theory]
    [InlineData(1, 100, 0, false)]
    [InlineData(2, 100, 0, true)]
    [InlineData(1, 0, 100, true)]
    [InlineData(2, 101, 101, false)]
    [InlineData(3, 100, 100, false)]
    public void APackagePaysForItsBonusOrAMission(int id, int state, int missionState, bool canGet) => Assert.Equal(
        canGet,
        PackageRule.CanGetReward(
            new() { packageID = id, state = state, missions = new() { missions = { new() { state = missionState } } } }));
}
