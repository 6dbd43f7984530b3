namespace Orvane;

// How much of the world the window hides: its opacity, its half size, and turning it upright.
public sealed partial class Popup_Chats
{
    const string OpacityKey = Constants.Key.PANEL_FULL_CHAT_ALPHA;
    const float UsualOpacity = 192 / 255f;

    /// <summary>What the half size leaves free below the window, in points.</summary>
    const float HalfSizeRise = 243;

    readonly Slider sliderFullChatBack = null!;
    readonly Toggle toggleSizeChange = null!;
    readonly SceneObject rtContents = null!;

    /// <summary>Only the background fades, so that the slider stays visible.</summary>
    readonly CanvasGroup groupBack = null!;

    /// <summary>The orientation to restore after this screen has turned the window.</summary>
    bool? wasLandscape;

    bool IsOverWindow => Shell.popups.Any(popup => popup != this && !popup.Is(PopupKind.Notice));

    /// <summary>The menu and the bag would open under it, half covered.</summary>
    [OnEvent(GameEventType.SHOW_MAIN_MENU, GameEventType.SHOW_ITEM_PANEL)]
    void MakeRoom() => Hide();

    [OnEvent(GameEventType.SHOW_POPUP, GameEventType.HIDE_POPUP)]
    void FollowWindows() => OnSliderChanged(sliderFullChatBack.Value);

    public void SetTRectTransformSize()
    {
        bool isHalf = !SuperLayoutElement.landscape && toggleSizeChange.On;
        rtContents.Box.Margin = new Edges(0, 0, isHalf ? HalfSizeRise : 0, 0);
        Scene_Game.Get()?.CoverHud(!SuperLayoutElement.landscape && !isHalf);
    }

    /// <summary>The texts of another window would show through, so over one the ground is solid.</summary>
    public void OnSliderChanged(float opacity) => groupBack.Opacity = IsOverWindow ? 1 : opacity;

    public void OnClickBtnSizeChange(bool isHalf)
    {
        Scene_Game.Get()?.isPopup_ChatSize = isHalf;
        SetTRectTransformSize();
    }

    public void OnClickBtnOrientation()
    {
        PlayClick();
        wasLandscape ??= Stage.Current.IsLandscape;
        Stage.Current.Window.Turn();
    }

    protected override void OnDestroyed()
    {
        SaveOpacity();
        base.OnDestroyed();
    }

    void LoadLayout()
    {
        toggleSizeChange.SetSilently(Scene_Game.Get()?.isPopup_ChatSize == true);
        sliderFullChatBack.Value = ValueGrammar.ParseOr(Preferences.Current.GetText(OpacityKey), UsualOpacity);
        OnSliderChanged(sliderFullChatBack.Value);
    }

    void SaveOpacity()
    {
        Preferences.Current.Set(OpacityKey, ValueGrammar.Print(sliderFullChatBack.Value));
        Preferences.Current.Save();
    }

    void TurnBack()
    {
        if (wasLandscape == !Stage.Current.IsLandscape)
            Stage.Current.Window.Turn();
    }
}
