namespace Orvane;

/// <summary>
/// The board of a zodiac battle: the heads on each side, the time, and how far the guardian has walked between the two goals.
/// </summary>
public sealed class Panel_ZodiacBattleBoard : SideBase
{
    const string goal_Red = "GOAL_RED", goal_Blue = "GOAL_BLUE";

    /// <summary>The last seconds, in which the time is red and each minute is called out.</summary>
    const int notifyRemainMinute = 300;

    const int LastCall = 30;
    const string Friend = "link", Foe = "bad";

    readonly Label txt_LeftTeamCount = null!, txt_RightTeamCount = null!, txt_Title = null!, txt_Time = null!;
    readonly Image icon_nation1 = null!, icon_nation2 = null!, icon_guardian = null!, bg_Move = null!, img_Move = null!;
    bool isLastMessage;
    long drawnSecond;

    /// <summary>The unit that is followed; 0 while none is known. Units are pooled, so it is looked up each time.</summary>
    long targetID;

    Vector2 bluePosition, redPosition;

    static GameTime Clock => GameTime.Get();

    bool IsRedOnTheLeft => redPosition.X > bluePosition.X;

    /// <summary>Clears the screen for the battle that the player has been let into.</summary>
    public static void OpenForBattle()
    {
        Shell.HideAllPopups();
        Panel_SideMenu.Get()?.AllSideMenuClose();
        Panel_SideMenu.GetStagePanel<Panel_ZodiacBattleBoard>()?.Show();
    }

    public void Show()
    {
        isLastMessage = false;
        SetActive(true);
        Refresh();
        Timer();
    }

    public void Hide()
    {
        targetID = 0;
        SetActive(false);
    }

    public void Refresh()
    {
        var icon = GlobalData.Get().spriteZodiacIcons.GetSafe(PlayerZodiacBattleManager.zodiacID - 1);
        icon_guardian.Sprite = icon;
        icon_guardian.SetActive(icon != null);
        SetTeamCount();
    }

    public void SetTeamCount()
    {
        if (Room.Get() is not { troom.players: var players })
        {
            Hide();
            return;
        }
        int reds = players.Count(static player => player.game?.team_tag == Constants.TeamTag.RED);
        int others = players.Count - reds;
        txt_LeftTeamCount.Text = $"{(IsRedOnTheLeft ? reds : others)}";
        txt_RightTeamCount.Text = $"{(IsRedOnTheLeft ? others : reds)}";
    }

    /// <summary>Finds the guardian, asleep or awake, and the goals. Red starts on the side that its goal is not on.</summary>
    public void SetTarget()
    {
        if (Scene_Game.Get() is not { } scene
            || ResourceManager.Get().GetZodiacBattleByZodiacID(PlayerZodiacBattleManager.zodiacID) is not { } battle)
            return;
        targetID = (Find(battle.statueUnitID) ?? Find(battle.moveUnitID))?.gs_id ?? 0;
        bluePosition = scene.terrain.GetObjectPosition(goal_Blue) ?? default;
        redPosition = scene.terrain.GetObjectPosition(goal_Red) ?? default;

        int left = IsRedOnTheLeft ? Constants.Nation.ARDENVALE : Constants.Nation.BRACKMOOR;
        int right = Constants.Nation.ARDENVALE + Constants.Nation.BRACKMOOR - left;
        icon_nation1.Sprite = GlobalData.Get().GetNationIcon(left - 1);
        icon_nation2.Sprite = GlobalData.Get().GetNationIcon(right - 1);
        bool isOursLeft = MyPlayer.Get()?.gs_tplayer?.@public?.hometownID == left;
        img_Move.Ink = isOursLeft ? Friend : Foe;
        bg_Move.Ink = isOursLeft ? Foe : Friend;
        SetTeamCount();

        MovableUnit? Find(long kind) => scene.unitList.Find(unit => unit.gs_tunit?.dataID == kind);
    }

    /// <summary>Once a second.</summary>
    public void Timer()
    {
        drawnSecond = (long)Clock.NowSeconds;
        var (start, end) = PlayerZodiacBattleManager.GetBattleTime();
        bool hasBegun = Clock.NowGZT.ToHms() >= start;
        txt_Title.Text = (hasBegun ? "Panel_ZodiacBattleBoard_Title_1" : "Panel_ZodiacBattleBoard_Title_2").L();
        if (start < 0)
            txt_Time.Text = "";
        else
            SetTextTime(hasBegun ? end : start, hasBegun);

        if (Scene_Game.Get()?.GetUnitByID(targetID) is { } guardian)
            SetDistanceUI(guardian.gs_position.X);
        else
            SetTarget();
    }

    protected override void OnFrame()
    {
        if ((long)Clock.NowSeconds != drawnSecond)
            Timer();
    }

    void SetTextTime(int hms, bool hasBegun)
    {
        int left = Math.Max(0, (int)(GameTimeUtility.ToDateTimeByGZT(hms) - Clock.NowGZT).TotalSeconds);
        bool isEnding = hasBegun && left <= notifyRemainMinute;
        txt_Time.Text = TimeSpan.FromSeconds(left).ToString3();
        txt_Time.Ink = isEnding ? Foe : "text";
        if (!isEnding)
            return;
        if (left >= 60 && left % 60 == 0)
        {
            Shell.ShowCenterLabel("ZodiacBattleEnd_Minute_F".L(left / 60));
        }
        else if (left <= LastCall && !isLastMessage)
        {
            isLastMessage = true;
            Shell.ShowCenterLabel("ZodiacBattleEnd_Second_F".L(left));
        }
    }

    void SetDistanceUI(float guardianX)
    {
        float way = Math.Abs(bluePosition.X - redPosition.X);
        float share = way > 0 ? Math.Clamp((guardianX - Math.Min(bluePosition.X, redPosition.X)) / way, 0, 1) : 0;
        img_Move.FillAmount = share;
        icon_guardian.Rect.AnchoredPosition = icon_guardian.Rect.AnchoredPosition with { X = img_Move.Rect.Width * share };
    }

    /// <summary>Hides the board after the battle, and shows it if the player was let in while the scene was loading.</summary>
    [OnEvent(GameEventType.MY_ROOM_UPDATED)]
    void Handle_Refresh()
    {
        if (!Object.ActiveSelf)
            return;
        if (Room.Get()?.mode == Room.Mode.ZODIAC_BATTLE)
            Refresh();
        else
            Hide();
    }
}
