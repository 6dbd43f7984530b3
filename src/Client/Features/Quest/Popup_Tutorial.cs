namespace Orvane;

/// <summary>One page of a tutorial.</summary>
public sealed partial class Popup_Tutorial : UIPopup
{
    // Not built yet: tutorials.
    public static void ShowCompleted(TQuest quest) { }

    public void OnSkip() { }
}
