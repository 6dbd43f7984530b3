namespace Orvane;

/// <summary>The player's place in the queue for a battle room, and how long it has been.</summary>
public sealed class Panel_WaitZodiacBattle : SideBase
{
    readonly Label txt_WaitNumber = null!;
    readonly ClockLabel txt_Timer = null!;
    double _startedAt;

    /// <summary>The seconds of waiting after which the place is asked for again.</summary>
    int totalSecond;

    static int Period => Math.Max(1, GameData.ZODIACBATTLE?.ZODIAC_BATTLE_ROOM_WAIT_NUMBER_TIME ?? 1);

    double Waited => GameTime.Get().NowSeconds - _startedAt;

    /// <param name="startedAt">In server seconds.</param>
    public void Show(int waitNumber, double startedAt)
    {
        _startedAt = startedAt;
        totalSecond = Period;
        SetWaitNumber(waitNumber);
        txt_Timer.CountUp(startedAt, GameTimeUtility.ToString3);
        SetActive(true);
    }

    public void SetWaitNumber(int waitNumber) => txt_WaitNumber.Text = "Popup_WaitZodiacBattle_WaitNumber".L(waitNumber);

    public void OnCancel() => MyPlayer.Get()?.zodiacBattle.CancelRoomWait();

    public void Hide() => SetActive(false);

    protected override void OnFrame()
    {
        if (Waited <= totalSecond)
            return;
        totalSecond += Period;
        MyPlayer.Get()?.zodiacBattle.GetZodiacBattleRoomWaitNumber();
    }

    /// <summary>Entering a house keeps the place in the queue, so the panel shows there too.</summary>
    [OnEvent(GameEventType.FIELD_JOINED)]
    void Handle_Field_Joined() => SetActive(MyPlayer.Get()?.IsWaitZodiacBattle() == true);
}
