/*
 * Checks the patch step: comparing the installed packs with an update server, downloading what
 * differs and opening the result. The constructor writes valid packs, publishes them to a folder
 * and serves that folder through a WebStub. A test then damages the installed packs or swaps the
 * stub's answers, and calls FetchStatus before DownloadAll, because the check decides what is
 * downloaded. The same steps are also driven through VKPatcher's delegates and through a second
 * manager that compares remembered hashes.
 */
using System.Text;

namespace Orvane.Tests;

public sealed class PatchStepTests : PatchTest
{
    readonly string packaged;
    readonly PatchFolder offered;
    readonly WebStub server;
    readonly List<float> progress = [];
    AssetBundleManager manager = null!;

    public PatchStepTests()
    {
        packaged = root.CreateSubdirectory("packaged").FullName;
        foreach (string name in Pack.Names)
        {
            var files = name == Pack.Commons ? RequiredTables.Empty() : new() { [name + ".txt"] = name };
            using var target = File.Create(Packaged(name));
            Pack.Write(target, name, files.ToDictionary(file => file.Key, file => Encoding.UTF8.GetBytes(file.Value)));
        }
        offered = new(Path.Combine(root.FullName, "offered"));
        // Publishing comes before any test damages the packaged folder, so the server offers sound
        // packs.
        offered.Publish(packaged);
        server = new(Honestly);
        // The data folder and update address have to be in place before a manager is added.
        PatchFrom(server.Address);
        Use<AssetBundleManager_VKPatcher>();
    }

    /// <summary>All files but the manifest.</summary>
    string[] Downloaded =>
        [.. ContentFolders.FilesIn(AssetBundleManager.persistentDataPath).Select(Path.GetFileName).Except(["AssetBundles"])!];

    public override void Dispose()
    {
        base.Dispose();
        server.Dispose();
    }

    [Fact]
    public void MissingCutAndForeignPacksAreFetchedAndNoOthers()
    {
        // The sizes are taken before the damage, as the download must bring the full packs.
        long size = new[] { "Items", "Maps", "Pets" }.Sum(name => new FileInfo(Packaged(name)).Length);
        File.Delete(Packaged("Items"));
        File.WriteAllBytes(Packaged("Maps"), File.ReadAllBytes(Packaged("Maps"))[..^3]);
        // A sound pack under the wrong name: Pets.pack now holds Units, so being readable is not
        // enough to pass the check.
        File.Copy(Packaged("Units"), Packaged("Pets"), overwrite: true);

        Assert.Equal((true, null, size), FetchStatus());
        Assert.Equal((true, null), DownloadAll());
        Assert.Equal(
            (true, null), Reported<(bool, string?)>(report => manager.LoadAll((success, text) => report((success, text)))));

        Assert.Equal(["Items.pack", "Maps.pack", "Pets.pack"], Downloaded);
        Assert.Equal("Pets", Assets.Load<string>("Pets.txt"));
        // Progress equals its own sorted copy, so it never goes back.
        Assert.Equal([.. progress.Order()], progress);
        Assert.Equal(1, progress[^1]);
        Assert.Equal((true, null, 0), FetchStatus());
    }

    [Fact]
    public void ADownloadedPackThatHasRottedIsFetchedAgain()
    {
        File.Delete(Packaged("Pets"));
        var first = FetchStatus();
        DownloadAll();

        // Inverting the last byte keeps the length, so only a check of the content can notice it.
        File.WriteAllBytes(manager.DownloadedPath("Pets"), Flipped(File.ReadAllBytes(manager.DownloadedPath("Pets"))));

        Assert.Equal(first, FetchStatus());
    }

    [Theory]
    [InlineData("altered", "Pets.pack arrived damaged")]
    [InlineData("short", "Pets.pack arrived damaged")]
    [InlineData("long", "Pets.pack could not be downloaded")]
    [InlineData("gone", "Pets.pack could not be downloaded")]
    public void ABadDownloadReplacesNothing(string fault, string message)
    {
        File.Delete(Packaged("Pets"));
        Directory.CreateDirectory(Path.GetDirectoryName(manager.DownloadedPath("Pets"))!);
        File.WriteAllText(manager.DownloadedPath("Pets"), "the older copy");
        // The check still gets honest answers; only the download that follows is spoilt.
        FetchStatus();
        // Bytes that are wrong or too few count as damaged. One byte too many is refused as a
        // failed download, like no answer at all.
        server.Answer = path => fault switch
        {
            "altered" => Flipped(Honestly(path)!),
            "short" => Honestly(path)![..^1],
            "long" => [.. Honestly(path)!, 0],
            _ => null,
        };

        var (success, text) = DownloadAll();

        Assert.False(success);
        Assert.StartsWith(message, text);
        Assert.Equal(["Pets.pack"], Downloaded);
        Assert.Equal("the older copy", File.ReadAllText(manager.DownloadedPath("Pets")));
    }

