/*
 * Searches the client assembly for anything unmarked that still relies on a part carrying
 * UnusedAttribute. One test reads the calls in method bodies through CodeReader, the other reads
 * the element names in the embedded XML templates. Both build a lazy query that yields one line of
 * text per use, and Report runs it and fails with the whole list at once.
 */
using System.Reflection;
using System.Xml.Linq;

namespace Orvane.Tests;

/// <summary>A mark that is out of date would send its reader away from the right class.</summary>
public sealed class UnusedMarkTests
{
    /// <summary>
    /// DeclaredOnly keeps an inherited method from being examined again under each subclass.
    /// </summary>
    const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    static readonly Assembly Client = typeof(Game).Assembly;

    /// <summary>
    /// The type arguments of a generic call are checked along with the call, so a marked class that
    /// appears only as an argument is met too. Methods without a body, such as abstract ones, have
    /// nothing to read.
    /// </summary>
    [Fact]
    public void NoClassOfTheGameCallsOneThatIsMarkedUnused() => Report(
        from type in Client.GetTypes()
        where !type.ContainsGenericParameters && !IsMarked(type) && !IsForTools(type)
        from method in type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared))
        where !method.ContainsGenericParameters && method.GetMethodBody() != null && !method.IsDefined(typeof(UnusedAttribute))
        from called in CodeReader.CallsIn(method, method.GetMethodBody()!)
        from met in called.IsGenericMethod ? [called, .. called.GetGenericArguments()] : new MemberInfo[] { called }
        where IsMarked(met)
        select $"{type}.{method.Name} uses {met}");

    [Fact]
    public void NoTemplateOfTheGameHoldsOneThatIsMarkedUnused()
    {
        var marked = Client.GetTypes().Where(IsMarked).Select(type => type.Name).ToHashSet();
        Report(
            from file in Client.GetManifestResourceNames()
            where file.EndsWith(".xml", StringComparison.Ordinal) && !file.StartsWith("src/Client/Tools/", StringComparison.Ordinal)
                && !marked.Contains(Path.GetFileNameWithoutExtension(file))
            from element in XElement.Load(Client.GetManifestResourceStream(file)!).Descendants()
            where marked.Contains(element.Name.LocalName)
            select $"{file} holds {element.Name}");
    }

    /// <summary>
    /// Climbs through the declaring types, so a member of a marked class counts as marked itself.
    /// </summary>
    static bool IsMarked(MemberInfo? part) => part != null && (part.IsDefined(typeof(UnusedAttribute)) || IsMarked(part.DeclaringType));

    static bool IsForTools(Type? type) => type != null
        && (type.Name.Contains("Sample") || type.Name.StartsWith("Gallery", StringComparison.Ordinal)
            || type.IsAssignableTo(typeof(IBenchmark)) || IsForTools(type.DeclaringType));

    static void Report(IEnumerable<string> uses)
    {
        // A method that calls the same member twice yields the same line twice.
        string[] found = [.. uses.Distinct()];
        if (found is not [])
            Assert.Fail(string.Join('\n', found));
    }
}
