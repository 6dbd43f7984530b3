namespace Orvane;

/// <summary>How the exchange's screens put names, prices and times into words.</summary>
static class ExchangeTexts
{
    public static string Decimals(double price) => price.ToString("#,##0.####");

    /// <summary>Widened to a double, 1064.81 would read 1,064.8101.</summary>
    public static string Decimals(float price) => price.ToString("#,##0.####");

    public static string PerUnit(double unitPrice) => "Popup_ItemExchange_Cell_PerUnit".L(Decimals(unitPrice));

    /// <summary>Rich text for a row: the grade in its colour, the name, and the upgrade level.</summary>
    public static string Title(int dataID, int level, bool withGrade)
    {
        int grade = ItemRule.GetGrade(ResourceItem.Get(dataID));
        string mark = withGrade ? Paint(ItemGrade.GetGradeText(grade, withSquareBracket: true), ItemLooks.InkOfGrade(grade)) : "";
        return $"{mark} {ItemRule.GetName(dataID)}".TrimStart() + (level >= 1 ? Paint($" +{level}", "good") : "");
    }

    public static string Title(TItem item, bool withGrade) => Title(item.data_id, item.level, withGrade);

    /// <summary>How often it can still be sealed for a sale.</summary>
    public static string SalesLeft(TItem item) => item.GetData()?.initSealCount >= 1 ? item.seal_available_count.ToString() : "-";

    /// <summary>A listing that is not on sale yet still has its whole period.</summary>
    public static TimeSpan TimeLeft(TExchangeProduct product)
    {
        double from = Math.Max(GameTime.Get().NowSeconds, product.opening_at);
        return GameTime.Get().SpanToSeconds(product.closing_at - from, noNegative: true);
    }

    public static Symbol ArrowOf(bool isAscending) => Symbol.Parse(isAscending ? "up" : "down");

    static string Paint(string text, Ink ink) => text.FormatColor(ink.In(Tone.Parse("linen")));
}
