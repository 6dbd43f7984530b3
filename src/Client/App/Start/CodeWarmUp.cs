using System.Reflection;
using System.Runtime.CompilerServices;

namespace Orvane;

/// <summary>
/// Compiles the code of the screens and their parts on a thread of its own. Left to a screen's first opening, compiling
/// takes longer than all else in it.
/// </summary>
static class CodeWarmUp
{
    const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    public static void Begin() => new Thread(CompileScreens) { IsBackground = true, Name = nameof(CodeWarmUp) }.Start();

    static void CompileScreens()
    {
        foreach (var type in typeof(CodeWarmUp).Assembly.GetTypes().Where(IsPartOfComponent))
        {
            foreach (var method in type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared)))
            {
                if (!method.IsAbstract && !method.ContainsGenericParameters && method.GetMethodBody() != null)
                    RuntimeHelpers.PrepareMethod(method.MethodHandle);
            }
        }
    }

    // Lambdas and routines live in nested classes.
    static bool IsPartOfComponent(Type? type) =>
        type != null && (type.IsSubclassOf(typeof(Component)) || IsPartOfComponent(type.DeclaringType));
}
