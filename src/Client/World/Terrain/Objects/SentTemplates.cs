namespace Orvane;

/// <summary>
/// The templates that the server may name: those of the packs, and those in a folder "Spawns". The program's other templates
/// are internal: a server must not be able to create a second scene or camera.
/// </summary>
public static class SentTemplates
{
    const string Folder = "/Spawns/";

    /// <summary>Folders and an extension in the name do not count.</summary>
    public static Template? Find(string? name)
    {
        if (string.IsNullOrEmpty(name) || name.Contains(".."))
            return null;

        string file = Path.ChangeExtension(Assets.FileNameOf(name), ".xml");
        var template = Assets.Load<Template>(file);
        return template != null && (Assets.Contains(file) || template.File.Contains(Folder)) && !template.IsUI ? template : null;
    }
}
