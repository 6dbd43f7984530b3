namespace Orvane;

/// <summary>What the windows have in common that lead into dungeons. The tower and the open dungeons show no cut scenes.</summary>
public abstract class DungeonPopup : UIPopup
{
    readonly SceneObject? contentsInfo = null;
    readonly Toggle? toggleAutoSkip = null;

    /// <summary>Closes the screens that led here too.</summary>
    public virtual void OnAllCancel()
    {
        CloseHubs();
        OnCancel();
    }

    public void OnToggleInfomation() => contentsInfo?.SetActive(!contentsInfo.ActiveSelf);

    public void RefreshAutoSkipCutsceneToggle() => toggleAutoSkip?.SetSilently(MyPlayer.Get()?.SkipsCutScenes == true);

    public void OnToggleAutoCutsceneSkip()
    {
        MyPlayer.Get()?.UpdateCutSceneAutoSkip();
        RefreshAutoSkipCutsceneToggle();
    }

    protected static void CloseHubs()
    {
        Shell.HideAllPopupByType<Popup_Travel>();
        Shell.HideAllPopupByType<Popup_WorldMap>();
    }

    void OnSkipToggled(bool _) => OnToggleAutoCutsceneSkip();
}
