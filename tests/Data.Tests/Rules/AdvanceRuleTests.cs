/*
 * Checks what the workshop charges, and with what chance, for upgrading, repairing and promoting.
 * The constructor loads items, rules and settings; tests then build items through the Item helper
 * and pass them to the offer or repair rules. AdvanceTerms carries what varies from outside the
 * item: hot times, running events and a predicate that can make an upgrade free. The expected
 * values follow from the item powers and the settings, so the two must be changed together.
 */
using static Orvane.Tests.SettingsXml;

namespace Orvane.Tests;

/// <summary>The prices and chances of the workshop.</summary>
public sealed class AdvanceRuleTests : DataTest
{
    const int Sword = 1, Twig = 2, Powerless = 3, BetterSword = 101, BetterTwig = 102;

    /// <summary>
    /// Only grade 0 has promotion settings, as each by-grade list holds a single entry. The Sword
    /// has no MinGrade and can use it, while the Twig of grade 1 finds nothing. The durability row
    /// names just Twig and Sword, not their promoted forms.
    /// </summary>
    public AdvanceRuleTests() => LoadTables(
        Table("Items", $"""
            <Item ID='{Sword}'><Type>WEAPON</Type><ItemPower>300</ItemPower><UpgradeMaxLevel>5</UpgradeMaxLevel></Item>
            <Item ID='{Twig}'><Type>WEAPON</Type><ItemPower>6</ItemPower><MinGrade>1</MinGrade></Item>
            <Item ID='{Powerless}'><Type>WEAPON</Type><ItemPower>0</ItemPower></Item>
            <Item ID='{BetterSword}'><Type>WEAPON</Type><ItemPower>300</ItemPower><OriginID>{Sword}</OriginID></Item>
            <Item ID='{BetterTwig}'><Type>WEAPON</Type><ItemPower>6</ItemPower><OriginID>{Twig}</OriginID></Item>
            """),
        Table("ItemUpgradeDurabilities", $"""
            <Durability ID='1'><TargetItemDataID>{Twig}</TargetItemDataID><MaterialData ID='{Sword}' Value='4' /></Durability>
            """),
        Table("Upgrades", """
            <Upgrade ID='1'><Grade>-1</Grade><UpChance Level='1' Percent='90' /><Cost Level='1' Gold='100.5' /></Upgrade>
            """),
        Table("Events", """
            <Event ID='7'><Type>ITEM_UPGRADE_FESTIVAL</Type><AddPercent>5</AddPercent><DiscountRatio>0.15</DiscountRatio></Event>
            """),
        File(
            Entry("Float", "RepairUpDurabilityItemPowerCorrection", "1"),
            Entry("Float", "RepairUpDurabilityItemLevelCorrection", "100"),
            Entry("Float", "RepairUpDurabilityMaterialPowerRatio", "0.25"),
            Entry("Float", "RepairUpDurabilityMaterialSubtraction", "1"),
            Entry("Float", "RepairUpDurabilityTargetCostRatio", "15"),
            Entry("Float", "RepairUpDurabilityMaterialCostRatio", "1"),
            List("Int", "Item_Promote_Percent", "30"),
            List("Float", "Item_Promote_Gold_By_Grade", "0.101"), Dict("Item_Promote_Gold_By_Type", "WEAPON=2"),
            List("Float", "Item_Promote_Scroll_By_Grade", "0.001"), Dict("Item_Promote_Scroll_By_Type", "WEAPON=1")));

    /// <summary>
    /// Prices come out in whole hundreds. A festival adds 5 to the 90 percent and takes 15 percent
    /// off the price. A hot time replaces both effects: half price, and 90 + 20 capped at 100. The
    /// tutorial makes the gold price 0 but leaves the chance and the scroll as they are.
    /// </summary>
    [Theory]
    [InlineData("", 10_100, 90)]
    [InlineData("festival", 8_600, 95)]
    [InlineData("festival hot", 5_100, 100)]
    [InlineData("tutorial", 0, 90)]
    public void AHotTimeTakesThePlaceOfAFestival(string running, long price, int percent)
    {
        // The hot time is in the list in every case but counts only when enabled. The festival's
        // param_1 leads to event 7, where its percentages are kept.
        var terms = new AdvanceTerms(
            [new() { isEnabled = running.Contains("hot"), item_upgrade_cost_ratio = 0.5f, item_upgrade_success_ratio = 0.2f }],
            running.Contains("festival") ? [new() { type = (int)PlayEventType.ITEM_UPGRADE_FESTIVAL, param_1 = 7 }] : [],
            _ => running == "tutorial");

        var offer = UpgradeOffer.For(Item(Sword), terms)!;

        Assert.Equal((price, percent, 1), (offer.Price, offer.Percent, offer.Scroll.Count));
    }

    /// <summary>
    /// One Sword gives 0.4375, so two would give 0.875 and are held to the cap of 0.7. A target
    /// with no power gets chance 0 instead of a division by zero, and a repair without materials
    /// still has a price.
    /// </summary>
    [Theory]
    [InlineData(Sword, new[] { Sword }, 0.4375f, 400)]
    [InlineData(Sword, new[] { Sword, Sword }, 0.7f, 400)]
    [InlineData(Sword, new int[0], 0f, 300)]
    [InlineData(Powerless, new[] { Sword }, 0f, 200)]
    public void ARepairIsCappedAndNeverDividesByZero(int target, int[] materials, float chance, int price)
    {
        Assert.Equal(chance, RepairRule.GetChance(Item(target), materials.Select(Item)), 0.0001f);
        Assert.Equal(price, RepairRule.GetPrice(Item(target), materials.Select(Item)));
    }

    [Fact]
    public void AMaterialOfUnderOnePercentDoesNotHelp() => Assert.False(RepairRule.Helps(Item(Sword), Item(Twig)));

    /// <summary>
    /// Both promoted ids have to be traced back through OriginID, or the durability row would apply
    /// to the base pair only and the two values would differ.
    /// </summary>
    [Fact]
    public void APromotionChangesNothingInWhatMendsWhat() => Assert.Equal(
        RepairRule.CalcRepairMaterialVal(Item(Twig), Item(Sword)),
        RepairRule.CalcRepairMaterialVal(Item(BetterTwig), Item(BetterSword)));

    [Fact]
    public void APromotionRoundsUpIgnoresNegativeHotTimesAndRefusesAGradeWithoutSettings()
    {
        var terms = AdvanceTerms.Usual with
        {
            HotTimes =
            [
                new() { isEnabled = true, item_promote_success_ratio = 0.1f },
                new() { isEnabled = true, item_promote_success_ratio = -0.2f },
            ],
        };

        // The price is 0.101 x 300 x 2 = 60.6, rounded up to 61, and 0.3 scrolls become 1. The
        // chance is 30 percent plus 0.1; the hot time of -0.2 is skipped and not subtracted.
        var offer = PromoteOffer.For(Item(Sword), terms)!;

        // The Sword is at level 0 of 5, so the offer is refused, but price and scroll are still
        // filled in.
        Assert.Equal((61, 1, StatusCode.ITEM_NOT_MAX_LEVEL), (offer.Price, offer.Scroll.Count, offer.Refusal));
        Assert.Equal(0.4f, offer.Chance, 0.0001f);
        Assert.Equal(StatusCode.NOT_FOUND_GAME_DATA, PromoteOffer.For(Item(Twig), terms)!.Refusal);
    }

    /// <summary>
    /// The id equals the kind, so two Swords in a material list share one id, and the repair still
    /// counts both.
    /// </summary>
    static TItem Item(int dataID) => new() { id = dataID, data_id = dataID, up_durability = 1 };
}
