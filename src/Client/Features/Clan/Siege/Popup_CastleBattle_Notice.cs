namespace Orvane;

/// <summary>
/// A banner about a siege: that it is near, has begun or is over, that the crownstone is being taken, and how long those who have
/// it must hold it.
/// </summary>
public sealed class Popup_CastleBattle_Notice : UIPopup
{
    public enum NoticeType { NONE, BEGIN, BATTLE, END, DESTRUCTION, COUNTDOWN }

    const string Horn = "siege_horn";

    readonly Template siege_Notice_a = null!, siege_Notice_b = null!, siege_Notice_c = null!, siege_Notice_d = null!;
    NoticeType type;
    double timeAt;
    int drawnSeconds = -1;
    SceneObject? banner;
    Label? txt_time;

    /// <summary>The countdown is that of the siege which the player is in.</summary>
    public override PopupKind Kind =>
        type == NoticeType.COUNTDOWN ? PopupKind.Notice | PopupKind.ClosesElsewhere : PopupKind.Notice;

    /// <summary>The countdown keeps a place of its own.</summary>
    public bool IsInStack => banner != null && type != NoticeType.COUNTDOWN;

    static double Now => GameTime.Get().NowSeconds;

    /// <param name="timeAt">When what it tells of starts, or when the countdown did, in seconds of the server's clock.</param>
    public static void Show(NoticeType type, float showTime, double timeAt) =>
        Shell.ShowPopup<Popup_CastleBattle_Notice>().Initialize(type, showTime, timeAt);

    public void Initialize(NoticeType type, float showTime, double timeAt)
    {
        this.type = type;
        this.timeAt = timeAt;
        ShowTitle();
        After(showTime, Hide);
        Stage.Local<TopStack>();
    }

    /// <param name="top">In points from the window's upper edge.</param>
    /// <returns>Its lower edge.</returns>
    public float StandAt(float top)
    {
        banner!.Box.Margin = banner.Box.Margin with { Top = top };
        return top + banner.Rect.Height;
    }

    public void ShowTitle()
    {
        banner = CreateEffect();
        if (banner is not { } effect)
            return;
        if (type is NoticeType.BEGIN or NoticeType.BATTLE or NoticeType.END)
            Shell.PlaySE(Horn);
        if (type == NoticeType.BEGIN)
            effect.Get<Label>("Text_a")!.Text = "CastleBattle_Start_F".L((int)MathF.Ceiling((float)(timeAt - Now) / 60));
        else if (type is NoticeType.BATTLE or NoticeType.END)
            effect.Get<Label>("Text")!.Text = (type == NoticeType.BATTLE ? "CastleBattle_Start" : "CastleBattle_End").L();
        txt_time = type == NoticeType.COUNTDOWN ? effect.Get<Label>("Text_Time") : null;
        SetRemainTime();
    }

    public SceneObject? CreateEffect() => (type switch
    {
        NoticeType.BEGIN => siege_Notice_b,
        NoticeType.BATTLE or NoticeType.END => siege_Notice_a,
        NoticeType.DESTRUCTION => siege_Notice_c,
        NoticeType.COUNTDOWN => siege_Notice_d,
        _ => null,
    })?.Create(Object);

    public void SetRemainTime()
    {
        int seconds = (int)(GameData.CASTLEBATTLE.ATTACK_FINISH_TIME - (Now - timeAt));
        if (txt_time == null || seconds == drawnSeconds)
            return;
        drawnSeconds = seconds;
        txt_time.Text = ConvertTimeFormat(seconds);
    }

    public static string ConvertTimeFormat(int seconds) => TimeSpan.FromSeconds(Math.Max(0, seconds)).ToString3();

    [OnEvent(GameEventType.SHOW_POPUP)]
    void HideForNewer(UIPopup opened)
    {
        if (opened is Popup_CastleBattle_Notice newer && newer != this && newer.type == type)
            Hide();
    }

    protected override void OnFrame() => SetRemainTime();
}
