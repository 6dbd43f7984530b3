/*
 * Leads the talk from question to question. Reset asks the first one, and each choice runs a
 * method that asks the next through SayNext, sends a match request or opens another popup. The
 * friendly and ranked branches pass CheckEntry first, while tiers and seasons are fetched anew
 * through Refreshed. Branches that leave the talk end in Hide or OnCancel, and the others find
 * their way back through Reset.
 */
using System.Globalization;
using static Orvane.Wire.StatusCode;

namespace Orvane;

// What the keeper says, and where each choice leads.
public sealed partial class Popup_InfiniteArena
{
    const string LastSeenKey = "LastSeenNewSeasonID_";

    static int SeasonID => Me.GetCurrentSeasonID();

    /// <summary>
    /// An id below 1 means that no season is on, so callers must be ready for null.
    /// </summary>
    static ResourceArenaSeason? Season => SeasonID < 1 ? null : ResourceManager.Get().GetArenaSeason(SeasonID);

    /// <summary>
    /// The player's id is in the key, so players who share the preferences each have their own
    /// mark. The invariant culture keeps the key the same under any language setting.
    /// </summary>
    static string SeenKey => LastSeenKey + Me.gs_id.ToString(CultureInfo.InvariantCulture);

    /// <summary>Back to the first question.</summary>
    public void Reset()
    {
        header.btPrev.SetActive(false);
        if (Panel_Tutorials.IsRunning)
            Shell.DispatchEvent(GameEventType.SHOW_ARENA_POPUP_MAIN);
        // The same level goes into the button's text and into the check behind it, so the two
        // cannot disagree.
        int friendlyLevel = Panel_MainMenu.GetLevelUnlockContents(ContentIDs.FriendlyArena);
        int rankedLevel = Panel_MainMenu.GetLevelUnlockContents(ContentIDs.RankedArena);
        // The ranked note adds up both sizes; the cast to long keeps two large int amounts from
        // overflowing.
        Say("Arena_Popup_Npc_Say_Main".L(),
        [
            new("Arena_Popup_Main_Button0".L(), Explain),
            new("Arena_Popup_Main_Button1".L(friendlyLevel), () => OfferFriendly(friendlyLevel)),
            new("Arena_Popup_Main_Button2".L(rankedLevel), () => OfferRanked(rankedLevel),
                GoldNote((long)_maxGainGold1vs1 + _maxGainGold3vs3)),
            new("Arena_Popup_Main_Button3".L(), () => Refreshed(ShowArenaTierInfo)),
            new("Arena_Popup_Main_Button4".L(), () => Refreshed(ShowSeasonInfo), isNew: Me.HasPreviousArenaReward()),
        ]);
    }

    /// <summary>Challenges the player who has that name.</summary>
    public void RequestArenaFriendlyMatch(ArenaSubType arenaSubType, string targetPlayerName)
    {
        // The player's own name is turned down without a lookup. The id in the reply is compared
        // as well, so the player cannot be challenged through the result either.
        if (targetPlayerName == Me.gs_name)
        {
            Refuse("Center_NotFoundSelf");
            return;
        }
        PlayerLookup.Find(this, targetPlayerName, found =>
        {
            if (found is not { player_id: > 0 } || found.player_id == Me.gs_id)
            {
                Refuse("Center_NotFoundPlayer");
                return;
            }
            Me.arena.RequestArena(ArenaType.FRIENDLY, arenaSubType, found.player_id, found.player_name, isRetry: false, null);
            Hide();
        }, options: AskOptions.AnyStatus);

        // The question stays open with an empty, focused input, so another name can be typed
        // straight away.
        void Refuse(string key)
        {
            Shell.ShowCenterLabel(key.L());
            input.Text = "";
            input.TakeFocus();
        }
    }

    public void RequestArenaRankMatch(ArenaSubType arenaSubType)
    {
        int limit = GameData.ARENA!.RANK_MATCHING_LIMIT_ESCAPE_COUNT;
        // With a limit of 3, the third escape of the day bars the player. Without a rating for
        // this season the comparison with null is false, and the request goes through.
        if (Me.GetTPlayerRating(SeasonID, arenaSubType)?.daily_escapes >= limit)
        {
            Shell.ShowCenterLabel(StatusCode.L(ARENA_ESCAPE_COUNT, limit));
            Reset();
            return;
        }
        Me.arena.RequestArena(ArenaType.RANK, arenaSubType, null, isRetry: false, null);
        Hide();
    }

    public void ShowArenaTierInfo()
    {
        if (SeasonID < 1)
        {
            Shell.ShowCenterLabel("Popup_InfiniteArena_NotStartSeason".L());
            Reset();
            return;
        }
        Shell.ShowPopup<Popup_InfiniteArenaTierInfo>().Initialize(
            SeasonID, TierOf(ArenaSubType.ONE_VS_ONE), TierOf(ArenaSubType.THREE_VS_THREE));
        Hide();

        // A size without a rating this season counts as tier 0.
        static int TierOf(ArenaSubType size) => Me.GetTPlayerRating(SeasonID, size)?.tier ?? 0;
    }

    /// <summary>Shows the news of a season that has just begun, or else this season's rewards.</summary>
    public void ShowSeasonInfo()
    {
        if (Season is not { } season)
        {
            Reset();
            return;
        }
        // If 4 was seen last and season 5 is on, the news opens and 5 is stored. From then on the
        // rewards open instead, unless a reward from the previous season is still there, which
        // brings the news up again.
        if (GetLastSeenNewSeasonID() < SeasonID || Me.HasPreviousArenaReward())
        {
            Shell.ShowPopup<Popup_InfiniteArenaNewSeason>().Initialize(
                season, ResourceManager.Get().GetArenaSeason(Me.GetPreviousSeasonID()));
            SetLastSeenNewSeasonID(SeasonID);
        }
        else
        {
            Shell.ShowPopup<Popup_InfiniteArenaSeasonRewardInfo>().Initialize(SeasonID);
        }
        Hide();
    }

