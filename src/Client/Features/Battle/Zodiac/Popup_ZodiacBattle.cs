/*
 * Lists the battle rooms by index with a count of wins per nation, and takes the player into the
 * selected one. Initialize stores the rooms and clears the selection, RefreshUI draws from that
 * stored state, and a press on a row goes through Select, which makes the move button usable.
 * OnBattleStart then asks the server about the chosen room before anything is joined. Its reply
 * leads to a change of server and a join, to an offer to queue, or to the common status handling.
 */
using static Orvane.PlayerZodiacBattleManager;

namespace Orvane;

/// <summary>The rooms of the zodiac battle that is on: how each stands, and the way into one.</summary>
public sealed class Popup_ZodiacBattle : UIPopup
{
    readonly Label txt_BattleTime = null!, txt_Situation = null!;
    readonly Label ardenvaleWinCnt = null!, brackmoorWinCnt = null!;
    readonly Button btn_Move = null!;
    readonly UITableView InfoTable = null!;
    List<TZodiacBattleInfo> battleInfoList = [];

    public TZodiacBattleInfo? gs_selectedBattleInfo { get; private set; }

    static bool IsInBattle => Room.Get()?.mode == Room.Mode.ZODIAC_BATTLE;

    public void Initialize(List<TZodiacBattleInfo> infos)
    {
        // Sorts into a list of its own, so the caller's list keeps its order. Select later looks a
        // room's row up in this same list.
        battleInfoList = [.. infos.OrderBy(static info => info.index)];
        gs_selectedBattleInfo = null;
        RefreshUI();
    }

    public void RefreshUI()
    {
        txt_BattleTime.Text = ToBattleTimeString();
        txt_Situation.Text = battleState switch
        {
            BattleState.PLAYING => "ZodiacBattle_State_F".L("ZodiacBattle_Playing".L()),
            BattleState.STAND_BY => "ZodiacBattle_State_F".L("ZodiacBattle_Waiting".L()),
            _ => "",
        };
        // The button is hidden for a player who is already in a zodiac battle room, and shown but
        // disabled until a room is selected.
        btn_Move.SetActive(!IsInBattle);
        btn_Move.Interactable = gs_selectedBattleInfo != null;
        ardenvaleWinCnt.Text = $"{WinsOf(Constants.Nation.ARDENVALE)}";
        brackmoorWinCnt.Text = $"{WinsOf(Constants.Nation.BRACKMOOR)}";
        InfoTable.Show(battleInfoList, Select);
    }

    public void OnBattleStart()
    {
        PlayClick();
        if (gs_selectedBattleInfo is not { } chosen || MyPlayer.Get() is not { } player)
            return;
        if (player.IsWaitZodiacBattle())
        {
            Shell.ShowFailure("Alert_ZodiacBattle_Wait_Join".L());
            return;
        }
        // Disabled while the request is under way, so that a second press does not send another.
        // Both the reply and onFailed must enable it again, or the popup would stay stuck.
        btn_Move.Interactable = false;
        var request = new PeekJoinableZodaicBattleRoom
        {
            room_id = chosen.room_id, map_id = chosen.map_id, server_id = chosen.server_id,
        };
        Ask(request, reply =>
        {
            btn_Move.Interactable = true;
            if (StatusCode.IsSuccess(reply.status))
                Shell.ChangeServerThen(reply.host, () => JoinRoom(chosen));
            else if (reply.status == StatusCode.ROOM_FULL)
                OfferQueue(chosen);
            else
                Shell.HandleCommonStatus(reply.status);
        }, AskOptions.AnyStatus, onFailed: () => btn_Move.Interactable = true);
    }

    static void JoinRoom(TZodiacBattleInfo room) => MyPlayer.Get()?.JoinZodiacBattleRoom(
        room.room_id, room.map_id, Panel_ZodiacBattleBoard.OpenForBattle,
        static () => Shell.ShowRefusal("ZodiacBattle_Room_Full".L()));

    static void OfferQueue(TZodiacBattleInfo room) => Shell.ShowQuestionOnTop(
        "Alert_ZodiacBattle_Queue".L(),
        () => MyPlayer.Get()?.zodiacBattle.IssuanceRoomWaitNumber(room.room_id, room.map_id)).SetDeed("UI_Wait");

    /// <summary>
    /// A room whose win_team matches neither nation, such as a draw, adds to neither count.
    /// </summary>
    int WinsOf(int nation) => battleInfoList.Count(room => room.win_team == nation);

    void Select(TZodiacBattleInfo room)
    {
        PlayClick();
        gs_selectedBattleInfo = room;
        InfoTable.Chosen = battleInfoList.IndexOf(room);
        btn_Move.Interactable = true;
    }
}
