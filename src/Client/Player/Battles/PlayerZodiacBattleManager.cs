namespace Orvane;

/// <summary>The zodiac battles between the two nations: how they stand, who leads in them, and whether the player may enter.</summary>
public sealed partial class PlayerZodiacBattleManager(MyPlayer myPlayer) : PlayerManager(myPlayer)
{
    public enum BattleState { OPEING, STAND_BY, PLAYING, CLOSING, DAILY_FINISH }

    /// <summary>The range that the picture of a guardian's area has at its own size.</summary>
    public const float defaultDetectableRange = 68;

    /// <summary>Publishes every change.</summary>
    public static BattleState battleState
    {
        get => Stage.Local<Standing>().State;
        set
        {
            if (battleState == value)
                return;
            Stage.Local<Standing>().State = value;
            Shell.DispatchEvent(GameEventType.ZODIAC_BATTLE_STATUS_UPDATE);
        }
    }

    /// <summary>Whose battle it is, or the next will be; 0 until the server has said it.</summary>
    public static int zodiacID
    {
        get => Stage.Local<Standing>().ZodiacID;
        set => Stage.Local<Standing>().ZodiacID = value;
    }

    /// <summary>The day's round, from 1; 0 for none.</summary>
    public static int zodiacBattleRound
    {
        get => Stage.Local<Standing>().Round;
        set => Stage.Local<Standing>().Round = value;
    }

    public long ardenvaleLeaderID { get; private set; }

    public long brackmoorLeaderID { get; private set; }

    public static bool IsBattle(BattleState state) => state is BattleState.STAND_BY or BattleState.PLAYING;

    /// <summary>Asks the server how the battle stands. Nothing is called back while the feature is closed.</summary>
    public void GetZodiacBattleState(Action<GetZodiacBattleState.Result>? callback)
    {
        if (!Shell.IsOpen(RestrictionType.ZODIAC_BATTLE))
            return;
        Ask(new GetZodiacBattleState(), reply =>
        {
            zodiacID = reply.zodiac;
            zodiacBattleRound = reply.round;
            battleState = (BattleState)reply.state;
            callback?.Invoke(reply);
        }, AskOptions.Background);
    }

    /// <summary>Opens the list of the battle's rooms for who may enter them.</summary>
    public void GetZodiacBattleInfo()
    {
        if (!Shell.IsOpen(RestrictionType.ZODIAC_BATTLE) || !IsZodiacBattleEntry())
            return;
        Ask(new GetZodiacBattleInfo(), reply =>
        {
            battleState = (BattleState)reply.state;
            Shell.ShowPopup<Popup_ZodiacBattle>().Initialize(reply.battle_infos);
        });
    }

    /// <summary>Whether the player may enter a battle now. A refusal is shown.</summary>
    public bool IsZodiacBattleEntry()
    {
        if (Room.Get()?.mode == Room.Mode.ZODIAC_BATTLE)
            return true;
        if (Panel_Tutorials.IsRunning)
        {
            Shell.ShowAlert(Popup_Alert.Type.OK, "CanNotEntry_DoingTutorial".L());
            return false;
        }
        if (Owner.IsWaitMatching())
        {
            Shell.ShowRefusal("Alert_CanNotEntry_IsPartyMatching".L());
            return false;
        }
        int lowest = GameData.ZODIACBATTLE?.ZODIAC_BATTLE_LEVEL_LIMIT ?? 0;
        if (Owner.GetPlayerLevel() < lowest)
        {
            Shell.ShowCenterLabel(StatusCode.L(StatusCode.CANNOT_JOIN_ZODIACBATTLE_LEVEL_LIMIT, lowest));
            return false;
        }
        if (Constants.IsSafetyArea(Room.Get()?.troom.mapID ?? 0))
            return true;
        Shell.ShowCenterLabel("CanNotEntry_ZodiacBattle_NotTown".L());
        return false;
    }

    /// <param name="nation">1 or 2; there are no others.</param>
    public void SetLeaderID(int nation, long leaderID)
    {
        if (nation == Constants.Nation.ARDENVALE)
            ardenvaleLeaderID = leaderID;
        else if (nation == Constants.Nation.BRACKMOOR)
            brackmoorLeaderID = leaderID;
    }

    public bool CheckLeader(int nation, long leaderID) =>
        (nation == Constants.Nation.ARDENVALE && leaderID == ardenvaleLeaderID)
        || (nation == Constants.Nation.BRACKMOOR && leaderID == brackmoorLeaderID);

    /// <summary>What the guardian of a battle is doing.</summary>
    public static class CaptureState
    {
        public const int NONE = 0, BEGIN = 1, STOP = 2, STOP_GAUGE = 3, SIT = 4, MOVE = 5, END = 6;
    }

    /// <summary>The battle as the server last described it. It outlives a login.</summary>
    sealed class Standing
    {
        public BattleState State { get; set; }

        public int ZodiacID { get; set; }

        public int Round { get; set; }
    }
}
