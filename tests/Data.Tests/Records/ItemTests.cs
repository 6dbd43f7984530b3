/*
 * Item records and the rules that read them are checked: worn pictures, pets, bags, set and
 * costume bonuses, categories and written amounts. Records come either straight from a Node, which
 * has ID 7, or through LoadTables when the code under test looks them up in the store. Show turns
 * results into text, so that a map of stats compares as "[STR=5]".
 */
using Coarse = Orvane.Constants.ItemCategory;
using Fine = Orvane.Constants.ItemDetailCategory;

namespace Orvane.Tests;

public sealed class ItemTests : RecordTest
{
    [Theory]
    [InlineData("Equips/Hat/hat_1.png", 100, "red", "Equips/Hat/red/hat_1_red.png")]
    [InlineData("hat_1.png", 2001, "red", "red/hat_1_red.png")]
    [InlineData("hat.png", 2001, "", "own")]
    [InlineData("hat.png", 2002, null, "hat.png")]
    [InlineData("", 100, "red", "null")]
    public void AWornLayerFollowsBodyAndColour(string path, long body, string? color, string expected)
    {
        // The plain path serves bodies without a picture of their own; body 2001 has "own". A
        // colour goes first: red turns hat_1.png into red/hat_1_red.png even for body 2001.
        var item = new ResourceItem(Node($"<EquipSprite2>{path}</EquipSprite2><EquipSprite2 Level='2001'>own</EquipSprite2>"));

        Assert.Equal(expected, Show(item.GetEquipSprite2(body, color)));
        Assert.Null(item.GetEquipSprite(body, color).GetName());
        // With a path, repeated calls return the same object; with an empty one they return
        // different objects.
        Assert.Equal(path != "", ReferenceEquals(item.GetEquipSprite2(body, color), item.GetEquipSprite2(body, color)));
    }

    /// <summary>
    /// The ratio is friendly / full, held between 0 and 1, and the step counts its full thirds: 30
    /// / 90 gives 1 and 89 / 90 gives 2. A full value of 0 gives 0 for both.
    /// </summary>
    [Theory]
    [InlineData(90, 29, 0, 0.32)]
    [InlineData(90, 30, 1, 0.33)]
    [InlineData(90, 89, 2, 0.99)]
    [InlineData(90, 120, 3, 1)]
    [InlineData(90, -5, 0, 0)]
    [InlineData(0, 50, 0, 0)]
    public void FriendlinessGoesInThirds(int full, int friendly, int step, double ratio)
    {
        LoadTables(Table("Items", $"<Item ID='7'><Type>PET</Type><Friendly>{full}</Friendly></Item>"));
        var owned = new TPet { pet_data_id = 7, friendly = friendly };
        var pet = Store.GetItemByID(7)!;

        Assert.Equal((step, ratio), (pet.GetPetFriendlyStep(owned), Math.Round(pet.GetPetFriendlyRatio(owned), 2)));
    }

    /// <summary>
    /// Capacity 30 is the second size, so level 2. The others give -1: 35 is no size, 50 is the
    /// fourth while MaxLevel is 3, and item 2 is no bag.
    /// </summary>
    [Theory]
    [InlineData(1, 30, 2)]
    [InlineData(1, 35, -1)]
    [InlineData(1, 50, -1)]
    [InlineData(2, 30, -1)]
    public void ABagsLevelIsFoundFromItsCapacity(int bag, int capacity, int level)
    {
        const string Sizes = "<Param1List Level='1'>20,30,40,50</Param1List><Upgrade MaxLevel='3' />";
        LoadTables(Table("Items", $"<I ID='1'><Type>BAG</Type>{Sizes}</I><I ID='2'><Type>HAT</Type>{Sizes}</I>"));

        Assert.Equal(level, ResourceItem.GetBagLevel(bag, capacity));
    }

    [Fact]
    public void WhetherAnItemIsAMaterialIsNotSettledBeforeTheRecipesAreKnown()
    {
        var item = new ResourceItem(Node(""));
        // This early "no" must not be remembered, because the recipe that uses item 7 is loaded
        // only afterwards.
        Assert.False(item.Craftable);

        LoadTables(Table("Crafts", "<C ID='1'><Material ID='7' /></C>"));
        Assert.True(item.Craftable);
    }

    [Theory]
    [InlineData(1, "[]")]
    [InlineData(3, "[STR=5]")]
    [InlineData(4, "[STR=7 DEX=3]")]
    public void ASetsBonusesAddUp(int worn, string expected)
    {
        var set = new ResourceItemSet(Node($"""
            <Effect Count='4'>{Bonus(1, "DEX", 3)}{Bonus(2, "STR", 2)}{Bonus(4, "INT", 9)}</Effect>
            <Effect Count='2'>{Bonus(1, "STR", 5)}</Effect> <Effect Count='0'>{Bonus(1, "HP", 1)}</Effect>
            """));

        // With 4 worn, the effects for 2 and 4 add up to STR 5 + 2 = 7 and DEX 3. INT is left out
        // because there is no Option3 before Option4, and the effect for 0 counts in none of the
        // cases.
        Assert.Equal(expected, Show(set.GetItemSetEffects(worn)));

        static string Bonus(int n, string stat, int value) =>
            $"<Option{n}>{stat}</Option{n}><Option{n}Stat>{value}</Option{n}Stat>";
    }

