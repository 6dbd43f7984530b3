namespace Orvane;

/// <summary>A panel of item cells, such as the bag.</summary>
public partial class Panel_Items : UIPanel
{
    // Not built yet: the panel.
}
