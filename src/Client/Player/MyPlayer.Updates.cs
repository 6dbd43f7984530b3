/*
 * Merges each record from the server into the model. UpdateTPlayer compares the new record with
 * the previous one, notes which parts were sent, fills the gaps from the previous record, and only
 * then refreshes bags, pets and whatever the Stale flags name. Note ties these steps together: it
 * collects sub-events in subTypes for the merged event and returns the flags. The packet handlers
 * at the end either go through UpdateTPlayer or change a single part in place.
 */
using static Orvane.GameEventType;

namespace Orvane;

// Applying the server's records. A part that is there replaces the old one whole; one that is left out is taken over.
public sealed partial class MyPlayer
{
    const int LastFunnelLevel = Constants.MAX_LEVEL;

    /// <summary>
    /// Holds the sub-events of one update: cleared at its start, filled on the way, handed over
    /// with the event.
    /// </summary>
    readonly List<GameEventType> subTypes = [];
    /// <summary>
    /// The last clan part received, kept even while gs_tClan is null, so that it can be put into a
    /// record once the clan is known.
    /// </summary>
    TPlayerClan? _tempTPlayerClan;

    /// <summary>What has to be worked out again after an update.</summary>
    [Flags]
    enum Stale { Nothing = 0, NewSkill = 1, NewExtraSkill = 2, Stats = 4 }

    /// <param name="fireEvent">
    /// Announces the change in the game scene, where the updates of a frame go out as one <see cref="MY_PLAYER_UPDATED"/>.
    /// </param>
    public void UpdateTPlayer(TPlayer? value, bool fireEvent)
    {
        if (value == null)
            return;
        var previous = gs_tplayer;
        gs_tplayer = value;
        subTypes.Clear();

        var stale = ComparePublic(previous?.@public, value.@public) | ComparePrivate(previous?.@private, value.@private);
        // Has to run before the missing parts are taken over, because a part that is not null
        // counts as sent. A record with currency alone notes only MY_PLAYER_CURRENCY_UPDATED;
        // after the take-over the old parts would be announced too.
        stale |= ApplyParts(value, isFirst: previous == null);
        // Remembered now, since after the take-over value.pets no longer tells whether pets were
        // sent.
        var newPets = value.pets;
        TakeOverMissingParts(previous, value);
        UpdateBag(ItemIDs.GAME_BAG, value.gameBag);
        UpdateBag(ItemIDs.CABINET_BAG, value.cabinetBag);
        UpdateBag(ItemIDs.AVATAR_BAG, value.avatarBag);

        // Each pet is announced at once, so the record has to be whole by now.
        if (newPets != null)
            SetPets(newPets);
        if (stale.HasFlag(Stale.Stats))
            RefreshCachedCalcStat();
        // Comes before the dispatch, so that a new skill is listed in the same event.
        if (stale.HasFlag(Stale.NewSkill))
            Note(CheckHasNewSkill(), MY_PLAYER_HAS_NEW_SKILLS);
        if (stale.HasFlag(Stale.NewExtraSkill))
            CheckHasNewExtraSkill();
        if (fireEvent)
            Scene_Game.Get()?.dispatchEventMergedManager.AddDispatchEvent(MY_PLAYER_UPDATED, value, null, subTypes);
        Offerwall.Instance.SetUserLevel(GetPlayerLevel());
    }

    /// <summary>Redraws everything that shows a part of the player's record.</summary>
    public void AnnounceAll() => Scene_Game.Get()?.dispatchEventMergedManager.AddDispatchEvent(MY_PLAYER_UPDATED, gs_tplayer, null,
    [
        MY_PLAYER_CURRENCY_UPDATED, MY_PLAYER_SKILL_UPDATED, MY_PLAYER_GAME_BAG_UPDATED, MY_PLAYER_CABINET_BAG_UPDATED,
        MY_PLAYER_AVATAR_BAG_UPDATED, MY_PLAYER_CLAN_UPDATED, MY_PLAYER_PETS_UPDATED, MY_PLAYER_CLOTHES_UPDATED,
        MY_PLAYER_STAT_UPDATED,
    ]);

    Stale ComparePublic(TPlayerPublic? old, TPlayerPublic? now)
    {
        // With no earlier part, as at login, or none in this update, there is nothing to compare,
        // so logging in at level 30 is no level-up.
        if (old == null || now == null)
            return Stale.Nothing;
        // Only a rise counts, and a jump from 10 to 12 is noted once. The job below is noted on
        // any change.
        var stale = Note(now.level > old.level, MY_PLAYER_LEVEL_UP, Stale.NewSkill | Stale.NewExtraSkill);
        Note(now.job != old.job, MY_PLAYER_JOB_UPDATED);
        return stale | Note(now.jobLevel > old.jobLevel, MY_PLAYER_JOB_LEVEL_UP, Stale.NewSkill);
    }

    Stale ComparePrivate(TPlayerPrivate? old, TPlayerPrivate? now)
    {
        if (old == null || now == null)
            return Stale.Nothing;
        Note(now.wait_matching != old.wait_matching, PARTY_MATCHING_UPDATED);
        if (now.main_tutorial_completed != old.main_tutorial_completed)
        {
            Panel_SideMenu.Get()?.SetWaitSkipMainTutorial(false);
            subTypes.Add(MAIN_TUTORIAL_END);
        }
        // Spent points count as well as gained ones.
        return now.skill_point != old.skill_point ? Stale.NewSkill : Stale.Nothing;
    }