    [Theory]
    [InlineData(2, 1, "[STR=5]")]
    [InlineData(2, 3, "[STR=5 HP=100]")]
    [InlineData(2, -1, "[STR=5 HP=300]")]
    [InlineData(3, 0, "[STR=1]")]
    public void CostumeBonusesGoByGradeAndPieces(int grade, int worn, string expected)
    {
        // Options without a Stat or Grade take STR and 2 from the record. With 3 worn, only the
        // first HP option applies; -1 lifts the limit, so HP is 100 + 200 = 300.
        var bonuses = new ResourceAvatarOption(Node("""
            <Stat>STR</Stat><Grade>2</Grade> <Option Grade='3' Value='1' /> <Option Value='5' />
            <Option Stat='HP' Value='100' Count='2' /> <Option Stat='HP' Value='200' Count='4' />
            """));

        Assert.Equal(expected, Show(bonuses.GetOptions(grade, worn)));
    }

    /// <summary>
    /// A job without a name of its own gets the plain name, and a stat without a record gets its
    /// number as text.
    /// </summary>
    [Theory]
    [InlineData(1, Job.THIEF, "Guile")]
    [InlineData(1, Job.WARRIOR, "Might")]
    [InlineData(1, 7, "Might")]
    [InlineData(44, Job.THIEF, "44")]
    public void AStatMayHaveANameForEachJob(int stat, int job, string expected)
    {
        LoadTables(Table("Options", "<O ID='1'><Name>Might</Name><Name_THIEF>Guile</Name_THIEF></O>"));

        Assert.Equal(expected, ResourceOption.GetName(stat, job));
    }

    /// <summary>
    /// The type decides over the tags, as COUPLE_RING shows. A Category overrides the place but not
    /// the written kind, as HP_POTION shows.
    /// </summary>
    [Theory]
    [InlineData("FACE_DECORATION", "", Coarse.ACCESSORY, Fine.SUB_ACC, "Type_FACE_DECORATION", -1)]
    [InlineData("COUPLE_RING", "<Tag>CONSUMABLE</Tag>", Coarse.ACCESSORY, Fine.RING, "Type_OTHER", -1)]
    [InlineData("WEAPON", "<Tag>SPEAR</Tag>", Coarse.WEAPON, Fine.WEAPON, "Type_WEAPON_TWO_HANDED", 1)]
    [InlineData("CAPE", "", Coarse.ARMOR, Fine.CAPE, "Type_CAPE", -1)]
    [InlineData("MP_POTION", "<Tag>CONSUMABLE</Tag>", Coarse.CONSUMABLE, Fine.POTION, "Type_POTION", -1)]
    [InlineData("HP_POTION", "<Category Main='MATERIAL' />", Coarse.BAG_OTHER, Fine.MATERIAL, "Type_POTION", -1)]
    [InlineData("AVATAR_HAT", "", Coarse.BAG_OTHER, Fine.ETC, "SHOP_AVATAR_HAT", -1)]
    [InlineData("ITEM", "<Tag>MATERIAL</Tag><Tag>RECIPE</Tag>", Coarse.BAG_OTHER, Fine.ETC, "Type_OTHER", 17)]
    public void EveryItemHasOnePlaceInEachList(string type, string more, uint category, uint detail, string key, int shelf)
    {
        Texts($"{key}=kind");
        var item = new ResourceItem(Node($"<Type>{type}</Type>{more}"));

        Assert.Equal((category, detail), (ItemRule.GetItemCategory(item), ItemRule.GetItemDetailCategory(item)));
        Assert.Equal(("kind", shelf), (ItemRule.GetItemTypeStr(item), ExchangeCategory.GetCateory(item)));
        Assert.Equal(type == "AVATAR_HAT" ? ItemIDs.AVATAR_BAG : ItemIDs.GAME_BAG, ItemRule.GetBagID(item));
    }

    [Theory]
    [InlineData(13, "late 01:05")]
    [InlineData(0, "early 12:05")]
    public void TheHalfOfTheDayIsTranslated(int hour, string expected)
    {
        Texts("AM=early", "PM=late", "NotationRule_Time={0} {1}");

        Assert.Equal(expected, NotationRule.TimeNotation(new DateTime(2030, 1, 1, hour, 5, 0)));
    }

    [Theory]
    [InlineData(ItemIDs.GOLD, "12 gold", "Gold +12")]
    [InlineData(ItemIDs.EXP_RATIO, "0.12 percent", "0.12 percent")]
    [InlineData(50, "Herb x12", "12 of Herb")]
    [InlineData(ItemIDs.RUBY, "", "")]
    public void AmountsAreWrittenByKind(int id, string notation, string toast)
    {
        LoadTables(Table("Items", """
            <I ID='1'><Name>Gold</Name><Type>COIN</Type></I>
            <I ID='30'><Type>EXP_RATIO</Type></I> <I ID='50'><Name>Herb</Name></I>
            """));
        Texts("GameMoney_F={0} gold", "Exp_Ratio_Percent={0} percent", "ItemCount_F=x{0}");
        Texts("Center_GotItem_Value={0} +{1}", "Center_GotItem_Count={1} of {0}");

        // Replacing the comma lets the test pass under cultures that write 0,12. Ruby has no
        // record here, so both its texts are empty.
        Assert.Equal(notation, NotationRule.ItemNotation(id, 12).Replace(',', '.'));
        Assert.Equal(toast, ItemRule.GetToastText(Store.GetItemByID(id), 12).Replace(',', '.'));
    }
}
