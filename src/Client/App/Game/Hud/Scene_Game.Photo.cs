namespace Orvane;

// Clearing the view, and taking its picture.
public sealed partial class Scene_Game
{
    readonly List<UIRect> btCustomKeys = [];

    bool hidesUI;

    /// <summary>The names of players and pets are hidden meanwhile, whatever the settings say.</summary>
    public bool IsTakingScreenshot { get; private set; }

    /// <param name="callback">Runs when it is over, saved or not.</param>
    public void OnTakeScreenshot(Action? callback)
    {
        Shell.PlayClick();
        Shell.HideAllPopupByType<Popup_CenterLabel>();
        Panel_Emoticons.Get()?.SetActive(false);
        IsTakingScreenshot = true;
        RefreshAllUnits();
        snapShot.CaptureAndSaveToAlbum(
            _ => Finish("Toast_Screenshot_Taken", Color.White),
            _ => Finish("Toast_Screenshot_Error", Color.Red),
            _ => Finish("Toast_Screenshot_Error", Color.Gray));

        void Finish(string key, Color color)
        {
            IsTakingScreenshot = false;
            RefreshAllUnits();
            callback?.Invoke();
            Shell.ShowCenterLabel(key.L(), color);
        }
    }

    /// <summary>Call it whenever one of the things that hide the HUD has begun or ended.</summary>
    public void RefreshHudVisible() => panelGameUI.SetActive(
        !hidesUI && !isCutSceneRunning && !gs_isEditing && Popup_PhotoOption.GetModeValue(Popup_PhotoOption.MODE.UI));

    /// <summary>Its texts would show through a window that covers all of it.</summary>
    public void CoverHud(bool isCovered) => panelGameUI.GetOrAdd<CanvasGroup>().Opacity = isCovered ? 0 : 1;

    /// <summary>Without the HUD, the camera lets go of the player.</summary>
    [Unused]
    public void ShowUI(bool visible)
    {
        hidesUI = !visible;
        RefreshHudVisible();
        if (visible)
            Refresh();
        else
            followCamera.target = null;
    }

    public void HideCustomKeys() => btCustomKeys.ForEach(static key => key.Object.OrNull()?.SetActive(false));

    public UIRect? GetCustomKey(string name) => btCustomKeys.Find(key => key.Object.Exists() && key.Object.Name == name);
}
