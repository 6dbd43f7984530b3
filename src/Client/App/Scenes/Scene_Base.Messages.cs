/*
 * Reacts to packets that a connection hands over when the scene pumps it in its late frame. Once
 * the scene has asked for the next one, they are queued instead, and the next scene replays them
 * in order. The handlers keep no state of their own; they pass each message on to the shell, the
 * chat connection or a popup.
 */
namespace Orvane;

// Messages of the server that mean the same in every scene: rooms, toasts and the player's death.
public abstract partial class Scene_Base
{
    [OnPacket(Packet.Type.RequestJoinRoomResult)]
    void FinishRoomRequest(DeserializedPacket packet)
    {
        HideLoading();
        // With an id of 0 the status is shown here; with one of 7, say, that is left to whoever
        // sent the request.
        bool isUnasked = packet.p.id < 1;
        if (isUnasked && packet.Get<RequestJoinRoom.Result>() is { } result && !StatusCode.IsSuccess(result.status))
            Shell.HandleCommonStatus(result.status);
    }

    // A room that was gathered during a change of scene may have outlived its connection.
    [OnPacket]
    void EnterRoom(JoinRoom joined)
    {
        if (WorldClient.Get().Connected)
            Shell.HandleJoinedRoom(joined);
    }

    [OnPacket]
    void PassToChat(MessageWorldInChat message) => ChatClient.Get().SendPacket(message);

    [OnPacket]
    void ShowServerToast(Toast toast)
    {
        // An item outranks the type: a STAT toast that carries one counts as NORMAL and ends in
        // the default branch.
        switch (toast.item == null ? toast.type : Constants.ToastType.NORMAL)
        {
            case Constants.ToastType.STAT:
                Shell.ShowStatToast(toast.option_id, toast.stat_total, toast.stat_amount, toast.stat_previous);
                break;
            case Constants.ToastType.NPC:
                Shell.ShowNpcToast(toast.npc_id, toast.text, toast.time);
                break;
            case Constants.ToastType.ACHIEVEMENT:
                Shell.ShowAchievementToast(toast.title, toast.text);
                break;
            case Constants.ToastType.BUFF_STAT:
                // Shows nothing; without this case it would reach the default branch and appear as
                // a toast.
                break;
            default:
                Shell.ShowToast(toast.text, Popup_Toast.IconOf(toast.item), toast.items);
                break;
        }
    }

    [OnPacket]
    void ShowOwnDeath(ShowUnitDead death)
    {
        Scene_Game.StopAuto();
        NavigationManager.Get().StopAll(verbose: false);
        if (MyPlayerUnit.Get() is { IsAutoMoving: true } unit)
            unit.Stop();
        Shell.MyPlayer?.SetShowUnitDead(death);

        var room = Shell.Room;
        // Tested first, so a castle battle keeps its own popup even on a map tagged
        // PVP_ARENA_DEAD.
        if (room?.mode == Room.Mode.CASTLE_BATTLE)
        {
            Popup_Dead_CastleBattle.Show(death);
        }
        else if (room != null && (Room.Mode.IsArena(room.mode) || room.ResMap?.ContainsTag(ResourceTag.PVP_ARENA_DEAD) == true))
        {
            Shell.PlaySE("sfx_ui_kill_enemyToMe");
            Panel_Arena.Get()?.ShowRespawnTimer(death.timer);
        }
        else
        {
            // Also taken when there is no room.
            Popup_Dead.Show(death);
        }
    }
}