    /// <summary>
    /// The manifest is altered by text replacement: broken JSON, a pack name that leaves the
    /// folder, a missing hash field, and a minimum build above this one. A null stands for a server
    /// that does not answer.
    /// </summary>
    [Theory]
    [InlineData(null, null, "The update server cannot be reached")]
    [InlineData("{", "<html>", "The update server's answer cannot be read")]
    [InlineData("\"Pets\"", "\"../Pets\"", "The update server's answer cannot be read")]
    [InlineData("\"sha256\"", "\"crc\"", "The update server's answer cannot be read")]
    [InlineData("\"minimumBuild\": null", "\"minimumBuild\": \"1.10.0\"", "This version of Orvane is too old")]
    public void ACheckThatCannotGoOnSaysWhyAndAllowsNoDownload(string? written, string? instead, string message)
    {
        // This first check succeeds, so the refused download at the end shows that a later failed
        // check withdraws the permission.
        FetchStatus();
        server.Answer = path =>
            written == null ? null : Encoding.UTF8.GetBytes(Encoding.UTF8.GetString(Honestly(path)!).Replace(written, instead));

        var (success, text, size) = FetchStatus();

        Assert.Equal((false, -1), (success, size));
        Assert.StartsWith(message, text);
        Assert.False(DownloadAll().Success);
    }

    [Fact]
    public void WithoutAnUpdateServerThereIsNothingToDo()
    {
        Config.updateURL = "";

        // An empty address counts as success with 0 bytes to fetch, and no request is sent.
        Assert.Equal(((true, null, 0L), (true, null)), (FetchStatus(), DownloadAll()));
        Assert.Empty(server.Requests);
    }

    [Fact]
    public void AStoppedDownloadLeavesNoHalfFileAndGoesOnWithWhatIsLeft()
    {
        File.Delete(Packaged("Items"));
        File.Delete(Packaged("Pets"));
        FetchStatus();
        using var held = new ManualResetEventSlim();
        // Items is answered at once, while the answer for Pets waits until the test sets the
        // event. The 30 seconds keep a failed test from hanging the stub for good.
        server.Answer = path => path.Contains("Pets") && !held.Wait(TimeSpan.FromSeconds(30)) ? null : Honestly(path);
        manager.DownloadAll(null, (_, _) => Assert.Fail("A stopped download does not report."));
        // Once Pets is requested, Items has been fetched, so the stop falls in the middle of the
        // second file.
        WebStub.StepUntil(() => server.Requests.Any(request => request.Path.Contains("Pets")));

        // The stop comes before the answer is released, so the data for Pets arrives when nobody
        // wants it any more.
        VKPatcher.StopDownload();
        held.Set();

        Assert.Equal(new FileInfo(offered.Find("/patch/Pets.pack")!).Length, FetchStatus().Size);
        Assert.True(DownloadAll().Success);
        // Downloaded lists every file but the manifest, so this becomes true only when no partial
        // file is left.
        WebStub.StepUntil(() => Downloaded is ["Items.pack", "Pets.pack"]);
        // Items was finished before the stop and must not be requested a second time.
        Assert.Single(server.Requests, request => request.Path.Contains("Items"));
    }

    [Fact]
    public void TheDelegatesFollowAGroupFromItsCheckToItsOpenedPack()
    {
        File.Delete(Packaged("Items"));
        File.Delete(Packaged("Pets"));
        var config = new VKPatcherConfig { packagedFolder = packaged };
        VKPatcher.SetConfig(config);

        // Each delegate is set just before the call that it reports on, and the calls build on one
        // another: check, download, open.
        var found = Reported<PatchInformation>(report =>
        {
            config.checkVersionResultOnResultDelegate = report;
            VKPatcher.CheckVersion("Pets", needVerify: true);
        });
        var files = Reported<Dictionary<string, string>>(report =>
        {
            config.downloadResultOnCompleteDelegate = report;
            VKPatcher.StartDownload();
        });
        using var pack = Reported<Pack>(report =>
        {
            config.getAssetBundleResultOnCompleteDelegate = report;
            VKPatcher.GetAssetBundle("Pets.pack");
        });

        // Two packs are missing, but the check was for the group Pets and counts only one file.
        Assert.Equal((Status.Patch.UpdateNeeded, 1), (found.PatchStatus, found.TotalDownloadSize.TotalFileCount));
        Assert.Equal(VKPatcher.GetFilePath("/Pets.pack"), Assert.Single(files).Value);
        Assert.True(pack.Contains("Pets.txt"));
        VKPatcher.RemoveAllPatch();
        Assert.Empty(Downloaded);
    }

