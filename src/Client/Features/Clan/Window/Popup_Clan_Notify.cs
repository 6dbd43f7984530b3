/*
 * Shows one popup in two modes: what a day's sign-in brings at a given clan level, or that
 * attendance has just been recorded. SeeReward and AttendanceComplete fill their own labels first
 * and then call Show, which fills the gift strip, stores the mode in state and calls Refresh.
 * Refresh reads nothing but state to switch the panels and the header.
 */
namespace Orvane;

/// <summary>Tells what signing in with the clan brings, or that the player has just done so.</summary>
public sealed class Popup_Clan_Notify : ClanPopup
{
    const int Reward = 2, Attended = 3;

    readonly SceneObject panelReward = null!, panelAttendanceComplete = null!;
    readonly Label txtHeader = null!, rewardRow1 = null!, attendanceCompleteRow1 = null!, attendanceCompleteRow3 = null!;
    readonly RewardStrip gifts = null!;
    int state;

    public void SeeReward(int clanLevel)
    {
        rewardRow1.Text = "Clan_Current_Level".L(clanLevel);
        Show(Reward, clanLevel);
    }

    public void AttendanceComplete(int totalAttendance)
    {
        var now = GameTime.Get().NowLocal;
        string half = (now.Hour < 12 ? "AM" : "PM").L();
        attendanceCompleteRow1.Text = "Attendance_Complete_Time".L(now.Year, now.Month, now.Day, half, now.Hour, now.Minute);
        // The second figure is the length of the current month, so in April the text gets the
        // total and 30.
        attendanceCompleteRow3.Text = "Attendance_Complete_Check".L(totalAttendance, DateTime.DaysInMonth(now.Year, now.Month));
        Show(Attended, Clan?.level ?? 0);
    }

    public void setState(int state) => this.state = state;

    public override void Refresh()
    {
        panelReward.SetActive(state == Reward);
        panelAttendanceComplete.SetActive(state == Attended);
        txtHeader.Text = (state == Reward ? "See_Reward_Header" : "Attendance_Complete_Header").L();
    }

    void Show(int mode, int clanLevel)
    {
        // A level without a benefit record gives an empty strip.
        gifts.Show(ResourceManager.Get().GetClanBenefit(clanLevel)?.daily ?? []);
        setState(mode);
        Refresh();
    }
}
