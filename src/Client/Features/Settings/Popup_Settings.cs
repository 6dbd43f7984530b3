using static Orvane.Popup_Settings.OptionKey;

namespace Orvane;

/// <summary>
/// Every option of the device, the character and the account. A change takes effect at once and is saved when the window
/// closes. Filling the controls plays no sound, and stores or sends nothing.
/// </summary>
public sealed partial class Popup_Settings : UIPopup
{
    readonly ScrollView pageGameScroll = null!;
    readonly SceneObject pageStrip = null!, pages = null!;

    static GameSettingsWithPlayer Stored => GameSettingsWithPlayer.Get();

    static PlatformManager Platform => PlatformManager.Get();

    public static void Show() => Shell.ShowPopup<Popup_Settings>(order: ORDER.UI_TOP);

    [OnEvent(GameEventType.KIVO_ACCOUNT_LINKED)]
    public void InitSettings()
    {
        FillAccount();
        FillGame();
        FillDisplay();
        FillBattle();
        FillNotices();
    }

    /// <summary>Names the choices that come from the game data.</summary>
    public void InitTabs()
    {
        Name(tabScreenSaverMode, SCREEN_SAVER);
        Name(tabAutoPlayRange, AUTO_RANGE);
        Name(tabAutoCounterAttack, AUTO_COUNTER);

        static void Name(ToggleGroup choices, string key)
        {
            foreach (var (index, choice) in choices.Toggles.Index())
                choice.Text = TextOf(key, index);
        }
    }

    /// <summary>The tabs stand left of the page, or below it.</summary>
    public override void Refresh() => (SuperLayoutElement.landscape ? pages : pageStrip).MoveToLast();

    public override void OnCancel()
    {
        base.OnCancel();
        Shell.DispatchEvent(GameEventType.SETTINGS_DONE);
    }

    public override void Hide()
    {
        if (IsOpen && vkLogOptionaft.Any(option => vkLogOptionbef[option.Key] != option.Value))
            SendVKLog();
        base.Hide();
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        pageStrip.SetActive(MyPlayer.Get() != null);
        InitSettings();
        InitTabs();
    }

    protected override void OnDeactivate()
    {
        base.OnDeactivate();
        GameSettings.Save();
        GameSettingsWithPlayer.Save();
    }

    static int IndexOf(bool isOn) => isOn ? 0 : 1;

    void OnPageChanged() => pageGameScroll.ScrollToTop();

    void Fill(string key, Toggle control, bool isOn)
    {
        control.SetSilently(isOn);
        SetVKLog(key, IndexOf(isOn));
    }

    void Fill(string key, ToggleGroup control, int index)
    {
        control.SetSilently(index);
        SetVKLog(key, index);
    }

    void ShowPercent(string key, Label label, float percent)
    {
        label.Text = $"{percent:n0}%";
        SetVKLog(key, (int)percent);
    }

    void Change(string key, bool isOn, Action<bool> store) => Change(key, IndexOf(isOn), _ => store(isOn));

    void Change(string key, int index, Action<int> store)
    {
        PlayClick();

        // Storing a preset may end in the custom one, which is then the last value.
        SetVKLog(key, index);
        store(index);
        Shell.DispatchEvent(GameEventType.SETTINGS_CHANGED);
    }
}
