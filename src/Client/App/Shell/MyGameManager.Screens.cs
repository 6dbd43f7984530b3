using static Orvane.UIPopup;

namespace Orvane;

// Opening, finding and closing screens, the back key, and whether they hold the player up.
public sealed partial class MyGameManager
{
    readonly List<UIPopup> openScreens = [];

    /// <summary>The open screens, newest first; those opened at the bottom come last.</summary>
    public IReadOnlyList<UIPopup> popups => openScreens;

    /// <summary>The last of <see cref="popups"/>, and so seldom the newest, which is their first.</summary>
    public UIPopup? topPopup => openScreens.GetSafe(openScreens.Count - 1);

    /// <summary>A screen keeps the player from moving and touching the world.</summary>
    public bool IsBlockControl => openScreens.Exists(static popup => popup.BlocksControl);

    /// <summary>Nobody types, and nothing lies over the HUD.</summary>
    public bool AreHudKeysFree => !Focus.IsTyping && !IsBlockControl && UIEffectManager.Existing?.IsBlocking != true;

    /// <summary>The foremost that takes the pointer, and so has to be closed before what lies under it.</summary>
    public UIPopup? ScreenInTheWay => openScreens.Where(static popup => !popup.LetsPointerThrough).MaxBy(static popup => popup.Depth);

    /// <summary>The newest of those that keep to this edge, since play goes on.</summary>
    internal UIPopup? FindAside(Spot edge)
    {
        foreach (var popup in openScreens)
        {
            if (popup.Aside == edge)
                return popup;
        }
        return null;
    }

    /// <summary>Opens a screen, to be set up by the caller before its first frame.</summary>
    /// <param name="poolable">Keep it for the next opening; it then resets itself in <c>OnOpening</c>.</param>
    public T ShowPopup<T>(bool poolable = false, ORDER order = ORDER.UI_NORMAL, Action? callback = null) where T : UIPopup =>
        (T)ShowPopupWithTemplate(Template.Of<T>(), poolable, order, callback);

    /// <summary>Opens a screen in place of any open one of its class.</summary>
    public T Reopen<T>() where T : UIPopup
    {
        HideAllPopupByType<T>();
        return ShowPopup<T>();
    }

    /// <summary>Opens a screen by its name, which may come from outside: null when no screen has that name.</summary>
    public UIPopup? ShowPopup(string id, ORDER order = ORDER.UI_NORMAL, Action? callback = null)
    {
        if (TemplateLibrary.Shared.Find(id) is { } template && template.RootType?.IsAssignableTo(typeof(UIPopup)) == true)
            return ShowPopupWithTemplate(template, poolable: false, order, callback);
        Log.Once(LogLevel.Warning, $"There is no screen \"{id}\".");
        return null;
    }

    public UIPopup ShowPopupWithTemplate(
        Template template, bool poolable = false, ORDER order = ORDER.UI_NORMAL, Action? callback = null)
    {
        var parent = scene?.GetPopupParent();
        var built = poolable ? TemplatePool.Shared.Take(template, parent, active: false) : template.Create(parent, active: false);
        return ShowPopup(built, order, callback);
    }

    public UIPopup ShowPopup(SceneObject built, ORDER order = ORDER.UI_NORMAL, Action? callback = null)
    {
        var popup = built.Get<UIPopup>() ?? throw new ArgumentException($"{built} is not a screen.", nameof(built));
        popup.SetOrder(order);
        ReorderPopups();
        callback?.Invoke();
        return popup;
    }

    /// <summary>The newest open screen of that class or a subclass.</summary>
    public T? GetPopup<T>() where T : UIPopup => (T?)openScreens.Find(static popup => popup is T);

    /// <summary>The newest open screen of exactly that class.</summary>
    public UIPopup? GetOpenPopupByType(string className) => openScreens.Find(popup => popup.GetType().Name == className);

    public bool isPopupOpenInviteChatRoom(long instanceID) =>
        openScreens.Exists(popup => popup is Popup_Alert alert && alert.instanceId == instanceID);

    public bool IsHUDPopup(UIPopup? popup) => popup?.Is(PopupKind.Hud) == true;

    public void HideAllPopupByType<T>(UIPopup? without = null) where T : UIPopup =>
        HideWhere(popup => popup is T && popup != without);

    public void HideAllPopupByType(string typeName) => HideWhere(popup => popup.GetType().Name == typeName);

