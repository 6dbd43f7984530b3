using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The window with an entry for each feature. It leaves the world bright and the player free to walk.</summary>
public sealed partial class Panel_MainMenu : EventBehaviour
{
    const float SecondsBetweenRefreshes = 1;

    readonly List<MenuEntry> entries = [];
    readonly Label txtOrientationToggle = null!;
    Throttle? refresher;

    public static Panel_MainMenu? Get() => Scene_Game.FindPanel<Panel_MainMenu>();

    public void Show(bool isOn)
    {
        if (Object.ActiveSelf == isOn)
            return;
        SetActive(isOn);
        if (isOn)
            Object.MoveToLast();
        Shell.DispatchEvent(isOn ? SHOW_MAIN_MENU : HIDE_MAIN_MENU);
    }

    public void Show() => Show(true);

    public void Hide() => Show(false);

    public void Toggle() => Show(!Object.ActiveSelf);

    public void OnClickToggle()
    {
        Shell.PlayClick();
        Toggle();
    }

    /// <summary>Locks come first, since a closed feature has no news.</summary>
    public override void Refresh()
    {
        if (MyPlayer.Get() == null)
            return;
        RefreshLimitedContents();
        RefreshButtonsNewMark();
        UpdateOrientation();
    }

    public void RefreshLimitedContents() => entries.ForEach(static entry => entry.RefreshLock());

    [OnEvent(SCREEN_ORIENTATION_CHANGED, SETTINGS_CHANGED)]
    public void UpdateOrientation() => txtOrientationToggle.Text = (GameSettings.orientation switch
    {
        ScreenOrientation.AutoRotation => "Orientation_Auto",
        ScreenOrientation.LandscapeLeft or ScreenOrientation.LandscapeRight => "Orientation_Landscape",
        _ => "Orientation_Portrait",
    }).L();

    protected override void OnCreated()
    {
        base.OnCreated();
        Object.GetAllInChildren(entries);
        Object.Find("Notices")!.SetActive(PlatformManager.Get().HasPages());
    }

    // Joining a field stands for the start, when the menu is hidden and its button needs the mark all the same.
    [OnEvent(MY_PLAYER_UPDATED, FIELD_JOINED)]
    void RefreshAtMostEverySecond() => (refresher ??= new(this, SecondsBetweenRefreshes, Refresh)).Request();
}
