/*
 * Checks that a data set loaded on its own answers through the global accessors only within its
 * scope and only on the thread that entered it. Tests build sets from small in-memory tables, and
 * Describe reads an item name, a formula, a setting and a text at once, so one string tells which
 * set answered. A set is loaded first, then entered, and the end of the scope brings the default
 * set back.
 */
namespace Orvane.Tests;

public sealed class DataSetTests : DataTest
{
    [Fact]
    public void AnEnteredSetAnswersUntilItsScopeEndsAndOnlyOnItsThread()
    {
        LoadTables(Files("client", 1));
        var own = DataSet.Load(new MemorySource(Files("server", 2)) { Texts = { ["OK"] = "fine" } });

        using (own.Enter())
        {
            Assert.Equal("server 2 2 fine", Describe());
            // The default set has no text for OK, so the key itself comes back.
            Assert.Equal("client 1 1 OK", OnAnotherThread(Describe));
        }
        Assert.Equal("client 1 1 OK", Describe());
    }

    [Fact]
    public void AReloadOfTheDefaultSetLeavesAnotherAlone()
    {
        var own = DataSet.Load(new MemorySource(Files("server", 2)));
        using var scope = own.Enter();

        // The reload needs a second thread because this one is inside the scope of its own set.
        string reloaded = OnAnotherThread(() =>
        {
            LoadTables(Files("client", 3));
            return Describe();
        });

        Assert.Equal(("client 3 3 OK", "server 2 2 OK"), (reloaded, Describe()));
    }

    [Fact]
    public void ALoadedSetIsWholeAndItsBackgroundWorkReadItsOwnTexts()
    {
        var items = Table("Items", "<I ID='1'><Name>plain</Name></I>");
        var crafts = Table("Crafts", "<C ID='1'><Material ID='1' /></C>");
        // The text must win over the name "plain" from the table, which happens only if the load
        // looks texts up in the new set.
        var own = DataSet.Load(new MemorySource(items, crafts) { Texts = { ["Item_Name_1"] = "own" } });

        Assert.True(own.Records.ReloadedAll);
        Assert.Equal("own", own.Records.GetItemByID(1)!.name);
        Assert.Contains(1, own.Records.AllCraftMaterialData.Keys);
    }

    [Fact]
    public void AFailedLoadLeavesTheThreadWithTheSetThatItHad()
    {
        Assert.Throws<DataException>(() => DataSet.Load(new MemorySource(("Maps.xml", "<Maps><"))));

        Assert.Same(DataSet.Default, DataSet.Current);
    }

    static (string, string?)[] Files(string name, int number) =>
    [
        Table("Items", $"<I ID='1'><Name>{name}</Name></I>"),
        Table("FormulaData", $"<Double Key='modMax'>{number}</Double>"),
        SettingsXml.File($"<Int Key='a'>{number}</Int>"),
    ];

    static string Describe() =>
        $"{Store.GetItemByID(1)?.name} {FormulaData.INSTANCE.MOD_MAX} {GameData.Get().GetScalar("a", 0)} {"OK".L()}";

    static string OnAnotherThread(Func<string> work) => Task.Factory.StartNew(work, TaskCreationOptions.LongRunning).Result;
}
