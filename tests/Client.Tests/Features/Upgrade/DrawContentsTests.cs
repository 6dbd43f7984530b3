/*
 * Loads a small table of boxes and checks the flattened list of contents with the chance of each
 * item, including boxes within boxes, an excluded item, and boxes that yield nothing.
 */
namespace Orvane.Tests;

/// <summary>What a show lists as the contents of a box.</summary>
public sealed class DrawContentsTests : StoreTest
{
    /// <summary>
    /// In box 1 the ratios add up to 8: item 10 gets 2/8, and box 2 passes on 6/8 as 1/4 and 3/4 of
    /// it, 0.1875 and 0.5625. Excluding 11 does not raise the others. In box 3 the box itself and
    /// the unknown 99 are left out but still count in the total of 4.
    /// </summary>
    [Theory]
    [InlineData(1, 0, "10:0.25 11:0.1875 12:0.5625")]
    [InlineData(1, 11, "10:0.25 12:0.5625")]
    [InlineData(3, 0, "10:0.25")]
    [InlineData(4, 0, "")]
    [InlineData(99, 0, "")]
    public void NestedBoxesShareTheirChance(int box, int except, string expected)
    {
        LoadTables(Table("Items", """
            <Item ID='1'><Type>GACHA</Type><AddItem ID='10' Ratio='2' /><AddItem ID='2' Ratio='6' /></Item>
            <Item ID='2'><Type>GACHA</Type><AddItem ID='11' Ratio='1' /><AddItem ID='12' Ratio='3' /></Item>
            <Item ID='3'>
              <Type>GACHA</Type><AddItem ID='3' Ratio='2' /><AddItem ID='10' Ratio='1' /><AddItem ID='99' Ratio='1' />
            </Item>
            <Item ID='4'><Type>GACHA</Type><AddItem ID='10' Ratio='0' /></Item>
            <Item ID='10' /><Item ID='11' /><Item ID='12' />
            """));
        List<Result_Base.ResourceItemRatio>? list = null;

        bool hasAny = Result_Base.GetGachaItems(ref list, box, ResourceItem.Get(except), 1);

        // The list must be created even when it stays empty, since a null would throw here.
        Assert.Equal(expected, string.Join(' ', list!.Select(one => $"{one._tItem.id}:{one._fRatio}")));
        Assert.Equal(expected != "", hasAny);
    }
}
