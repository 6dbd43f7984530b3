/*
 * Checks what players, clans and castles are given and when an achievement, quest or collection
 * counts as complete. Each test builds a record from XML or a player's saved state, then asks it
 * one question. Tests whose answer depends on other records or on game settings call LoadTables
 * first, since the objects find those by key or ID; the others need only their own node.
 */
using static Orvane.ResourceArenaSeason;

namespace Orvane.Tests;

public sealed class RewardTests : RecordTest
{
    /// <summary>
    /// Tier 2 leads through the Dict to pack 1, item 11, and rank 5 falls in the range 2 to 10,
    /// which leads to pack 3, item 13. TOTAL puts the tier's items before the rank's. Rank 11 lies
    /// outside both ranges, and a player with no matches gets nothing.
    /// </summary>
    [Theory]
    [InlineData(RewardType.TOTAL, 1, 5, "[11 13]")]
    [InlineData(RewardType.TIER, 1, 5, "[11]")]
    [InlineData(RewardType.RANK, 1, 11, "[]")]
    [InlineData(RewardType.TOTAL, 0, 1, "[]")]
    public void ASeasonRewardsTierThenRank(RewardType type, int matches, int rank, string expected)
    {
        // The settings have to be loaded before the season is built. T exists both as a Dict and
        // as a StringArray, so every season key can point to the same name whichever kind it
        // needs.
        LoadTables(("GameData.xml", RequiredTables.Settings($"""
            {Lists("ArenaTierRatingTable", "ArenaMatchGoldGainList", "ArenaRewardTitleList", "ArenaRewardTierItemList")}
            {Lists("ArenaOpeningList", "ArenaRewardRankItemList")}
            <Dict Key='T'><Item Key='2' Value='1' /></Dict>
            <StringArray Key='T'><String>1/1/2/0</String><String>2/10/3/0</String></StringArray>
            <Pack ID='1'><Item ID='11' /></Pack> <Pack ID='2'><Item ID='12' /></Pack> <Pack ID='3'><Item ID='13' /></Pack>
            """)));
        string[] keys =
        [
            "TierRatingTable", "MatchGoldGain_1vs1", "ArenaOpeningTime", "ArenaRewardTitleDict", "ArenaRewardTierItemPack_1vs1",
            "ArenaRewardTierItemPack_3vs3", "ArenaRewardRankItemPack_1vs1", "ArenaRewardRankItemPack_3vs3",
        ];
        var season = new ResourceArenaSeason(Node(string.Concat(keys.Select(key => $"<{key}>T</{key}>"))));

        var rating = new TPlayerRating { count = matches, tier = 2, rank = rank };
        Assert.Equal(expected, Show(season.GetRewardPackItemList(type, ArenaSubType.THREE_VS_THREE, rating), "id"));
        Assert.Equal((1, -1, 0), (season.GetTierUpgradeRating(2), season.GetTierKFactor(2), season.GetMaxGoldGain(default, 2)));

        // Each list holds T as its only entry.
        static string Lists(params string[] names) =>
            string.Concat(names.Select(name => $"<StringArray Key='{name}'><String>T</String></StringArray>"));
    }

    [Theory]
    [InlineData(1, "[5]", "1")]
    [InlineData(2, "[6]", "null")]
    [InlineData(7, "[6]", "60")]
    public void ACastleGivesByWeek(int week, string buffs, string seconds)
    {
        var castle = new ResourceCastle(Node("""
            <AddBuff ID='5' /> <AddBuff ID='6' Week='0' />
            <Product ID='1'><Productivity Week='3' Second='60' /><Productivity Week='1' /></Product>
            """));

        Assert.Equal(buffs, Show(castle.GetAddBuff(week), "id"));
        Assert.Equal(seconds, Show(castle.GetProductbyID(1)!.GetProductivity(week), "seconds"));
    }

