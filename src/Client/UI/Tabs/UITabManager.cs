namespace Orvane;

/// <summary>
/// A strip of buttons of which one is chosen, each with its page. How the chosen one looks is the theme's to say.
/// </summary>
public sealed class UITabManager : Widget
{
    /// <summary>Unless they are named, all the buttons inside.</summary>
    public readonly List<Button> buttons = [];

    public readonly List<SceneObject> pages = [];

    /// <summary>The marks of what is new. Unless they are named, each button's part "badge".</summary>
    public readonly List<SceneObject?> badges = [];

    /// <summary>
    /// One for each tab, shown while it is chosen, or with <see cref="switchObjectSelectedValue"/> off while not.
    /// </summary>
    public readonly List<SceneObject> switchObjects = [];

    public bool switchObjectSelectedValue = true;

    /// <summary>An underline for each tab, switched like the objects above while <see cref="useBottomLine"/> is on.</summary>
    public readonly List<Image> bottomLines = [];

    public bool useBottomLine;
    public bool bottomLineSelectedValue = true;

    /// <summary>Told of every choice, also of the tab that was chosen already.</summary>
    public Action? onChanged;

    /// <summary>
    /// The first tab is chosen from the start. Its page and the template's <see cref="onChanged"/> are told of that before the
    /// first frame, when the screen has been built and set up, unless another choice was made meanwhile.
    /// </summary>
    public bool defaultSet = true, isTabCallbackOnCreated = true;

    public bool usePlayClick = true;

    readonly Dictionary<Button, Action> clicks = [];
    Action? tellOfStart;
    int chosen = -1;
    bool isInitialized, findsBadges;

    /// <summary>0 also while nothing is chosen.</summary>
    public int CurrentIndex => Math.Max(chosen, 0);

    public int LastIndex { get; set; }

    public int ButtonCount => buttons.Count;

    public int PageCount => pages.Count;

    public int BadgeCount => badges.Count;

    public void Initialize(bool isTabCallback = true)
    {
        foreach (var button in buttons.Where(button => button.Exists() && !clicks.ContainsKey(button)))
        {
            clicks[button] = () => ActionCurrentIndex(buttons.IndexOf(button));
            button.Click += clicks[button];
        }

        InitBadges();
        isInitialized = true;
        if (chosen < 0 && defaultSet)
            SetCurrentIndex(0, isTabCallback);
        else
            Refresh();
    }

    public void SetCurrentIndex(int index, bool callBack = true)
    {
        if (!isInitialized)
            Initialize();
        LastIndex = chosen;
        chosen = index < 0 ? 0 : Math.Min(index, Math.Max(ButtonCount, PageCount) - 1);
        tellOfStart = null;
        Refresh();
        if (IsActive)
            RevealChosenSoon();
        if (!callBack)
            return;
        onChanged?.Invoke();
        NotifyPage();
    }

    /// <summary>What a press of a tab does.</summary>
    public void ActionCurrentIndex(int index)
    {
        if (usePlayClick)
            Shell.PlayClick();
        SetCurrentIndex(index);
    }

    /// <summary>Shows the chosen page again, so that it redraws.</summary>
    public void Refresh()
    {
        foreach (var (index, button) in buttons.Index())
            button.Chosen = index == chosen;
        foreach (var (index, switched) in switchObjects.Index())
            switched.SetActive(index == chosen == switchObjectSelectedValue);
        for (int index = 0; useBottomLine && index < bottomLines.Count; index++)
            bottomLines[index].SetActive(index == chosen == bottomLineSelectedValue);
        pages.ForEach(page => page.SetActive(false));
        pages.GetSafe(chosen)?.SetActive(true);
    }

    public void AddButton(Button? button)
    {
        if (button == null || buttons.Contains(button))
            return;
        buttons.Add(button);
        Initialize();
    }

    /// <summary>The buttons stay where they are, but are tabs no more.</summary>
    public void ClearButtons()
    {
        foreach (var (button, click) in clicks)
        {
            button.Click -= click;
            button.Chosen = false;
        }
        clicks.Clear();
        buttons.Clear();
        isInitialized = false;
    }

    public void SetButtonActive(int index, bool active) => buttons.GetSafe(index)?.SetActive(active);

    public void SetButtonText(int index, string text) => buttons.GetSafe(index)?.Text = text;

    /// <summary>Hides all badges.</summary>
    public void InitBadges()
    {
        if (findsBadges)
        {
            badges.Clear();
            badges.AddRange(buttons.Select(button => button.Object.Find("badge")));
        }

        badges.ForEach(badge => badge?.SetActive(false));
    }

    /// <returns>Whether the badge has changed.</returns>
    public bool BadgeActive(int index, bool active)
    {
        if (badges.GetSafe(index) is not { } badge || badge.ActiveSelf == active)
            return false;
        badge.SetActive(active);
        return true;
    }

    /// <summary>If the badge changes, its label of that name, or else its own, gets the text.</summary>
    public bool BadgeActive(int index, bool active, string componentName, string strBadge)
    {
        if (!BadgeActive(index, active))
            return false;
        (badges[index]!.Get<Label>(componentName) ?? badges[index]!.Get<Label>())?.Text = strBadge;
        return true;
    }

    protected override void OnCreated()
    {
        if (Object.Box.Flow == Flow.Stack)
            Object.Box.Flow = Flow.Row;
        if (buttons.Count == 0)
            buttons.AddRange(Object.GetAllInChildren<Button>().Where(button => !pages.Exists(button.Object.IsWithin)));
        findsBadges = badges.Count == 0;
        Initialize(isTabCallback: false);
        if (isTabCallbackOnCreated && chosen >= 0)
            tellOfStart = onChanged + NotifyPage;
    }

    protected override void OnActivate()
    {
        Object.Stage.Resized += RevealChosenSoon;
        RevealChosenSoon();
    }

    protected override void OnDeactivate() => Object.Stage.Resized -= RevealChosenSoon;

    protected override void OnFirstActivate()
    {
        var tell = tellOfStart;
        tellOfStart = null;
        tell?.Invoke();
    }

    /// <summary>The strip may be longer than the window is wide. Whoever is told of the choice may still change it.</summary>
    void RevealChosenSoon() => this.WaitForFrame(() =>
    {
        if (buttons.GetSafe(chosen) is { } button && Object.Parent?.Get<ScrollView>() is { } view)
            view.Reveal(button.Rect);
    });

    void NotifyPage() => pages.GetSafe(chosen).OrNull()?.Get<IUITabBarPage>()?.OnTabEnabled();
}
