/*
 * Checks how the GameData sections turn raw entries into typed settings, and what their getters
 * answer at and beyond the ends of their data. A test passes XML pieces to Read, hands the table
 * to one or more section constructors and compares a getter's answers, often over a run of
 * arguments through Over. Constructors throw a SettingException naming the key for settings they
 * insist on; elsewhere an unreadable part becomes 0 or a default. Tests that touch localized names
 * or item records must set Texts or LoadTables before the lookup.
 */
using static Orvane.Tests.SettingsXml;

namespace Orvane.Tests;

public sealed class SettingsSectionTests : DataTest
{
    /// <summary>
    /// A valid shop that other cases spoil by appending an entry with the same key, since the later
    /// entry replaces the earlier. Tab A is shown; tab B has Type -1 and is hidden.
    /// </summary>
    static readonly string ShopTabs = string.Concat(
        List("String", "ShopOpenTabMain", "A B"),
        Dict("A", "Index=0;Type=2;SubTab= SubA ;Currency=1/ 2"), List("String", "SubA", "x y"),
        Dict("B", "Index=1;Type=-1;SubTab=SubB;Currency=4"), List("String", "SubB", "z w"),
        Entry("String", "HairPremium", "y"), List("String", "SHORTCUT_CLAN_BUFF_MAIN", "B w"));

    /// <summary>
    /// Each row holds a section, its entries and the key its error must name. "1" and "01" clash
    /// because both parse to 1. SubB may not list x, which SubA already has, and B may not reuse
    /// A's Index 0. The donation row fails because its last step, 2, is read at once.
    /// </summary>
    public static TheoryData<Type, string, string> Spoilt => new()
    {
        { typeof(GameDataPlayer), Entry("String", "UseDeadRespawnButton", ""), "UseDeadRespawnButton" },
        { typeof(GameDataPlayer), Dict("CollideEnemyByMode", "1=true;01=false"), "CollideEnemyByMode" },
        { typeof(GameDataZodiac), Dict("THIEF_HP_ADDED_AMOUNT", "7"), "THIEF_HP_ADDED_AMOUNT.7" },
        { typeof(GameDataZodiacBattle), List("String", "ZodiacBattleTime", "1200"), "ZodiacBattleTime" },
        { typeof(GameDataArena), List("String", "ArenaRewardRankItemList", "R") + List("String", "R", "1/10/5"), "R" },
        { typeof(GameDataPet), Dict("PetSummonGradesByID", "x=1"), "PetSummonGradesByID" },
        { typeof(GameDataShop), ShopTabs + List("String", "SubB", "x"), "B" },
        { typeof(GameDataShop), ShopTabs + Dict("B", "Index=0;Type=0;SubTab=SubB;Currency=4"), "B.Index" },
        { typeof(GameDataShop), ShopTabs + Dict("B", "Index=1;Type=0;SubTab=SubB;Currency="), "B.Currency" },
        { typeof(GameDataShop), ShopTabs + List("String", "SHORTCUT_SHOP_PET_PET", "A"), "SHORTCUT_SHOP_PET_PET" },
        { typeof(GameDataClan), Dict("ClanDonation_Gold_Step", "1=5;2=x"), "ClanDonation_Gold_Step.2" },
        { typeof(GameDataCraft), Dict("Craft_MainCategory_OpenLevel", "A"), "Craft_MainCategory_OpenLevel.A" },
        { typeof(GameDataExchange), List("String", "ItemExchangeMainCategory", "M"), "M.SubType" },
        { typeof(GameDataHousing), Entry("String", "HousingFieldMinMax", "0/47/0"), "HousingFieldMinMax" },
        { typeof(GameDataHousing), Entry("String", "CreateHousingFieldPrice", "300"), "CreateHousingFieldPrice" },
    };

    [Theory]
    [MemberData(nameof(Spoilt))]
    public void AMalformedSettingFailsItsSectionByKey(Type section, string entries, string key)
    {
        // Activator wraps what a constructor throws in a TargetInvocationException, so the
        // setting's own error is the inner one.
        var error = Record.Exception(() => Activator.CreateInstance(section, Read(entries)))?.InnerException;

        Assert.StartsWith($"Setting \"{key}\"", Assert.IsType<SettingException>(error).Message);
    }

