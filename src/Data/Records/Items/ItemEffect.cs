/*
 * Reads the settings of one animation out of its element at construction; both scales and the time
 * fall back to 1, a neutral factor, when left out.
 */
namespace Orvane;

/// <summary>An animation that plays around whoever wears the item.</summary>
public sealed class ItemEffect(TXMLElement element)
{
    public readonly LazyResourceSprite resSprite = new(element.GetAttributeText("Animation"));
    public readonly float offsetY = element.GetAttributeFloat("OffsetY");
    public readonly float scaleX = element.GetAttributeFloat("ScaleX", 1);
    public readonly float scaleY = element.GetAttributeFloat("ScaleY", 1);
    public readonly float time = element.GetAttributeFloat("Time", 1);
}
