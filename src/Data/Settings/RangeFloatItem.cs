namespace Orvane;

/// <summary>A value that holds over a range of real numbers.</summary>
public sealed class RangeFloatItem(TXMLElement e)
{
    public readonly float start = e.GetAttributeFloat("Start", 0);
    public readonly float end = e.GetAttributeFloat("End", 0);
    public readonly float value = e.GetAttributeFloat("Value", 0);
}
