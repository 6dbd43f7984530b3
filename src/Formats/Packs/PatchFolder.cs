namespace Orvane.Formats;

/// <summary>
/// The files of an update server: a copy of each pack, a hash file beside it, and the list of them all. Any web server can
/// offer them as they lie, under <see cref="PlayersPath"/> and <see cref="DevelopersPath"/>.
/// </summary>
public sealed class PatchFolder(string folder)
{
    public const string PlayersPath = "patch/";
    public const string DevelopersPath = "tallmere-live/android/";
    public const string ListName = "patch.json";
    public const string HashExtension = ".md5";

    static readonly string[] FileNames =
        [ListName, .. Pack.Names.SelectMany(name => new[] { name + Pack.Extension, name + HashExtension })];

    public bool IsComplete => FileNames.All(name => File.Exists(Path.Combine(folder, name)));

    public Pack Open(string name) => Pack.Open(Path.Combine(folder, name + Pack.Extension), name);

    /// <summary>The file that a request for this path is to be given, if it is one of the folder's own; else null.</summary>
    public string? Find(string requestPath) =>
        FileNames
            .Where(name => requestPath == $"/{PlayersPath}{name}" || requestPath == $"/{DevelopersPath}{name}")
            .Select(name => Path.Combine(folder, name))
            .FirstOrDefault(File.Exists);

    /// <summary>Offers the packs of that folder. The list goes first and comes last, so an interrupted run leaves none.</summary>
    public void Publish(string packFolder)
    {
        Directory.CreateDirectory(folder);
        File.Delete(Path.Combine(folder, ListName));
        Dictionary<string, PackSeal> seals = [];
        foreach (string name in Pack.Names)
        {
            string copy = Path.Combine(folder, name + Pack.Extension);
            File.Copy(Path.Combine(packFolder, name + Pack.Extension), copy, overwrite: true);
            seals[name] = PackSeal.Of(copy);
            File.WriteAllText(Path.Combine(folder, name + HashExtension), seals[name].ToHashFile());
        }
        File.WriteAllText(Path.Combine(folder, ListName), new PatchList(seals).ToJson());
    }
}
