namespace Orvane;

/// <summary>Finds the client's classes of one kind, so that nobody keeps a list of them by hand.</summary>
public static class TypeScanner
{
    public static List<T> CreateAll<T>() =>
    [
        .. typeof(TypeScanner).Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(T)))
            .OrderBy(type => type.Name, StringComparer.Ordinal)
            .Select(type => (T)Activator.CreateInstance(type)!),
    ];
}
