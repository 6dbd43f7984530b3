using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Orvane.Engine;

/// <summary>A field, settable property or event of a component class, as markup sees it: by its name in any case.</summary>
sealed class ClassMember
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly ConcurrentDictionary<(Type, string), ClassMember?> known = new();

    /// <summary>What markup can set in each class, without its bases. Reflection is slow to search by name, but quick to list.</summary>
    static readonly ConcurrentDictionary<Type, Dictionary<string, MemberInfo>> levels = new();

    /// <summary>The methods of a name, the class's own before those of its bases.</summary>
    static readonly ConcurrentDictionary<(Type, string), MethodInfo[]> methods = new();

    readonly MemberInfo info;
    readonly Type? keyType;

    ClassMember(MemberInfo info, Type type)
    {
        this.info = info;
        Type = type;
        var entry = TemplateValues.EntryTypes(type);
        keyType = entry?[0];
        ItemType = TemplateValues.ItemType(type) ?? entry?[1] ?? type;
        IsReference = ItemType == typeof(SceneObject) || ItemType == typeof(UIRect) || ItemType == typeof(Template)
            || ItemType == typeof(object) || ItemType.IsInterface || ItemType.IsAssignableTo(typeof(Component));
        IsEngineMember = !MayTakeParts(info.DeclaringType!);
        IsHandler = type.IsAssignableTo(typeof(Delegate));
    }

    public Type Type { get; }

    /// <summary>What one entry is, where the member is a list or a dictionary; else its own type.</summary>
    public Type ItemType { get; }

    /// <summary>It holds other parts of the template instead of a value.</summary>
    public bool IsReference { get; }

    /// <summary>It belongs to one of the engine's own classes, which take no parts by name and keep their privacy.</summary>
    public bool IsEngineMember { get; }

    public bool IsHandler { get; }

    /// <summary>The engine's own classes take no parts by name.</summary>
    public static bool MayTakeParts(Type owner) => owner.Module != typeof(ClassMember).Module;

    public static ClassMember? Find(Type owner, string name) =>
        known.GetOrAdd((owner, name), static key => Search(key.Item1, ResolveAlias(key.Item1, key.Item2)));

    /// <summary>The method of that name, as a delegate of this member's type; null if the component has none that fits.</summary>
    public Delegate? HandlerOn(Component owner, string method)
    {
        foreach (var candidate in methods.GetOrAdd((owner.GetType(), method), static key => ListMethods(key.Item1, key.Item2)))
        {
            if (Delegate.CreateDelegate(Type, owner, candidate, throwOnBindFailure: false) is { } handler)
                return handler;
        }

        return null;
    }

    public object? Get(Component owner) =>
        info is FieldInfo field ? field.GetValue(owner) : (info as PropertyInfo)?.GetValue(owner);

    public void Set(Component owner, object? value)
    {
        if (info is FieldInfo field)
            field.SetValue(owner, value);
        else if (info is PropertyInfo property)
            property.SetValue(owner, value, BindingFlags.DoNotWrapExceptions, null, null, null);
        else
            ((EventInfo)info).AddMethod!.Invoke(owner, [value]);
    }

    /// <summary>Puts a part of the template into the member: into a list at the end, into a dictionary under the key.</summary>
    /// <returns>False if the part is of the wrong kind, or the member holds one already.</returns>
    public bool TryBind(Component owner, object part, Func<Type, object?> key)
    {
        object? value = part switch
        {
            _ when ItemType.IsInstanceOfType(part) => part,
            SceneObject target when ItemType == typeof(UIRect) => target.Rect,
            SceneObject target => target.Find(ItemType),
            _ => null,
        };
        if (value == null || (ItemType == Type && Get(owner) != null))
            return false;

        if (keyType != null)
            Set(owner, TemplateValues.AddEntry(Type, Get(owner), key(keyType), value));
        else
            Set(owner, ItemType == Type ? value : TemplateValues.Append(Type, (IList?)Get(owner), value));
        return true;
    }

    /// <summary>The colour of a graphic is written as a role.</summary>
    static string ResolveAlias(Type owner, string name) =>
        name == "color" && owner.IsAssignableTo(typeof(Graphic)) ? nameof(Graphic.Ink) : name;

    static bool IsOpen(MemberInfo member) => member.Module != typeof(ClassMember).Module
        || member is FieldInfo { IsPublic: true } or PropertyInfo { SetMethod.IsPublic: true }
        || member is EventInfo { AddMethod.IsPublic: true };

    static IEnumerable<Type> SelfAndBases(Type type)
    {
        for (var level = type; level != typeof(object); level = level.BaseType!)
            yield return level;
    }

    static MethodInfo[] ListMethods(Type owner, string name) =>
        [.. SelfAndBases(owner).SelectMany(level => level.GetMember(name, MemberTypes.Method, Own)).Cast<MethodInfo>()];

    static ClassMember? Search(Type owner, string name) => SelfAndBases(owner)
        .Select(level => levels.GetOrAdd(level, ListMembers).GetValueOrDefault(name))
        .FirstOrDefault(static member => member != null) switch
    {
        PropertyInfo property => new ClassMember(property, property.PropertyType),
        EventInfo raised => new ClassMember(raised, raised.EventHandlerType!),
        FieldInfo field => new ClassMember(field, field.FieldType),
        _ => null,
    };

    /// <summary>A property comes before the field behind it, so that its setter runs.</summary>
    static Dictionary<string, MemberInfo> ListMembers(Type level)
    {
        Dictionary<string, MemberInfo> members = new(StringComparer.OrdinalIgnoreCase);
        MemberInfo[] all =
            [.. level.GetProperties(Own).Where(static property => property.CanWrite), .. level.GetEvents(Own), .. level.GetFields(Own)];
        foreach (var member in all.Where(IsOpen))
            members.TryAdd(member.Name, member);
        return members;
    }
}
