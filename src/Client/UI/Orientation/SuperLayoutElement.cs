namespace Orvane;

/// <summary>
/// Gives its object a placement of its own for each orientation, chosen among two, or shows it in one orientation only. Most
/// templates need only their "portrait." attributes. The class also watches the window for all screens.
/// </summary>
public sealed class SuperLayoutElement : EventBehaviour
{
    /// <summary>A window that is being dragged to size changes in every frame; the screens are notified when it rests.</summary>
    const float SettleSeconds = 0.15f;

    public SuperLayoutControl? landscapeData, landscapeData2, portraitData, portraitData2;

    /// <summary>The element takes part at all.</summary>
    public bool active = true;

    public bool showInPortrait = true;
    public bool showInLandscape = true;

    /// <summary>It may switch its object back on.</summary>
    public bool isActiveRefresh = true;

    /// <summary>0 for the first pair of placements, anything else for the second.</summary>
    public int index;

    /// <summary>The window in pixels.</summary>
    public static Vector2 size => Stage.Current.Window.Size;

    public static bool landscape => Stage.Current.IsLandscape;

    /// <summary>Looks whether the window has changed; the scene calls it in every frame.</summary>
    public static void UpdateGlobal()
    {
        var before = Stage.Local<Watch>().Size;
        if (before == size)
            return;
        bool hasTurned = before.X > before.Y != landscape;
        Announce(afterSeconds: hasTurned ? float.Epsilon : SettleSeconds);
    }

    /// <summary>Has everything follow the window in the next frame, when the canvas has taken its new scale.</summary>
    public static void UpdateForce() => Announce(afterSeconds: float.Epsilon);

    public static void RefreshAll()
    {
        FindObjectsOfTypeAll<SuperLayoutElement>().ForEach(static element => element.Refresh());
        FindObjectsOfTypeAll<SuperLayoutRatioFitter>().ForEach(static fitter => fitter.Refresh());
        Shell.DispatchEvent(GameEventType.SCREEN_ORIENTATION_CHANGED);
    }

    /// <summary>Has every panel below the object redraw, hidden ones too.</summary>
    public static void RefreshChildren(SceneObject parent) =>
        parent.GetAllInChildren<EventBehaviour>().ForEach(static panel => panel.Refresh());

    public static List<T> FindObjectsOfTypeAll<T>() where T : class => Stage.Current.FindAll<T>();

    public override void Refresh()
    {
        if (!active)
            return;
        var (first, second) = landscape ? (landscapeData, landscapeData2) : (portraitData, portraitData2);
        (index == 0 ? first : second)?.ApplyTo(Rect);
        if (Object.ActiveSelf || isActiveRefresh)
            SetActive(landscape ? showInLandscape : showInPortrait);
    }

    static void Announce(float afterSeconds)
    {
        var watch = Stage.Local<Watch>();
        CoroutineManager.Stop(watch.Announcement);
        watch.Size = size;
        watch.Announcement = CoroutineManager.WaitForSeconds(RefreshAll, afterSeconds);
    }

    sealed class Watch
    {
        public Vector2 Size { get; set; }

        public long Announcement { get; set; } = CoroutineManager.None;
    }
}
