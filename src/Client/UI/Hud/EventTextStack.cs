namespace Orvane;

/// <summary>Notices of items that show at once, push the older ones up, and fade.</summary>
public sealed class EventTextStack : Component
{
    const int MaxShown = 4;
    const float LineHeight = 42, SlideSeconds = 0.3f, HoldSeconds = 1, FadeSeconds = 1;

    readonly Template line = null!;

    /// <summary>The oldest first.</summary>
    readonly List<CanvasGroup> shown = [];

    readonly Queue<CanvasGroup> pool = [];

    public void Add(long itemID, string text)
    {
        var notice = pool.TryDequeue(out var spare) ? spare : line.Create<CanvasGroup>(Object);
        var item = ResourceManager.Get().GetItemByID(itemID);
        notice.SetActive(true);
        notice.Opacity = 1;
        notice.Object.Box.Offset = Vector2.Zero;
        notice.Object.GetInChildren<Thumb>()!.SetFlag(Thumb.FlagType.NONE).RefreshItem(item);
        notice.Object.Find("txtName")!.Get<Label>()!.Text = text.G(item?.minGrade ?? 0) ?? "";

        foreach (var (index, older) in shown.Index())
            Slide(older, (shown.Count - index) * LineHeight);
        shown.Add(notice);
        notice.FadeTo(0, FadeSeconds).Delay(HoldSeconds).OnComplete(() => Retire(notice));
        if (shown.Count > MaxShown)
            Retire(shown[0]);
    }

    // The slide belongs to the box and the fade to the group, so that one can be stopped without the other.
    static void Slide(CanvasGroup notice, float height)
    {
        var box = notice.Object.Box;
        Tween.StopAll(box);
        Tween.To(box.Offset.Y, height, SlideSeconds, y => box.Offset = new Vector2(0, y)).On(box);
    }

    void Retire(CanvasGroup notice)
    {
        Tween.StopAll(notice);
        Tween.StopAll(notice.Object.Box);
        notice.SetActive(false);
        shown.Remove(notice);
        pool.Enqueue(notice);
    }
}
