/*
 * Small source trees are built into packs in a temporary folder to check incremental builds,
 * joined texts and tables, loose reading and the places that errors name. Write puts a source file
 * down, Build runs the three steps, and Packed reads a result back out of a pack. Each Build makes
 * a new ContentBuilder, so no instance carries knowledge from one build to the next.
 */
using System.Text;
using Orvane.Content;

namespace Orvane.Tests;

public sealed class ContentBuilderTests : IDisposable
{
    readonly ContentFolders folders = new(Directory.CreateTempSubdirectory().FullName);

    public void Dispose() => Directory.Delete(folders.Root, recursive: true);

    [Fact]
    public void OnlyWhatChangedIsBuiltAgain()
    {
        Write("files/Items/deep/a.txt", "one");
        Write("files/Units/b.txt", "two");
        // The first build writes all of Pack.Names, though only Items and Units have files.
        Assert.Equal(Pack.Names, Build().PacksWritten);
        Assert.Equivalent(new BuildResult([], [], []), Build(), strict: true);

        Write("files/Items/deep/a.txt", "changed");
        Assert.Equivalent(new BuildResult(["files"], ["Items"], []), Build(), strict: true);
        Assert.Equal("changed", Packed("Items", "a.txt"));

        File.Delete(Path.Combine(folders.Sources, "files/Units/b.txt"));
        File.WriteAllText(Path.Combine(folders.Packs, "Maps.pack"), "cut");
        // Units is written again because a source is gone, and Maps because its pack was damaged,
        // though no source of it changed.
        Assert.Equal(["Maps", "Units"], Build().PacksWritten);
        Assert.Null(Packed("Units", "b.txt"));
    }

    [Fact]
    public void TopicsAndPartsOfTablesAreJoined()
    {
        Write("strings/a.txt", "A | one | 하나");
        Write("strings/more/b.txt", "B | two");
        Write("tables/Items/b.xml", "<Items><Item ID='1' /></Items>");
        Write("tables/Items/a.xml", "<!-- potions --><Items><Item ID='2' /></Items>");
        Build();

        // Row A gives two entries, one for each text, and b.txt in the subfolder follows a.txt.
        Assert.Equal(
            ["one", "하나", "two"], TXMLElement.Parse(Packed("Commons", "Strings.xml")!).children.Select(entry => entry.text));
        // Parts join in order of file name: a.xml holds ID 2 and comes first, though b.xml was
        // written first.
        Assert.Equal(
            [2, 1], TXMLElement.Parse(Packed("Commons", "Items.xml")!).children.Select(item => item.GetAttributeInt("ID")));
    }

    [Fact]
    public void LooseFilesShowAnEditWithoutABuild()
    {
        Write("tables/Units.xml", "<Units />");
        Write("strings/a.txt", "A | one");
        Build();
        Write("tables/Units.xml", "<Edited />");

        using var loose = folders.OpenLoose("Commons");
        // The bytes match exactly because File.WriteAllText writes UTF-8 without a byte order
        // mark.
        Assert.Equal("<Edited />"u8.ToArray(), loose.Read("Units.xml"));
        // Strings.xml has no source file of that name, yet loose reading has to offer it.
        Assert.True(loose.Contains("Strings.xml"));
    }

    [Theory]
    [InlineData("strings/z.txt", "\nOK | again", "content/strings/z.txt(2): \"OK\" is already in content/strings/a.txt(1)")]
    [InlineData("strings/z.txt", "\n\nno bar", "content/strings/z.txt(3):")]
    [InlineData("tables/Units.xml", "<Units>\n<Unit></Units>", "content/tables/Units.xml(2):")]
    [InlineData("tables/Items/z.xml", "<Items>\n<Item ID='1' /></Items>", "content/tables/Items/z.xml(2): ID 1 is already in")]
    [InlineData("tables/Items/z.xml", "<Units />", "content/tables/Items/z.xml(1): the root is <Units>")]
    [InlineData("tables/Items.xml", "<Items />", "content/tables/Items.xml(1): there is a folder")]
    [InlineData("files/Nowhere/a.png", "", "Nowhere/a.png lies in none of the packs")]
    [InlineData("files/Units/Strings.xml", "", "Strings.xml: the game finds files by name alone")]
    public void AnErrorNamesItsPlaceAndStaysUntilItIsMended(string file, string text, string expected)
    {
        Write("strings/a.txt", "OK | OK");
        Write("tables/Items/a.xml", "<Items><Item ID='1' /></Items>");
        Write(file, text);

        Assert.StartsWith(expected, Assert.Single(Build().Errors));
        // A second build with nothing changed must report the error again, so a failed step may
        // not pass as up to date.
        Assert.StartsWith(expected, Assert.Single(Build().Errors));
        File.Delete(Path.Combine(folders.Sources, file));
        Assert.Empty(Build().Errors);
    }

    BuildResult Build() => new ContentBuilder(folders, [new FilesStep(), new StringsStep(), new TablesStep()]).Build();

    void Write(string file, string text)
    {
        string path = Path.Combine(folders.Sources, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    string? Packed(string name, string file)
    {
        // Disposing closes the pack before the next Build may have to rewrite it.
        using var pack = Pack.Open(Path.Combine(folders.Packs, name + Pack.Extension), name);
        return pack.Read(file) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;
    }
}
