namespace Orvane.Engine;

/// <summary>
/// Marks what belongs to the system although nothing in the game opens or calls it, only samples and tests. Whoever wants to change
/// what players see has to look elsewhere. The first use takes the mark away.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Enum | AttributeTargets.Method)]
public sealed class UnusedAttribute : Attribute;
