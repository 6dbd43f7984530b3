/*
 * Turns server messages into what the player sees and hears. Each [OnPacket] method takes one kind
 * of message and passes it to a panel, a popup or the shell; ShowEventText is called directly
 * instead. Apart from that stack, nothing is kept between messages.
 */
namespace Orvane;

// The server's small messages: lines, sounds, and the results of dungeons.
public sealed partial class Scene_Game
{
    readonly EventTextStack eventTexts = null!;

    /// <summary>Adds a notice to the scene's own stack, which unlike the HUD's list keeps none waiting.</summary>
    public void ShowEventText(int itemID, string text) => eventTexts.Add(itemID, text);

    [OnPacket]
    static void ShowLabel(SendCenterLabel label) => Shell.ShowCenterLabel(label.text, label.color.ToColor());

    [OnPacket]
    static void OfferKicks(ShowKickableBadMember notice) => Panel_Party.Get()?.ShowKickButtons(notice.bad_member_ids);

    [OnPacket]
    static void LogBattleInfo(SendPlayerBattleInfo info) =>
        Panel_BattleInfo.Get()?.AddBattleInfo(Panel_BattleInfo.InfoType.NORMAL, info.text);

    [OnPacket]
    static void AnnounceItem(ShowEventText notice)
    {
        // A notice without an item, or with one that has no data, is dropped.
        if (notice.item is not { } item || item.GetData() is not { } data)
            return;
        string amount = NotationRule.ItemCountNotation(data.id, item.count);
        // Gold is told by its amount alone, other items by name and amount.
        string gain = data.id == ItemIDs.GOLD ? amount : $"{ItemRule.GetNameByCanTrade(item).G(data.minGrade)} {amount}";
        Panel_EventText.Get()?.Add(data.id, "Center_GotItem".L(gain), amount);
    }

    [OnPacket]
    void FollowAudioCue(PlayAudio cue)
    {
        // One test covers all three numbers, as a NaN or an infinity in any of them makes the sum
        // non-finite.
        if (!float.IsFinite(cue.delay + cue.fade_in + cue.fade_out))
            return;

        var action = AudioActionExtension.Of(cue.action);
        // An unknown id gives null, which matches neither category below, so nothing plays.
        // Stopping needs no sound and is therefore tested first.
        var sound = ResourceManager.Get().GetSounds().FirstOrDefault(known => known.id == cue.audio_id);
        // StopMusic is given no delay of its own, so a routine waits first; the other two calls
        // pass the delay on.
        if (action == AudioAction.STOP)
            StartRoutine(CoroutineManager.CoWaitForSeconds(
                () => Shell.StopMusic(cue.fade_out, clearLastMusicAudioID: true), cue.delay));
        else if (action == AudioAction.PLAY && sound?.category == AudioController.Music)
            Shell.PlayMusic(sound.name, cue.delay, cue.fade_out, cue.fade_in);
        else if (action == AudioAction.PLAY && sound?.category == AudioController.Effects)
            Shell.PlaySE(sound.name, volume: 1, cue.delay);
    }

    [OnPacket]
    static void ShowDungeonResult(DungeonResult result)
    {
        if (!result.is_success)
            StopAuto();
        Shell.HideAllPopups();
        // In other modes show stays null and the popups are merely hidden. A match proves that
        // there is a room, which the Get()! below relies on.
        Action<long, DungeonResult>? show = Room.Get()?.mode switch
        {
            Room.Mode.PARTY_RAID => Popup_RaidResult.Show,
            Room.Mode.DAILY_DUNGEON => Popup_DailyDungeonResult.Show,
            Room.Mode.CLAN_RAID => Popup_RaidResult_Clan.Show,
            Room.Mode.ABYSS_TOWER => Popup_AbyssTowerResult.Show,
            _ => null,
        };
        show?.Invoke(Room.Get()!.troom.mapID, result);
    }

    [OnPacket]
    static void ShowOfflineResult(ShowResultOfflineBattle result)
    {
        if (StatusCode.IsSuccess(result.status))
            Popup_OfflineBattleResult.Show(result);
        else
            Shell.HandleCommonStatus(result.status);
    }
}
