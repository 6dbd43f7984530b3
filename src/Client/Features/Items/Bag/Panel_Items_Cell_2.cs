namespace Orvane;

/// <summary>One cell of a <see cref="Panel_Items"/>.</summary>
public partial class Panel_Items_Cell_2 : Component
{
    // Not built yet: what it shows and does.
    public Panel_Items? panelItems;

    public bool Clickable { get; set; } = true;
}
