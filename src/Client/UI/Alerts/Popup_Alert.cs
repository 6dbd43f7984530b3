namespace Orvane;

/// <summary>The message box. Its setters can be chained; an answer runs the action stored for it and closes the box.</summary>
// Not built yet: price, check box, button colours, premium header and the two links.
public sealed partial class Popup_Alert : UIPopup
{
    public enum Type { OK, OK_CANCEL, BUY_CANCEL }

    public enum TargetButton { BtOK, BtCancel, BtClose }

    /// <summary>A free tag for the opener.</summary>
    public long instanceId = -1;

    readonly Label txtTitle = null!;
    readonly Label txtDesc = null!;
    readonly Button btOK = null!;
    readonly Button btBuy = null!;
    readonly Button btCancel = null!;
    readonly Button btClose = null!;
    readonly EnumDictionary<TargetButton, Action?> actions = [];
    Routine? counter;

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
        btBuy.SetActive(type is Type.BUY_CANCEL);
        btCancel.SetActive(type is Type.OK_CANCEL or Type.BUY_CANCEL);
        return this;
    }

    public Popup_Alert SetButtonText(TargetButton target, string text)
    {
        Captioned(target)?.Text = text;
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
        counter = StartRoutine(CountDown(button, button.Text, seconds));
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

    public override void OnOK() => Answer(TargetButton.BtOK);

    public override void OnCancel() => Answer(TargetButton.BtCancel);

    public void OnPopupClose() => Answer(TargetButton.BtClose);

    protected override void OnOpening()
    {
        instanceId = -1;
        actions.Clear();
        (btOK.Text, btCancel.Text) = ("OK".L(), "Cancel".L());
        InitTitle().SetButtonType(Type.OK).SetCloseButtonActive(true).SetEnabledCancelEventTrigger(true);
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        Shell.DispatchEvent(GameEventType.SHOW_ALERT_POPUP);
    }

    static System.Collections.IEnumerator CountDown(Button button, string caption, int seconds)
    {
        yield return null;
        for (var left = seconds; left > 0; left--)
        {
            button.Text = $"{caption} ({left})";
            yield return CoroutineManager.WaitForSeconds(1);
        }
        button.Click?.Invoke();
    }

    Button? Captioned(TargetButton target) => target switch
    {
        TargetButton.BtOK => btOK,
        TargetButton.BtCancel => btCancel,
        _ => null,
    };

    void Answer(TargetButton target)
    {
        PlayClick();
        Guarded.Run(actions.Get(target), "The action of an alert failed");
        if (target == TargetButton.BtOK)
            Shell.DispatchEvent(GameEventType.TOUCH_ALERT_OK);
        Hide();
    }
}
