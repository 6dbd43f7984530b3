namespace Orvane;

/// <summary>
/// The base of the side menu's panels, which come and go with the situation. Its <see cref="OnEventAttribute"/> methods get the
/// shell's events also while it is hidden. Whoever shows or hides one can read its size at once.
/// </summary>
public abstract class SideBase : ScreenPart
{
    public new virtual void SetActive(bool active)
    {
        if (Object.ActiveSelf == active)
            return;
        Object.SetActive(active);
        RefreshLayout();
    }

    public void RefreshLayout() => Object.LayOutNow();

    protected override void OnCreated() => Shell.AddListener(this);

    protected override void OnDestroyed() => Shell.RemoveListener(this);
}
