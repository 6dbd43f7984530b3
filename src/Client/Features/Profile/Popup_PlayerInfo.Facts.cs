/*
 * Fills the facts and stats of a profile and handles the buttons around them: location,
 * introduction, fame, friends and party. ShowFacts, ShowStats and RefreshFame each draw one part,
 * with ShowGrowth and ShowIntroduction as helpers of the first. IsMe separates the player's own
 * profile, which offers the introduction button, from the profiles of others, which show the
 * social panel. Changes go to the server, and their success handlers call RequestUpdate so that
 * the profile is asked for again.
 */
using System.Collections;

namespace Orvane;

// Who the player is, the page of stats, and what others can do here.
public sealed partial class Popup_PlayerInfo
{
    readonly Label playerName = null!, playerLevel = null!, playerTitle = null!, txtTotalZodiacLevel = null!;
    readonly Label txtJob = null!, txtJobLv = null!, txtGender = null!, txtHometown = null!, txtClan = null!, txtZodiac = null!;
    readonly Label txtFame = null!, txtFameTicketCount = null!, txtLocation = null!, txtIntroduction = null!;
    readonly Label attackPowerLabel = null!, defencePowerLabel = null!, totalPowerLabel = null!;
    readonly Label attackPower = null!, defencePower = null!, totalPower = null!;
    readonly Gauge gauge_Exp = null!;
    readonly Button btnIntro = null!, btAddFriend = null!;
    readonly SceneObject panel_fame_mine = null!, panel_fame_others = null!, panelSocial = null!;
    readonly List<MultiPurposeCell> statsCell = [];
    readonly MultiPurposeCell infiniteCell = null!;

    /// <summary>
    /// 0 stands for an unknown place, whether the profile or its location is missing; OnLocation
    /// refuses anything below 1.
    /// </summary>
    long MapID => _tplayer?.location?.map_id ?? 0;

    public void OnLocation()
    {
        PlayClick();
        if (MapID < 1)
            Shell.HandleCommonStatus(StatusCode.NOT_FOUND_GAME_DATA);
        else
            Popup_WorldMap.ShowMap(MapID);
    }

    public void OnChangeIntroduction()
    {
        PlayClick();
        if (!IsMe)
            return;
        // Needs a loaded profile, since the present introduction is the starting text of the input
        // field.
        Popup_InputField.AskForWords(
            "Popup_PlayerInfo_Change_Intro_Title".L(), "InputText_PlayerInfo_Intro".L(), _tplayer!.@public!.introduction,
            Constants.MAX_PLAYER_INFO_INTRO_LENGTH, "UI_Banned_Keyword".L(), SendIntroduction)
            .SetOKText("Popup_PlayerInfo_Change_Intro_OK".L());
    }

    public void OnLikePlayer() => SendLike(true);

    public void OnDislikePlayer() => SendLike(false);

    public void OnHelpFame()
    {
        PlayClick();
        Utility.ShowTextToolTip("Popup_PlayerInfo_Fame_Desc".L());
    }

    public void OnFollow()
    {
        PlayClick();
        Ask(new FollowFriend { playerID = gs_playerID }, _ => Hide());
    }

    public void OnAddFriend()
    {
        PlayClick();
        Me.friend.SendRequestFriend(_tplayer!, () =>
        {
            Shell.ShowCenterLabel("Friends_RequestSent".L());
            RequestUpdate(showLoading: true);
        }, AskOptions.Alert);
    }

    public void OnInviteParty()
    {
        PlayClick();
        // The job is passed as 0 when the profile has not been loaded.
        PlayerActions.Invite(gs_playerID, _tplayer?.@public?.job ?? 0);
    }

    /// <summary>Fetches the player's rank of this week from the ranking site. No page shows the answer.</summary>
    public IEnumerator RequestRankUpdate()
    {
        // Ends before the loading sign appears if no ranking site is configured.
        if (Config.rankingURL is "")
            yield break;
        ShowLoading();
        var exchange = HttpExchange.Get($"{Config.rankingURL}ranking.php?tab=rank&range=thisWeek&playerID={gs_playerID}");
        yield return exchange.Wait();
        // The sign is taken down before the answer is judged, so a failed request does not leave
        // it on the screen.
        HideLoading();
        if (LobbyReply.Of(exchange) == null)
            Log.Warning($"The ranking site failed: {exchange.Error ?? "Its answer is no JSON object."}");
    }

    /// <summary>
    /// An unknown title and one with a null or empty name both give the text for none, as the
    /// length pattern also fails on null.
    /// </summary>
    static string TitleNameOf(int titleID) =>
        ResourceManager.Get().GetAchievementByID(titleID)?.titleName is { Length: > 0 } name ? name : "UI_None".L();

