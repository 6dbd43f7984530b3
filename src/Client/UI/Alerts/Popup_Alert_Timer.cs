/*
 * Shows an invitation with two buttons and a countdown, and runs the action stored for the button
 * that answers it. Opening resets the alert first, then the opener chains its setters and starts
 * the time with SetTimer. When the time ends, RunOut either declines through OnCancel, just as the
 * button does, or closes all alerts of this class.
 */
namespace Orvane;

/// <summary>An invitation that declines itself when its time has run out. Its setters can be chained.</summary>
public sealed class Popup_Alert_Timer : UIPopup
{
    public enum Type { OK, OK_CANCEL }

    public enum TargetButton { BtOK, BtCancel }

    readonly TimedTitle title = null!;
    readonly Label txtDesc = null!;
    readonly Label txtBottomDesc = null!;
    readonly Toggle toggleCheckBox = null!;
    readonly Button btOK = null!;
    readonly Button btCancel = null!;
    readonly EnumDictionary<TargetButton, Action?> actions = [];

    /// <summary>
    /// Play goes on under the alert: it stands aside at an edge, and presses do not count at first.
    /// </summary>
    public override PopupKind Kind => PopupKind.Question;

    /// <summary>Only once the alert is on the screen: it always comes up with the usual title.</summary>
    public Popup_Alert_Timer SetTitle(string text)
    {
        title.Text = text;
        return this;
    }

    public Popup_Alert_Timer SetDesc(string text)
    {
        txtDesc.Text = text;
        return this;
    }

    public Popup_Alert_Timer SetBottomDesc(string text)
    {
        txtBottomDesc.SetActive(true);
        txtBottomDesc.Text = text;
        return this;
    }

    /// <summary>If the toggle is on when the time runs out, all alerts of this kind close without an answer.</summary>
    /// <param name="onChanged">Joins the earlier listeners; null removes them all.</param>
    public Popup_Alert_Timer SetToggle(string caption, bool isOn, Action<bool>? onChanged)
    {
        toggleCheckBox.SetActive(true);
        toggleCheckBox.Text = caption;
        toggleCheckBox.SetSilently(isOn);
        // Adding the same listener twice makes it run twice per change. Opening drops the
        // listeners, so none reach the next use.
        toggleCheckBox.Changed = onChanged == null ? null : toggleCheckBox.Changed + onChanged;
        return this;
    }

    public Popup_Alert_Timer SetDimmed(bool dimmed)
    {
        // Only picks the veil's look. FollowKind decides whether the backdrop is enabled, and
        // switches it off for this kind.
        Get<Backdrop>()!.Veil = dimmed ? "veil" : "none";
        return this;
    }

    public Popup_Alert_Timer SetButtonText(TargetButton target, string text)
    {
        ButtonOf(target).Text = text;
        return this;
    }

    public Popup_Alert_Timer SetButtonInteractable(TargetButton target, bool on)
    {
        ButtonOf(target).Interactable = on;
        return this;
    }

    public Popup_Alert_Timer SetButtonCallback(TargetButton target, Action? action)
    {
        // Replaces the earlier action. It is looked up only when the alert is answered, so it may
        // change while the alert is open.
        actions[target] = action;
        return this;
    }

    public Popup_Alert_Timer SetButtonType(Type type)
    {
        btOK.SetActive(type is Type.OK or Type.OK_CANCEL);
        // With OK the decline button is hidden, yet a timeout can still run the BtCancel action.
        btCancel.SetActive(type is Type.OK_CANCEL);
        return this;
    }

    /// <summary>Starts the time, or starts it again.</summary>
    public Popup_Alert_Timer SetTimer(int seconds)
    {
        // The last number shown is 1, so with 10 seconds the gauge empties just as RunOut is
        // called.
        title.Start(seconds, "UI_Timer_F", RunOut);
        return this;
    }

    public override void OnOK() => CloseAfter(PlayClick, actions.Get(TargetButton.BtOK), Popup_Alert.AnnounceOK);

    public override void OnCancel() => CloseAfter(PlayClick, actions.Get(TargetButton.BtCancel));

    /// <summary>
    /// Runs before the alert is shown. Actions, listeners, button texts or a timer set earlier are
    /// lost, so openers call the setters afterwards.
    /// </summary>
    protected override void OnOpening()
    {
        actions.Clear();
        toggleCheckBox.Changed = null;
        title.Reset();
        toggleCheckBox.SetSilently(false);
        btOK.Text = "UI_Accept".L();
        btOK.Interactable = true;
        btCancel.Text = "UI_Decline".L();
        btCancel.Interactable = true;
        SetButtonType(Type.OK_CANCEL).SetDimmed(true);
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        SetTitle("UI_Title_Alert".L());
        Shell.DispatchEvent(GameEventType.SHOW_ALERT_POPUP);
    }

    void RunOut()
    {
        // Read when the time ends, so the player's latest choice counts.
        if (toggleCheckBox.On)
            Shell.HideAllPopupByType<Popup_Alert_Timer>();
        else
            OnCancel();
    }

    Button ButtonOf(TargetButton target) => target == TargetButton.BtOK ? btOK : btCancel;
}
