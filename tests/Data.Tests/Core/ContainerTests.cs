/*
 * Enum-keyed tables, maps and sets and a list-backed dictionary are held to their exact behaviour:
 * order after removal, enumerators that end on a change, kinds of exception, set comparison and
 * lenient loading. The first tests put several containers through like changes, so that
 * differences between them show. Within a test the statements share the containers, so their order
 * counts.
 */
using System.Collections;

namespace Orvane.Tests;

public class ContainerTests
{
    enum Letter { A, B, C, D, E }

    /// <summary>A capital adds that letter, a small one removes it.</summary>
    [Theory]
    [InlineData("ABCbDA", "ADC", "ADC")]
    [InlineData("ABCabcDE", "ED", "DE")]
    public void NewKeysTakeThePlaceFreedLast(string script, string mapOrder, string setOrder)
    {
        EnumDictionary<Letter, int> table = [];
        ArraySerializedDictionary<Letter, int> map = [];
        EnumHashSet<Letter> set = [];
        foreach (char step in script)
        {
            var key = ValueGrammar.ParseEnum(step.ToString(), default(Letter));
            if (char.IsLower(step))
            {
                Assert.True(table.Remove(key) && map.Remove(key) && set.Remove(key));
                continue;
            }
            table[key] = map[key] = 1;
            set.Add(key);
        }

        // In "ABCbDA" D takes the place B left, and the last A is already there and stays put. In
        // "ABCabcDE" the third place is freed last, so D goes there and E into the second, giving
        // ED; the set starts afresh once it is empty, giving DE.
        Assert.Equal([mapOrder, mapOrder, setOrder], [string.Concat(table.Keys), string.Concat(map.Keys), string.Concat(set)]);
    }

    [Fact]
    public void EveryChangeEndsAWalkAndNothingElseDoes()
    {
        EnumDictionary<Letter, int> table = new() { [Letter.A] = 1, [Letter.B] = 2 };
        ArraySerializedDictionary<Letter, int> map = new(table);
        EnumHashSet<Letter> set = [Letter.A, Letter.B];

        // Overwriting a value counts as a change, while removing an absent key, clearing an empty
        // table or adding a present member does not.
        Assert.True(Ends(table, () => table[Letter.A] = 5));
        Assert.True(Ends(table.Values, () => table.Remove(Letter.A)));
        Assert.False(Ends(table.Keys, () => table.Remove(Letter.E)));
        Assert.True(Ends(table, table.Clear));
        Assert.False(Ends(table, table.Clear));
        Assert.False(Ends(set, () => set.Add(Letter.A)));
        Assert.True(Ends(set, () => set.ExceptWith([Letter.A])));
        Assert.True(Ends(set, () => set.RemoveWhere(_ => true)));
        // The map holds A with 1, yet a pair with another value still counts as a change.
        Assert.True(Ends(map, () => map.Remove(KeyValuePair.Create(Letter.A, 99))));
        Assert.True(Ends(map, map.Clear));
        Assert.False(Ends(map, map.Clear));

        static bool Ends(IEnumerable container, Action change)
        {
            var walker = container.GetEnumerator();
            change();
            return Record.Exception(() => walker.MoveNext()) is InvalidOperationException;
        }
    }

    [Fact]
    public void MisuseFailsByKindAndChangesNothing()
    {
        EnumDictionary<Letter, int> table = new() { [(Letter)(-1)] = 7 };
        IDictionary untyped = table;
        ArraySerializedDictionary<Letter, int> map = new() { [Letter.B] = 1 };

        Assert.Throws<KeyNotFoundException>(() => table[Letter.A]);
        Assert.EndsWith("Key: -1", Assert.Throws<ArgumentException>(() => table.Add((Letter)(-1), 8)).Message);
        Assert.Throws<NotSupportedException>(() => ((ICollection<Letter>)table.Keys).Clear());
        Assert.Throws<NotImplementedException>(() => table.Values.CopyTo([], 0));
        Assert.Throws<InvalidCastException>(() => untyped["A"]);
        Assert.Throws<InvalidOperationException>(() => untyped.GetEnumerator().Key);
        // The untyped view takes a boxed int as a key and answers null for a missing key, where
        // the typed indexer throws. The 7 shows that the failed Add changed nothing.
        Assert.Equal([7, null], new[] { untyped[-1], untyped[Letter.A] });
        Assert.Equal("Key already exists: B", Assert.Throws<ArgumentException>(() => map.Add(Letter.B, 2)).Message);
        Assert.Throws<ArgumentException>(() => map.CopyTo(new KeyValuePair<Letter, int>[1], 1));
        Assert.Equal([1, 9], [map[Letter.B, 9], map[Letter.A, 9]]);
    }

    [Fact]
    public void SetsCompareByMembersOnlyWhenAsked()
    {
        EnumHashSet<Letter> one = [Letter.A, Letter.B], other = [Letter.B, Letter.A];

        Assert.False(one.Equals(other));
        Assert.True(one.SetEquals(other) && one.SetEquals([Letter.A, Letter.A, Letter.B]) && !one.IsProperSubsetOf(other));
        one.SymmetricExceptWith([Letter.B, Letter.C]);
        Assert.Equal("AC", string.Concat(one));
    }

    [Fact]
    public void TheListDictionaryForgivesWhatADesignerLeft()
    {
        var table = new SerializableDictionary<char, int>();
        table.Keys.AddRange("ABAC");
        table.Values.AddRange(1, 2, 3);

        table.OnAfterLoad();
        table['Z'] = 9;

        // The second A brings 3, which the place of the first A shows too. C has no value, and
        // setting the unknown Z adds nothing.
        Assert.Equal([3, 2, 3], table.Values);
        Assert.Equal([0, 5], [table.GetOr('C', 5), table.GetOr('Z', 5)]);
        Assert.False(table.Add('B', 8) || table.RemoveAt(3));
        // Remove takes one entry for A away, and the other still answers.
        Assert.True(table.Remove('A') && table.ContainsKey('A'));
    }
}
