namespace Orvane.Engine;

// What is special about the elements of screens: the attributes that any of them may carry.
sealed partial class TemplateElement
{
    /// <summary>An attribute that the element's class does not know brings in the first of these that does.</summary>
    static readonly Type[] Companions =
        [typeof(Box), typeof(Panel), typeof(CanvasGroup), typeof(Clipper), typeof(Backdrop), typeof(FocusScope),
            typeof(Entrance)];

    bool? isUI;

    /// <summary>The object has a box. Whatever lies directly in such an object gets one too.</summary>
    public bool IsUI => isUI ??= Included?.Root.IsUI == true
        || Settings.Exists(setting => setting.Owner == typeof(Box))
        || ComponentTypes.Exists(type => type.IsAssignableTo(typeof(Box)) || type.IsAssignableTo(typeof(Widget)))
        || IsCanvas
        || Children.Any(child => child.Tag != "Template" && child.IsUI && !child.IsCanvas);

    /// <summary>A canvas places itself.</summary>
    public bool IsCanvas => ComponentType == typeof(Canvas) || ComponentType == typeof(WorldCanvas);

    /// <summary>Short ways to say two things, or one thing in one form only.</summary>
    static (string Name, string Text)[]? Expand(string name, string text) => (name, text) switch
    {
        ("size", _) when text.Split(' ') is [var width, ..] and [.., var height] and { Length: <= 2 } =>
            [("width", width), ("height", height)],
        ("only", "portrait") => [("active", "false"), (PortraitPrefix + "active", "true")],
        ("only", "landscape") => [("active", "true"), (PortraitPrefix + "active", "false")],
        _ => null,
    };

    (Type Owner, ClassMember Member)? FindCompanion(string name)
    {
        foreach (var type in Companions)
        {
            if (ClassMember.Find(type, name) is not { } member)
                continue;

            // The box comes last of all, since an included template may bring one of a special kind.
            if (type != typeof(Box) && !ComponentTypes.Contains(type))
                ComponentTypes.Add(type);
            return (type, member);
        }

        return null;
    }
}
