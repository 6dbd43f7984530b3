using System.Reflection;

namespace Orvane.Practice;

/// <summary>Keeps a server from starting whose handlers would give a client what it cannot read, or clash.</summary>
static class HandlerCheck
{
    static readonly Lazy<List<string>> faults = new(FindFaults);

    /// <exception cref="InvalidOperationException">Names each handler that is wrong.</exception>
    public static void Run()
    {
        if (faults.Value.Count > 0)
            throw new InvalidOperationException(string.Join('\n', faults.Value));
    }

    /// <summary>A handler returns the reply that its request names, or nothing when it sends its answer by itself.</summary>
    public static string? FaultOf(MethodInfo handler)
    {
        string name = NameOf(handler);
        if (handler.GetParameters() is not [_, { ParameterType: var record }] || !record.IsAssignableTo(typeof(IExtensible)))
            return $"{name} must take its sender and a record.";

        var reply = MessageCatalogue.ReplyOf(record);
        if (handler.ReturnType == typeof(void) || handler.ReturnType == reply)
            return null;
        return $"{name} returns {NameOf(handler.ReturnType)}, but the reply to {record.Name} is {NameOf(reply) ?? "none"}.";
    }

    static List<string> FindFaults()
    {
        var handlers = Dispatcher.MethodsWith<HandlesAttribute>().ToList();
        var doubled = handlers.GroupBy(handler => handler.GetParameters().LastOrDefault()?.ParameterType)
            .Where(rivals => rivals.Count() > 1)
            .Select(rivals => $"{rivals.Key?.Name} has several handlers: {string.Join(", ", rivals.Select(NameOf))}.");
        return [.. handlers.Select(FaultOf).OfType<string>(), .. doubled];
    }

    static string NameOf(MethodInfo handler) => $"{handler.DeclaringType!.Name}.{handler.Name}";

    static string? NameOf(Type? record) =>
        record is { IsNested: true } ? $"{record.DeclaringType!.Name}.{record.Name}" : record?.Name;
}
