using System.Reflection;

namespace Orvane.Content.Art;

/// <summary>Finds what the painters offer, so that a feature adds its art in its own files and edits no shared list.</summary>
static class Catalog
{
    const BindingFlags Static = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    static IEnumerable<Type> Types => typeof(Catalog).Assembly.GetTypes().OrderBy(type => type.FullName, StringComparer.Ordinal);

    /// <summary>The entries of all lists of this kind that are marked <see cref="InCatalogAttribute"/>.</summary>
    public static IEnumerable<T> Entries<T>() => Types
        .SelectMany(type => type.GetProperties(Static))
        .Where(list => list.IsDefined(typeof(InCatalogAttribute)) && list.PropertyType.IsAssignableTo(typeof(IEnumerable<T>)))
        .SelectMany(list => (IEnumerable<T>)list.GetValue(null)!);

    /// <summary>Joins the marked dictionaries. A name that two of them use fails the build.</summary>
    public static Dictionary<string, T> Named<T>() => new(Entries<KeyValuePair<string, T>>());

    public static IEnumerable<(Type Class, T Mark)> ClassesMarked<T>() where T : Attribute =>
        Types.SelectMany(type => type.GetCustomAttributes<T>(inherit: false), (type, mark) => (type, mark));
}
