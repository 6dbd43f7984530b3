namespace Orvane;

/// <summary>Opens the packs and reads from them all that the game keeps in memory.</summary>
public static class GameContent
{
    /// <summary>
    /// Both steps at once, for tools and tests; the game goes through <see cref="AssetBundleManager.LoadAll"/>.
    /// </summary>
    public static void Load(Func<string, IFileSource>? open = null)
    {
        OpenPacks(open ?? (Config.ignoreAssetBundle ? OpenLoose : ContentFolders.OpenPackaged));
        ReadData();
        ResourceManager.Get().IndexBuild.Wait();
    }

    public static IFileSource OpenLoose(string name) =>
        ContentFolders.WorkingCopy?.OpenLoose(name) ?? throw new PackException(name, PackFault.Missing);

    /// <exception cref="PackException">A pack cannot be used. Those before it stay open.</exception>
    public static void OpenPacks(Func<string, IFileSource> open)
    {
        ClosePacks();
        foreach (string name in Pack.Names)
            Assets.Open(open(name));
    }

    public static void ClosePacks()
    {
        // Records that are still being built may read from the packs and the texts that are about to be replaced.
        ResourceManager.Get().IndexBuild.Wait();
        LowMemoryHandler.Cleanup();
        Assets.Close();
    }

    /// <exception cref="DataException">A file that the game cannot start without is missing or malformed.</exception>
    public static void ReadData()
    {
        Localizer.Get().Initialize();
        DataSet.Reload();
        ResourceSprite.ClearCache();
        SoundTable.Register();
        CustomExceptionManager.Init();
        AssetBundleManager.UnloadCommonAssetBundle();
    }
}
