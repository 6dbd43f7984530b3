/*
 * Shows the result of an arena match and lets the player retry or leave. Initialize stores the
 * room first, because IsDraw, IsWon and AddPlayer read it, then updates the player's record and
 * fills the verdict, the two sides, the tier and the gains. The flags and effects follow from
 * ShowResultEffect, a moment after the first activation. AddPlayer also records each cell by
 * player ID and sets _isWin, and the taunts use both to find the speaker and choose the words.
 */
using static Orvane.Constants;

namespace Orvane;

/// <summary>How an arena match ended: who won, what became of the player's rating, and a word with the others.</summary>
public sealed partial class Popup_InfiniteArenaResult : UIPopup
{
    const int Draw = -1;
    const float SecondsUntilFlags = 0.1f;

    readonly RunVerdict verdict = null!;
    readonly ObjectPoolManager winners = null!, losers = null!;
    readonly Label winTeamFlagText = null!, loseTeamFlagText = null!;
    readonly Panel winTeamFlag = null!, loseTeamFlag = null!;
    readonly Label addedRatingText = null!, addedGoldText = null!;
    readonly Button btRetry = null!, btSave = null!;
    readonly SceneObject? effectWin = null, effectLose = null, effectDraw = null;

    readonly Dictionary<long, ArenaResultCell> totalPlayerCellDic = [];
    TRoom troom = new();
    ArenaType arenaType = ArenaType.RANK;
    ArenaSubType arenaSubType;
    /// <summary>
    /// Set when the player is found among the winners. It stays false in a draw, so the taunts then
    /// use the losing lines.
    /// </summary>
    bool _isWin;

    static MyPlayer Me => MyPlayer.Get()!;

    bool IsDraw => troom.winTeam == Draw;

    bool IsWon => !IsDraw && troom.winTeam == OwnTeam;

    /// <summary>
    /// Without a unit of one's own the team is neutral.
    /// </summary>
    static int OwnTeam => MyPlayerUnitManager.GetTUnit()?.teamTag ?? TeamTag.NEUTRAL;

    public override PopupKind Kind => PopupKind.Unsolicited;

    public static void Show(ArenaResultOpen result) => Shell.ShowPopup<Popup_InfiniteArenaResult>().Initialize(result);

    public void Initialize(ArenaResultOpen arenaResultOpen)
    {
        troom = arenaResultOpen.room ?? new();
        arenaType = (ArenaType)arenaResultOpen.arena_type;
        arenaSubType = (ArenaSubType)arenaResultOpen.arena_sub_type;
        // This has to be read before the update below, because CheckTierUpdated compares it with
        // the new rating.
        var before = Me.GetTPlayerRating(arenaResultOpen.season_ID, arenaSubType);
        // The record is updated only if both the rating and the totals came with the result.
        if (arenaResultOpen is { rating: not null, totalRecord: not null })
            Me.UpdateTArenaInfoTotal(arenaResultOpen.season_ID, arenaResultOpen.rating, arenaResultOpen.totalRecord);

        // Null stands for a draw, which is neither won nor lost.
        verdict.Show(IsDraw ? null : IsWon, (IsDraw ? "System_Draw" : IsWon ? "System_Win" : "System_Lose").L(),
            "Popup_InfiniteArenaResult_Title".L());
        troom.players.ForEach(AddPlayer);
        CheckTierUpdated(before, arenaResultOpen.rating);
        int change = arenaResultOpen.added_rating;
        int gold = arenaResultOpen.added_gold;
        addedRatingText.Text = Signed(change);
        addedRatingText.Ink = change > 0 ? "good" : change < 0 ? "bad" : "text";
        addedGoldText.Text = Signed(gold);
        btRetry.SetActive(arenaType != ArenaType.FRIENDLY);
        btSave.SetActive(false);
    }

    /// <summary>
    /// The texts and effects depend on the room, so Initialize has to have run by the time the
    /// delay is over.
    /// </summary>
    public void ShowResultEffect()
    {
        effectWin?.SetActive(IsWon);
        effectDraw?.SetActive(IsDraw);
        effectLose?.SetActive(!IsWon && !IsDraw);
        winTeamFlagText.Text = FlagOf(IsDraw ? "System_Draw" : "System_Win", isOwn: IsWon || IsDraw);
        loseTeamFlagText.Text = FlagOf(IsDraw ? "System_Draw" : "System_Lose", isOwn: !IsWon && !IsDraw);
        // In a draw neither side has won, so both flags get the same look.
        if (IsDraw)
            winTeamFlag.Skin = loseTeamFlag.Skin;
    }

    public void OnRetry()
    {
        PlayClick();
        // The button stays blocked while the request is open, so a second click cannot send
        // another. Both callbacks release it, and only a success closes the screen.
        btRetry.Interactable = false;
        Me.arena.RequestArena(arenaType, arenaSubType, -1, "", isRetry: true, status =>
        {
            btRetry.Interactable = true;
            if (StatusCode.IsSuccess(status))
                Hide();
        }, () => btRetry.Interactable = true);
    }

    public void OnLeave()
    {
        PlayClick();
        btRetry.Interactable = false;
        WorldClient.Get().SendPacket(new RequestArenaLeft());
        Hide();
    }

    /// <summary>Saving is not offered: the button is always hidden.</summary>
    public void OnSave()
    {
        PlayClick();
        btSave.Interactable = false;
    }

    /// <summary>
    /// Cancelling takes the same way as leaving, so the server is told in both cases.
    /// </summary>
    public override void OnCancel() => OnLeave();

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        After(SecondsUntilFlags, ShowResultEffect);
        Scene_Game.Get()?.panelItemsBag.Show(false);
    }

    protected override void OnDestroyed()
    {
        // There is a stamp only if the tier has changed.
        UIEffectManager.Existing?.DestroyEffect(stamp);
        base.OnDestroyed();
    }

    // The server moves remaining players out when the arena closes.
    [OnEvent(GameEventType.FIELD_JOINED)]
    void CloseOutside() => Hide();

    static string FlagOf(string verdictKey, bool isOwn) =>
        isOwn ? "Popup_InfiniteArenaResult_OwnSide_F".L(verdictKey.L()) : verdictKey.L();

    /// <summary>
    /// Only gains get a plus sign: 15 becomes +15, while 0 stays 0.
    /// </summary>
    static string Signed(int amount) => amount > 0 ? $"+{amount.ToMoneyNum()}" : amount.ToMoneyNum();

    /// <summary>In a draw the own team stands on the winners' side.</summary>
    void AddPlayer(TPlayer player)
    {
        int team = player.game?.team_tag ?? TeamTag.NEUTRAL;
        // The second test matters in a draw, when winTeam is -1: a team tag of -1 would otherwise
        // count as a winner.
        bool isWinner = troom.winTeam == team && troom.winTeam != Draw;
        // If team 2 wins, its players go to the winners and the others to the losers, whichever
        // team is one's own. In a draw one's own team goes to the winners' side, but isWinner
        // stays false for everybody.
        bool standsWithWinners = troom.winTeam == Draw ? team == OwnTeam : isWinner;
        _isWin |= isWinner && player.id == Me.gs_id;
        var cell = (standsWithWinners ? winners : losers).CloneCell().Get<ArenaResultCell>()!;
        cell.InitWithTplayer(player, isWinner);
        totalPlayerCellDic[player.id] = cell;
        Me.friend.AddRecentPlayer(player);
    }
}