    Stale ApplyParts(TPlayer value, bool isFirst)
    {
        // The sign comes first: a skill's state is made for it.
        if (value.@public is { zodiacSignID: var sign } && sign != gs_zodiacSignID)
        {
            gs_zodiacSignID = sign;
            gs_zodiacType = Zodiac.FromInteger(sign);
        }
        // Sent skills without a match in the model are skipped here, but stay in the record.
        value.skills?.skills.ForEach(skill => GetSkillByDataID(skill.data_id)?.UpdateTSkill(skill));
        _tempTPlayerClan = value.clan ?? _tempTPlayerClan;

        var stale = Note(value.currency != null, MY_PLAYER_CURRENCY_UPDATED, Stale.NewExtraSkill);
        Note(value.skills != null, MY_PLAYER_SKILL_UPDATED);
        Note(value.gameBag != null, MY_PLAYER_GAME_BAG_UPDATED);
        Note(value.cabinetBag != null, MY_PLAYER_CABINET_BAG_UPDATED);
        Note(value.avatarBag != null, MY_PLAYER_AVATAR_BAG_UPDATED);
        Note(value.clan != null, MY_PLAYER_CLAN_UPDATED);
        stale |= Note(value.pets != null, MY_PLAYER_PETS_UPDATED, Stale.Stats);
        stale |= Note(value.clothes != null, MY_PLAYER_CLOTHES_UPDATED, Stale.Stats);
        // The first record counts as a change of stats even if it has none, so values kept from
        // before are computed again.
        return stale | Note(value.stats != null || isFirst, MY_PLAYER_STAT_UPDATED, Stale.Stats);
    }

    /// <summary>
    /// Writes into the new record itself. Parts taken over are the same objects as before, not
    /// copies, and stay null if there was no earlier record.
    /// </summary>
    void TakeOverMissingParts(TPlayer? previous, TPlayer value)
    {
        // The clan part outlives a record only for as long as there is a clan.
        if (gs_tClan != null)
            value.clan ??= _tempTPlayerClan;
        value.@public ??= previous?.@public;
        value.@private ??= previous?.@private;
        value.levels ??= previous?.levels;
        value.currency ??= previous?.currency;
        value.skills ??= previous?.skills;
        value.gameBag ??= previous?.gameBag;
        value.cabinetBag ??= previous?.cabinetBag;
        value.avatarBag ??= previous?.avatarBag;
        value.pets ??= previous?.pets;
        value.bytes ??= previous?.bytes;
        value.clothes ??= previous?.clothes;
        value.quick_slot ??= previous?.quick_slot;
        value.stats ??= previous?.stats;
    }

    /// <summary>Lists the sub-event if it happened, and then gives back what it makes stale.</summary>
    Stale Note(bool happened, GameEventType subType, Stale consequence = Stale.Nothing)
    {
        if (happened)
            subTypes.Add(subType);
        return happened ? consequence : Stale.Nothing;
    }

    [OnPacket]
    void HandlePacket_PlayerUpdated(PlayerUpdated update)
    {
        // Read first, because the update replaces the record that the level comes from.
        int oldLevel = GetPlayerLevel();
        UpdateTPlayer(update.player, fireEvent: true);
        if (GetPlayerLevel() > oldLevel)
            ReportLevelUp(oldLevel, GetPlayerLevel());
        CheckAndShowGameBagFull();
    }

    [OnPacket]
    void HandlePacket_EXPUpdated(EXPUpdated update)
    {
        if (gs_tplayer == null)
            return;
        var own = gs_tplayer.@private ??= new();
        // Taken before the old amount is overwritten. From 900 to 1000 it is 100; it turns
        // negative when the new amount is lower.
        int gain = update.exp - own.exp;
        own.exp = update.exp;
        own.max_exp = update.max_exp;
        Publish(MY_EXP_UPDATED, gain, update.apply_penalty);
    }

    [OnPacket]
    void HandlePacket_UpdateTLevel(UpdateTLevel update)
    {
        // Without a record there is nothing to merge into, so the packet is dropped.
        if (gs_tplayer == null || update.tlevel is not { } level)
            return;
        (gs_tplayer.levels ??= new()).levels.ReplaceOrAdd(level, static entry => entry.key);
        Publish(MY_PLAYER_UPDATED);
    }

    static void ReportLevelUp(int oldLevel, int level)
    {
        // Looks only at the level reached: going from 14 to 16 sends no milestone for 15.
        string? milestone = level switch
        {
            15 => "06_LV_15_Complete",
            23 => "08_LV_23_Complete",
            44 => "09_LV_44_Complete",
            _ => null,
        };
        if (milestone != null)
            Platform.SendVKAdsTrackingEvent(milestone);
        // Testing the old level lets the step beyond the last funnel level send LV99E once; later
        // levels send nothing. Below that, level 7 is sent as LV07.
        if (oldLevel <= LastFunnelLevel)
            Platform.SendFunnel(level <= LastFunnelLevel ? $"LV{level:00}" : "LV99E");
        Platform.ShowPlacement($"LevelUp_{level}");
    }
}
