namespace Orvane;

// The states of a room, and what the player sees when one begins.
public sealed partial class Room
{
    const float StartBannerDelay = 1.5f;
    const float StartBannerSeconds = 4;

    /// <summary>A state that the room is in already runs its reactions again.</summary>
    public void HandleStateChanged(int state)
    {
        this.state = state;
        if (state == State.FINAL_READY)
            AnnounceStart();
        else if (state == State.WILL_ENDED)
            AnnounceEnd();
    }

    [OnPacket]
    static void ShowArenaResult(ArenaResultOpen result)
    {
        if (!StatusCode.IsSuccess(result.status))
            return;
        Shell.HideAllPopups(forced: true);
        Popup_InfiniteArenaResult.Show(result);
    }

    // A room is made before the game scene and its unit are, and the server must be told of the reset all the same.
    static void ResetSkillCoolTimes()
    {
        if (MyPlayerUnit.Get() is { } unit)
            unit.ClearSkillCool();
        else
            WorldClient.Get().SendPacket(new ResetAllSkillCoolTime());
    }

    void AnnounceStart()
    {
        bool isTower = mode == Mode.ABYSS_TOWER;
        if (isTower || IsArenaMode)
            ResetSkillCoolTimes();
        else if (!IsBattleMode)
            return;
        // It begins whatever the player is reading.
        Shell.HideAllPopups();
        Scene_Game.Get()?.CloseHudWindows();
        float seconds = isTower ? GameData.MAP.START_UI_SHOW_SECOND_ABYSS_TOWER : StartBannerSeconds;
        Popup_MapAlert_Start.Show(mode, ResMap, timerStartedAt, StartBannerDelay, seconds);
    }

    void AnnounceEnd()
    {
        bool isClanBattle = Mode.IsClanBattleMode(mode);
        if (isClanBattle)
            Popup_ClanBattleResult.Show(troom);

        // Those who were enemies until now are none any more.
        if (isClanBattle || IsArenaMode || Mode.IsRaid(mode))
            Scene_Game.StopAuto();
    }

    /// <summary>How far a room has come.</summary>
    public abstract class State : RoomState;

    /// <summary>The phases of a raid.</summary>
    public static class SubState
    {
        public const int NORMAL = 0;
        public const int BOSS_FINAL = 1;
    }
}