    public static int GetLastSeenNewSeasonID() => Preferences.Current.GetInt(SeenKey);

    public static void SetLastSeenNewSeasonID(int id)
    {
        Preferences.Current.Set(SeenKey, id);
        Preferences.Current.Save();
    }

    static string? GoldNote(long gold) => gold > 0 ? "Arena_Popup_Rank_Reward_F".L(NotationRule.NumberNotation(gold)) : null;

    /// <summary>
    /// The reply may come after the window has closed, hence IfOpen around both outcomes. The click
    /// has already removed the choices, so a failure must go to Reset or the talk would be left
    /// with nothing to choose.
    /// </summary>
    void Refreshed(Action then) => Me.RequestTPlayerArenaInfoTotal(() => IfOpen(then), withLoading: true, () => IfOpen(Reset));

    /// <summary>
    /// One touch moves on to the second line, and the next one closes the talk.
    /// </summary>
    void Explain() =>
        SayNext("Arena_Popup_Npc_Say_Info1_1", callback: () => SayNext("Arena_Popup_Npc_Say_Info1_2", callback: OnCancel));

    void OfferFriendly(int level)
    {
        // When CheckEntry returns false it has already told the player why, so nothing may be said
        // after it.
        if (!CheckEntry(level, "Arena_Popup_Npc_Say_FriendShip_Fail"))
            return;
        SayNext("Arena_Popup_Npc_Say_FriendShip1_1",
        [
            new("Arena_Popup_Npc_Say_FriendShip_Button0".L(), () => AskForName(ArenaSubType.ONE_VS_ONE)),
            new("Arena_Popup_Npc_Say_FriendShip_Button1".L(), () => AskForName(ArenaSubType.THREE_VS_THREE)),
            new("Arena_Popup_Nothing_Button".L(), Reset),
        ]);
        Shell.DispatchEvent(GameEventType.TOUCH_ARENA_POPUP_FRIENDSHIP);
    }

    /// <summary>
    /// The callback runs on the input's OK and reads the text only then, as Say empties the input
    /// when the question is asked.
    /// </summary>
    void AskForName(ArenaSubType size) => SayNext(
        size == ArenaSubType.ONE_VS_ONE ? "Arena_Popup_Npc_Say_FriendShip1_1_1" : "Arena_Popup_Npc_Say_FriendShip1_2_1",
        inputType: true, callback: () => RequestArenaFriendlyMatch(size, input.Text.Trim()));

    void OfferRanked(int level)
    {
        if (!CheckEntry(level, "Arena_Popup_Npc_Say_Rank_Fail"))
            return;
        SayNext("Arena_Popup_Npc_Say_Rank1_1",
        [
            new("Arena_Popup_Npc_Say_Rank_Button0".L(), () => RequestArenaRankMatch(ArenaSubType.ONE_VS_ONE),
                GoldNote(_maxGainGold1vs1)),
            new("Arena_Popup_Npc_Say_Rank_Button1".L(), () => RequestArenaRankMatch(ArenaSubType.THREE_VS_THREE),
                GoldNote(_maxGainGold3vs3)),
            new("Arena_Popup_Npc_Say_Rank_Button2".L(), TellHours),
            new("Arena_Popup_Nothing_Button".L(), Reset),
        ]);
    }

    void TellHours()
    {
        // The hours are there to be read: choosing any of them just returns to the first question.
        // Without a season or periods, a single button does the same.
        Selection[] hours = [.. Season?.GetOpeningTimeList().Select(period =>
            new Selection($"{Clock(period.Start)} ~ {Clock(period.End)}", Reset)) ?? []];
        SayNext("Arena_Popup_Npc_Say_Rank1_2", hours.Length > 0 ? hours : [new("Popup_PlayerInfo_Compose_Cancel".L(), Reset)]);

        // Digits are read as HHMMSS and the seconds dropped: 93000 gives 09:30.
        static string Clock(int digits) => string.Create(CultureInfo.InvariantCulture, $"{digits / 10000:D2}:{digits / 100 % 100:D2}");
    }

    /// <summary>
    /// Every question after the first goes through here, so that the back button shows; Reset hides
    /// it again.
    /// </summary>
    void SayNext(string key, Selection[]? selections = null, bool inputType = false, Action? callback = null)
    {
        header.btPrev.SetActive(true);
        Say(key.L(), selections, inputType, callback);
    }

    /// <summary>
    /// A level equal to the required one passes. Too low a level keeps the talk open for the
    /// refusal, whose touch closes it, whereas waiting for another match or battle closes it at
    /// once.
    /// </summary>
    bool CheckEntry(int level, string refusal)
    {
        if (Me.GetPlayerLevel() < level)
        {
            SayNext(refusal, callback: OnCancel);
            return false;
        }
        if (Me.IsWaitMatching())
            Shell.ShowRefusal("Center_DoingMatching_CanNotEnterArena".L());
        else if (Me.IsWaitZodiacBattle())
            Shell.ShowCenterLabel(CANNOT_JOIN_WAIT_ZODIAC_BATTLE);
        else
            return true;
        Hide();
        return false;
    }
}
