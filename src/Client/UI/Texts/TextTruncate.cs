namespace Orvane;

/// <summary>A label of one line that ends in dots when its room is short. Tags before the cut keep their effect.</summary>
[Unused]
public sealed class TextTruncate : Label
{
    public TextTruncate() => TextEllipsis.KeepToOneLine(this);
}
