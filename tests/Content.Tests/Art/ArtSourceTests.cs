/*
 * Faulty map and icon sources are written to a temporary content folder and built with a single
 * step, and the message must begin with the file and line at fault. ErrorOf does the writing and
 * building, and itself fails unless exactly one error comes back. Dispose deletes the folder after
 * each case.
 */
using Orvane.Content;
using Orvane.Content.Art;

namespace Orvane.Tests;

public sealed class ArtSourceTests : IDisposable
{
    const string Room = "######\n#____#\n#____#\n######\n", Home = "place HOME 1,1\n";

    readonly ContentFolders folders = new(Directory.CreateTempSubdirectory().FullName);

    public void Dispose() => Directory.Delete(folders.Root, recursive: true);

    [Theory]
    [InlineData("###\n##\n", "(2): this row has 2 signs")]
    [InlineData("###\n#?#\n", "(2): the sign '?'")]
    [InlineData(Room, "(1): there is no place \"HOME\"")]
    [InlineData(Room + "put piano 1,1", "(5): there is no prop \"piano\"")]
    [InlineData(Room + "put bar 1,1", "(5): bar at 1,1 does not lie inside")]
    [InlineData(Room + Home + "put barrel 2,1 3,2\nplace NPC_1 4,1", "(7): NPC_1 cannot be reached")]
    [InlineData(Room + Home + "place @WARP_2 4,3", "(6): @WARP_2 needs a map 2")]
    [InlineData(Room + Home + "place @WARP_1 4,3\nplace FROM_1 3,2", "(7): FROM_1 touches a portal")]
    public void AFaultyMapNamesItsLine(string text, string expected) =>
        Assert.StartsWith("content/maps/1-room.txt" + expected, ErrorOf(new MapsStep(), ("maps/1-room.txt", text)));

    [Theory]
    [InlineData("2 piano", "there is no drawing \"piano\"")]
    [InlineData("2 sword steel>pink", "the palette has no ramp \"pink\"")]
    [InlineData("2 scroll with", "word 4 is missing")]
    [InlineData("2 scroll beside sword", "\"beside\" is none of")]
    public void AFaultyIconNamesItsLine(string line, string expected) => Assert.StartsWith(
        "content/art/icons/a.txt(2): " + expected,
        ErrorOf(new IconsStep(), ("art/icons/a.txt", "1 scroll with sword\n" + line), ("art/emoticons.txt", "1 love")));

    string ErrorOf(IContentStep step, params (string File, string Text)[] sources)
    {
        foreach (var (file, text) in sources)
        {
            string path = Path.Combine(folders.Sources, file);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, text);
        }
        return Assert.Single(new ContentBuilder(folders, [step]).Build().Errors);
    }
}
