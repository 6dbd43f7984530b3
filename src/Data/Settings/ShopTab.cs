namespace Orvane;

/// <summary>One main tab of the premium shop, with its sub tabs and the currencies its header shows.</summary>
public sealed record ShopTab(string name, ResourceShopProduct.TabType type, string[] subTabNameArr, Currency[] currencyArr);
