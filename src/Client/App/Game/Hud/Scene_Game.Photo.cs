namespace Orvane;

// Clearing the view, and taking its picture.
public sealed partial class Scene_Game
{
    readonly List<UIRect> btCustomKeys = [];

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

    /// <summary>A cut scene keeps it hidden.</summary>
    public void ShowHud(bool visible) =>
        panelGameUI.SetActive(visible && !gs_isEditing && Room.Get()?.troom.runningCutScene != true);

    /// <summary>Its texts would show through a window that covers all of it.</summary>
    public void CoverHud(bool isCovered) => panelGameUI.GetOrAdd<CanvasGroup>().Opacity = isCovered ? 0 : 1;

    /// <summary>Without the HUD, the camera lets go of the player.</summary>
    public void ShowUI(bool visible)
    {
        panelGameUI.SetActive(visible && !gs_isEditing);
        if (visible)
        {
            ShowHousingTools(gs_isEditing);
            Refresh();
        }
        else
        {
            followCamera.target = null;
        }
    }

    public void HideCustomKeys() => btCustomKeys.ForEach(static key => key.Object.OrNull()?.SetActive(false));

    public UIRect? GetCustomKey(string name) => btCustomKeys.Find(key => key.Object.Exists() && key.Object.Name == name);
}
