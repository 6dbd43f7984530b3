/*
 * Checks how two pieces of equipment compare and which set is picked as the best. A piece gets its
 * power from an STR option, which the loaded formula counts as one attack per point. The set test
 * dresses a character with PutOn, lets ChooseBest change a copy, and reads off the pieces that are
 * new. Compare is handed to both rules, so they rank pieces alike.
 */
namespace Orvane.Tests;

public sealed class EquipRuleTests : DataTest
{
    /// <summary>
    /// Unknown has no row in the item table, and comparing with it gives null on either side.
    /// </summary>
    const int Sword = 1, Spear = 2, Shield = 3, Bread = 6, Unknown = 99;

    /// <summary>
    /// A male warrior of level 5 just meets the Sword's MinLevel, but may not wear kinds 7, 8 and 9
    /// because of gender, job and job level.
    /// </summary>
    readonly TPlayer record = new() { @public = new() { job = Job.WARRIOR, level = 5, gender = Constants.Gender.MALE } };
    long lastID;

    public EquipRuleTests() => LoadTables(
        Table("FormulaData", "<CombatPowerByStat Stat='STR' Atk='1' Def='0' />"),
        Table("Items", """
            <I ID='1'><Type>WEAPON</Type><MinLevel>5</MinLevel></I> <I ID='2'><Type>WEAPON</Type><Tag>SPEAR</Tag></I>
            <I ID='3'><Type>SHIELD</Type></I> <I ID='4'><Type>RING</Type></I> <I ID='5'><Type>COUPLE_RING</Type></I>
            <I ID='6'><Type>FOOD</Type></I> <I ID='7'><Type>SHIRT</Type><Gender>FEMALE</Gender></I>
            <I ID='8'><Type>WEAPON</Type><Job>MAGICIAN</Job></I> <I ID='9'><Type>HAT</Type><JobLevel>2</JobLevel></I>
            """));

    /// <summary>
    /// Bread can't be worn and counts as an empty side, so the Sword wins by sign only: 1, not its
    /// power.
    /// </summary>
    [Theory]
    [InlineData(Sword, Spear, 3)]
    [InlineData(Sword, Shield, null)]
    [InlineData(Sword, 0, 1)]
    [InlineData(Sword, Bread, 1)]
    [InlineData(Bread, Sword, -1)]
    [InlineData(0, Sword, -1)]
    [InlineData(0, 0, null)]
    [InlineData(Sword, Unknown, null)]
    [InlineData(Unknown, Sword, null)]
    public void OnlyPiecesOfOneTypeDifferByPower(int first, int second, int? expected) =>
        Assert.Equal(expected, Compare(first == 0 ? null : Piece(first, 10), second == 0 ? null : Piece(second, 7)));

    /// <param name="bag">Each entry is a kind and its power; a star marks what is worn. Ids count from 1.</param>
    [Theory]
    [InlineData("1:5 1:9 1:7", new long[] { 2 })]
    [InlineData("1:5 1:5*", new long[0])]
    [InlineData("4:10* 4:7", new long[] { 2 })]
    [InlineData("4:1* 4:2* 4:9 4:3 4:8", new long[] { 3, 5 })]
    [InlineData("1:5* 3:1 2:9", new long[] { 3 })]
    [InlineData("3:1 2:5* 1:9", new long[] { 3, 1 })]
    [InlineData("5:9 6:9 7:9 8:9 9:9", new long[0])]
    public void TheBestSetIsWhatMayBeWornAndBeatsWhatIs(string bag, long[] expected)
    {
        // Worn pieces are also in the bag. On equal power the worn one stays. Rings fill two
        // slots, and a SPEAR leaves no room for a shield: 9 beats 5 + 1, but a Sword of 9 replaces
        // a spear of 5 and lets the shield in.
        var worn = new TUnitClothes();
        List<TItem> items = [];
        foreach (string entry in bag.Split(' '))
        {
            int[] numbers = entry.TrimEnd('*').Split(':').Select(int.Parse).ToArray();
            items.Add(Piece(numbers[0], numbers[1]));
            if (entry.EndsWith('*'))
                EquipRule.PutOn(worn, items[^1], Compare);
        }

        // The rule works on a copy, because GetNewPieces needs the worn set unchanged to find the
        // difference.
        var best = StatRule.CloneTUnitClothes(worn);
        EquipRule.ChooseBest(best, items, record, Compare);

        Assert.Equal(expected, EquipRule.GetNewPieces(worn, best));
    }

    int? Compare(TItem? first, TItem? second) => EquipRule.Compare(first, second, new StatSources(record));

    /// <summary>
    /// Ids follow the order of the calls, starting at 1 in each case, which is how the expected
    /// lists refer to entries of the bag.
    /// </summary>
    TItem Piece(int kind, int power) =>
        new() { id = ++lastID, data_id = kind, option1 = new() { data_id = (int)Stat.STR, value = power } };
}
