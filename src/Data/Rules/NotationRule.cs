using System.Globalization;

namespace Orvane;

/// <summary>Writes numbers, amounts, dates and times the same way on every screen.</summary>
public static class NotationRule
{
    const string Grouped = "#,0";

    public static string NumberNotation(int n) => n.ToString(Grouped);

    public static string NumberNotation(int? n) => n?.ToString(Grouped) ?? "";

    public static string NumberNotation(long n) => n.ToString(Grouped);

    public static string NumberNotation(float n) => n.ToString(Grouped);

    /// <summary>An amount of an item with its name or unit; empty for an unknown item.</summary>
    public static string ItemNotation(long itemID, long count) => ResourceManager.Get().GetItemByID(itemID) switch
    {
        null => "",
        { id: ItemIDs.GOLD } => "GameMoney_F".L(NumberNotation(count)),
        { id: ItemIDs.RUBY } => "CashMoney_F".L(NumberNotation(count)),
        { id: ItemIDs.EXP } => "EXP_F".L(NumberNotation(count)),
        { id: ItemIDs.EXP_RATIO } =>
            "Exp_Ratio_Percent".L(Math.Round((double)AsPercent(count), 3, MidpointRounding.AwayFromZero)),
        var item => $"{item.name} {"ItemCount_F".L(NumberNotation(count))}",
    };

    /// <summary>The amount alone; empty for an unknown item.</summary>
    public static string ItemCountNotation(long itemID, long count) => ResourceManager.Get().GetItemByID(itemID)?.id switch
    {
        null => "",
        ItemIDs.EXP_RATIO => $"{AsPercent(count)}%",
        ItemIDs.GOLD => "GoldCount_F".L(NumberNotation(count)),
        _ => "ItemCount_F".L(NumberNotation(count)),
    };

    public static string DateTimeNotation(DateTime dt) => "NotationRule_DateTime".L(dt);

    public static string TimeNotation(DateTime dt) =>
        "NotationRule_Time".L(dt.ToString("tt", CultureInfo.InvariantCulture).L(), dt.ToString("hh:mm", CultureInfo.InvariantCulture));

    public static string FullDateTimeNotation(DateTime dt) => $"{DateTimeNotation(dt)} {TimeNotation(dt)}";

    /// <summary>A share of a level's experience is counted in hundredths of a percent.</summary>
    internal static float AsPercent(long count) => count / 100f;
}