    /// <summary>
    /// Toasts and what ends the session always stay. A screen that is not cancelable, in which somebody writes or whose answer
    /// somebody waits for, stays unless forced; then the answer is no, and only a chat goes on.
    /// </summary>
    public void HideAllPopups(UIPopup? without = null, bool forced = false)
    {
        bool IsMeant(UIPopup popup) =>
            popup is not (Popup_Toast or Popup_Alert { isLastWord: true }) && popup != without && (forced
                ? !(popup.HoldsTypedLine && popup.Is(PopupKind.LeavesControl))
                : popup.cancelable && !popup.HoldsTypedLine && !popup.Is(PopupKind.Awaited));

        if (forced)
            openScreens.FindAll(popup => popup.Is(PopupKind.Awaited) && IsMeant(popup)).ForEach(static asked => asked.OnCancel());
        HideWhere(IsMeant);
    }

    /// <summary>
    /// Closes the windows that stop play, for what can be pressed in them may be done already. A running guide needs its windows.
    /// </summary>
    internal void CloseWindows()
    {
        if (!Panel_Tutorials.IsRunning)
            HideWhere(static popup => popup is { blockRaycasts: true, cancelable: true, HoldsTypedLine: false } and not Popup_Alert
                && !popup.Is(PopupKind.LeavesControl | PopupKind.Unsolicited));
    }

    /// <summary>
    /// The back key: the foremost screen decides, and others are not asked. What lets the pointer through decides only when it is
    /// alone, and a toast never.
    /// </summary>
    /// <returns>Whether a screen took it.</returns>
    public bool CancelPopup()
    {
        if ((ScreenInTheWay ?? openScreens.Find(static popup => popup is not Popup_Toast)) is not { cancelable: true } newest)
            return false;
        if (newest.IsTooNew)
            return true;
        if (newest.Object.GetInChildren<UIHeaderComponent>() is { } header)
            header.PressBackOrClose();
        else
            newest.OnCancel();
        return true;
    }

    /// <summary>Every screen calls it as it closes.</summary>
    public void HandlePopupRemoved(UIPopup popup)
    {
        ForgetPopup(popup);
        if (!popup.Exists())
            return;
        if (popup is Popup_Toast)
            FlushPendingTosts();

        // The second press of two was meant for this one, not for a question that lay beneath. Nobody presses a loading overlay.
        foreach (var open in openScreens.Where(open => popup is not LoadingOverlay && popup.Covers(open)))
            open.BecomeNew();
        if (!popup.Is(PopupKind.ClosesUnannounced))
            DispatchEvent(GameEventType.POPUP_REMOVED, popup);
    }

    /// <summary>Puts the screens of a class back into the ordinary layer, after the tutorial has lifted them.</summary>
    public void SetPopupParentForTutorial(string typeName)
    {
        foreach (var popup in openScreens.Where(popup => scene != null && popup.GetType().Name == typeName))
            popup.Object.SetParent(scene!.GetPopupParent());
    }

    public bool CanTouchDPadMove() => Room?.troom?.runningCutScene != true && !IsBlockControl;

    /// <param name="checkEscape">Leave out the screens that ignore the back key.</param>
    public bool IsPopupOpening(bool checkEscape = false) => checkEscape
        ? openScreens.Exists(static popup => !popup.ignoreEscape || popup.Is(PopupKind.Overlay))
        : openScreens.Count > 0;

    /// <summary>Whether the back key is spent already. Asking skips an open tutorial screen.</summary>
    public bool IsBlockEscape()
    {
        if (GetPopup<Popup_Alert>() != null)
            return ScreenInTheWay is Popup_Alert { ignoreEscape: true };
        var tutorial = GetPopup<Popup_Tutorial>();
        if (tutorial?.IsTooNew == false)
            tutorial.OnSkip();
        return tutorial != null;
    }

    internal void ListPopup(UIPopup popup, bool isNewest)
    {
        openScreens.Remove(popup);
        openScreens.Insert(isNewest ? 0 : openScreens.Count, popup);
    }

    internal void ForgetPopup(UIPopup popup)
    {
        openScreens.Remove(popup);
        if (popup is Popup_Toast toast)
        {
            toasts.Remove(toast);
            pendingToasts.Remove(toast);
        }
    }

    // Oldest first, over a copy: closing one screen may close or open others.
    void HideWhere(Predicate<UIPopup> isMeant)
    {
        foreach (var popup in Enumerable.Reverse(openScreens.FindAll(isMeant)).Where(openScreens.Contains))
            popup.Hide();
    }

    [OnEvent(GameEventType.MY_ROOM_JOINED)]
    void CloseScreensOfLastRoom(Room room)
    {
        var leaving = PopupKind.ClosesElsewhere;
        if (room.IsInstantMode)
            leaving |= PopupKind.ClosesInDungeons;
        HideWhere(popup => popup.Is(leaving));
    }
}
