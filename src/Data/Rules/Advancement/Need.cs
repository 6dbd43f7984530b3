namespace Orvane;

/// <summary>So many of one kind of item, which a piece of work uses up.</summary>
public readonly record struct Need(long DataID, int Count);
