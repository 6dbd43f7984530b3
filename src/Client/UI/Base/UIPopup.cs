namespace Orvane;

/// <summary>
/// A screen: built from the template beside its class, opened with <see cref="MyGameManager.ShowPopup{T}"/>, closed with
/// <see cref="Hide"/>. It listens to the shell and both connections while it is open.
/// </summary>
public abstract partial class UIPopup : ScreenPart, EventListener
{
    public delegate void OnClose();

    public delegate void Callback();

    public delegate void Callback<in T>(T result);

    public delegate void Callback<in T1, in T2>(T1 result_01, T2 result_02);

    public delegate void Callback<in T1, in T2, in T3>(T1 result_01, T2 result_02, T3 result_03);

    /// <summary>The layer that a screen is opened in, and its place there.</summary>
    public enum ORDER { UI_BOTTOM, UI_NORMAL, UI_TOP, UI_OVER_EFFECT, UI_OVER_RESULT, UI_EVENT_HANDLER }

    [Flags]
    public enum OPTION
    {
        NONE = 0,
        TUTORIAL_IGNORE = 2,

        /// <summary>The screen lets go of its pictures when it closes, and so is never kept in a pool.</summary>
        UNLOAD_UNUSEDASSET = 4,
    }

    /// <summary>The root of what is seen.</summary>
    public readonly SceneObject? contents = null;

    /// <summary>The player's controls rest while the screen is open.</summary>
    public bool blockRaycasts = true;

    /// <summary>The back key may close it, and so may the shell when it closes all screens without force.</summary>
    public bool cancelable = true;

    public bool playSound = true;

    /// <summary>It covers the world, which is then not drawn.</summary>
    public bool fullscreen;

    /// <summary>The back key does not count it.</summary>
    public bool ignoreEscape;

    public OPTION options;

    /// <summary>What the screen made for itself, such as textures; they go when it is destroyed.</summary>
    protected readonly List<IDestroyable> _destroyObjects = [];

    readonly SceneObject[] initActives = [];
    readonly SceneObject[] initInactives = [];
    OnClose? _onClose;
    bool isClosed;

    /// <summary>From the first frame in which it is shown until <see cref="Hide"/>.</summary>
    public bool IsOpened { get; private set; }

    /// <summary>Neither closed nor gone with its scene: what an answer that comes late has to ask.</summary>
    public bool IsOpen => !isClosed && !IsDestroyed;

    public bool HidesWorld => fullscreen && contents is not { ActiveSelf: false };

    /// <summary>It only shows something for a moment.</summary>
    public bool LetsPointerThrough => !canvasGroup.BlocksPointer;

    internal bool HoldsTypedLine => Focus.Current.Holder is InputField line && line.Object.IsWithin(Object);

    /// <summary>Fades the whole screen.</summary>
    protected CanvasGroup canvasGroup => field ??= Object.GetOrAdd<CanvasGroup>();

    public void SetOnClose(OnClose? onClose) => _onClose = onClose;

    /// <summary>Draws what the screen shows: before its first frame, and again when the window turns.</summary>
    public virtual void Refresh() { }

    public override void HandleEvent(GameEvent e)
    {
        if (e.type == GameEventType.SCREEN_ORIENTATION_CHANGED)
        {
            Aside = null;
            FollowKind();
            OnOrientationChanged();
        }
        base.HandleEvent(e);
    }

    public virtual void OnOK()
    {
        PlayClick();
        Hide();
    }

    public virtual void OnCancel()
    {
        PlayClick();
        if (!Is(PopupKind.KeptByTutorial) || Panel_Tutorials.Instance?.AsksToSkip(this) != true)
            Hide();
    }

    public virtual void OnDungeonBack()
    {
        PlayClick();
        if (Shell.GetPopup<Popup_Travel>() == null)
            Popup_Travel.Show();
        Hide();
    }

    /// <summary>Closes the screen. Closing it again does nothing.</summary>
    public virtual void Hide()
    {
        if (isClosed)
            return;
        isClosed = true;
        Shell.ForgetPopup(this);
        Shell.DispatchEvent(GameEventType.HIDE_POPUP);
        Shell.HandlePopupRemoved(this);
        if (_onClose != null)
            Guarded.Run(_onClose.Invoke, $"The close callback of {GetType().Name} failed");
        IsOpened = false;
        Release();
    }

    public void PlayClick() => Shell.PlayClick();

    public void ShowLoading() => Shell.ShowLoading(MyGameManager.BlackLoading);

    public void HideLoading() => Shell.HideLoading();

    public void GoScene(string name, bool forced = false) => Shell.scene?.GoScene(name, forced);

    public void GoScene(int index, bool forced = false) => Shell.scene?.GoScene(index, forced);

    // A closed screen goes deaf instead of leaving the publishers: leaving from inside a handler would make the next listener
    // miss the event.
    void EventListener.HandleEvent(GameEvent e)
    {
        if (!isClosed)
            HandleEvent(e);
    }

    /// <summary>Builds a pooled screen with its cells ahead of need, so that its first opening does not stutter.</summary>
    public static void WarmUp<T>(SceneObject parent) where T : UIPopup
    {
        UIPopup screen = TemplatePool.Shared.Take(Template.Of<T>(), parent).Get<T>()!;
        screen.FillUnseen();
        screen.Object.LayOutNow();
        foreach (var list in screen.Object.GetAllInChildren<RecyclingView>().Where(static list => list.IsActive).ToList())
            list.ReloadData();
        screen.PutAwayUnopened();
    }

    /// <summary>Leaves a screen that was only built ahead of need in its pool, as deaf as a closed one.</summary>
    protected void PutAwayUnopened()
    {
        isClosed = true;
        Release();
    }

    protected override void OnCreated()
    {
        Publishers.Join(this);
        ApplyInitialStates();
        LetEscapeThroughFields();
        GuardAnswers();
        SuperLayoutElement.RefreshChildren(Object);
    }

    /// <summary>
    /// At every opening, before the opener sets it up. A screen that may come from a pool forgets its last use here.
    /// </summary>
    protected virtual void OnOpening() { }

    /// <summary>Draws what an opening would, for <see cref="WarmUp{T}"/>. It asks for nothing and tells nobody.</summary>
    protected virtual void FillUnseen() => Refresh();

    protected override void OnFirstActivate()
    {
        if (playSound)
            PlayClick();
        IsOpened = true;
        Refresh();
        Arrive();
        Shell.DispatchEvent(GameEventType.SHOW_POPUP, this);
    }

    protected virtual void OnOrientationChanged() => Refresh();

    protected override void OnDestroyed()
    {
        Publishers.Leave(this);
        Shell.ForgetPopup(this);
        foreach (var owned in _destroyObjects.Where(owned => owned.Exists()))
        {
            (owned as SceneObject)?.Destroy();
            (owned as Texture)?.Destroy();
        }
    }

    void ApplyInitialStates()
    {
        Array.ForEach(initActives, static part => part.Activate(true));
        Array.ForEach(initInactives, static part => part.Activate(false));
    }

    void Release()
    {
        if (IsDestroyed)
            return;
        // What still moves it must not move its next opening.
        Tween.StopAll(canvasGroup);
        Tween.StopAll(this);
        if (options.HasFlag(OPTION.UNLOAD_UNUSEDASSET))
        {
            SetActive(false);
            Object.Destroy();
        }
        else
        {
            TemplatePool.Shared.Return(Object);
        }
    }
}
