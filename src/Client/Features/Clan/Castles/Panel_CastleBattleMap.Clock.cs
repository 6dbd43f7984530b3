namespace Orvane;

// Above the map, the time that the current phase of the sieges has left.
public sealed partial class Panel_CastleBattleMap
{
    readonly SceneObject objNoti = null!;
    readonly Label txt_notice = null!, txt_RemainTime = null!;
    TCastleBattleState? period;
    long drawnSecond;

    protected override void OnFrame()
    {
        double now = GameTime.Get().NowSeconds;
        if ((long)now == drawnSecond)
            return;
        drawnSecond = (long)now;
        if (period == null || now > period.until_at)
            ShowPeriod(MyPlayer.Get()?.castleBattle.GetNowCastleBattleState());
        if (period != null)
            txt_RemainTime.Text = TimeSpan.FromSeconds((long)(period.until_at - now)).ToString13();
    }

    void ShowPeriod(TCastleBattleState? current)
    {
        period = current;
        objNoti.SetActive(current != null);
        txt_notice.Text = current == null ? "" : $"CastleBattle_State_Until_{ValueGrammar.Print(current.state)}".L();
    }

    /// <summary>The phase that is counted down may have ended early.</summary>
    [OnEvent(GameEventType.CASTLE_BATTLE_SCHEDULE_UPDATED)]
    void FollowSchedule()
    {
        period = null;
        drawnSecond = 0;
    }
}
