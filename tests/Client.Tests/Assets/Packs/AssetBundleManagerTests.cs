/*
 * Checks how the manager opens the game's packs from the packaged and the downloaded folder and
 * reports the result. The constructor fills a temporary packaged folder with a small valid version
 * of every pack, and a test then damages, removes or adds files before it calls LoadAll. That
 * helper steps frames until the reports are in. The download path is static, so Dispose restores
 * it.
 */
using System.Text;

namespace Orvane.Tests;

public sealed class AssetBundleManagerTests : StoreTest
{
    readonly DirectoryInfo root = Directory.CreateTempSubdirectory();
    readonly string usualDataPath = AssetBundleManager.persistentDataPath;
    readonly AssetBundleManager manager;
    readonly List<float> progress = [];

    public AssetBundleManagerTests()
    {
        manager = AssetBundleManager.Get();
        manager.PackagedFolder = root.CreateSubdirectory("packaged").FullName;
        AssetBundleManager.persistentDataPath = root.CreateSubdirectory("downloaded").FullName;
        // DownloadedPath depends on persistentDataPath, so its folder can be made only after that
        // has been set.
        Directory.CreateDirectory(Path.GetDirectoryName(PathOf("downloaded", "Pets"))!);
        // Commons must hold the required tables or loading fails; the other packs get one text
        // that tells which folder it came from.
        foreach (string name in Pack.Names)
            Write("packaged", name, name == Pack.Commons ? RequiredTables.Empty() : new() { [name + ".txt"] = "packaged" });
    }

    public override void Dispose()
    {
        base.Dispose();
        AssetBundleManager.persistentDataPath = usualDataPath;
        root.Delete(recursive: true);
    }

    [Fact]
    public void APackagedPackWinsUnlessItIsDamaged()
    {
        Write("downloaded", "Items", new() { ["Items.txt"] = "downloaded" });
        Write("downloaded", "Pets", new() { ["Pets.txt"] = "downloaded" });
        File.WriteAllText(PathOf("packaged", "Pets"), "damaged");

        // Two overlapping loads both report success, and the list of sources below shows that no
        // pack was opened twice.
        Assert.Equal([(true, null), (true, null)], LoadAll(times: 2));
        // Items is sound in both folders and the packaged one wins. Pets is damaged there, so the
        // downloaded copy steps in.
        Assert.Equal(("packaged", "downloaded"), (Assets.Load<string>("Items.txt"), Assets.Load<string>("Pets.txt")));
        Assert.Equal(Pack.Names.Except([Pack.Commons]), Assets.Sources.Select(source => source.Name));
        TakeErrors();
    }

    /// <summary>
    /// Missing, empty and foreign files each have their own message, so the player learns what is
    /// wrong with the pack.
    /// </summary>
    [Theory]
    [InlineData(null, "The game file Pets.pack is missing.")]
    [InlineData("", "The game file Pets.pack is incomplete.")]
    [InlineData("<html>", "The file Pets.pack does not belong to this game.")]
    public void ABadPackIsNamedToThePlayerAndMarkedForDownload(string? content, string expected)
    {
        File.Delete(PathOf("packaged", "Pets"));
        if (content != null)
            File.WriteAllText(PathOf("packaged", "Pets"), content);
        // The remembered hash must be gone after the failure; otherwise a hash comparison would
        // take the bad pack for current.
        Stage.Preferences.Set("AssetHash_Pets", "known");

        var (success, message) = LoadAll().Single();

        Assert.StartsWith(expected, message);
        // Progress stops at 9/14 and does not jump to 1 when loading fails.
        Assert.Equal((false, false, 9 / 14f), (success, manager.loadedAll, progress[^1]));
        Assert.Equal("", Stage.Preferences.GetText("AssetHash_Pets"));
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void ABrokenTableIsNamedToThePlayer()
    {
        Write("packaged", Pack.Commons, new(RequiredTables.Empty()) { ["Buffs.xml"] = "<Buffs>" });

        var (success, message) = LoadAll().Single();

        Assert.False(success);
        Assert.Contains("Buffs.xml", message);
        TakeErrors();
    }

    [Fact]
    public void TheProgressIsSpreadOverFrames()
    {
        manager.LoadAll(null, progress.Add);
        Stage.Step();

        // After a single frame the work is under way but not finished, so loading does not block
        // until the end.
        Assert.InRange(progress[^1], 0.1f, 0.9f);
    }

    /// <summary>
    /// A new folder is created, but a missing parent is not, and a path taken by a file gives null.
    /// </summary>
    [Theory]
    [InlineData("new", true)]
    [InlineData("no/parent", false)]
    [InlineData("packaged/Pets.pack", false)]
    public void ADataFolderIsMadeAndProbed(string name, bool isUsable)
    {
        string? folder = AssetBundleManager.GetPersistentDataPath(root.FullName, name);

        // The returned folder must also be empty, so a probe may leave nothing behind.
        Assert.Equal(isUsable, folder != null && !Directory.EnumerateFileSystemEntries(folder).Any());
    }

    List<(bool, string?)> LoadAll(int times = 1)
    {
        List<(bool, string?)> reports = [];
        // The loads are started without waiting in between, which is what makes them overlap.
        for (int i = 0; i < times; i++)
            manager.LoadAll((success, message) => reports.Add((success, message)), progress.Add);
        WebStub.StepUntil(() => reports.Count == times);
        // A few more frames give a surplus report the chance to show up in the list.
        Stage.Step(5);
        return reports;
    }

    string PathOf(string folder, string pack) =>
        folder == "downloaded" ? manager.DownloadedPath(pack) : Path.Combine(root.FullName, folder, pack + Pack.Extension);

    void Write(string folder, string pack, Dictionary<string, string> files)
    {
        using var target = File.Create(PathOf(folder, pack));
        Pack.Write(target, pack, files.ToDictionary(file => file.Key, file => Encoding.UTF8.GetBytes(file.Value)));
    }
}
