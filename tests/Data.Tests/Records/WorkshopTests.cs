/*
 * Checks crafting, upgrade, enchant, decompose and payment rules against small XML tables. The
 * constructor loads the tables before every case, because xUnit builds a new instance for each
 * one. Tests then parse a node of their own or query the loaded tables, and describe a bag as
 * text, where "1x3" is a stack of three of item 1. Expected numbers are worked out from the table
 * rows, so a changed row can shift several tests at once.
 */
namespace Orvane.Tests;

public sealed class WorkshopTests : RecordTest
{
    /// <summary>
    /// A Material without Index belongs to slot 0, which therefore takes three of item 1 or one of
    /// item 2. Slot 1 takes only three of item 1.
    /// </summary>
    const string TwoSlots = "<Material ID='1' Count='3' /><Material ID='2' /><Material Index='1' ID='1' Count='3' />";

    /// <summary>
    /// Upgrade 2 has no conditions and is not returned by any lookup below, while the Grade of -1
    /// on upgrade 3 lets it match grades 2, 3 and 4.
    /// </summary>
    public WorkshopTests() => LoadTables(
        Table("Items", """
            <I ID='1'><MaxCount>10</MaxCount><MinGrade>4</MinGrade><ItemPower>150</ItemPower><Type>WEAPON</Type></I> <I ID='2' />
            """),
        Table("Upgrades", """
            <U ID='1'><Grade>1,2,x</Grade><Type>HAT,x</Type></U> <U ID='2' />
            <U ID='3'><Grade>-1</Grade><ItemPower Min='100' Max='200' /><UpChance Level='1' Percent='90' /></U>
            """),
        Table("Enchants", "<E ID='1'><Grade>4</Grade><Job>warrior,novice</Job></E> <E ID='2'><Grade>4</Grade></E>"));

    [Theory]
    [InlineData("1x3 1x3", true)]
    [InlineData("1x6", true)]
    [InlineData("1x5", false)]
    [InlineData("1x3 2x1", true)]
    [InlineData("2x9", false)]
    public void NoUnitInTheBagFillsTwoSlots(string bag, bool expected)
    {
        var player = new FakePlayer(bag);

        // Six of item 1 fill both slots as 3 + 3, but five leave slot 1 one short. With "1x3 2x1",
        // item 2 must go to slot 0 so that the three of item 1 remain for slot 1.
        Assert.Equal(expected, new ResourceCraft(Node(TwoSlots)).CanCraft(player));
    }

    [Theory]
    [InlineData("1x4 1x6", 0, 1, 3)]
    [InlineData("1x2", 0, 1, 0)]
    [InlineData("2x9", 1, 2, 0)]
    public void TheScarcestMaterialLimitsTheCount(string bag, int slot, int item, int expected)
    {
        var player = new FakePlayer(bag);

        // Ten units at three per craft give 3. Nine of item 2 give 0 when chosen for slot 1, since
        // that slot does not accept them.
        Assert.Equal(
            expected, new ResourceCraft(Node(TwoSlots)).GetCraftCount(player, [new() { index = slot, item_data_id = item }]));
    }

    [Theory]
    [InlineData(5, 1, 11_000_600)]
    [InlineData(4, 2, 1_016_000)]
    [InlineData(5, -1, 10_001_000)]
    public void WhatCanBeMadeNowIsListedFirst(int gold, int sort, int expected)
    {
        var player = new FakePlayer();
        player.Record.currency!.gold = gold;
        var node = SmartXmlNode.Parse("<C ResultID='1'><Order>2000</Order><Payment Type='GOLD' Count='5' /></C>");

        // A payable recipe scores above ten million and an unpayable one near one million, so
        // being able to pay outweighs the chosen sort.
        Assert.Equal(expected, new ResourceCraft(node).GetOrderPoint(player, sort));
    }

    /// <summary>
    /// Stacks are rounded up per craft and then multiplied by the two crafts: 25 at 10 a stack is
    /// 3, so 6 slots. Good and failed results both reserve room, (1 + 1) x 2 = 4. Item 404 is
    /// unknown and adds nothing, and rows for another job or gender are left out.
    /// </summary>
    [Theory]
    [InlineData("<GoodItem ID='1' Count='25' /><GoodItem ID='404' Count='99' />", 6)]
    [InlineData("<GoodItem ID='1' Count='5' /><FailItem ID='1' Count='7' />", 4)]
    [InlineData("<GoodItem ID='1' Job='THIEF' /><GoodItem ID='1' Gender='female' />", 0)]
    public void ResultsNeedRoomInTheBag(string items, int slots) => Assert.Equal(
        slots,
        new ResourceCraft(Node("<Result Type='GOOD' /><Result Type='FAIL' />" + items)).GetMaxBagCount(2, Job.WARRIOR, true));

