using System.Reflection;
using System.Runtime.CompilerServices;

namespace Orvane;

/// <summary>Compiles the code of engine and screens on a spare core while the logo shows, so that no first use has to wait for it.</summary>
static class WarmUp
{
    const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static void Begin() => new Thread(Run) { Name = "Warm-up", IsBackground = true }.Start();

    static void Run()
    {
        var types = typeof(Component).Assembly.GetTypes().Concat(typeof(WarmUp).Assembly.GetTypes().Where(IsOfAComponent));
        foreach (var method in types.SelectMany(type => type.GetMembers(Own)).OfType<MethodBase>())
        {
            if (method is { IsAbstract: false, ContainsGenericParameters: false, MethodImplementationFlags: not MethodImplAttributes.Runtime })
                RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
    }

    /// <summary>Lambdas and routines live in nested classes.</summary>
    static bool IsOfAComponent(Type? type) => type is not null && (type.IsAssignableTo(typeof(Component)) || IsOfAComponent(type.DeclaringType));
}
