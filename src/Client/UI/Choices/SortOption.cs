namespace Orvane;

/// <summary>One line of a <see cref="SortButton"/>: what it says, and what picking it does.</summary>
public sealed record SortOption(string Name, Action? Action);
