/*
 * Records of achievements, collections and events are built from small XML texts and checked for
 * defaults, order, errors and the choice of rewards. The local Node wraps the children in a record
 * with ID 1, the number expected in error messages. Only the test of event kinds goes through the
 * tables and the store; the others call the constructors.
 */
namespace Orvane.Tests;

/// <summary>Achievements, collections and events.</summary>
public sealed class ProgressRecordTests : DataTest
{
    /// <summary>
    /// Without a Complete element both targets are 0; with one, a missing Param1 counts as 1 and a
    /// missing Param4 as 0. Assert.Equivalent compares just the two members named here.
    /// </summary>
    [Theory]
    [InlineData("", 0, 0)]
    [InlineData("<Complete/>", 1, 0)]
    [InlineData("<Complete Param1='5' Param4='6'/>", 5, 6)]
    public void AnAchievementsTargets(string xml, long first, long fourth) =>
        Assert.Equivalent(new { completeParam1 = first, completeParam4 = fourth }, new ResourceAchievement(Node(xml)));

    /// <summary>
    /// Zero and negative amounts drop out, and so does an ItemCount without an ItemID. 4294967297
    /// is 2^32 + 1, which would wrap to 1 in an int and is held at 2147483647 instead.
    /// </summary>
    [Theory]
    [InlineData("ItemID='7001' ItemCount='3' CashMoney='0' GameMoney='500'", "1x500 7001x3")]
    [InlineData("GoldMedal='2' ClanCoin='5' ClanCapital='1'", "7x1 8x5 12x2")]
    [InlineData("GameMoney='4294967297'", "1x2147483647")]
    [InlineData("GameMoney='-5' ItemCount='3'", "")]
    public void AnAchievementListsItsRewardsInAFixedOrder(string attributes, string expected)
    {
        var reward = new ResourceAchievement(Node($"<Reward {attributes} Job='magician' MinLevel='20'/>"))
            .conditionalRewards.Get()!.Single();

        Assert.Equal(expected, string.Join(' ', reward.rewardItems.Select(item => $"{item.id}x{item.count}")));
        // The missing MaxLevel takes the value of MinLevel.
        Assert.Equal((Job.MAGICIAN, 20, 20), (reward.job, reward.minLevel, reward.maxLevel));
    }

    [Fact]
    public void ABadOptionFailsOnlyTheOptions()
    {
        var title = new ResourceAchievement(Node("<Type>title</Type><Option Type='attack'/>"));

        Assert.Equal(AchievementType.TITLE, title.type);
        // The options are read on Get, so the record itself is built before the fault shows.
        Assert.Throws<DataException>(() => title.options.Get());
    }

    /// <summary>
    /// A type name goes before the ID, and an empty one falls back to it.
    /// </summary>
    [Theory]
    [InlineData("ID='12'", Stat.DEFENSE)]
    [InlineData("ID='12' Type=''", Stat.DEFENSE)]
    [InlineData("ID='12' Type='ADD_HP'", Stat.ADD_HP)]
    public void ACollectionNamesItsStatByNameOrNumber(string attributes, Stat stat)
    {
        var collection = new ResourceCollection(Node($"""
            <Category Type1='equipment'/><Reward {attributes}/><Object UnitID='3'/>
            <Place>1001</Place><Place>x</Place><Place> 1002 </Place>
            """));

        Assert.Equal(stat, collection.reward!.statType);
        Assert.Equal((CollectionType.Category.Equipment, CollectionType.DetailCategory.None),
            (collection.category, collection.detailCategory));
        // The entry x is passed over without a logged error, which would fail the test on Dispose.
        Assert.Equal([1001, 1002], collection.places);
        Assert.True(collection is { objectives: [{ itemID: -1, unitID: 3, count: -1 }], location: -1, visible: true });
    }

    /// <summary>
    /// Days 1 and 01 clash because they are compared as numbers.
    /// </summary>
    [Theory]
    [InlineData(typeof(ResourceAchievement), "<MapIdByHome HomeID='1'/><MapIdByHome HomeID='1'/>", "MapIdByHome")]
    [InlineData(typeof(ResourceAchievement), "<UnitID>x</UnitID>", "UnitID")]
    [InlineData(typeof(ResourceCollection), "", "Category")]
    [InlineData(typeof(ResourceCollectionReward), "", "Reward")]
    [InlineData(typeof(ResourceEvent), "<Collect ItemID='1'/><Collect ItemID='1'/>", "Collect")]
    [InlineData(typeof(ResourceEventAttendance), "<Attendance Day='1'/><Attendance Day='01'/>", "Attendance")]
    [InlineData(typeof(ResourceEventSeasonPass), "<SeasonPassReward OnlyPurchaser='1'/>", "OnlyPurchaser")]
    public void AMalformedRecordIsNotBuiltAndSaysWhere(Type kind, string xml, string key)
    {
        // Activator wraps what a constructor throws in a TargetInvocationException, so the error
        // sought is the inner one.
        var error = Record.Exception(() => Activator.CreateInstance(kind, Node(xml)))?.InnerException;

        Assert.Contains($"ID 1, {key}:", Assert.IsType<DataException>(error).Message);
    }

