namespace Orvane;

/// <summary>A main category of the exchange, with the kinds that it unfolds into.</summary>
sealed record SearchCategory(ItemCategory.Main Main, List<ItemCategory.Sub> Subs)
{
    public string Title => $"CATEGORY_MAIN_{Main}".L();

    /// <summary>Those of the settings, in their order. A name that is no category is skipped.</summary>
    public static List<SearchCategory> ListAll() =>
    [
        .. Parse<ItemCategory.Main>(ExchangeRule.Settings.GetItemExchangeMainCategory()).Select(main =>
            new SearchCategory(main, [.. Parse<ItemCategory.Sub>(ExchangeRule.Settings.GetItemExchangeSubCategory($"{main}"))])),
    ];

    static IEnumerable<T> Parse<T>(IEnumerable<string> names) where T : struct, Enum =>
        names.Where(name => Enum.IsDefined(typeof(T), name)).Select(Enum.Parse<T>);
}
