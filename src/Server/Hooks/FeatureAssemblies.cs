using System.Reflection;

namespace Orvane.Practice;

/// <summary>Where handlers, hooks and commands are looked for. Tests add their own before any server starts.</summary>
static class FeatureAssemblies
{
    public static List<Assembly> All { get; } = [typeof(FeatureAssemblies).Assembly];
}
