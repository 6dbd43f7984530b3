/*
 * Opens every saved world that lies beside this source file and checks that nothing in it is lost.
 * Load sets the clock to the minute in the file's name, copies the file into a temporary folder
 * and replaces the server with one that runs on the copy. One test then compares the world's
 * summary and the file as written back, the other logs in the characters one by one.
 */
using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Orvane.Tests;

/// <summary>
/// Worlds as earlier builds saved them, each named after the minute (UTC) in which it was. They are copied, never written: what a
/// later build keeps gets a world of its own beside them.
/// </summary>
public sealed class SavedWorldTests : ServerTest
{
    /// <summary>
    /// The test framework creates an instance of the class per case, so each world gets a folder of
    /// its own and the copies do not collide.
    /// </summary>
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("orvane-worlds");

    /// <summary>
    /// The bare name leads to the world, to its approved summary and to the time of saving, so a
    /// new file needs no change here.
    /// </summary>
    public static TheoryData<string> Worlds =>
        [.. Directory.GetFiles(Home(), "*.json").Select(file => Path.GetFileNameWithoutExtension(file))];

    string Copy => Path.Combine(folder.FullName, "world.json");

    public override void Dispose()
    {
        // The server goes first, since it saves into the folder that is deleted next.
        base.Dispose();
        folder.Delete(recursive: true);
    }

    [Theory, MemberData(nameof(Worlds))]
    public void AWorldStillMeansWhatItMeantAndIsWrittenBackWhole(string world)
    {
        Load(world);
        Approved.AssertLines(world + ".txt", WorldSummary.Of(Server));
        Assert.Empty(Logged);

        // Disposing the server makes it write its save, so the copy may be read only after this.
        Server.Dispose();
        var (before, after) = (Read(Path.Combine(Home(), world + ".json")), Read(Copy));
        Assert.All(before.Entries, entry =>
            AssertKept(entry.Key, JsonElement.Parse(entry.Value), JsonElement.Parse(after.Entries[entry.Key])));
    }

    [Theory, MemberData(nameof(Worlds))]
    public void EveryCharacterEntersTheWorldWithAllThatItHolds(string world)
    {
        Load(world);
        var characters = Server.Characters.All.Where(character => !character.IsBot && character.DeleteAt == 0).ToList();
        foreach (var character in characters)
        {
            var before = Holdings(character);
            using var client = Connect(character.Account.ID);
            Assert.Equal(StatusCode.SUCCESS, client.LogIn(Array.IndexOf(character.Account.Slots, character)).status);
            Pass(1);
            // The login may bring new items, but each earlier one must still be there, worn or not
            // worn as before.
            Assert.Subset(Holdings(character), before);
            Assert.Empty(Server.With(character.Name, static player => player.Character.Bags.SelectMany(bag => bag.items)
                .Where(item => item.GetData() == null).Select(item => item.data_id).ToList()));
        }
        // Keeps a world without any characters from passing unchecked.
        Assert.NotEmpty(characters);

        static HashSet<(long, bool)> Holdings(Character character) =>
            [.. character.Bags.SelectMany(bag => bag.items).Select(item => (item.id, character.Wears(item)))];
    }

    /// <summary>
    /// The compiler fills in the path of this source file as long as the caller passes nothing, so
    /// the worlds are read from the source folder and not from the build output.
    /// </summary>
    static string Home([CallerFilePath] string testFile = "") => Path.GetDirectoryName(testFile)!;

    static Snapshot Read(string file)
    {
        var snapshot = Snapshot.Parse(File.ReadAllBytes(file), out bool isWhole);
        Assert.True(isWhole);
        return snapshot;
    }

    /// <summary>Members may have come, but none may have gone or changed.</summary>
    static void AssertKept(string place, JsonElement before, JsonElement after)
    {
        // Descends as far as both sides can be matched, so that a failure names the exact place.
        // An added member passes, as from {"a":1} to {"a":1,"b":2}, but an array of another length
        // falls through to the comparison as a whole and fails.
        if (before.ValueKind == JsonValueKind.Object)
        {
            foreach (var member in before.EnumerateObject())
            {
                Assert.True(after.TryGetProperty(member.Name, out var kept), $"{place}.{member.Name} is gone.");
                AssertKept($"{place}.{member.Name}", member.Value, kept);
            }
        }
        else if (before.ValueKind == JsonValueKind.Array && before.GetArrayLength() == after.GetArrayLength())
        {
            foreach (var (index, (was, isNow)) in before.EnumerateArray().Zip(after.EnumerateArray()).Index())
                AssertKept($"{place}[{index}]", was, isNow);
        }
        else
        {
            Assert.True(JsonElement.DeepEquals(before, after), $"{place} was {before} and is {after}.");
        }
    }

    void Load(string world)
    {
        var savedAt = DateTimeOffset.ParseExact(
            world, "yyyy-MM-ddTHHmm", CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal);
        // The clock moves before the server is replaced, so the world is loaded at the minute in
        // which it was saved and no time seems to have passed for it.
        Clock.Advance((savedAt - Clock.GetUtcNow()).TotalSeconds);
        File.Copy(Path.Combine(Home(), world + ".json"), Copy);
        Replace(Options with { SaveFile = Copy });
    }
}
