namespace Orvane.Tests;

/// <summary>A folder to download into. The installation's own folder and update address are back afterwards.</summary>
public abstract class PatchTest : StoreTest
{
    protected readonly DirectoryInfo root = Directory.CreateTempSubdirectory();

    readonly (string DataPath, string UpdateURL) usual = (AssetBundleManager.persistentDataPath, Config.updateURL);

    public override void Dispose()
    {
        base.Dispose();
        (AssetBundleManager.persistentDataPath, Config.updateURL) = usual;
        root.Delete(recursive: true);
    }

    protected void PatchFrom(string address)
    {
        AssetBundleManager.persistentDataPath = root.CreateSubdirectory("data").FullName;
        Config.updateURL = address;
    }
}
