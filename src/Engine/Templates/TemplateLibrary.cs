using System.Collections.Concurrent;
using System.Reflection;
using System.Xml.Linq;

namespace Orvane.Engine;

/// <summary>
/// The templates by name, and all that their markup may speak of: classes, attribute words, kinds of value, roles, texts.
/// </summary>
public sealed class TemplateLibrary
{
    /// <summary>Stands for the file of a template that code spells out.</summary>
    internal const string InCode = "(code)";

    readonly Dictionary<string, Template> templates = [];
    readonly ConcurrentDictionary<string, Template> spelled = new();
    readonly ConcurrentDictionary<(object Target, Type? Owner, string Name, string Text, bool IsPortrait), TemplateSetting> looks = new();
    readonly ConcurrentQueue<string> problems = new();
    readonly Dictionary<string, Type> classes = [];
    readonly Dictionary<string, (Type Value, Action<SceneObject, object?> Apply)> words = [];

    public TemplateLibrary()
    {
        Add(typeof(TemplateLibrary).Assembly);
        Word<bool>("active", (target, value) => target.SetActive(value));
        Word<string>("tag", (target, value) => target.Tag = value);
        Word<Layer>("layer", (target, value) => target.SetLayerDeep(value));
        Word<Vector3>("position", (target, value) => target.LocalPosition = value);
        Word<float>("rotation", (target, value) => target.LocalRotation = value);
        Word<Vector2>("scale", (target, value) => target.LocalScale = value);
    }

    public static TemplateLibrary Shared { get; } = new();

    public IReadOnlyCollection<Template> All => templates.Values;

    /// <summary>What was wrong in the templates read so far. Each is read, and so logged, only once.</summary>
    public IReadOnlyCollection<string> Problems => problems;

    public TemplateValues Values { get; } = new();

    /// <summary>
    /// The attributes that a role stands for on a class, or null if there is no such role. The empty role is the class's plain
    /// look.
    /// </summary>
    public Func<Type?, string, IEnumerable<XAttribute>?> Roles { get; set; } = (type, look) => Theme.Current.LookOf(type, look);

    /// <summary>Takes in the assembly's component classes, and its embedded ".xml" files as templates.</summary>
    public void Add(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes().Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(Component))))
        {
            // Somebody's private helper must not take the name of a widget.
            if (!type.IsNested || !classes.ContainsKey(type.Name))
                classes[type.Name] = type;
        }

        foreach (string file in assembly.GetManifestResourceNames().Where(IsTemplate))
            Add(file, () => XElement.Load(assembly.GetManifestResourceStream(file)!, LoadOptions.SetLineInfo));
    }

    /// <summary>Takes the templates of a folder from disk, in the place of those that were built in from there.</summary>
    /// <param name="folder">Below <paramref name="root"/>, with a slash at its end.</param>
    public void ReplaceFromDisk(string root, string folder)
    {
        foreach (var builtIn in All.Where(template => template.File.StartsWith(folder, StringComparison.Ordinal)).ToList())
            templates.Remove(builtIn.Name);
        foreach (string path in Directory.GetFiles(Path.Combine(root, folder), "*.xml", SearchOption.AllDirectories))
            Add(Path.GetRelativePath(root, path).Replace('\\', '/'), () => XElement.Load(path, LoadOptions.SetLineInfo));
    }

    /// <summary>Adds a template under its file's bare name. It is read at first use.</summary>
    public Template Add(string file, string markup) => Add(file, () => XElement.Parse(markup, LoadOptions.SetLineInfo));

    /// <summary>Folders and an extension in the name do not count.</summary>
    public Template? Find(string name) => templates.GetValueOrDefault(Path.GetFileNameWithoutExtension(name));

    /// <summary>Adds an attribute that any element may carry, unless its class has a member of that name.</summary>
    public void Word<T>(string name, Action<SceneObject, T> apply) =>
        words[name] = (typeof(T), (target, value) => apply(target, (T)value!));

    internal void Report(SourceLine source, string problem)
    {
        problems.Enqueue($"{source}: {problem}");
        source.Report(problem);
    }

    internal Type? FindClass(string name) => classes.GetValueOrDefault(name);

    internal bool TryGetWord(string name, out (Type Value, Action<SceneObject, object?> Apply) word) =>
        words.TryGetValue(name, out word);

    /// <summary>One setting for all the elements that a look gives it to: there are tens of thousands, and few that differ.</summary>
    internal TemplateSetting Share(TemplateSetting setting) => looks.GetOrAdd(
        ((object?)setting.Member ?? setting.Word!, setting.Owner, setting.Name, setting.Text, setting.IsPortrait), setting);

    /// <summary>A template that code spells out. It has no name, and is read once.</summary>
    internal Template FromMarkup(string markup) =>
        spelled.GetOrAdd(markup, _ => new Template("", InCode, this, () => XElement.Parse(markup, LoadOptions.SetLineInfo)));

    static bool IsTemplate(string file) =>
        file.EndsWith(".xml", StringComparison.Ordinal) && !file.StartsWith(ThemeFiles.Folder, StringComparison.Ordinal);

    Template Add(string file, Func<XElement> read)
    {
        string name = Path.GetFileNameWithoutExtension(file.Replace('\\', '/'));
        if (templates.TryGetValue(name, out var other) && other.File != file)
            Log.Error($"{file}: {other.File} has the same name.");
        return templates[name] = new Template(name, file, this, read);
    }
}
