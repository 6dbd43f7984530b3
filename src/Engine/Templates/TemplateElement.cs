using System.Xml;
using System.Xml.Linq;

namespace Orvane.Engine;

/// <summary>One element of a template, with its class and attributes looked up, so that building it again is quick.</summary>
sealed partial class TemplateElement
{
    const string PortraitPrefix = "portrait.";

    readonly bool isReadingLook;
    bool? hasPortraitForm, holdsSlot;
    (Type? Type, object? Value) readKey;

    TemplateElement(TemplateLibrary library, string file, XElement markup)
    {
        Library = library;
        Source = new SourceLine(file, markup);
        Tag = markup.Name.LocalName;
        ComponentType = library.FindClass(Tag);
        if (markup.Attribute("template") is { } named && ComponentType == null)
            Included = Include(named.Value);
        else if (ComponentType == null && Tag is not ("Object" or "Template"))
            Included = Include(Tag);
        else if (ComponentType != null)
            Included = TemplateBeside(ComponentType, file);

        if (ComponentType != null)
            ComponentTypes.Add(ComponentType);
        ComponentType ??= Included?.RootType;
        isReadingLook = true;
        ReadRoles((string?)markup.Attribute("look") ?? "");
        isReadingLook = false;
        foreach (var attribute in markup.Attributes())
            Read(attribute.Name.LocalName, attribute.Value, new SourceLine(file, attribute));
        Children = [.. markup.Elements().Select(child => new TemplateElement(library, file, child))];
        if (Tag == "Template")
            Inline = Included ?? (Children is [var only] ? new Template(only) : null);
        if (Tag == "Template" && Inline == null)
            Library.Report(Source, "A Template holds exactly one element, or names a template.");
    }

    public TemplateLibrary Library { get; }

    public SourceLine Source { get; }

    public string Tag { get; }

    public string? Name { get; private set; }

    public string ObjectName => Name ?? Tag;

    /// <summary>The fields that it goes into besides the one of its name.</summary>
    public string[] Fields { get; private set; } = [];

    /// <summary>What it is filed under in a dictionary field; without one, its name.</summary>
    public string? Key { get; private set; }

    /// <summary>Where another template includes this one, the children written there go here.</summary>
    public bool IsSlot { get; private set; }

    /// <summary>The class that plain attributes speak of.</summary>
    public Type? ComponentType { get; }

    public List<Type> ComponentTypes { get; } = [];

    /// <summary>The template that fills the object before this element's own attributes and children do.</summary>
    public Template? Included { get; }

    /// <summary>For a Template element: what it hands to a field instead of being built.</summary>
    public Template? Inline { get; }

    public Template AsTemplate => field ??= new Template(this);

    public List<TemplateSetting> Settings { get; } = [];

    /// <summary>With those of the templates that it includes before them.</summary>
    public List<TemplateSetting> AllSettings => field ??= [.. Included?.Root.AllSettings ?? [], .. Settings];

    /// <summary>Those of <see cref="AllSettings"/> that give an object values as soon as it is made.</summary>
    public List<TemplateSetting> Values => field ??= AllSettings.FindAll(static one => !one.IsLink && !one.IsPortrait);

    /// <summary>Its own settings that name parts or methods.</summary>
    public List<TemplateSetting> Links => field ??= Settings.FindAll(static one => one.IsLink);

    public bool HasPortraitForm => hasPortraitForm ??= AllSettings.Exists(static one => one.IsPortrait);

    public TemplateElement[] Children { get; }

    /// <summary>The slot is here or among the children.</summary>
    public bool HoldsSlot => holdsSlot ??= IsSlot || Children.Any(static child => child.HoldsSlot);

    public bool Holds(string name) => Name == name || Array.Exists(Children, child => child.Holds(name));

    /// <summary>Reads <see cref="Key"/> as the type that a dictionary wants.</summary>
    public object? ReadKey(Type type)
    {
        if (type != readKey.Type)
            readKey = (type, Library.Values.Read(type, Key ?? ObjectName));
        return readKey.Value;
    }