    [Fact]
    public void Player()
    {
        Texts("Languages=English,Korean");
        GameDataPlayer player = new(Read(
            Entry("Float", "SearchTargetRange", "12"), Entry("Int", "AutoUseAllSlots", "2"),
            Entry("String", "Collection_Arctic", " TRUE "),
            Dict("Default_Setting_Performance_2", "on=1;word=true"), Dict("Default_Setting_Performance_0", "on=0"),
            List("Int", "SkillCategoryOpenLevel", "1 5"), Dict("Emojis", "Languages=wave"), Dict("Emoticons", ":)=1")));

        // The range is stored squared, 12 × 12 = 144. A switch given as 2 is not on, while " TRUE
        // " is accepted despite its spaces and capitals.
        Assert.Equal((144, false, true), (player.SQR_SEARCH_TARGET_RANGE, player.AUTO_USE_ALL_SLOTS, player.COLLECTION_ARCTIC));
        // Levels -1 and 3 lie outside the range and answer as level 2 does; level 1 has no
        // entries, so the setting is off. "on=1" counts as on but "word=true" does not.
        Assert.Equal([true, false, false, true, true], Over(level => player.IsSettingOn("on", level), -1, 0, 1, 2, 3));
        Assert.False(player.IsSettingOn("word", 2));
        // Categories count from 1, so 0 and 3 fall outside the two entries and give -1.
        Assert.Equal([-1, 1, 5, -1], Over(player.GetSkillCategoryOpenLevel, 0, 1, 2, 3));
        // An emoji is found by its key or its localized text, and the key comes back. Emoticons
        // have no such key, hence null, though the next check accepts them.
        Assert.Equal(["Languages", "Languages", null], Over(player.UnlocalizeEmoji, "Languages", "English,Korean", ":)"));
        Assert.Equal([true, true, false], Over(player.IsEmojiOrEmoticon, "English,Korean", ":)", "wave"));
        Assert.Null(player.GetAchievementDailyRewardIdAll());
    }

    /// <summary>
    /// Each upgrade adds the amount of the highest threshold it has reached, in whatever order
    /// these are written: 15 upgrades give 10 × 10 + 5 × 20 = 200. The last row fits a running
    /// total that cannot drop below zero: two steps of -3 leave 0, then 5, 4 and 3.
    /// </summary>
    [Theory]
    [InlineData("11=20;1=10", 0, 0, 0)]
    [InlineData("11=20;1=10", 10, 10, 100)]
    [InlineData("11=20;1=10", 11, 20, 120)]
    [InlineData("11=20;1=10", 15, 20, 200)]
    [InlineData("5=7", 4, 0, 0)]
    [InlineData("5=7", 6, 7, 14)]
    [InlineData("1=-3;3=5;4=-1", 5, -1, 3)]
    public void ZodiacUpgradesAddByThreshold(string thresholds, int upgrades, long last, long total)
    {
        GameDataZodiac zodiac = new(Read(Dict("THIEF_HP_ADDED_AMOUNT", thresholds)));

        Assert.Equal(last, zodiac.GetZodiacBeAddedStatValue(Stat.ADD_HP, Job.THIEF, upgrades));
        Assert.Equal(total, zodiac.GetZodiacAddStatValue(Stat.ADD_HP, Job.THIEF, upgrades));
        Assert.Equal(0, zodiac.GetZodiacAddStatValue(Stat.ADD_MP, Job.THIEF, upgrades));
        Assert.Equal(0, zodiac.GetZodiacAddStatValue(Stat.ADD_HP, Job.NOVICE, upgrades));
    }

    [Fact]
    public void ZodiacLevelsAndBattles()
    {
        var table = Read(
            List("Int", "Zodiac_Upgrade_Needed", "10 30 60"), List("Int", "Zodiac_Token_Multiples", "4"),
            List("String", "ZodiacBattleTime", "100/200/x"));
        GameDataZodiac zodiac = new(table);

        // The two arguments are added and compared with the thresholds: 5 + 4 = 9 falls short of
        // 10, 6 + 4 reaches it. The thresholds are not summed, as 31 + 4 = 35 already passes 30.
        Assert.Equal([0, 1, 2, 3], Over(hp => zodiac.GetLevel(hp, 4), 5, 6, 31, 100));
        Assert.Equal([10, 60, -1], Over(zodiac.GetNeededUpgradeCount, 1, 3, 4));
        // Below the list the first multiple holds; past its end the answer is int.MaxValue, a
        // price out of reach.
        Assert.Equal([4, 4, int.MaxValue], Over(zodiac.GetZodiacTokenMultiples, -3, 0, 1));
        // Rounds count from 0, and the third part, x, is never needed. A round outside the list
        // gives -1 for both times.
        Assert.Equal([(-1, -1), (100, 200), (-1, -1)], Over(new GameDataZodiacBattle(table).GetBattleTimeByRound, -1, 0, 1));
    }

