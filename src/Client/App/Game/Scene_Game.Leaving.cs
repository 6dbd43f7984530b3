using static Orvane.Room.Mode;

namespace Orvane;

// The ways out: of a screen, of a room that holds the player, of the world and of the program.
public sealed partial class Scene_Game
{
    /// <summary>Whether the player is in a room that has to be left before going anywhere else.</summary>
    /// <param name="showUI">Also ask whether to leave it.</param>
    public bool CheckCurrentInstantRoom(bool showUI)
    {
        if (Room.Get() is not { } room)
            return false;
        if (showUI)
            AskToLeaveRoom(room);
        // A wedding holds its guests too, or the screen that asked would open over the question.
        return room.IsInstantMode || room.IsArenaMode || room.IsBattleMode
            || (room.mode == TRADITIONAL_WEDDING && !IsBeingMarried(room.troom.wedding_info));
    }

    /// <summary>The map button.</summary>
    public void JoinChannels()
    {
        if (MyPlayer.Get()?.gs_mainTutorialCompleted != true)
            Shell.ShowRefusal("Main_Tutorial_Block_Map".L());
        else if (!CheckCurrentInstantRoom(true))
            Popup_WorldMap.ShowDetail();
    }

    public void AskToLeaveWorld()
    {
        Shell.PlayClick();
        Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, "Alert_OK_GotoLoginScene".L(), MyGameManager.GotoLoginScene)
            .SetDeed("UI_Leave").AsWarning();
    }

    /// <summary>Closes the innermost thing that is open; with nothing left, it is the room or the world.</summary>
    protected override void OnBack()
    {
        if (SkipTutorialOnBack() || Shell.IsBlockEscape() || panel_ToolTip.CloseOnBack() || Result.SkipOnBack())
            return;
        var inTheWay = Shell.ScreenInTheWay;
        // What others ask at the side may come at any time, and the key is still meant for what the player has open or aims at.
        bool isHudFree = Shell.popups.All(static open => open.LetsPointerThrough || open.Aside != null);
        if (isHudFree ? CloseHudPanel() : inTheWay!.Is(PopupKind.LeavesControl) && GiveUpAiming())
            return;
        if (inTheWay == null && FindPanel<Panel_InviteInfiniteArena>()?.RefuseOnBack() == true)
            return;
        if (Shell.IsPopupOpening())
            Shell.CancelPopup();
        else if (FindPanel<CutSceneSkip>()?.SkipOnBack() != true && !AskToLeaveRoom(Room.Get()))
            AskToLeaveWorld();
    }

    /// <returns>Whether the room is one that is left by a question.</returns>
    static bool AskToLeaveRoom(Room? room)
    {
        if (room == null || ExitPromptOf(room) is not var (question, leave))
            return false;
        Shell.ShowQuestionOnTop(question, leave).SetDeed("UI_Leave").AsWarning();
        return true;
    }

    static (string Question, Action Leave)? ExitPromptOf(Room room) => room.mode switch
    {
        QUEST_FIELD => ((room.state == Room.State.WILL_ENDED ? "Alert_Field_Out" : "Alert_AbandonQuestField").L(), LeaveInstance),
        PARTY_RAID => ("Alert_AbandonDungeon".L(), LeavePartyRaid),
        DAILY_DUNGEON or CLAN_RAID or ABYSS_TOWER => ("Alert_AbandonDungeon".L(), LeaveInstance),
        ARENA_RANK_1VS1 => (AskToForfeit(ArenaSubType.ONE_VS_ONE), LeaveInstance),
        ARENA_RANK_3VS3 => (AskToForfeit(ArenaSubType.THREE_VS_THREE), LeaveInstance),
        ARENA_FRIENDSHIP_1VS1 or ARENA_FRIENDSHIP_3VS3 => ("Alert_AbandonPVP".L(), LeaveInstance),
        ZODIAC_BATTLE => ("Alert_AbandonZodiacBattle".L(), LeaveZodiacBattle),
        CASTLE_BATTLE => ("Alert_AbandonCastleBattle".L(), () => LeaveCastleBattle(room)),
        TRADITIONAL_WEDDING when !IsBeingMarried(room.troom.wedding_info) => ("Alert_Exit_Wedding".L(), LeaveInstance),
        _ => null,
    };

    static bool IsBeingMarried(TRoomWeddingInfo? wedding) =>
        MyPlayer.Get()?.gs_tplayer?.id is { } id && (id == wedding?.groom_id || id == wedding?.bride_id);

    static string AskToForfeit(ArenaSubType size)
    {
        var player = MyPlayer.Get();
        return "Alert_AbandonPVP_Rank_F".L(player?.GetTPlayerRating(player.GetCurrentSeasonID(), size)?.daily_escapes ?? 0);
    }

    static void LeaveInstance() => MyPlayer.Get()?.LeaveInstance();

    static void LeavePartyRaid()
    {
        LeaveInstance();
        PlatformManager.Get().ShowPlacement("failraid", "_1", "_2");
    }

    internal static void LeaveZodiacBattle() => Shell.Ask(new LeaveZodiacBattle(), static left => Shell.LogoutAndChangeServer(left.host));

    static void LeaveCastleBattle(Room room)
    {
        WorldClient.Get().SendPacket(new RequestJoinRoom { tag = nameof(ResourceTag.LAST_FIELD) });
        Shell.HideAllPopups();
        if (room.isPlaying || room.state <= Room.State.FINAL_READY)
            Panel_Menu_Buttons.Get()?.SetBtnCastleBattle(true);
    }
}