    public static TemplateElement Read(TemplateLibrary library, string file, Func<XElement> read)
    {
        try
        {
            return new TemplateElement(library, file, read());
        }
        catch (XmlException error)
        {
            library.Report(new SourceLine(file, error.LineNumber), error.Message);
            return new TemplateElement(library, file, new XElement("Object"));
        }
    }

    Template? Include(string name)
    {
        var template = Library.Find(name);
        if (template is { IsBeingRead: false })
            return template;
        Library.Report(Source, template == null ? $"There is no class or template \"{name}\"." : $"\"{name}\" includes itself.");
        return null;
    }

    /// <summary>The markup of the class or of its nearest base, unless that is the very file in hand.</summary>
    Template? TemplateBeside(Type type, string file) => type == typeof(Component) ? null
        : Library.Find(type.Name) is not { } beside ? TemplateBeside(type.BaseType!, file)
        : beside.File == file ? null
        : beside;

    void ReadRoles(string look)
    {
        // An included template has put on the plain look already, and its own changes to it must stand.
        string[] roles = look.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        foreach (string role in Included == null ? ["", .. roles] : roles)
        {
            var attributes = Library.Roles(ComponentType, role);
            if (attributes == null && role != "")
                Library.Report(Source, $"The theme has no role \"{role}\" for a {Tag}.");
            foreach (var attribute in attributes ?? [])
                Read(attribute.Name.LocalName, attribute.Value, Source);
        }
    }

    void Read(string name, string text, SourceLine source)
    {
        switch (name)
        {
            case "look":
            case "template" when Included != null:
                break;
            case "name":
                Name = text;
                break;
            case "into":
                Fields = TemplateValues.Split(text);
                break;
            case "key":
                Key = text;
                break;
            case "slot":
                IsSlot = text == "true";
                break;
            case "with":
                Array.ForEach(TemplateValues.Split(text), extra => AddClass(extra, source));
                break;
            default:
                ReadSetting(name, text, source);
                break;
        }
    }

    /// <summary>Reads "member", "Class.member" for a further component on the object, and either after "portrait.".</summary>
    void ReadSetting(string written, string text, SourceLine source)
    {
        bool isPortrait = written.StartsWith(PortraitPrefix, StringComparison.Ordinal);
        string name = isPortrait ? written[PortraitPrefix.Length..] : written;
        int dot = name.IndexOf('.');
        var owner = dot < 0 ? ComponentType : AddClass(name[..dot], source);
        var member = owner == null ? null : ClassMember.Find(owner, name[(dot + 1)..]);

        // A look means the toolkit's words, also where a screen happens to have a field of that name.
        if (isReadingLook && member is { IsEngineMember: false }
            && Companions.Any(type => ClassMember.Find(type, name) != null))
            member = null;
        if (member == null && Expand(name, text) is { } spelled)
        {
            foreach (var part in spelled)
                ReadSetting(written[..^name.Length] + part.Name, part.Text, source);
            return;
        }

        if (member == null && dot < 0 && FindCompanion(name) is { } companion)
            (owner, member) = companion;
        if (member != null)
            Add(new(Library.Values, source, name, text, member.Type, isPortrait) { Owner = owner, Member = member });
        else if (Library.TryGetWord(name, out var word))
            Add(new(Library.Values, source, name, text, word.Value, isPortrait) { Word = word.Apply });
        else
            Library.Report(source, $"A {Tag} has no \"{name}\".");
    }

    void Add(TemplateSetting setting) => Settings.Add(isReadingLook ? Library.Share(setting) : setting);

    Type? AddClass(string name, SourceLine source)
    {
        var type = Library.FindClass(name);
        if (type == null)
            Library.Report(source, $"There is no class \"{name}\".");
        else if (!ComponentTypes.Contains(type))
            ComponentTypes.Add(type);
        return type;
    }
}