    [Fact]
    public void ArenaTablesAnswerOnlyToListedNames()
    {
        // T serves two tables with different separators: ratings split at slashes, gold gains at
        // commas. An unreadable part becomes 0, so "100,200" is a single 0 as a rating. Here "2"
        // and "02" are the same key and the later value stays, where CollideEnemyByMode would
        // fail.
        GameDataArena arena = new(Read(
            List("String", "ArenaTierRatingTable", "T Absent T"), List("String", "ArenaMatchGoldGainList", "T"),
            Dict("T", "3=1500/ 1400 /x/32;4=100,200"), List("String", "ArenaRewardTierItemList", "I"), Dict("I", "2=5;02=6"),
            List("String", "ArenaRewardRankItemList", "R"), List("String", "R", "a/10/50001/3")));

        Assert.Equal([[1500, 1400, 0, 32], [0]], arena.GetTierRatingTable("T").Values);
        Assert.Equal([100, 200], arena.GetMatchGoldGainMap("T")[4]);
        Assert.Equal([6], arena.GetRewardTierItemDict("I").Values);
        Assert.Equivalent(
            new { fromRank = 0, toRank = 10, itemPackID = 50001L, rankIconTier = 3 }, arena.GetRewardRankItemList("R")[0]);
        Assert.Empty(arena.GetTierRatingTable("Absent"));
        Assert.Throws<KeyNotFoundException>(() => arena.GetTierRatingTable("I"));
    }

    [Fact]
    public void PetListsAreHeldToTheirEnds()
    {
        const string Costs = "<ItemArray Key='3'><Int>100</Int><Int>200</Int><Int>400</Int></ItemArray>";
        GameDataPet pet = new(Read(
            Entry("IntArrayDict", "PetChangeRubyCostsByGrade", Costs),
            Entry("IntArrayDict", "PetComposeGradeUpAddPercents", Costs),
            List("Int", "PetChangeGachaIDsByGradeRide", "8")));

        // The cost rises as fewer changes are left: 3 left costs 100, 2 costs 200, 1 costs 400.
        // Counts beyond either end keep the nearest cost.
        Assert.Equal([100, 100, 200, 400, 400], Over(left => pet.Get_PET_CHANGE_RUBY_COSTS(3, left), 5, 3, 2, 1, 0));
        // Here the count is the index itself, held between 0 and 2, so 1 gives 200. A grade
        // without a list gives 0, while a ruby cost gives -1.
        Assert.Equal([100, 200, 400], Over(count => pet.Get_COMPOSE_GRADE_UP_ADD_PERCENTS(3, count), -2, 1, 9));
        Assert.Equal((-1, 0), (pet.Get_PET_CHANGE_RUBY_COSTS(2, 3), pet.Get_COMPOSE_GRADE_UP_ADD_PERCENTS(2, 1)));
        Assert.Equal([-1L, 8, -1],
            Over(type => pet.Get_CHANGE_GACHA_IDS(type, 0), ItemPetType.PET, ItemPetType.RIDE, ItemPetType.UNKNOWN));
    }

    [Fact]
    public void HiddenShopTabsAreIndexedButNotShown()
    {
        GameDataShop shop = new(Read(ShopTabs));

        // The hidden tab B is left out of the first count but keeps its name, index and sub-tabs,
        // so shortcuts can still point at it.
        Assert.Equal((1, 2), (shop.GetShopMainTabListCount(), shop.GetTotalMainCategoryCount()));
        Assert.Equal(["A", "B", ""], Over(shop.GetShopMainTabName, 0, 1, 2));
        Assert.Equal([0, 1, 0, -1], Over(shop.GetShopSubCategoryIndex, "x", "y", "z", "A"));
        Assert.Equal([Currency.GOLD, Currency.RUBY], shop.GetShopCurrencyArray(0)!);
        // A shortcut key is main index × 10000 + sub index. "B w" is 1 × 10000 + 1; a missing
        // shortcut has -1 for both, giving -10001.
        Assert.Equal((10001, -10001), (shop.SHOP_CLAN_BUFF_KEY, shop.SHORTCUT_SHOP_HOT_MAIN_KEY));
        Assert.Equal((1, -1), (shop.SHOP_BEAUTY_HAIR_PREMIUM_INDEX, shop.SHOP_BEAUTY_HEAD_PREMIUM_INDEX));
    }

