/*
 * Finds the marked static methods, checks them and calls them. All builds the sorted list on first
 * use and keeps it, so CheckAll brings a bad signature to light early and assemblies added later
 * change nothing. MarkedWith picks the hooks of one kind, and Run matches what the caller offers
 * to a hook's parameters by type.
 */
using System.Reflection;

namespace Orvane.Practice;

/// <summary>One method that is marked with a <see cref="HookAttribute"/>.</summary>
sealed class Hook
{
    readonly MethodInvoker method;
    readonly Type[] parameters;

    /// <exception cref="InvalidOperationException">It takes something that its kind of hook does not offer.</exception>
    Hook(MethodInfo marked, HookAttribute mark)
    {
        Mark = mark;
        Name = $"{marked.DeclaringType!.Name}.{marked.Name}";
        method = MethodInvoker.Create(marked);
        parameters = [.. marked.GetParameters().Select(parameter => parameter.ParameterType)];
        // The server is tested apart because Run can supply it to any hook, whatever the mark
        // offers.
        var odd = Array.Find(parameters, type => type != typeof(PracticeServer) && !mark.Offered.Any(type.IsAssignableTo));
        if (odd != null)
            throw new InvalidOperationException($"{Name} takes a {odd.Name}, which {mark.GetType().Name} does not offer.");
    }

    /// <summary>All hooks of the server, in the order in which they run.</summary>
    public static IReadOnlyList<Hook> All => field ??=
    [
        .. Dispatcher.MethodsWith<HookAttribute>()
            .SelectMany(method => method.GetCustomAttributes<HookAttribute>().Select(mark => new Hook(method, mark)))
            .OrderBy(hook => hook.Mark.Order)
            .ThenBy(hook => hook.Name, StringComparer.Ordinal),
    ];

    public HookAttribute Mark { get; }

    public string Name { get; }

    public IReadOnlyList<Type> Parameters => parameters;

    /// <exception cref="InvalidOperationException">Names a hook that could not be called.</exception>
    public static void CheckAll() => _ = All;

    /// <summary>
    /// The filter runs once for each kind of mark, as the generic class below holds one static
    /// array per type.
    /// </summary>
    public static IReadOnlyList<Hook> MarkedWith<TMark>() where TMark : HookAttribute => Marked<TMark>.Hooks;

    /// <summary>
    /// Compares exact types, so asking for a base type does not find a parameter of a derived one.
    /// </summary>
    public bool Takes<T>() => parameters.Contains(typeof(T));

    /// <summary>False after a fault.</summary>
    public bool Run(PracticeServer server, params ReadOnlySpan<object> offered)
    {
        object?[] arguments = new object?[parameters.Length];
        // Order does not matter. Offered a Player and a LoginResult, a method that takes
        // LoginResult, PracticeServer and Player gets the result, then the server because nothing
        // offered fits, then the player.
        for (int i = 0; i < parameters.Length; i++)
            arguments[i] = FirstOf(parameters[i], offered) ?? server;

        try
        {
            // There is no target object, as hooks are static.
            method.Invoke(null, arguments.AsSpan());
            return true;
        }
        catch (Exception error)
        {
            // The fault stops here, so the caller can go on to the next hook.
            server.ReportFault(Name, error);
            return false;
        }
    }

    static object? FirstOf(Type type, ReadOnlySpan<object> offered)
    {
        foreach (object candidate in offered)
        {
            if (type.IsInstanceOfType(candidate))
                return candidate;
        }
        return null;
    }

    static class Marked<TMark> where TMark : HookAttribute
    {
        public static readonly Hook[] Hooks = [.. All.Where(hook => hook.Mark is TMark)];
    }
}
