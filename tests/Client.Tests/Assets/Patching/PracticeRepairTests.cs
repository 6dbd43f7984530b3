/*
 * Checks that a practice server can repair an incomplete installation and can itself run from the
 * copies it offers. The first test takes both kinds of manager through check, download and load
 * against a real PracticeServer, waiting for one report before it starts the next step. The second
 * builds the world data from packs that cannot be read, with and without the patch folder to fall
 * back on.
 */
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>The starter world's own packs, repaired by the practice server.</summary>
public sealed class PracticeRepairTests : PatchTest
{
    readonly PracticeServer server = new(new ServerOptions { HasMonsters = false });

    public override void Dispose()
    {
        base.Dispose();
        server.Dispose();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnInstallationWithNoSoundPackStartsAfterThePatchStep(bool asDeveloper)
    {
        PatchFrom(server.UpdateUrl);
        var holder = new SceneObject("Manager");
        AssetBundleManager manager =
            asDeveloper ? holder.Add<AssetBundleManager_TIDEWICK>() : holder.Add<AssetBundleManager_VKPatcher>();
        manager.PackagedFolder = root.FullName;
        // The installation holds just two bad files: Commons cut in half, and Units with the
        // content of Commons. All other packs are missing altogether.
        byte[] commons = File.ReadAllBytes(Path.Combine(ContentFolders.Packaged, "Commons.pack"));
        File.WriteAllBytes(Path.Combine(root.FullName, "Commons.pack"), commons[..(commons.Length / 2)]);
        File.WriteAllBytes(Path.Combine(root.FullName, "Units.pack"), commons);
        List<(bool, string?)> reports = [];

        // The three calls must not overlap: the download needs the result of the check, and
        // loading needs the downloaded files. The growing count of reports keeps them in order.
        manager.FetchStatus((success, text, _) => reports.Add((success, text)));
        WebStub.StepUntil(() => reports.Count == 1);
        manager.DownloadAll(null, (success, text) => reports.Add((success, text)));
        WebStub.StepUntil(() => reports.Count == 2);
        manager.LoadAll((success, text) => reports.Add((success, text)));
        WebStub.StepUntil(() => reports.Count == 3);

        Assert.Equal([(true, null), (true, null), (true, null)], reports);
        // The quest comes from the tables and the sprite from Units, so both spoilt packs must
        // have been replaced by readable ones.
        Assert.NotNull(Store.GetQuestByID(1));
        Assert.NotNull(Assets.Load<Sprite>("Units/unit_301.png"));
    }

    [Fact]
    public void TheServerPlaysOnFromTheCopiesThatItRepairsWith()
    {
        // Stands in for the installed packs and fails for whatever name is asked, so data can come
        // only from the patch folder.
        IFileSource Cut(string name) => throw new PackException(name, PackFault.Cut);

        Assert.Throws<PackException>(() => WorldData.From(Cut).LandOf(1001));
        Assert.NotNull(WorldData.From(Cut, new PatchFolder(ContentFolders.WorkingCopy!.Patches)).LandOf(1001));
    }
}
