/*
 * Saves and reloads preferences in a temporary folder, with the file damaged, shared or impossible
 * to write. Each test loads a fresh Preferences after saving, or counts the logged errors through
 * StageTest.
 */
namespace Orvane.Tests;

public sealed class PreferencesTests : StageTest
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    string FilePath => Path.Combine(folder, "preferences.json");

    public override void Dispose()
    {
        // The folder goes first, because the base method throws when an unexpected error was
        // logged.
        Directory.Delete(folder, recursive: true);
        base.Dispose();
    }

    [Fact]
    public void ADamagedFileIsReportedAndReplacedByTheNextSave()
    {
        File.WriteAllText(FilePath, """{"cut": "of""");
        var first = new Preferences(FilePath);
        first.Set("name", "하늘\n\"");
        first.Set("count", -3);
        Assert.True(first.Save());

        var second = new Preferences(FilePath);
        // The name is text and no number, so GetInt falls back to the 7 it was given.
        Assert.Equal(("하늘\n\"", -3, 7), (second.GetText("name"), second.GetInt("count"), second.GetInt("name", 7)));
        Assert.Equal([FilePath], Directory.GetFiles(folder));
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void TwoProgramsOnOneFileKeepEachOthersChanges()
    {
        File.WriteAllText(FilePath, """{"zoom": "1", "hint": "1"}""");
        var one = new Preferences(FilePath);
        // Both load before either saves, so the second save must keep the new zoom and must not
        // bring the deleted hint back.
        var other = new Preferences(FilePath);
        one.Set("zoom", 2);
        one.Delete("hint");
        other.Set("volume", 3);
        Assert.True(one.Save() && other.Save());

        var next = new Preferences(FilePath);
        Assert.Equal((2, false, 3), (next.GetInt("zoom"), next.Has("hint"), next.GetInt("volume")));
    }

    [Fact]
    public void AFailedSaveSaysSo()
    {
        // A folder in the file's place makes the write fail.
        Directory.CreateDirectory(FilePath);
        var preferences = new Preferences(FilePath);
        preferences.Set("count", 1);

        Assert.False(preferences.Save());
        Assert.Single(TakeErrors());
    }
}
