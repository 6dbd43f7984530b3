namespace Orvane;

/// <summary>A value that holds from <see cref="start"/> up to, but not at, <see cref="end"/>.</summary>
public sealed class RangeIntItem(TXMLElement e)
{
    public readonly int start = e.GetAttributeInt("Start", 0);
    public readonly int end = e.GetAttributeInt("End", 0);
    public readonly int value = e.GetAttributeInt("Value", 0);

    public bool Contains(int key) => start <= key && key < end;
}
