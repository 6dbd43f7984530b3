namespace Orvane;

/// <summary>The strip on top of a screen.</summary>
public sealed partial class UIHeaderComponent : UIPanel
{
    // Not built yet: its buttons. The back key presses the back button if that is shown, else the close button.
    public void PressBackOrClose() { }
}
