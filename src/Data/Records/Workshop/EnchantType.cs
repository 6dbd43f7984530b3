namespace Orvane;

/// <summary>The kinds of enchant scroll.</summary>
public enum EnchantType
{
    UNKNOWN = -1,
    NORMAL,
    PREMIUM,
    YELLOWDRAGON,
    ZODIAC,
}
