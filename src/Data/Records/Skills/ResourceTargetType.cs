namespace Orvane;

/// <summary>The kinds of unit that a skill may be aimed at, as a mask.</summary>
public sealed class ResourceTargetType
{
    public const int NONE = 0;
    public const int ENEMY = 1;
    public const int SELF = 2;
    public const int PARTY = 4;
    public const int FRIENDLY = 8;

    public ResourceTargetType(SmartXmlNode node, int defaultValue)
    {
        foreach (string piece in CommaList.Split(node.GetChildText("TargetType")))
        {
            Value |= piece.ToUpperInvariant() switch
            {
                nameof(ENEMY) => ENEMY,
                nameof(SELF) => SELF,
                nameof(PARTY) => PARTY,
                nameof(FRIENDLY) => FRIENDLY,
                _ => NONE,
            };
        }
        if (Value == NONE)
            Value = defaultValue;
    }

    public int Value { get; }

    /// <summary>Whether the mask holds every bit of the type.</summary>
    public bool Contains(int type) => type > 0 && (type & ~Value) == 0;
}
