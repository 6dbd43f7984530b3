/*
 * Checks the game data that comes with the client: its records, the pictures it names and its
 * texts. Load reads all content from a given source under a given culture and flattens the records
 * to strings with Print, so that two loads can be compared as plain arrays. It changes the
 * thread's culture, which Dispose puts back.
 */
using System.Globalization;

namespace Orvane.Tests;

public sealed class StarterWorldTests : StoreTest
{
    readonly CultureInfo usualCulture = CultureInfo.CurrentCulture;

    public override void Dispose()
    {
        CultureInfo.CurrentCulture = usualCulture;
        base.Dispose();
    }

    [Fact]
    public void LooseFilesAndEverySystemGiveWhatThePacksGive()
    {
        string[] packed = Load(ContentFolders.OpenPackaged, "");

        // Without this check, loads that brought no records at all would count as equal.
        Assert.NotEmpty(packed);
        Assert.Equal(packed, Load(GameContent.OpenLoose, "de-DE"));
        Assert.Equal(packed, Load(ContentFolders.OpenPackaged, "tr-TR"));
        Assert.Equal(packed, Load(ContentFolders.OpenPackaged, "ko-KR"));
    }

    [Fact]
    public void EveryPictureThatTheShelfNamesExists()
    {
        GameContent.Load();
        // A text such as "a = b.png, c.png" falls into a, b.png and c.png, of which the last two
        // are looked up.
        var pictures = TXMLElement.Parse(BuiltIn.Load<string>(nameof(GlobalData))!).children
            .SelectMany(entry => entry.text.Split([',', '='], StringSplitOptions.TrimEntries))
            .Where(value => value.EndsWith(".png"));

        Assert.DoesNotContain(pictures, path => Assets.Load<Sprite>(path) == null);
        // The values are not compared; a getter that throws is what fails here.
        Assert.All(typeof(GlobalData).GetProperties(), entry => entry.GetValue(GlobalData.Get()));
    }

    /// <summary>
    /// A text without a problem has null here, and null == false does not hold, so it drops out of
    /// the list.
    /// </summary>
    [Fact]
    public void NoTextHasABrokenTag() => Assert.Empty(
        from file in ContentFolders.FilesIn(Path.Combine(ContentFolders.WorkingCopy!.Sources, "strings"))
        where file.EndsWith(".txt")
        from text in StringSource.Parse(File.ReadAllText(file), file)
        let problem = new TextBlock { Rich = true, Text = text.Entry.Text }.Problem
        where problem?.Contains('{') == false // A value that is filled in later cannot be judged here.
        select $"{Path.GetFileName(file)}:{text.Line}: {problem}");

    /// <summary>Every plain field of every item, unit, skill, map, buff and quest.</summary>
    static string[] Load(Func<string, IFileSource> open, string culture)
    {
        CultureInfo.CurrentCulture = new CultureInfo(culture);
        GameContent.Load(open);
        Assert.True(Store.ReloadedAll);
        ResourceBase[] records =
            [.. Store.allItems, .. Store.allUnits, .. Store.allSkills, .. Store.allMaps, .. Store.allBuffs, .. Store.allQuests];
        // Order matters twice, for the records and for their fields, since the arrays are compared
        // position by position.
        return [.. records.Select(one =>
            string.Join('|', one.GetType().GetFields().Select(field => Print(field.GetValue(one)))))];
    }

    /// <summary>
    /// Numbers, strings, booleans and enums are IConvertible. Null and values of other kinds become
    /// empty text and so take no part in the comparison.
    /// </summary>
    static string Print(object? value) => value switch
    {
        IConvertible => ValueGrammar.Print(value),
        ConditionValue<float> leveled => ValueGrammar.Print(leveled.total),
        HashSet<ResourceTag> tags => string.Join(',', tags),
        _ => "",
    };
}
