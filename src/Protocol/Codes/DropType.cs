/*
 * Consecutive numbers and not bits, so test them for equality; NONE is 0, the default of an int.
 */
namespace Orvane.Wire;

/// <summary>The values of <see cref="TDropItem.type"/>.</summary>
public static class DropType
{
    public const int NONE = 0;
    public const int BAG = 1;
    public const int ITEM = 2;
    public const int FIELD_ITEM = 3;
    public const int HOUSING = 4;
    public const int FAKE = 5;
    public const int FAKE_MAIL = 6;
}
