namespace Orvane;

/// <summary>A place in the shop where a product is listed: main tab, sub tab and order.</summary>
public sealed class ShopItemCategory
{
    public const int MULTIPLE_NUMBER = 10000;

    public readonly int main, sub, order;

    public ShopItemCategory(TXMLElement element)
    {
        main = MainIndex(element.GetAttributeText("Main", ""));
        sub = SubIndex(element.GetAttributeText("Sub", ""));
        if (element.GetAttributeText("Order") is { } text && !ValueGrammar.TryParse(text, out order))
            element.Report("Order", $"\"{text}\" is not a whole number");
    }

    public int key => GetKey(main, sub);

    public static int GetKey(int main, int sub) => main * MULTIPLE_NUMBER + sub;

    /// <summary>A main tab without a known page of its own means its first.</summary>
    public static int GetKey(string main, string sub) => GetKey(MainIndex(main), Math.Max(0, SubIndex(sub)));

    public static int GetMainType(int key) => key / MULTIPLE_NUMBER;

    public static int GetSubType(int key) => key % MULTIPLE_NUMBER;

    static int MainIndex(string name) => GameData.SHOP?.GetShopMainCategoryIndex(name) ?? -1;

    static int SubIndex(string name) => GameData.SHOP?.GetShopSubCategoryIndex(name) ?? -1;
}
