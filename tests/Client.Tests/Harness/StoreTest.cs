using System.Text;

namespace Orvane.Tests;

/// <summary>For tests that bring their own files and tables. The store and the packs are empty again afterwards.</summary>
public abstract class StoreTest : StageTest
{
    protected StoreTest() => Assets.Close();

    protected static ResourceManager Store => ResourceManager.Get();

    public override void Dispose()
    {
        LoadTables();
        Assets.Close();
        base.Dispose();
    }

    /// <summary>Loads the given files, and empty ones for the other required tables. A null text leaves the file out.</summary>
    internal static void LoadTables(params (string File, string? Text)[] files)
    {
        var all = RequiredTables.Empty();
        foreach (var (file, text) in files)
        {
            if (text == null)
                all.Remove(file);
            else
                all[file] = text;
        }

        Assets.Close(Pack.Commons);
        Open(Pack.Commons, [.. all.Select(file => (file.Key, file.Value))]);
        GameData.Reload();
        ResourceManager.Reload();
        ResourceSprite.ClearCache();
        SoundTable.Register();
        Store.IndexBuild.Wait();
    }

    protected static (string, string?) Table(string name, string records) => (name + ".xml", $"<{name}>{records}</{name}>");

    /// <summary>Opens a pack of texts, bytes and textures.</summary>
    protected static void Open(string pack, params (string File, object Content)[] files) =>
        Assets.Open(Pack.InMemory(pack, files.ToDictionary(file => file.File, file => file.Content switch
        {
            Texture picture => picture.EncodePng(),
            string text => Encoding.UTF8.GetBytes(text),
            var bytes => (byte[])bytes,
        })));
}
