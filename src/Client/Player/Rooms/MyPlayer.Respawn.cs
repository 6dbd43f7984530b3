using static Orvane.Constants;

namespace Orvane;

// Coming back from death, and from a place with no way out.
public sealed partial class MyPlayer
{
    ShowUnitDead? _unitDead;

    /// <summary>The earliest moment of the next escape to a safe position, in the server's milliseconds.</summary>
    public long gs_safePositionCoolTime { get; set; }

    public void SetShowUnitDead(ShowUnitDead death) => _unitDead = death;

    /// <summary>The choices after the last death; those that are usual in this room while the server has sent none.</summary>
    public ShowUnitDead GetShowUnitDead() => _unitDead ??= Shell.Room switch
    {
        null or { mode: Room.Mode.CASTLE_BATTLE or Room.Mode.CLAN_BATTLE or Room.Mode.ABYSS_TOWER } =>
            new() { type = DeadType.COMMON_DEAD },
        { mode: Room.Mode.PARTY_RAID or Room.Mode.DAILY_DUNGEON or Room.Mode.CLAN_RAID } =>
            new() { type = DeadType.DAILY_DUNGEON_DEAD },
        var room when room.IsArenaMode || room.ResMap?.ContainsTag(ResourceTag.PVP_ARENA_DEAD) == true =>
            new() { type = DeadType.ARENA_DEAD },
        _ => new() { type = DeadType.COMMON_DEAD, reviveCashPrice = GameData.PLAYER.RESPAWN_NOW_PRICE },
    };

    /// <param name="type">A <see cref="RespawnType"/>.</param>
    /// <param name="callback">Gets the status, if a reply comes.</param>
    public void SendRespawn(int type, Action<int>? callback, bool showStatusMessage) =>
        Ask(new Respawn { type = type }, reply =>
        {
            if (showStatusMessage)
                Shell.HandleCommonStatus(reply.status);
            callback?.Invoke(reply.status);
            StopNavigation();
        }, AskOptions.AnyStatus | AskOptions.OneAtATime);

    /// <summary>Goes back to the world out of a dungeon or a battle. The room that follows is the only answer shown.</summary>
    public void LeaveInstance() => SendRespawn(RespawnType.INSTANT_OUTING, callback: null, showStatusMessage: false);

    public bool IsSafePositionCoolTime() => GameTime.Get().IsAfterNowMilli(gs_safePositionCoolTime);

    public void ShowSafePositionCoolTimePopup()
    {
        var left = GameTime.Get().SpanFromNowMilliseconds(gs_safePositionCoolTime, noNegative: true);
        Shell.ShowCenterLabel(ValueGrammar.Print(StatusCode.SAFE_POSITION_COOLTIME).L(left.ToString11()));
    }

    static void StopNavigation() => NavigationManager.Get().StopAll(verbose: false);
}
