namespace Orvane;

/// <summary>The base of the panels at the side of the HUD. Whoever shows or hides one can read its size at once.</summary>
public abstract class SideBase : Component
{
    public new virtual void SetActive(bool active)
    {
        if (Object.ActiveSelf == active)
            return;
        Object.SetActive(active);
        RefreshLayout();
    }

    public void RefreshLayout() => Object.LayOutNow();
}
