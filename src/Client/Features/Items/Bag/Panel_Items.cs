namespace Orvane;

/// <summary>A panel of item cells, such as the bag.</summary>
// Not built yet: the panel.
public partial class Panel_Items : UIPanel;
