namespace Orvane;

/// <summary>The price of a house, an upgrade or a tile; both parts are paid.</summary>
public sealed record GameDataHousingPrice(int gold, int ruby);
