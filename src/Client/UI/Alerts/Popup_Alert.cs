namespace Orvane;

/// <summary>The message box. Its setters can be chained; an answer runs the action stored for it and closes the box.</summary>
public sealed class Popup_Alert : UIPopup
{
    public enum Type { OK, OK_CANCEL, BUY_CANCEL }

    public enum TargetButton { BtOK, BtCancel, BtClose }

    /// <summary>A free tag for the opener.</summary>
    public long instanceId = -1;

    /// <summary>Its answer is the only way on, so nothing that closes all screens closes it.</summary>
    public bool isLastWord;

    public readonly Label txtDesc = null!;
    public readonly Button btOK = null!;

    readonly Label txtTitle = null!;
    readonly ScrollView scrollDesc = null!;
    readonly Button btBuy = null!;
    readonly Button btCancel = null!;
    readonly Button btClose = null!;
    readonly Button btRatioInfo = null!;
    readonly Button btTermsOfUse = null!;
    readonly Panel_Price price = null!;
    readonly Toggle toggleCheckBox = null!;
    readonly Panel imgHeader = null!;
    readonly EnumDictionary<TargetButton, Action?> actions = [];
    Action? actionCheckBoxIsOn;
    string? ratioInfoLinkAddress;
    Routine? counter;

    public Action? actionOK { get => actions.Get(TargetButton.BtOK); set => actions[TargetButton.BtOK] = value; }

    public Popup_Alert InitTitle() => SetTitle("UI_Title_Alert".L());

    public Popup_Alert SetTitle(string title)
    {
        txtTitle.Text = title;
        return this;
    }

    public Popup_Alert SetDesc(string text)
    {
        txtDesc.Text = text;
        return this;
    }

    public Popup_Alert SetButtonType(Type type)
    {
        btOK.SetActive(type is Type.OK or Type.OK_CANCEL);
        btOK.Deliberate = type is Type.OK_CANCEL;
        btBuy.SetActive(type is Type.BUY_CANCEL);
        btCancel.SetActive(type is Type.OK_CANCEL or Type.BUY_CANCEL);
        return this;
    }

    public Popup_Alert SetButtonText(TargetButton target, string text)
    {
        Captioned(target)?.Text = text;
        return this;
    }

    /// <summary>Names on the button what it does, in place of OK.</summary>
    /// <param name="isFinal">It cannot be undone, so the button is red.</param>
    public Popup_Alert SetDeed(string key, bool isFinal = false)
    {
        SetButtonText(TargetButton.BtOK, key.L());
        return isFinal ? AsWarning().SetButtonColor(TargetButton.BtOK, GlobalData.ButtonType.RED) : this;
    }

    /// <summary>Something may be lost for good, so Enter does not say yes.</summary>
    public Popup_Alert AsWarning()
    {
        btOK.Default = false;
        return this;
    }

    /// <summary>Another player or the server asks, whatever the player is at.</summary>
    public Popup_Alert AsRequest()
    {
        Mark(PopupKind.Question);
        return this;
    }

    public Popup_Alert AsInvitation() =>
        AsRequest().SetDeed("UI_Accept").SetButtonText(TargetButton.BtCancel, "UI_Decline".L());

    /// <param name="style">A <see cref="GlobalData.ButtonType"/>.</param>
    public Popup_Alert SetButtonColor(TargetButton target, int style)
    {
        Captioned(target)?.SetButtonSprite(GlobalData.Get().GetButton(style));
        return this;
    }

    public Popup_Alert SetButtonCallback(TargetButton target, Action? action)
    {
        actions[target] = action;
        return this;
    }

    /// <summary>Counts down on the button's caption, and then presses it. One countdown runs at a time.</summary>
    public Popup_Alert SetButtonCounter(TargetButton target, int seconds)
    {
        if (Captioned(target) is not { } button)
            return this;
        counter?.Stop();
        counter = StartRoutine(button.CountDown(button.Text, seconds));
        return this;
    }

    /// <summary>Shows what all of them cost, and on request a link to the odds of what is bought.</summary>
    public Popup_Alert SetPrice(
        Currency currency, long unitPrice, int count = 1, bool showRatioInfo = false, string? address = null)
    {
        price.Initialize(currency, unitPrice * count);
        btRatioInfo.SetActive(showRatioInfo);
        ratioInfoLinkAddress = address;
        return this;
    }

    /// <param name="action">Runs before the action of OK, if the box is ticked then.</param>
    public Popup_Alert SetCheckBox(string caption, Action? action, bool isOn = false)
    {
        toggleCheckBox.SetActive(true);
        toggleCheckBox.Text = caption;
        toggleCheckBox.On = isOn;
        actionCheckBoxIsOn = action;
        return this;
    }

    /// <summary>Marks the question as one of the premium shop's.</summary>
    public Popup_Alert SetBMHeader()
    {
        imgHeader.Skin = GlobalData.Get().GetPopupHeader(isBM: true);
        return this;
    }

    public Popup_Alert SetTermsOfUseActive(bool active)
    {
        btTermsOfUse.SetActive(active);
        return this;
    }

    public Popup_Alert SetCloseButtonActive(bool active)
    {
        btClose.SetActive(active);
        return this;
    }

    /// <summary>Whether a click beside the box cancels it.</summary>
    public Popup_Alert SetEnabledCancelEventTrigger(bool enabled)
    {
        Get<Backdrop>()!.ClickOutside = enabled ? OnCancel : null;
        return this;
    }

    public override void OnOK() => CloseAfter(PlayClick, toggleCheckBox.On ? actionCheckBoxIsOn : null, actionOK, AnnounceOK);

    public override void OnCancel() => CloseAfter(PlayClick, actions.Get(TargetButton.BtCancel));

    public void OnPopupClose() => CloseAfter(PlayClick, actions.Get(TargetButton.BtClose));

    public void OnTermsOfUse() => ShowTermsOfUse();

    public void OnRatioInfoDetail()
    {
        PlayClick();
        if (!string.IsNullOrEmpty(ratioInfoLinkAddress))
            PlatformManager.Get().ShowWeb("Webview_Title_Probability".L(), ratioInfoLinkAddress);
    }

    internal static void AnnounceOK() => Shell.DispatchEvent(GameEventType.TOUCH_ALERT_OK);

    internal static void ShowTermsOfUse() => PlatformManager.Get().ShowWeb("", "TermsOfUse_URL".L());

    protected override void OnOpening()
    {
        instanceId = -1;
        isLastWord = false;
        scrollDesc.Position = Vector2.Zero;
        actions.Clear();
        btOK.Text = "OK".L();
        btOK.Default = true;
        btCancel.Text = "Cancel".L();
        InitTitle().SetButtonType(Type.OK).SetCloseButtonActive(true).SetEnabledCancelEventTrigger(true);
        SetButtonColor(TargetButton.BtOK, GlobalData.ButtonType.GOLD)
            .SetButtonColor(TargetButton.BtCancel, GlobalData.ButtonType.GRAY);
        toggleCheckBox.On = false;
        actionCheckBoxIsOn = null;
        imgHeader.Skin = GlobalData.Get().GetPopupHeader(isBM: false);
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        Shell.DispatchEvent(GameEventType.SHOW_ALERT_POPUP);
    }

    Button? Captioned(TargetButton target) => target switch
    {
        TargetButton.BtOK => btOK,
        TargetButton.BtCancel => btCancel,
        _ => null,
    };
}
