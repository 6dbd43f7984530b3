namespace Orvane.Practice;

/// <summary>What keeps an item from being spent.</summary>
[Flags]
enum Protection
{
    None = 0,
    Worn = 1,
    Locked = 2,
    Sealed = 4,
    Expired = 8,
}
