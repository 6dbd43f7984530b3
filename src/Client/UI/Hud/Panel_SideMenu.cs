namespace Orvane;

/// <summary>The panels at the side of the HUD.</summary>
public sealed partial class Panel_SideMenu : EventBehaviour
{
    // Not built yet: the panel.
    public static Panel_SideMenu? Get() => null;

    public bool IsWaitSkipMainTutorial() => false;

    public void SetWaitSkipMainTutorial(bool isWaiting) { }
}
