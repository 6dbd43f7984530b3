/*
 * Copies the attributes of one trail element into read-only fields at construction and derives
 * nothing from them. The image can come from a plain sprite or from an animation, each with its
 * own attribute.
 */
namespace Orvane;

/// <summary>The after-images or small animations that an item leaves behind its wearer. Distances are squared.</summary>
public sealed class ItemTrail(TXMLElement element)
{
    public readonly LazyLoad<Sprite> sprite = new(element.GetAttributeText("Sprite"));
    public readonly LazyResourceSprite resSprite = new(element.GetAttributeText("Animation"));
    /// <summary>
    /// Written already squared, so a minimum distance of 3 stands in the data as 9.
    /// </summary>
    public readonly float recordMinDist = element.GetAttributeFloat("RecordMinDist");
    public readonly int recordMax = element.GetAttributeInt("RecordMax");
    public readonly float recordDt = element.GetAttributeFloat("RecordDt");
    public readonly float trailGap = element.GetAttributeFloat("TrailGap");
    public readonly int maxTrails = element.GetAttributeInt("MaxTrails");
    public readonly float initAlpha = element.GetAttributeFloat("InitAlpha");
    public readonly float alphaDiff = element.GetAttributeFloat("AlphaDiff");
    public readonly float offsetY = element.GetAttributeFloat("OffsetY");
    /// <summary>
    /// Both scales fall back to 1, which leaves the size unchanged; the other numbers name no
    /// fallback here.
    /// </summary>
    public readonly float scaleX = element.GetAttributeFloat("ScaleX", 1);
    public readonly float scaleY = element.GetAttributeFloat("ScaleY", 1);
    public readonly float randomX = element.GetAttributeFloat("RandomX");
    public readonly float randomY = element.GetAttributeFloat("RandomY");
}
