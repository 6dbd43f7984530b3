namespace Orvane;

/// <summary>Tells an editor that a field holds several members of its enumeration at once.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnumMask : Attribute;
