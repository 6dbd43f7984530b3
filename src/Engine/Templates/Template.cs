using System.Xml.Linq;

namespace Orvane.Engine;

/// <summary>
/// A tree of objects in markup, to be built any number of times. An element is a component, an attribute one of its members.
/// </summary>
public sealed class Template
{
    readonly Lazy<TemplateElement> root;

    internal Template(string name, string file, TemplateLibrary library, Func<XElement> read)
    {
        Name = name;
        File = file;
        root = new(() =>
        {
            IsBeingRead = true;
            var element = TemplateElement.Read(library, file, read);
            IsBeingRead = false;
            return element;
        });
    }

    internal Template(TemplateElement element)
    {
        Name = element.ObjectName;
        File = element.Source.File;
        root = new(element);
    }

    public string Name { get; }

    public string File { get; }

    /// <summary>The component that the outermost element names.</summary>
    public Type? RootType => Root.ComponentType;

    /// <summary>It is made of widgets, and belongs on a canvas.</summary>
    public bool IsUI => Root.IsUI;

    internal TemplateElement Root => root.Value;

    internal bool IsBeingRead { get; private set; }

    /// <exception cref="KeyNotFoundException">The shared library has no such template.</exception>
    public static Template Named(string name) =>
        TemplateLibrary.Shared.Find(name) ?? throw new KeyNotFoundException($"There is no template \"{name}\".");

    /// <summary>The template that lies beside a class.</summary>
    public static Template Of<T>() where T : Component => Named(typeof(T).Name);

    /// <summary>
    /// A template for a few widgets that code makes: <c>Template.Of("&lt;Button look='main' /&gt;")</c>. Never put data into it.
    /// </summary>
    public static Template Of(string markup) => TemplateLibrary.Shared.FromMarkup(markup);

    /// <summary>
    /// Builds the tree, binds the fields, then runs the hooks. What is broken is logged with file and line, and left out.
    /// </summary>
    public SceneObject Create(SceneObject? parent = null, bool active = true) => TemplateBuild.Run(this, parent, active);

    /// <summary>
    /// Builds a part that its owner could open without. It and what is named in it fill the owner's fields, as if all had been
    /// built at once.
    /// </summary>
    public SceneObject CreateFor(Component owner, SceneObject parent) => TemplateBuild.Run(this, parent, active: true, owner);

    /// <summary>Whether the tree has an element of that name.</summary>
    public bool Holds(string name) => Root.Holds(name);

    /// <summary>Builds the tree and gives the outermost object's component.</summary>
    public T Create<T>(SceneObject? parent = null, bool active = true) where T : class =>
        Create(parent, active).Get<T>() ?? throw new InvalidOperationException($"{File} does not begin with a {typeof(T).Name}.");
}

/// <summary>Copies of objects that came from markup.</summary>
public static class Cloning
{
    /// <summary>
    /// Builds the object again as its markup says, under the given parent or else beside it. Later changes are not copied.
    /// </summary>
    public static SceneObject Clone(this SceneObject original, SceneObject? parent = null, bool active = true) =>
        original.AsTemplate().Create(parent ?? original.Parent, active);

    /// <summary>The markup that the object was built from: the same template each time, so that a pool can go by it.</summary>
    public static Template AsTemplate(this SceneObject original) =>
        original.Markup?.AsTemplate ?? throw new InvalidOperationException($"{original} was not built from a template.");

    /// <summary>Where the object, or else the nearest one above it, was written.</summary>
    public static SourceLine? Source(this SceneObject built) =>
        built.Markup is { Source.File: not TemplateLibrary.InCode } markup ? markup.Source : built.Parent?.Source();

    /// <summary>For the log: file and line, or the path of an object that code has made.</summary>
    internal static string SourceLocation(this SceneObject built) => built.Source()?.ToString() ?? built.ToString();

    /// <inheritdoc cref="Clone(SceneObject, SceneObject?, bool)"/>
    public static T Clone<T>(this T original, SceneObject? parent = null, bool active = true) where T : Component =>
        original.Object.Clone(parent, active).Get<T>()!;
}
