namespace Orvane;

/// <summary>The cells that a housing field of one level may use, bounds included.</summary>
public sealed record HousingAvailableMinMax(int minX, int maxX, int minY, int maxY);
