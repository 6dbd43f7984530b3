using static Orvane.Popup_Alert.TargetButton;

namespace Orvane;

// The queue for a battle room that is full.
public sealed partial class PlayerZodiacBattleManager
{
    /// <summary>Whether the player has a number in a room's queue.</summary>
    public bool gs_IsWaitRoom { get; set; }

    public long gs_WaitRoomID { get; set; }

    public long gs_WaitMapID { get; set; }

    int ServerID => Owner.gs_loginResult.server?.id ?? 0;

    public void IssuanceRoomWaitNumber(long roomID, long mapID) => Ask(
        new IssuanceZodiacBattleRoomWaitNumber { server_id = ServerID, room_id = roomID, map_id = mapID },
        options: AskOptions.NoOverlay, apply: reply =>
        {
            gs_IsWaitRoom = true;
            gs_WaitRoomID = roomID;
            gs_WaitMapID = mapID;
            Panel_SideMenu.GetStagePanel<Panel_WaitZodiacBattle>()?.Show(reply.wait_number, GameTime.Get().NowSeconds);
        });

    public void GetZodiacBattleRoomWaitNumber() => Ask(
        new GetZodiacBattleRoomWaitNumber { server_id = ServerID, room_id = gs_WaitRoomID, map_id = gs_WaitMapID },
        reply =>
        {
            if (!gs_IsWaitRoom)
                return;
            if (reply.status == StatusCode.SUCCESS_ZODIAC_BATTLE_ROOM_WAIT_END)
                OfferPlace();
            else if (StatusCode.IsSuccess(reply.status))
                Panel_SideMenu.GetStagePanel<Panel_WaitZodiacBattle>()?.SetWaitNumber(reply.wait_number);
            else
                EndWait(reply.status);
        }, AskOptions.NoOverlay | AskOptions.AnyStatus);

    public void CancelRoomWait() => Ask(
        new CancelZodiacBattleRoomWait { server_id = ServerID, room_id = gs_WaitRoomID, map_id = gs_WaitMapID },
        options: AskOptions.NoOverlay | AskOptions.Once, apply: _ => InitWait());

    public void InitWait()
    {
        gs_IsWaitRoom = false;
        gs_WaitRoomID = 0;
        gs_WaitMapID = 0;
        Panel_SideMenu.SetActive<Panel_WaitZodiacBattle>(false);

        // The round goes with the wait, but the battle does not.
        zodiacBattleRound = 0;
        GetZodiacBattleState(null);
    }

    /// <summary>Nobody is left in the queue of a battle that is over.</summary>
    void EndWait(int refusal)
    {
        Shell.HandleCommonStatus(refusal);
        if (refusal == StatusCode.NOT_EXIST_ROOM)
            InitWait();
    }

    /// <summary>Whoever does not answer in time, or in any way but with OK, gives the place back.</summary>
    void OfferPlace()
    {
        gs_IsWaitRoom = false;
        Panel_SideMenu.SetActive<Panel_WaitZodiacBattle>(false);
        Shell.ShowQuestionOnTop("Alert_Enrtry_ZodiacBattle".L(), TakePlace)
            .AsRequest()
            .SetDeed("UI_Entry")
            .SetButtonCallback(BtClose, CancelRoomWait)
            .SetButtonCallback(BtCancel, CancelRoomWait)
            .SetButtonCounter(BtCancel, GameData.ZODIACBATTLE?.ZODIAC_BATTLE_ROOM_WAIT_CANCEL_TIME ?? 0);
    }

    void TakePlace()
    {
        Owner.JoinRoomByRoomID(gs_WaitRoomID, gs_WaitMapID, Panel_ZodiacBattleBoard.OpenForBattle);
        gs_WaitRoomID = 0;
        gs_WaitMapID = 0;
    }
}