    void ShowFacts(TPlayer player)
    {
        var known = player.@public!;
        playerName.Text = known.name;
        playerLevel.Text = "PlayerLevel_F".L(known.level);
        playerTitle.Text = TitleNameOf(known.titleID);
        // The player's own growth is read from the local record in Me, not from the profile passed
        // in.
        ShowGrowth(IsMe ? Me.gs_tplayer! : player);
        txtJob.Text = GameData.JOB.GetJobName(known.job);
        txtJobLv.Text = GameData.JOB.GetJobNameWithJobLevel(known.job, known.jobLevel);
        txtGender.Text = (known.gender ? "UI_Male" : "UI_Female").L();
        txtHometown.Text = NameOrNone("Hometown", known.hometownID);
        txtClan.Text = string.IsNullOrEmpty(known.clanName) ? "Popup_PlayerInfo_Clan_None".L() : known.clanName;
        txtZodiac.Text = NameOrNone("Zodiac", known.zodiacSignID);
        txtFame.Text = $"{known.fame}";
        txtLocation.Text = ResourceMap.Get(MapID)?.name ?? "";
        ShowIntroduction(known.introduction);
        btnIntro.SetActive(IsMe);

        // The id is part of the text key: Hometown with id 3 becomes Hometown_3, while 0 or less
        // gives UI_None. Both results are then translated by the same call.
        static string NameOrNone(string kind, int id) => (id > 0 ? $"{kind}_{id}" : "UI_None").L();
    }

    void ShowGrowth(TPlayer player)
    {
        // At the top level the zodiac level takes the place of the experience gauge, which
        // otherwise shows only on the player's own profile.
        bool isAtTop = player.@public!.level >= Constants.MAX_LEVEL;
        txtTotalZodiacLevel.SetActive(isAtTop);
        txtTotalZodiacLevel.Text = "UI_ZodiacLv_F".L(player.@public.total_zodiac_level.ToMoneyNum());
        gauge_Exp.SetActive(IsMe && !isAtTop);
        // A missing private part or a max_exp below 1 gives 0, which also avoids a division by
        // zero. The cast keeps the fraction: 250 of 1000 gives 0.25, where whole numbers would
        // give 0.
        gauge_Exp.Value = player.@private is { max_exp: >= 1 } own ? (float)own.exp / own.max_exp : 0;
    }

    void ShowIntroduction(string? text)
    {
        bool isEmpty = string.IsNullOrEmpty(text);
        txtIntroduction.Text = isEmpty ? "Profile_NoIntroduction".L() : text!;
        txtIntroduction.Ink = isEmpty ? "quiet" : "text";
    }

    void ShowStats(TPlayer player)
    {
        // Without stats the labels and cells keep what they showed before.
        if (player.stats?.stats is not { } stats)
            return;
        int job = player.@public!.job;
        ShowTotal(attackPowerLabel, attackPower, Stat.TOTAL_ATTACK);
        ShowTotal(defencePowerLabel, defencePower, Stat.TOTAL_DEFENSE);
        ShowTotal(totalPowerLabel, totalPower, Stat.TOTAL_ATTACK_POWER);
        // The position in statsCell is handed to StatPage as its page number, so the order of the
        // cells matters.
        foreach (var (index, page) in statsCell.Index())
            new StatPage(page, index, useColor: true).Refresh(player, stats, job);
        new ArenaPage(infiniteCell).Refresh(player.arena_info_total);

        void ShowTotal(Label name, Label value, Stat stat)
        {
            name.Text = ResourceOption.GetName(stat, job);
            // The enum value is the index into the list; a list that is too short gives the
            // default instead of an exception.
            value.Text = stats.ElementAtOrDefault((int)stat).ToMoneyNum();
        }
    }

    void RefreshFame()
    {
        // On the player's own profile below this level neither fame panel is shown, because the
        // second one is for others only.
        panel_fame_mine.SetActive(IsMe && _tplayer!.@public!.level >= Constants.LEVEL_FAME_AVAILABLE);
        panel_fame_others.SetActive(!IsMe);
        panelSocial.SetActive(!IsMe);
        btAddFriend.Interactable = Me.friend.CanRequestFriend(gs_playerID);
        ShowFameTickets();
    }

    /// <summary>
    /// Runs on bag updates as well as from RefreshFame, so the count follows the bag without a
    /// redraw of the whole page.
    /// </summary>
    [OnEvent(GameEventType.MY_PLAYER_BAG_ITEM_UPDATED)]
    void ShowFameTickets() => txtFameTicketCount.Text = $"{Me.CountHeld(ItemIDs.FAME_TICKET, ItemIDs.CABINET_BAG)}";

    void SendIntroduction(string text) => Ask(new ChangeIntroduction { text = text }, reply =>
    {
        RequestUpdate(showLoading: true);
        // The text from the reply, not the typed one, is stored and shown, so the page agrees with
        // the server at once and need not wait for the update requested above.
        _tplayer!.@public!.introduction = reply.introduction;
        ShowIntroduction(reply.introduction);
    }, AskOptions.ShowSuccess);

    void SendLike(bool isLiked)
    {
        PlayClick();
        Ask(new LikePlayer { playerID = gs_playerID, value = isLiked }, _ => RequestUpdate(showLoading: true),
            AskOptions.ShowSuccess | AskOptions.OneAtATime);
    }
}
