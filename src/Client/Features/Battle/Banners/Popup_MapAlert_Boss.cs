namespace Orvane;

/// <summary>Announces a boss.</summary>
public sealed class Popup_MapAlert_Boss : UIPopup
{
    const float FadeSeconds = 0.1f;

    readonly CanvasGroup objAbyssTowerStart = null!;

    public override PopupKind Kind => PopupKind.Notice;

    public static void Show(Room? room, float seconds) => Shell.ShowPopup<Popup_MapAlert_Boss>().Initialize(room, seconds);

    /// <param name="time">In seconds, of which the first counts at once.</param>
    public void Initialize(Room? room, float time)
    {
        After(Math.Max(time - 1, 0), HideAnimated);
        if (room?.troom.mode == Room.Mode.ABYSS_TOWER)
            Popup_MapAlert_Start.PlayOverScreens("Abyss_Boss");
    }

    /// <param name="top">In points from the window's upper edge.</param>
    /// <returns>Its lower edge.</returns>
    public float StandAt(float top)
    {
        var box = objAbyssTowerStart.Object.Box;
        box.Margin = box.Margin with { Top = top };
        return top + objAbyssTowerStart.Rect.Height;
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        Stage.Local<TopStack>();
    }

    public void HideAnimated() => objAbyssTowerStart.FadeTo(0, FadeSeconds).OnComplete(Hide);
}