    [Fact]
    public void ClanPartyAndMarriage()
    {
        var table = Read(
            Dict("ClanDonation_Gold_Step", "1=100;2=x;5=500"), List("Int", "CLAN_MAX_PLAYER_COUNT", "20 25 30"),
            Dict("DropExpChangeByParty", "1=1;4=1.5"), List("Long", "CoupleRingIDs", "7 8 9"));
        GameDataClan clan = new(table);

        // The maximum grade is the number of steps, 3, not the highest key, 5. The maximum gold is
        // read from step 3, which is absent, so it is 0. Step 2 is not read here, so its x does
        // not fail the section and later reads as 0.
        Assert.Equal((3, 100, 0), (clan.MAX_CLAN_DONATION_GRADE, clan.MIN_CLAN_DONATION_GOLD, clan.MAX_CLAN_DONATION_GOLD));
        Assert.Equal([100, 0, 0, 500], Over(clan.GetClanDonationGold, 1, 2, 4, 5));
        // Levels beyond the list take its nearest end, and an empty list gives 0.
        Assert.Equal([20, 20, 25, 30], Over(clan.GetClanMaxPlayerCount, 0, 1, 2, 9));
        Assert.Equal(0, new GameDataClan(Read()).GetClanMaxPlayerCount(1));
        // Party sizes are held between the smallest and largest keys, 1 and 4, but a gap between
        // them, such as 3, gives 0.
        Assert.Equal([1, 0, 1.5f], Over(new GameDataParty(table).GetExpChangeByParty, 0, 3, 7));
        // Ring 109 is not listed; its OriginID leads to ring 9, so both have grade 2. The item
        // table must be loaded before this lookup.
        LoadTables(Table("Items", "<Item ID='109'><OriginID>9</OriginID></Item>"));
        Assert.Equal([2, 2, 0], Over(new GameDataMarriage(table).GetMarriageGradeByCoupleRing, 9L, 109, 1));
    }

    [Fact]
    public void CraftTabsAndPrices()
    {
        GameDataCraft craft = new(Read(
            Dict("Craft_MainCategory", "B=b;A=a"), Dict("CraftSubTab_A", "x=1;y=2"),
            Dict("Craft_MainCategory_OpenLevel", "A= 15 ")));

        // Tabs keep the order in which they are written, not the alphabetical one. An index past
        // the end gives an empty pair, so its Key is null.
        Assert.Equal(["B", "A", null], Over(index => craft.Get_CRAFT_MAIN_TAB(index).Key, 0, 1, 2));
        Assert.Equal([0, 2, 0], Over(craft.GetCount_CRAFT_SUB_TAB, 0, 1, 2));
        Assert.Equal(["2", null], Over(index => craft.Get_CRAFT_SUB_TAB(1, index).Value, 1, 5));
        Assert.Equal([15, 0], Over(craft.Get_CRAFT_MAIN_TAB_OPEN_LEVEL, "A", "B"));
        // No price setting is given, so the defaults apply. The values fit one unit per full 30
        // seconds and at least one: 45 gives 1, 90 and 100 give 3.
        Assert.Equal([1, 1, 1, 3, 3], Over(craft.GetCraftNowPriceBySec, -10, 29, 45, 90, 100));
    }

    [Fact]
    public void ExchangeFees()
    {
        GameDataExchange exchange =
            new(Read(
                Ranges("Exchange_Sale_Sapphire_Added_Fee_Section", "0-10=0;10-30=5;20-25=7;30-100=10"),
                Ranges("Exchange_Sale_Gold_Fee_Section", "1-10=4;5-20=9")));

        // With the default settings the results fit 5000 plus 15% of the price, rounded: 10 adds
        // 1.5, which becomes 2, and 3 adds nothing.
        Assert.Equal([5000, 5000, 5002, 6500], Over(exchange.GetSaleGoldFee, 0, 3, 10, 10000));
        // The first four ratios fit a lookup by distance from 1 in percent: 0.87654 is about 12%
        // off and costs 5. At 20% two sections overlap and the later one holds, giving 7.
        Assert.Equal([0, 5, 7, 10, 0, 10], Over(exchange.GetSaleAddedSapphireFeePercent, 1.05, 0.87654, 1.2, 0.7, 5, 200));
        // A section includes its start but not its end. In the overlap from 5 to 10 the earlier
        // section holds, unlike the sapphire fee, so 9 costs 4 and 10 costs 9.
        Assert.Equal([0, 4, 4, 9, 0], Over(exchange.GetListedGoldFee, 0, 1, 9, 10, 20));
        Assert.Equal(0, new GameDataExchange(Read()).GetSaleAddedSapphireFeePercent(200));
    }

