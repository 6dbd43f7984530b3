/*
 * Asks the server for the arena's screen and reacts to its messages about challenges. An
 * invitation opens its panel in the side menu; the two closing messages show a refusal if their
 * status is not a success, and then close panels through HideWaiting. What is closed depends on
 * the arena type and on which of the two messages came.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane;

// Challenges to the arena, and the way to its keeper's screen.
public sealed partial class Scene_Game
{
    /// <summary>Asks for the keeper, who then opens the arena's screen.</summary>
    /// <param name="callback">Runs once the server has agreed.</param>
    public void ShowArenaPopup(Action? callback = null)
    {
        // Without a room the request is dropped silently; on a map that is not a safety area the
        // player is told why.
        if (Room.Get() is not { } room)
            return;
        if (!Constants.IsSafetyArea(room.troom.mapID))
        {
            Shell.ShowCenterLabel(CANNOT_START_MUST_IN_PLAZA);
            return;
        }
        Shell.Ask(new RequestArenaFeature(), _ => callback?.Invoke());
    }

    [OnPacket]
    static void ShowInvitation(InviteArena invitation) =>
        Panel_SideMenu.GetStagePanel<Panel_InviteInfiniteArena>()?.Initialize(invitation);

    [OnPacket]
    static void EndInvitation(CancelInviteArena notice)
    {
        // A name is given when a certain player was not ready, and the refusal then includes it.
        // On success no message is shown, but the panels still close.
        if (!IsSuccess(notice.status) && notice.not_ready_player_name != "")
            Shell.ShowRefusal(StatusCode.L(notice.status, notice.not_ready_player_name));
        else if (!IsSuccess(notice.status))
            Shell.ShowRefusal(notice.status);
        HideWaiting((ArenaType)notice.arena_type, withInvitation: true);
    }

    [OnPacket]
    static void EndWaiting(CloseInviteArena notice)
    {
        if (!IsSuccess(notice.status))
            Shell.ShowRefusal(notice.status);
        HideWaiting((ArenaType)notice.arena_type, withInvitation: false);
    }

    /// <summary>
    /// A ranked match closes only its own waiting panel, whatever the flag says. A friendly or
    /// field match closes the request panel, and the invitation panel too if the flag is set.
    /// </summary>
    static void HideWaiting(ArenaType type, bool withInvitation)
    {
        if (type == ArenaType.RANK)
            Panel_SideMenu.SetActive<Panel_WaitInfiniteArenaRank>(false);
        else if (type is ArenaType.FRIENDLY or ArenaType.FIELD_ARENA)
            Panel_SideMenu.SetActive<Panel_RequestInfiniteArena>(false);
        if (type != ArenaType.RANK && withInvitation)
            Panel_SideMenu.SetActive<Panel_InviteInfiniteArena>(false);
    }
}
