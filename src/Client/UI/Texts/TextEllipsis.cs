namespace Orvane;

/// <summary>Gives the label beside it a text that ends in dots when its room is short.</summary>
[Unused]
public sealed class TextEllipsis : Component
{
    const string DotRoom = ".....";

    string value = "";

    public void setDot(string text)
    {
        value = text;
        OvertextToDot();
    }

    /// <summary>The label cuts the text itself whenever it is laid out.</summary>
    public void OvertextToDot() => KeepToOneLine(Get<Label>()!).Text = value;

    /// <summary>Room enough for the dots at the label's size.</summary>
    public float GetDotWidth() => new TextBlock { Text = DotRoom, Size = Get<Label>()!.FontSize }.Measure().X;

    internal static Label KeepToOneLine(Label label)
    {
        label.Wrap = false;
        label.Overflow = TextOverflow.Ellipsis;
        label.MayCut = true;
        return label;
    }
}
