using static Orvane.Popup_Alert.TargetButton;
using static Orvane.UIPopup;

namespace Orvane;

// Centre labels, the common alerts, and what follows from a result code.
public sealed partial class MyGameManager
{
    const int TeleportTicketProduct = 800004;

    /// <summary>One line in the middle of the screen, in place of the last one.</summary>
    public void ShowCenterLabel(string text, Color color, ORDER order = ORDER.UI_OVER_EFFECT) =>
        OpenCenterLabel(order).Initialize(text, color, "", Color.White);

    public void ShowCenterLabel(string text) => ShowCenterLabel(text, Color.White);

    public void ShowCenterLabel(int statusCode) => ShowCenterLabel(statusCode, Color.White);

    public void ShowCenterLabel(int statusCode, Color color) => ShowCenterLabel(StatusCode.L(statusCode), color);

    /// <summary>A centre label in red: why something cannot be done, or has failed.</summary>
    public void ShowRefusal(string reason) => ShowCenterLabel(reason, Color.Red);

    public void ShowRefusal(int statusCode) => ShowRefusal(StatusCode.L(statusCode));

    /// <summary>Names the field that the player enters, and how its levels fit.</summary>
    public void ShowCenterLabelMapInfo(ResourceMap resMap) => OpenCenterLabel(ORDER.UI_OVER_EFFECT).Initialize(resMap);

    /// <summary>
    /// The line about a field's levels, coloured by how the player's level fits; empty for a field without any.
    /// </summary>
    public static (string Text, Color Color) DescribeProperLevel(int level, int min, int max, int margin)
    {
        if (min <= 0)
            return ("", Color.White);
        var color = level <= min - margin ? Color.Red
            : level < min ? ThemeInks.Yellow
            : level <= max ? Color.Green
            : level < max + margin ? Color.White
            : Color.Gray;
        return ((level > max ? "Proper_Level_Penalty_F" : "Proper_Level_F").L($"{min} ~ {max}"), color);
    }

    /// <summary>On an alert with OK alone, the close button counts as OK.</summary>
    public Popup_Alert ShowAlert(Popup_Alert.Type type, string text, Action? OKcallback = null, bool showTermsOfUse = false) =>
        ShowPopup<Popup_Alert>(poolable: true)
            .SetButtonType(type)
            .SetDesc(text)
            .SetTermsOfUseActive(showTermsOfUse)
            .SetButtonCallback(BtOK, OKcallback)
            .SetButtonCallback(BtClose, type == Popup_Alert.Type.OK ? OKcallback : null);

    public Popup_Alert ShowAlert(
        Popup_Alert.Type type, string title, string text, Action? OKcallback = null, bool showTermsOfUse = false) =>
        ShowAlert(type, text, OKcallback, showTermsOfUse).SetTitle(title);

    /// <summary>A text with OK alone, over whatever screen is open.</summary>
    public Popup_Alert ShowAlertOnTop(string text) =>
        ShowPopup<Popup_Alert>(order: ORDER.UI_TOP).SetButtonType(Popup_Alert.Type.OK).SetDesc(text);

    /// <summary>OK or Cancel, over whatever screen has asked.</summary>
    public Popup_Alert ShowQuestionOnTop(string text, Action? onOK) =>
        ShowAlertOnTop(text).SetButtonType(Popup_Alert.Type.OK_CANCEL).SetButtonCallback(BtOK, onOK);

    /// <summary>What has happened without the player's doing. Play goes on under it.</summary>
    /// <param name="onClosed">Runs however it is closed.</param>
    public void ShowNews(string text, OnClose? onClosed = null)
    {
        var alert = ShowAlertOnTop(text);
        alert.Mark(PopupKind.Unsolicited | PopupKind.LeavesControl);
        alert.SetOnClose(onClosed);
    }

    /// <summary>An alert on top of everything. However it is answered, that leads on.</summary>
    public Popup_Alert ShowFailure(string text, Action? wayOn = null) =>
        ShowAlertOnTop(text).SetButtonCallback(BtOK, wayOn).SetButtonCallback(BtClose, wayOn).SetButtonCallback(BtCancel, wayOn);

    /// <summary>What ends the session, or holds it up until the player has read it: nothing else closes this alert.</summary>
    public Popup_Alert ShowLastWord(string text, Action? wayOn)
    {
        // Nobody waits for a return any more, and its notice lies over all alerts.
        HideAllPopupByType<Popup_Reconnecting>();
        var alert = ShowFailure(text, wayOn);
        alert.isLastWord = true;
        return alert;
    }

    public void ShowAlertItem(
        TItem item, Popup_Alert.Type type, string text, Callback<int>? callback, bool showTermsOfUse = false) =>
        OpenIconAlert().InitItem(item, type, text, callback, showTermsOfUse);

    public void ShowAlertItem(
        ResourceItem item, Popup_Alert.Type type, string text, Callback<int>? callback, bool showTermsOfUse = false) =>
        OpenIconAlert().InitItem(item, type, text, callback, showTermsOfUse);

    public void ShowAlertSkill(
        ResourceSkill skill, Zodiac.Type zodiacSign, Popup_Alert.Type type, string text, Callback<int>? callback,
        bool showTermsOfUse = false) =>
        OpenIconAlert().InitSkill(skill, zodiacSign, type, text, callback, showTermsOfUse);

    public void ShowAlertUnit(
        ResourceUnit unit, Popup_Alert.Type type, string text, Callback<int>? callback, bool showTermsOfUse = false) =>
        OpenIconAlert().InitUnit(unit, type, text, callback, showTermsOfUse);

    /// <summary>Shows the code's text as a centre label, red for a failure, and offers what may help.</summary>
    /// <returns>Whether the code is a success.</returns>
    public bool HandleCommonStatus(int status) => HandleCommonStatus(status, StatusCode.L(status));

    /// <inheritdoc cref="HandleCommonStatus(int)"/>
    public bool HandleCommonStatus(int status, string? message)
    {
        if (!string.IsNullOrEmpty(message) && StatusCode.IsSuccess(status))
            ShowCenterLabel(message);
        else if (!string.IsNullOrEmpty(message))
            ShowRefusal(message);
        return HandleCommonStatusJob(status);
    }

    public bool HandleCommonStatusAsPopup(int status) => HandleCommonStatusAsPopup(status, StatusCode.L(status));

    public bool HandleCommonStatusAsPopup(int status, string? message)
    {
        var alert = ShowAlert(Popup_Alert.Type.OK, message ?? "", () => HandleCommonStatusJob(status));
        alert.SetEnabledCancelEventTrigger(false).ignoreEscape = true;
        return StatusCode.IsSuccess(status);
    }

    public bool HandleCommonStatusJob(int status)
    {
        if (status == StatusCode.NOT_ENOUGH_GAME_MONEY)
            PlatformManager.Get().ShowPlacement("NotEnoughGold");
        else if (status == StatusCode.NOT_ENOUGH_CASH_MONEY)
            PlatformManager.Get().ShowPlacement("NotEnoughGem");
        else if (status == StatusCode.NOT_ENOUGH_TELEPORT_TICKET)
            Popup_CashShop.Show(TeleportTicketProduct);
        return StatusCode.IsSuccess(status);
    }

    Popup_CenterLabel OpenCenterLabel(ORDER order)
    {
        GetPopup<Popup_CenterLabel>()?.Hide();
        return ShowPopup<Popup_CenterLabel>(poolable: true, order);
    }

    Popup_Alert_Thumb OpenIconAlert() => ShowPopup<Popup_Alert_Thumb>(order: ORDER.UI_TOP);
}
