namespace Orvane;

/// <summary>Of the fold-outs inside it, opens the one that holds the chosen tab and closes the others.</summary>
[Unused]
public sealed class UIDropdownController : Widget
{
    /// <summary>Unless it is named, the one on the same object or the nearest above.</summary>
    public UITabManager? tabManager;

    public void OnTabChanged() => Follow(play: true);

    /// <summary>Restacks the column now, instead of before the next drawing.</summary>
    public void UpdateDropdown(float _ = 0) => Object.LayOutNow();

    protected override void OnCreated()
    {
        tabManager ??= Object.GetInParents<UITabManager>();
        tabManager?.onChanged += OnTabChanged;
    }

    protected override void OnFirstActivate() => Follow(play: false);

    void Follow(bool play)
    {
        var holder = tabManager?.buttons.GetSafe(tabManager.CurrentIndex)?.Object.GetInParents<UIDropdownToggle>();
        foreach (var fold in Object.GetAllInChildren<UIDropdownToggle>())
            fold.Set(fold == holder, fold == holder, play);
    }
}
