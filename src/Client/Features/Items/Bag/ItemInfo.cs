namespace Orvane;

/// <summary>Says in a template which item an object stands for.</summary>
[Unused]
public sealed class ItemInfo : Component
{
    public long itemDataID;
}