    /// <summary>
    /// Sections with the value 1 are open, so the first, with 0, is not a sale. The end is
    /// exclusive: at 130000 the sale is over. After the last start the search wraps round to the
    /// first, 120000.
    /// </summary>
    [Theory]
    [InlineData(110000, -1, 120000)]
    [InlineData(125959, 130000, 200000)]
    [InlineData(130000, -1, 200000)]
    [InlineData(200000, 210000, 120000)]
    public void BargainSalePeriods(int now, int end, int nextStart)
    {
        GameDataExchange exchange = new(Read(
            Ranges("Exchange_Bargain_Sale_Open_Time_Section", "0-120000=0;120000-130000=1;200000-210000=1")));

        Assert.Equal(end > 0, exchange.IsBargainSaleOptionTime(now));
        Assert.Equal(
            (end, nextStart), (exchange.GetBargainSaleOptionEndTime(now), exchange.GetNextBargainSaleOptionStartTime(now)));
    }

    /// <summary>
    /// The notice is the smallest threshold not below the time left, unless it was already given:
    /// 250 left calls for 300, but with 300 as the last one the answer is -1. At 59 the next, 60,
    /// is due.
    /// </summary>
    [Theory]
    [InlineData(250, int.MaxValue, 300)]
    [InlineData(250, 300, -1)]
    [InlineData(59, 300, 60)]
    public void EachBargainNoticeIsGivenOnce(int left, int last, int notice) => Assert.Equal(
        notice,
        new GameDataExchange(Read(List("Int", "Exchange_Bargain_Sale_Open_Notice_Second", "60 300 600")))
            .GetExchangeBargainSaleNoticeSecond(left, last));

    [Fact]
    public void JobsAndHousing()
    {
        Texts("Languages=English,Korean", "Job_Level_F=rank {0}");
        var table = Read(
            List("String", "THIEF_GRADE_NAMES", "Languages b c"), List("Int", "MAGICIAN_GRADE_HP", "0 500"),
            Dict("UpgradeHousingFieldPrice", "2=abc/ 20 /9"), Dict("HousingAvailableMinMax", "1=2/45/5/30"));
        GameDataJob job = new(table);
        GameDataHousing housing = new(table);

        Assert.Equal(["NOVICE".L(), "English,Korean", ""], Over(job.GetJobName, -1, Job.THIEF, 9));
        // Level 0 shows a dash. Level 2 takes the third grade name; level 3 has none, so the name
        // stays blank while the rank is still shown.
        Assert.Equal(
            ["-", $"c ({"Job_Level_F".L(2)})", $" ({"Job_Level_F".L(3)})"],
            Over(level => job.GetJobNameWithJobLevel(Job.THIEF, level), 0, 2, 3));
        Assert.Equal([0, 500, 0], Over(level => job.GetHPNeededForUpgrade(Job.MAGICIAN, level), -1, 1, 2));
        // No creation price is given, so both amounts default to int.MaxValue and a missing
        // setting can't make a field free.
        Assert.Equal(new(int.MaxValue, int.MaxValue), housing.CREATE_HOUSING_PRICE);
        // An unreadable part of an upgrade price becomes 0 and a third part is ignored; a field
        // without an entry gives null.
        Assert.Equal([new(0, 20), null], Over(housing.GetFieldUpgradePrice, 2, 3));
        Assert.Equivalent(new { minX = 2, maxX = 45, minY = 5, maxY = 30 }, housing.GetAvailableMinMax(1));
    }

    /// <summary>
    /// Calls the getter once per argument and keeps their order, so one assert can cover both ends
    /// of a range and what lies beyond.
    /// </summary>
    static TResult[] Over<T, TResult>(Func<T, TResult> getter, params T[] arguments) => [.. arguments.Select(getter)];
}
