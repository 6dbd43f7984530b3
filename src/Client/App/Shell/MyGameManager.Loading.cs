namespace Orvane;

// The overlay that covers waits. There is one at a time, outside the order of the screens.
public sealed partial class MyGameManager
{
    /// <summary>The dark overlay of short waits.</summary>
    public const int BlackLoading = 0;

    /// <summary>The full screen with a tip.</summary>
    public const int TipLoading = 1;

    UIPopup? loadingAlert;

    public bool isLoading => loadingAlert.Exists();

    /// <summary>
    /// An overlay that is up already keeps its kind. Without a scene there is none, nor over the window that tells of a lost
    /// connection.
    /// </summary>
    public UIPopup? ShowLoading(int type = BlackLoading)
    {
        if (loadingAlert.Exists())
        {
            loadingAlert.Object.MoveToLast();
            return loadingAlert;
        }
        if (scene == null || GetPopup<Popup_Reconnecting>() != null)
            return null;
        var template = type == TipLoading ? Template.Of<Popup_Loading>() : Template.Of<Popup_Loading_Black>();
        return loadingAlert = template.Create<UIPopup>(scene.GetLoadingParent());
    }

    public void HideLoading()
    {
        var shown = loadingAlert.OrNull();
        loadingAlert = null;
        shown?.Hide();
    }
}
