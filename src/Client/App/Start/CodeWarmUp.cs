using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Orvane;

/// <summary>
/// Compiles the framework's generic code for the value types with which the screens and their parts use it, on a thread of its
/// own. The build compiles all else; left to a screen's first opening, this would take a third of it.
/// </summary>
sealed class CodeWarmUp
{
    const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    static readonly Assembly[] withComponents = [typeof(CodeWarmUp).Assembly, typeof(Component).Assembly];

    readonly HashSet<nint> known = [];
    readonly HashSet<Type> generated = [];
    readonly Queue<MethodBase> waiting = new();

    /// <summary>The game goes on without it, so a fault here is only logged.</summary>
    public static void Begin() =>
        new Thread(static () => Guarded.Run(new CodeWarmUp().CompileForScreens, "Compiling ahead for the screens failed"))
        {
            IsBackground = true, Name = nameof(CodeWarmUp),
        }.Start();

    /// <summary>
    /// It is our own, and may call what has to be compiled, or it has to be compiled itself. What stands for single instructions
    /// is never called.
    /// </summary>
    static bool IsOfInterest(MethodBase method) => !method.IsAbstract && !method.ContainsGenericParameters
        && method.DeclaringType != typeof(Unsafe) && method.DeclaringType?.Namespace != typeof(Vector128).Namespace
        && (IsOwn(method.Module.Assembly) || NeedsCompiling(method));

    static bool IsOwn(Assembly assembly) => assembly.FullName!.StartsWith(nameof(Orvane), StringComparison.Ordinal);

    static bool NeedsCompiling(MethodBase method) => TypesOf(method).Any(static type => type.IsValueType);

    /// <summary>What a generic method and its generic class stand for here.</summary>
    static IEnumerable<Type> TypesOf(MethodBase method) =>
        [.. method.DeclaringType?.GenericTypeArguments ?? [], .. method.IsGenericMethod ? method.GetGenericArguments() : []];

    /// <summary>
    /// Asks for them by number: a class that is asked for its methods makes an object for each one that it inherits too, and keeps
    /// them all.
    /// </summary>
    static List<MethodBase> MethodsOf(Assembly assembly)
    {
        const int BeforeFirst = 0x06000000;
        List<MethodBase> all = [];
        try
        {
            while (assembly.ManifestModule.ResolveMethod(BeforeFirst + all.Count + 1) is { } method)
                all.Add(method);
        }
        catch (ArgumentOutOfRangeException)
        {
            // That was the last one; nothing tells their number.
        }
        return all;
    }

    void CompileForScreens()
    {
        foreach (var method in withComponents.SelectMany(MethodsOf).Where(static method => IsPartOfComponent(method.DeclaringType)))
            Add(method);
        while (waiting.TryDequeue(out var method))
            Visit(method);
    }

    // Lambdas and routines live in nested classes.
    static bool IsPartOfComponent(Type? type) =>
        type != null && (type.IsSubclassOf(typeof(Component)) || IsPartOfComponent(type.DeclaringType));

    void AddAll(Type type)
    {
        foreach (var method in type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared)))
            Add(method);
    }

    void Add(MethodBase method)
    {
        if (IsOfInterest(method) && known.Add(method.MethodHandle.Value))
            waiting.Enqueue(method);
    }

    void Visit(MethodBase method)
    {
        if (method.GetMethodBody() is not { } body)
            return;
        if (NeedsCompiling(method))
        {
            // A virtual one is passed over as long as nothing points to it.
            _ = method.MethodHandle.GetFunctionPointer();
            RuntimeHelpers.PrepareMethod(method.MethodHandle, [.. TypesOf(method).Select(static type => type.TypeHandle)]);
        }

        // Most of what the framework's code may call in turn is never needed, and each class that it names takes memory.
        if (!IsOwn(method.Module.Assembly))
            return;
        foreach (var called in CodeReader.CallsIn(method, body))
        {
            Add(called);

            // The runtime calls the rest of a lambda's or a routine's class without a word in the code.
            if (called.DeclaringType is { } owner && owner.Name.StartsWith('<') && generated.Add(owner))
                AddAll(owner);
        }
    }
}
