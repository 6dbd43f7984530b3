namespace Orvane;

/// <summary>Gives the label beside it a text that ends in dots when its room is short.</summary>
public sealed class TextEllipsis : Component
{
    public void setDot(string text) => KeepToOneLine(Get<Label>()!).Text = text;

    internal static Label KeepToOneLine(Label label)
    {
        label.Wrap = false;
        label.Overflow = TextOverflow.Ellipsis;
        label.MayCut = true;
        return label;
    }
}