    [Fact]
    public void OnlyTheListedFilesAreCheckedAndThoseThatOpenAreLoaded()
    {
        File.Delete(Packaged("Items"));
        File.Delete(Packaged("Pets"));
        FetchStatus();
        // The name that leads out of the folder is dropped from the list without an error.
        VKPatcher.SetFileList(["Pets.pack", "../Secrets.pack"]);
        FetchStatus();
        DownloadAll();

        Assert.Equal(["Pets.pack"], VKPatcher.GetFileList());
        // Items was not on the list and is still missing. It logs an error and is left out, while
        // Pets is still opened.
        using var pack = Assert.Single(VKPatcher.LoadAssetBundleFromFile(["Items.pack", "Pets.pack"])!);
        Assert.Contains("file not found", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void DevelopersFetchWhatDiffersFromTheRememberedHashes()
    {
        Use<AssetBundleManager_TIDEWICK>();
        // Nothing is remembered yet, so all packs are due. The download follows the order of
        // Pack.Names and stops at Image, after four packs.
        server.Answer = path => path.EndsWith("Image.pack") ? null : Honestly(path);
        Assert.Equal(Pack.Names.Sum(name => new FileInfo(Packaged(name)).Length), FetchStatus().Size);
        Assert.False(DownloadAll().Success);
        Assert.Equal(["AnimFX.pack", "Clans.pack", "Commons.pack", "FXs.pack"], Downloaded);

        server.Answer = Honestly;
        // The four finished packs were remembered in spite of the failure, so only the rest is
        // due.
        Assert.Equal(Pack.Names.Skip(4).Sum(name => new FileInfo(Packaged(name)).Length), FetchStatus().Size);
        Assert.True(DownloadAll().Success);
        Assert.Equal((1, 0), (progress[^1], FetchStatus().Size));

        // The longer answer no longer matches the remembered hash for Pets, so that pack alone is
        // due again.
        server.Answer = path => path.EndsWith("Pets.md5") ? [.. Honestly(path)!, .. "/newer"u8] : Honestly(path);
        Assert.Equal(new FileInfo(Packaged("Pets")).Length, FetchStatus().Size);

        server.Answer = _ => [.. "a hash without a size"u8];
        Assert.True(FetchStatus() is (false, not null, -1));
    }

    /// <summary>
    /// A path that climbs out, a name that was not published and a path without the /patch prefix
    /// all find nothing.
    /// </summary>
    [Theory]
    [InlineData("/patch/../packaged/Pets.pack")]
    [InlineData("/patch/Secrets.pack")]
    [InlineData("/Pets.pack")]
    public void OnlyTheFoldersOwnFilesAreOffered(string path) => Assert.Null(offered.Find(path));

    static byte[] Flipped(byte[] bytes) => [.. bytes[..^1], (byte)~bytes[^1]];

    /// <summary>
    /// Runs a call that reports through a callback and returns what it reports. After the first
    /// report three more frames pass, so that a second one would be caught by the check for a
    /// single entry.
    /// </summary>
    static T Reported<T>(Action<Action<T>> start)
    {
        List<T> reports = [];
        start(reports.Add);
        WebStub.StepUntil(() => reports.Count > 0);
        Stage.Current.Step(3);
        return Assert.Single(reports);
    }

    void Use<T>() where T : AssetBundleManager, new()
    {
        manager = new SceneObject("Manager").Add<T>();
        manager.PackagedFolder = packaged;
    }

    string Packaged(string name) => Path.Combine(packaged, name + Pack.Extension);

    /// <summary>
    /// Answers a request from the published folder, or with null when the path is not offered.
    /// </summary>
    byte[]? Honestly(string path) => offered.Find(path) is { } file ? File.ReadAllBytes(file) : null;

    (bool Success, string? Text, long Size) FetchStatus() =>
        Reported<(bool, string?, long)>(
            report => manager.FetchStatus((success, text, size) => report((success, text, size)), true));

    (bool Success, string? Text) DownloadAll() =>
        Reported<(bool, string?)>(report => manager.DownloadAll(progress.Add, (success, text) => report((success, text))));
}
