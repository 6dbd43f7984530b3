namespace Orvane;

/// <summary>
/// A map's entry. It carries what the search for a route needs, so that the search builds no record and reads no map.
/// </summary>
public sealed class LazyResourceMap(SmartXmlNode node) : LazyResourceNode<ResourceMap>(node, e => new(e))
{
    public readonly List<EnterableFieldData> enterableFieldList = [];
    public readonly List<int> npcList = [];
    public readonly List<CachedMapDataObject> objList = [];

    /// <summary>In tiles.</summary>
    public int mWidth, mHeight;

    /// <summary>A map that can be entered from this one, through the object of that name or over the world map.</summary>
    public sealed record EnterableFieldData(long mapID, string? warpObjectName)
    {
        public const string WorldMapWarp = "@WORLD";

        public EnterableFieldData(TXMLElement e) : this(e.GetAttributeLong("MapID"), e.GetAttributeText("Warp"))
        {
        }
    }

    /// <summary>A named object and its place in pixels, y down from the map's top edge.</summary>
    public sealed record CachedMapDataObject(string name, int x, int y);
}
