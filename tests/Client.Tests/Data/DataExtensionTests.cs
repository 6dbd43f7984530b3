/*
 * Checks helpers that combine static records with live state: where a jump skill lands among
 * colliders, how an owned item is named, and what prices, crafts and pets answer about the local
 * player. Each test builds small tables or XML nodes in place, sets up the scene, texts or player
 * that the rule consults, and compares the answer.
 */
namespace Orvane.Tests;

/// <summary>What the client adds to records and rules.</summary>
public sealed class DataExtensionTests : StoreTest
{
    /// <summary>
    /// A jump stops one body width, 20, short of the target: from 0 towards 100 it lands at 80. In
    /// the third row the post covers -79 to -77 and so blocks the landing at (-80, -100), which
    /// leaves (-100, -80). With both sides blocked the target's own spot is taken, and a post on
    /// the way, at 15,15, yields null.
    /// </summary>
    [Theory]
    [InlineData(100, 0, "", "[80 0]")]
    [InlineData(10, 50, "", "[10 30]")]
    [InlineData(-100, -100, "-78,-100", "[-100 -80]")]
    [InlineData(100, 100, "78,100 100,78", "[100 100]")]
    [InlineData(100, 100, "15,15", "null")]
    [InlineData(20, 0, "3,0", "[0 0]")]
    public void AJumpLandsOnTheFirstFreeSpot(float x, float y, string posts, string expected)
    {
        foreach (string post in posts.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            float[] place = Array.ConvertAll(post.Split(','), float.Parse);
            new SceneObject("post") { Position2D = new(place) }.Add<BoxCollider>().Size = new(2);
        }
        var skill = new ResourceSkill(SmartXmlNode.Parse("<Skill><Tag>JUMP_TO_TARGET</Tag></Skill>"));
        var size = new Vector2(20);
        var feet = new Vector2(0, -10);

        // The result is a position for the feet, so taking their offset away gives the centre of
        // the body. A null result stays null through the subtraction.
        var spot = skill.GetJumpToTargetPosition(
            feet, Rect.Around(default, size), Rect.Around(new(x, y), size), LayerMask.All) - feet;

        Assert.Equal(expected, spot is { } at ? FormattableString.Invariant($"[{at.X} {at.Y}]") : "null");
    }

    /// <summary>
    /// The star appears only for the weapon that has a creation time, is not sealed and has
    /// tradable set. The herb with the same flags goes without it, and ID 3, which has no record,
    /// gives an empty name.
    /// </summary>
    [Theory]
    [InlineData(1, 0, false, false, "[Rare]Sword")]
    [InlineData(1, 5, true, false, "[Rare]Sword")]
    [InlineData(1, 5, false, true, "[Rare]Sword *")]
    [InlineData(2, 5, false, true, "[Plain]Herb")]
    [InlineData(3, 5, true, true, "")]
    public void AnOwnedItemsNameShowsWhetherItCanBeTraded(int id, long created, bool isSealed, bool tradable, string expected)
    {
        LoadTables(Table("Items", """
            <I ID='1'><Name>Sword</Name><Type>WEAPON</Type><MinGrade>2</MinGrade><CanTrade>true</CanTrade></I>
            <I ID='2'><Name>Herb</Name><CanTrade>true</CanTrade></I>
            """));
        // An item without MinGrade takes the text of grade 0, so the herb is "Plain".
        foreach (var (key, text) in new[] { ("ItemGrade_0", "Plain"), ("ItemGrade_2", "Rare"), ("ItemName_Trade_UnAble", "*") })
            Localizer.Get().AddString(Localizer.Get().GetLocalizedKey(key), text);
        var item = new TItem { data_id = id, created_at = created, @sealed = isSealed, tradable = tradable };

        Assert.Equal(expected, item.GetName(withGrade: true));
        Assert.Equal(expected, RichText.Strip(item.GetName(withGrade: true, withColor: true)));
    }

    [Fact]
    public void RulesAreAskedAboutTheLocalPlayerOnceThereIsOne()
    {
        LoadTables(Table("Items", "<I ID='7'><Type>PET</Type><Friendly>90</Friendly></I>"));
        var price = new PaymentInfo(TXMLElement.Parse("<Payment Type='GOLD' Count='5' />"));
        var craft = new ResourceCraft(SmartXmlNode.Parse("<C><Material ID='7' Count='3' /></C>"));
        var pet = Store.GetItemByID(7)!;
        // With no player the rules must still answer: -1 for the amount, false for the craft and
        // step 0 for the pet.
        Assert.Equal((-1, false, 0), (price.GetMyCount(), craft.CanCraft(), pet.GetPetFriendlyStep()));

        var record = new TPlayer { @public = new(), currency = new() { gold = 9 }, gameBag = new(), pets = new() };
        record.gameBag.items.Add(new() { id = 1, data_id = 7, count = 3 });
        record.pets.pets.Add(new() { pet_data_id = 7, friendly = 30 });
        Shell.MyPlayer = new(new LoginResult { player = record }) { gs_tplayer = record };

        // The same three objects are asked again, so they have to look the player up at each call.
        // Now there are 9 gold, exactly the 3 materials needed, and a friendliness of 30 out of
        // 90, which is step 1.
        Assert.Equal((9, true, 1), (price.GetMyCount(), craft.CanCraft(), pet.GetPetFriendlyStep()));
    }
}
