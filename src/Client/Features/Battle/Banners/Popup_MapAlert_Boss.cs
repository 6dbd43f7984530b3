namespace Orvane;

/// <summary>Announces a boss.</summary>
public sealed class Popup_MapAlert_Boss : UIPopup
{
    const float FadeSeconds = 0.1f;

    readonly CanvasGroup objAbyssTowerStart = null!;
    float viewTime = 1;

    public override PopupKind Kind => PopupKind.Notice;

    public static void Show(Room? room, float seconds) => Shell.ShowPopup<Popup_MapAlert_Boss>().Initialize(room, seconds);

    public void Initialize(Room? room, float time)
    {
        viewTime = time;
        Timer();
        if (room?.troom.mode == Room.Mode.ABYSS_TOWER)
            Popup_MapAlert_Start.PlayOverScreens("Abyss_Boss");
    }

    public void HideAnimated() => objAbyssTowerStart.FadeTo(0, FadeSeconds).OnComplete(Hide);

    void Timer()
    {
        viewTime--;
        if (viewTime > 0)
            After(1, Timer);
        else
            HideAnimated();
    }
}
