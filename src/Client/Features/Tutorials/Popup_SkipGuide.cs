/*
 * Shows a question whose text and button actions the caller sets through chained calls; pressing a
 * button closes the popup and passes on the action stored for it.
 */
namespace Orvane;

/// <summary>Asks whether to skip the tutorial under way.</summary>
public sealed class Popup_SkipGuide : UIPopup
{
    public enum TargetButton { BtOK, BtCancel }

    readonly UIHeaderComponent header = null!;
    readonly Label txtDesc = null!;

    Action? actionOK, actionCancel;

    public override PopupKind Kind => PopupKind.Guide;

    public Popup_SkipGuide SetTitle(string title)
    {
        header.SetHeaderText(title);
        return this;
    }

    public Popup_SkipGuide SetDesc(string desc)
    {
        txtDesc.Text = desc;
        return this;
    }

    /// <summary>
    /// Replaces the action stored for that button only, and null removes it. A caller that reuses
    /// an open popup thus leaves the other button's action as it was.
    /// </summary>
    public Popup_SkipGuide SetButtonCallback(TargetButton target, Action? action)
    {
        if (target == TargetButton.BtOK)
            actionOK = action;
        else if (target == TargetButton.BtCancel)
            actionCancel = action;
        return this;
    }

    public override void OnOK()
    {
        PlayClick();
        CloseAfter(actionOK, static () => Shell.DispatchEvent(GameEventType.TOUCH_ALERT_OK));
    }

    public override void OnCancel()
    {
        PlayClick();
        // The action is null if the caller set only the OK button.
        CloseAfter(actionCancel);
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        Shell.DispatchEvent(GameEventType.SHOW_ALERT_POPUP);
    }
}