    [Theory]
    [InlineData("attendance_welcome_back", typeof(ResourceEventAttendance))]
    [InlineData("503", typeof(ResourceEventWorldPurchaseCount))]
    [InlineData("ADVERTISE_ITEM", typeof(ResourceEventAdvanceItem))]
    [InlineData("PURCHASE_COUNT", typeof(ResourceEvent))]
    [InlineData("FESTIVAL", typeof(ResourceEvent))]
    public void TheStoreBuildsTheKindThatServesAnEventsType(string type, Type kind)
    {
        LoadTables(Table("Events", $"<E ID='1'><Type>{type}</Type></E>"));

        // IsType wants the exact class, so a subclass in place of ResourceEvent would fail.
        Assert.IsType(kind, ResourceEvent.Get(1));
    }

    [Fact]
    public void LaddersAreSortedExceptThatOfTheWorldsPurchases()
    {
        // One node serves all four kinds, each of which picks out its own elements.
        var node = Node("""
            <Attendance Day='3'/><Attendance Day='1'><Reward ID='5'/></Attendance> <Purchase Count='3'/><Purchase Count='1'/>
            <Time Minute='1' Second='30'/><Time Second='5'/>
            <SeasonPassReward Level='2' OnlyPurchaser='true'/><SeasonPassReward Level='1' NeedNextExp='9'/>
            """);
        var pass = new ResourceEventSeasonPass(node);

        Assert.Equal(
            [(1, 1), (3, 0)], new ResourceEventAttendance(node).attendanceRewards.Select(step => (step.Key, step.Value.Count)));
        // The purchase steps keep the order in which they are written.
        Assert.Equal([3, 1], new ResourceEventWorldPurchaseCount(node).purchaseCountReward.Keys);
        // The keys are milliseconds: 1 minute 30 seconds is 90000.
        Assert.Equal([5000, 90000], new ResourceEventConnectingTime(node).timeRewards.Keys);
        Assert.Equal((2, 9, 0), (pass.seasonPassAddRewardLevels.Single(), pass.seasonPassNeedExp[1], pass.seasonPassNeedExp[2]));
    }

    [Fact]
    public void FestivalsAndAvatarSetsFillInWhatIsMissing()
    {
        var node = Node(
            "<ItemType> weapon </ItemType><ItemType>BAG</ItemType><Grade Min='2'/><Set ID='4'><CollectReward ID='5'/></Set>");
        var sets = new ResourceEventAvatarSet(node);

        // The blanks around "weapon" are trimmed, and BAG is left out of the types.
        Assert.Equal([ResourceItemType.WEAPON], new ResourceEventAdvanceItem(node).types);
        Assert.True(new ResourceEventAdvanceItem(node) is { minGrade: 2, maxGrade: 5, maxLevel: 20, maxPower: int.MaxValue });
        Assert.True(sets.GetItemSet(null) is { id: 4, collectRewardID: 5, collectRewardCount: -1, completeRewardID: -1 });
        // Asked with true, it finds no set and returns one with ID -1 instead of null.
        Assert.Equal(-1, sets.GetItemSet(true).id);
    }

    /// <summary>
    /// The player below has level 30. MinLevel alone means that very level, so 30 fits and 29 does
    /// not; a MaxLevel of 0 removes the upper bound, so 29 then fits.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("Gender='MALE' Nation='brackmoor' Job='2'", true)]
    [InlineData("Gender='female'", false)]
    [InlineData("Nation='ARDENVALE'", false)]
    [InlineData("Job='1'", false)]
    [InlineData("MinLevel='30'", true)]
    [InlineData("MinLevel='29'", false)]
    [InlineData("MinLevel='29' MaxLevel='0'", true)]
    [InlineData("MinLevel='31' MaxLevel='40'", false)]
    public void RewardsAreChosenForThePlayer(string conditions, bool fits)
    {
        var rewards =
            new ResourceEvent(Node($"<BonusReward><Reward ID='1' {conditions}/><Reward ID='2'/></BonusReward>")).bonusReward;
        // Without a player the answer is null, not an empty list.
        Assert.Null(ResourceEvent.GetConditionalRewardItems(null, rewards));

        var thief = new FakePlayer();
        thief.Record.@public = new() { gender = true, hometownID = 2, job = Job.THIEF, level = 30 };

        Assert.Equal(fits ? [1, 2] : [2], ResourceEvent.GetConditionalRewardItems(thief, rewards)!.Select(item => item.id));
        // The second reward has no conditions, so it is the one left when the first does not fit.
        Assert.Equal(fits ? 1 : 2, ResourceEvent.GetConditionalRewardItem(thief, rewards)!.id);
    }

    static SmartXmlNode Node(string children) => SmartXmlNode.Parse($"<Record ID='1'>{children}</Record>");
}