    /// <summary>
    /// Both ends of the power range count, so 200 fits and 201 does not. FOOD gets no rules even
    /// though upgrade 3 names no type.
    /// </summary>
    [Theory]
    [InlineData(ResourceItemType.HAT, 2, 150, 1)]
    [InlineData(ResourceItemType.HAT, 3, 100, 3)]
    [InlineData(ResourceItemType.RING, 2, 200, 3)]
    [InlineData(ResourceItemType.RING, 2, 201, null)]
    [InlineData(ResourceItemType.FOOD, 2, 150, null)]
    public void TheFirstFittingUpgradeRulesHold(ResourceItemType type, int grade, int power, int? expected) =>
        Assert.Equal(expected, ResourceUpgrade.Get(type, grade, power)?.id);

    [Fact]
    public void AnOwnedItemFindsItsRules()
    {
        // The grade comes from the item table (4), and the enchant points are the option grades
        // added up: 2 + 1 = 3.
        var item = new TItem { data_id = 1, level = 2, option1 = new() { grade = 2 }, special_option = new() { grade = 1 } };
        var scrap = new ResourceDecompose(Node("<AddItem Grade='4' Level='2' EnchantPoint='3' ID='9' /><AddItem Grade='4' />"));

        // GetUpChance takes the current level and reads the entry of the next one, so 0 finds
        // Level 1 and 1 finds nothing.
        Assert.Equal((90, null), (ResourceUpgrade.Get(item)!.GetUpChance(0)!.percent, ResourceUpgrade.Get(item)!.GetUpChance(1)));
        // Enchant 1 lists novice among its jobs, yet a NOVICE is given enchant 2, which names no
        // job.
        Assert.Equal((1, 2), (ResourceEnchant.Get(item, Job.WARRIOR)!.id, ResourceEnchant.Get(item, Job.NOVICE)!.id));
        Assert.Null(ResourceEnchant.Get(1)!.GetGroup(3));
        Assert.Equal((9, null), (scrap.GetData(item)!.id, scrap.GetData(4, 1, 0)));
    }

    [Theory]
    [InlineData("Type='GOLD' Count='500'", 500, 0, 0)]
    [InlineData("Type='GOLD' Count='501'", 500, -12, -12)]
    [InlineData("Type='RUBY_STEP' Count='10,30'", 20, 0, -16)]
    [InlineData("Type='RUBY' Count='10,30'", 20, 0, 0)]
    [InlineData("Type='MATERIAL' ItemID='2' Count='3'", 2, -115, 0)]
    [InlineData("Type='MATERIAL' ItemID='2' Count='4'", 2, -115, -79)]
    [InlineData("Type='MATERIAL' ItemID='404' Count='1'", -1, -1, -10)]
    [InlineData("Type='EVENT_POINT' ItemID='2' Count='1'", 0, -79, -326)]
    [InlineData("Type='CLAN_CAPITAL' Count='1'", -1, -1, -10)]
    [InlineData("", -1, -1, -10)]
    public void APriceIsCheckedAgainstWhatThePlayerHolds(string price, long held, int first, int eighth)
    {
        var payment = new PaymentInfo(TXMLElement.Parse($"<Payment {price} />"));
        // Without a player the two overloads answer differently, so callers can't treat their
        // results as the same set of codes.
        Assert.Equal((-1, StatusCode.BAD_REQUEST), (payment.CheckPayable(null), payment.CheckPayable(null, 0)));

        var player = new FakePlayer("2x3");
        // The bag holds three of item 2 and the cabinet two. GetHeldCount and the check without a
        // step see the cabinet's 2, while the check with a step sees the bag's 3; a price of 3
        // therefore fails the one and passes the other.
        player.Record.cabinetBag!.items.Add(new() { id = 9, data_id = 2, count = 2 });
        player.Record.currency!.gold = 500;
        player.Record.currency.ruby = 20;
        // Step 7 lies past the end of "10,30". RUBY_STEP then charges the last price, 30, which 20
        // rubies can't pay, whereas plain RUBY stays at 10.
        Assert.Equal(
            (held, first, eighth), (payment.GetHeldCount(player), payment.CheckPayable(player), payment.CheckPayable(player, 7)));
    }
}
