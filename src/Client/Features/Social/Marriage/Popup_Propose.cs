namespace Orvane;

/// <summary>A proposal of marriage, or its refusal.</summary>
public sealed partial class Popup_Propose : UIPopup
{
    // Not built yet: the screen.
    public static void ShowRequest(string proposer) { }

    public static void ShowRefusal() { }

    public static void ShowSendPropose(TItem ring) => NotYet.Say();
}
