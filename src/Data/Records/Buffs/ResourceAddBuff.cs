namespace Orvane;

/// <summary>A buff that an item grants.</summary>
public sealed record ResourceAddBuff(long id, int level)
{
    public ResourceAddBuff(TXMLElement element) : this(element.GetAttributeLong("ID"), element.GetAttributeInt("Level", 1))
    {
    }
}
