namespace Orvane;

/// <summary>Asks a guest to link a platform account.</summary>
[Unused]
public sealed class Popup_ConnectSNS : UIPopup
{
    public void OnLinkAccount()
    {
        PlayClick();
        PlatformManager.Get().LinkAccountKivo(null);
        Hide();
    }
}
