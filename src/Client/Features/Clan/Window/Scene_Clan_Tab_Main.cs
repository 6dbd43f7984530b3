/*
 * Draws the clan window's main tab from the player's current clan. Refresh and FollowClan both
 * lead to Show, which fills the labels, updates the raid button and then decides what the castle
 * area holds. The castle's state is not part of the clan, so RequestClanCastle asks for it, and
 * the reply ends in either RefreshClanCastleInfo or ShowNoCastle.
 */
namespace Orvane;

/// <summary>The clan window's first tab: level, figures and castle, and the ways to everything else that a clan has.</summary>
public sealed partial class Scene_Clan_Tab_Main : EventBehaviour
{
    /// <summary>
    /// Starting value of the search for the lowest raid level, and so the level required when no
    /// raid map is found.
    /// </summary>
    const int RaidLevelWithoutMaps = 99;

    public readonly SceneObject InfoPanel = null!, btDonate = null!, contentsMenu = null!;

    readonly Gauge gauge = null!;
    readonly Label txtLevel = null!, txtEXP = null!, txtMaster = null!, txtRanking = null!, txtGameMoney = null!;
    readonly Label txtAttendance = null!, txtMemberCount = null!, txtCastle = null!, txtDonation = null!;
    readonly SceneObject panel_Castle = null!, panel_Empty = null!, imgLock = null!;
    readonly Image imgCastle = null!;
    readonly Label txtCastleName = null!, txtSeizePeriod = null!, txtCastleState = null!, txtEmptyDesc = null!;
    readonly Label txtWarning = null!;
    readonly Button btClanRaid = null!;

    static TClan? Clan => MyPlayer.Get()?.gs_tClan;

    /// <summary>How far the clan has come from its level to the next, from 0 to 1.</summary>
    public static float GetProgress(TClan clan, long[] thresholds)
    {
        // Level n runs from thresholds[n-2] to thresholds[n-1], and level 1 starts at 0. With
        // thresholds of 100 and 300, a level 2 clan with 150 points is at (150 - 100) / (300 -
        // 100) = 0.25.
        long lower = clan.level < 2 ? 0 : thresholds.GetClamp(clan.level - 2, 0);
        long upper = thresholds.GetClamp(clan.level - 1, 0);
        // A max_exp below 1 leaves the gauge empty. A span without width counts as full, which
        // also keeps the divisor above zero.
        return clan.max_exp < 1 ? 0 : upper <= lower ? 1 : Math.Clamp((float)(clan.exp - lower) / (upper - lower), 0, 1);
    }

    public override void Refresh() => Show(AskOptions.Silent);

    public void RefreshClanCastleInfo(TCastle castle)
    {
        // Picture and name come from the record of the clan's own castle, weeks and state from the
        // argument, so the caller must pass that same castle.
        var record = ResourceManager.Get().GetCastle(Clan?.castle_id ?? 0);
        imgCastle.Sprite = record?.sprite;
        txtCastleName.Text = record?.name ?? "";
        txtSeizePeriod.Text = "UI_Time_Weeks_F".L(castle.own_week);
        txtCastleState.Text = $"CastleBattle_State_{ValueGrammar.Print(castle.state)}".L();
        panel_Castle.SetActive(true);
        panel_Empty.SetActive(false);
    }

    /// <summary>Other members change the clan too, and the sieges go on to their next phase. That must not dim the screen.</summary>
    [OnEvent(GameEventType.MY_CLAN_UPDATED, GameEventType.CASTLE_BATTLE_SCHEDULE_UPDATED)]
    void FollowClan() => Show(AskOptions.Background);

    void Show(AskOptions forCastle)
    {
        if (!IsActive || Clan is not { } clan)
            return;
        txtLevel.Text = "PlayerLevel_F".L(clan.level);
        gauge.Value = GetProgress(clan, GameData.Get().GetLongArray("CLAN_EXP"));
        txtEXP.Text = $"{NotationRule.NumberNotation(clan.exp)}/{NotationRule.NumberNotation(clan.max_exp)}";
        txtMaster.Text = clan.master_name;
        txtRanking.Text = ClanTexts.Rank(clan.rank);
        txtGameMoney.Text = clan.game_money.ToMoneyNum();
        // Attendance is capped at the member count: 12 sign-ins in a clan that now has 10 members
        // show as 10/10.
        txtAttendance.Text = $"{Math.Min(clan.today_attendance, clan.player_count)}/{clan.player_count}";
        txtMemberCount.Text = ClanTexts.Count(clan.player_count, clan.max_players);
        txtCastle.Text = ClanTexts.Castle(clan);
        txtDonation.Text = clan.week_score.ToMoneyNum();
        RefreshRaid();

        // The restriction is checked first, so while castle battles are closed no request goes
        // out, even for a clan that holds a castle.
        if (Shell.IsRestriction(RestrictionType.CASTLE_BATTLE))
            ShowNoCastle("Popup_Clan_CastleInfo_NotOpen");
        else if (clan.castle_id < 1)
            ShowNoCastle();
        else
            RequestClanCastle(clan, forCastle);
    }

    /// <summary>
    /// Show calls this too, but a level-up changes only the lock, so the event redraws that alone.
    /// </summary>
    [OnEvent(GameEventType.MY_PLAYER_LEVEL_UP)]
    void RefreshRaid()
    {
        int needed = RaidLevelWithoutMaps;
        // The easiest map decides: maps from levels 40 and 55 give 40. An id without a map leaves
        // the minimum as it is.
        foreach (int id in GameData.Get().GetIntArray("ClanPartyRaidMaps"))
            needed = Math.Min(needed, ResourceMap.Get(id)?.minLevel ?? needed);
        bool isLocked = MyPlayer.Get()!.GetPlayerLevel() < needed;
        btClanRaid.Interactable = !isLocked;
        imgLock.SetActive(isLocked);
        txtWarning.SetActive(isLocked);
        txtWarning.Text = "Limit_ClanRaid_F".L(needed);
    }

    void RequestClanCastle(TClan clan, AskOptions options)
    {
        // The castle panel is left alone here, so a castle already shown stays visible until the
        // reply.
        panel_Empty.SetActive(false);
        Ask(new RequestCastle { castle_id = (int)clan.castle_id }, reply =>
        {
            // Clan is read again when the reply arrives. If there is none by then, the comparison
            // fails and the empty panel is shown.
            if (reply.castle != null && Clan?.castle_id == clan.castle_id)
                RefreshClanCastleInfo(reply.castle);
            else
                ShowNoCastle();
        }, options, onFailed: () => ShowNoCastle());
    }

    void ShowNoCastle(string why = "Popup_Clan_CastleInfo_Empty")
    {
        panel_Castle.SetActive(false);
        panel_Empty.SetActive(true);
        txtEmptyDesc.Text = why.L();
    }
}
