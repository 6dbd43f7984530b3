namespace Orvane;

/// <summary>Explains how a kind of play works.</summary>
public sealed partial class Popup_ContentsGuide : UIPopup
{
    // Not built yet: the screen.
    public static void Show(ResourceContentsGuide guide) { }
}