    [Fact]
    public void AClanLevelListsOnlyWhatExists()
    {
        LoadTables(Table("Items", "<I ID='1'><Name>Herb</Name></I>"));
        Texts("Clan_Benefit_Max_Player_Count=members", "Clan_Benefit_AddItem={1} {0}", "Clan_Benefit_Open_ClanShop=shop");
        var benefit = new ResourceClanBenefit(Node("""
            <AddContent Type='SHOP_OPEN' /> <AddContent Type='MAP' ID='404' /> <AddContent Type='shop_open' />
            <DailyReward><AddItem ID='404' /><AddItem ID='1' Count='2' /></DailyReward>
            """));

        // Item and map 404 do not exist and leave no line, and the two shop entries, which differ
        // only in case, make one. The item text receives the name as argument 0 and the count as
        // argument 1, hence "2 Herb". Every line ends with a line break, the last one too.
        Assert.Equal("members\n2 Herb\nshop\n", benefit.GetLetterClanBenefit());
    }

    /// <summary>
    /// In state 0 the counters decide, and both must reach their target: param1 is met throughout,
    /// so param4 going from 4 to 5 completes it. State 100 is complete whatever the counters say,
    /// and 101 is complete with the reward already taken.
    /// </summary>
    [Theory]
    [InlineData(0, 4, false, false)]
    [InlineData(0, 5, true, true)]
    [InlineData(100, 0, true, true)]
    [InlineData(101, 5, true, false)]
    public void AnAchievementIsCompleteByStateOrByItsCounters(int state, int counter, bool complete, bool rewardWaits)
    {
        LoadTables(Table("Achievements", "<A ID='1'><Complete Param1='1' Param4='5' /></A>"));
        var achievement = new TAchievement { id = 1, state = state, param1 = 1, param4 = counter };

        Assert.Equal((complete, rewardWaits), (achievement.IsCompleted(), achievement.IsCompletedAndNotGetReward()));
    }

    /// <summary>
    /// An unknown gender, null, excludes a reward that is bound to one, while a reward without a
    /// gender fits everyone. MinLevel is inclusive: level 10 gets item 2 and level 9 does not.
    /// </summary>
    [Theory]
    [InlineData(true, 10, "[1 2]")]
    [InlineData(null, 10, "[2]")]
    [InlineData(false, 9, "[]")]
    public void ARewardForOneGenderNeverFitsNone(bool? gender, int level, string expected)
    {
        var achievement = new ResourceAchievement(Node("<Reward Gender='male' ItemID='1' /><Reward MinLevel='10' ItemID='2' />"));

        Assert.Equal(expected, Show(achievement.GetConditionalRewardItems(gender, 1, Job.THIEF, level), "id"));
    }

    /// <summary>
    /// The third kill completes the quest while its state is DOING. Once the reward is taken the
    /// answer is false again, and a quest without objectives is not complete even in state
    /// COMPLETED.
    /// </summary>
    [Theory]
    [InlineData(1, QuestState.DOING, 2, false)]
    [InlineData(1, QuestState.DOING, 3, true)]
    [InlineData(1, QuestState.GOT_REWARD, 3, false)]
    [InlineData(2, QuestState.COMPLETED, 3, false)]
    public void AQuestIsCompleteWhenItsObjectivesAre(int id, int state, int kills, bool expected)
    {
        LoadTables(Table("Quests", """
            <Q ID='1'><Type>MAIN</Type><NPC>1</NPC><Objective Type='HUNTING' ID='1' Count='3' /></Q>
            <Q ID='2'><Type>MAIN</Type><NPC>1</NPC></Q>
            """));

        Assert.Equal(expected, new TQuest { data_id = id, state = state, param1 = kills }.IsCompleted());
    }

    /// <summary>
    /// The bag text is item, x, amount. Holding 2 of the 5 needed gives 0.4, a surplus is capped at
    /// 1, and an item the collection does not ask for gives 0 however many are held.
    /// </summary>
    [Theory]
    [InlineData("1x2", 1, 0.4)]
    [InlineData("1x7", 1, 1)]
    [InlineData("2x7", 2, 0)]
    public void ACollectionCountsWhatIsInTheBag(string bag, int item, float ratio)
    {
        LoadTables(Table("Items", "<I ID='1' /><I ID='2' />"));
        var collection = new ResourceCollection(Node("<Category /><Object ID='1' Count='5' />"));

        Assert.Equal(ratio, collection.GetItemCompleteRatio(new FakePlayer(bag), item));
    }
}
