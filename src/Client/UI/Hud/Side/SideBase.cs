namespace Orvane;

/// <summary>
/// The base of the side menu's panels, which come and go with the situation. Its <see cref="OnEventAttribute"/> methods get the
/// shell's events also while it is hidden. Whoever shows or hides one can read its size at once.
/// </summary>
public abstract class SideBase : ScreenPart
{
    Panel_SideMenu? column;

    /// <summary>The box of the game scene that it lies in upright, where the column has no room for what is pressed.</summary>
    protected virtual string? PortraitPlace => null;

    public new virtual void SetActive(bool active)
    {
        if (Object.ActiveSelf == active)
            return;
        TakePlace();
        Object.SetActive(active);
        RefreshLayout();
    }

    public void RefreshLayout() => Object.LayOutNow();

    protected override void OnCreated() => Shell.AddListener(this);

    protected override void OnDestroyed() => Shell.RemoveListener(this);

    [OnEvent(GameEventType.SCREEN_ORIENTATION_CHANGED)]
    void TakePlace()
    {
        if (PortraitPlace is not { } place)
            return;
        column ??= Object.GetInParents<Panel_SideMenu>();
        if (column != null)
            Object.SetParent(SuperLayoutElement.landscape ? column.Object : Scene_Game.Get()!.Object.Find(place));
    }
}
