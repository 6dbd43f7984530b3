/*
 * Shows the outcome of a raid, offers another try and closes itself after a countdown. Initialize
 * keeps the map and the player's own entry for the button handlers, fills the view, starts the
 * countdown and sets the state of the retry button. OnRetry joins directly for a lone player and
 * asks a larger party for a vote; both ways end in MarkRetried. Party updates run through
 * FollowParty, which bars the retry as soon as a member is offline or elsewhere. The flag behind
 * this is raised but never lowered, so a member's return does not bring the button back.
 */
using System.Collections;

namespace Orvane;

/// <summary>How a party raid ended: the grade, what everybody did, and what the player gets.</summary>
public class Popup_RaidResult : RoomResultPopup
{
    protected readonly RaidResultView view = null!;

    ResourceMap? _resMap;
    TPlayerRaidInfo? _myRaidInfo;

    /// <summary>A retry was requested, or is no longer possible.</summary>
    bool _isSelectRetry;

    /// <summary>
    /// The divisor for each participant's share of the damage in Popup_RaidResult_PlayerCell.
    /// </summary>
    public long _bossAllDamage { get; private set; }

    protected virtual bool _isClanRaid => false;

    static MyPlayer? Me => MyPlayer.Get();

    EntryTicket Ticket => _isClanRaid ? EntryTicket.ClanRaid : EntryTicket.PartyRaid;

    public static void Show(long mapID, DungeonResult result) => Shell.ShowPopup<Popup_RaidResult>().Initialize(mapID, result);

    public virtual void Initialize(long currentMapID, DungeonResult result)
    {
        _resMap = ResourceMap.Get(currentMapID);
        if (_resMap == null || Me is not { } player)
            return;

        // Must be set before view.Show, whose cells read it. Adding up as long lets the total
        // exceed the range of int.
        _bossAllDamage = result.players.Sum(static info => (long)info.boss_damage);
        // Null if the player is not among the participants; the view then leaves the first place
        // empty and shows no rewards.
        _myRaidInfo = result.players.Find(info => info.player?.id == player.gs_id);
        view.Show(this, _resMap, result, _myRaidInfo);
        view.ShowKind("Result_Raid_Title".L(), goods: null);
        // Needs a win and at least one rare item among the player's own rewards.
        view.bt_Boast.SetActive(result.is_success
            && _myRaidInfo?.rewards.Exists(static item => item.GetData()?.ContainsTag(ResourceTag.RARE) == true) == true);
        RefreshTicketInfo();
        Shell.PlaySE(result.is_success ? "sfx_ui_result_2" : "sfx_ui_result_3");
        StartRoutine(_SetCounter(
            (int)(_isClanRaid ? GameData.MAP.CLAN_RAID_RESULT_REMAIN_TIME : GameData.MAP.RAID_RESULT_REMAIN_TIME)));
        // Sets the retry button at once, since a member may have left before the window opened.
        FollowParty();
        PlatformManager.Get().ShowPlacement(result.is_success ? "clearraid" : "failraid", "_1", "_2");
    }

    [OnEvent(GameEventType.MY_PLAYER_UPDATED, GameEventType.MY_PLAYER_BAG_ITEM_UPDATED)]
    public void RefreshTicketInfo() => Ticket.ShowCost(view.bt_Retry, _resMap?.ticketCount ?? 1, "UI_Retry");

    public bool IsFriend(TPlayer? player) => Me?.friend.IsFriend(player?.id ?? 0) == true;

    /// <summary>Asks for the list of friends again.</summary>
    public void RequestUpdate() => Me?.friend.SendGetFriends(VisibleFriendButton);

    /// <summary>Whether a member is offline or elsewhere, so that the party cannot try again.</summary>
    public static bool CheckPartyPlayerLeaveRaid()
    {
        if (Me?.gs_tparty is not { } party)
            return false;
        // The first known map serves as the meeting point. With map IDs 0, 6101 and 6101 it is
        // 6101, and the member at 0 counts as elsewhere.
        long mapID = party.players.Select(static member => member.location?.map_id ?? 0).FirstOrDefault(static id => id > 0);
        // A missing party record counts as offline, and a missing location as elsewhere.
        return party.players.Exists(member => member.party?.isOnline != true || member.location?.map_id != mapID);
    }

    public void OnBoast()
    {
        PlayClick();
        if (_myRaidInfo != null)
            Shell.ShowPopup<Popup_DungeonResultBoast>().Initialize(_myRaidInfo);
    }

    public void OnExit() => OnCancel();

    public void OnRetry()
    {
        PlayClick();
        if (_isSelectRetry || _resMap is not { } map || Me is not { } player)
            return;
        // A party of one needs no vote and goes in the same way as a player without a party.
        if (player.gs_tparty?.players.Count > 1)
            RetryParty(player, map);
        else
            Ticket.Join(map.id, map.ticketCount, GoOn, isRestart: true, entryWithoutTicket: true);

        void GoOn()
        {
            MarkRetried();
            Shell.HideAllPopups();
        }
    }

    public void OnBuyTicket() => Popup_BuyTicket.Show(Ticket.PaidID, Ticket.ProductID, stepPrice: false);

    public override void Hide()
    {
        // The countdown, the exit button and the closing of all popups can each lead here; the
        // check keeps the event to one per opening.
        if (!IsOpen)
            return;
        base.Hide();
        Shell.DispatchEvent(GameEventType.HIDE_RAID_RESULT_POPUP);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        view.bt_Boast.Click = OnBoast;
        view.bt_Exit.Click = OnExit;
        view.bt_Retry.Click = OnRetry;
    }

    /// <summary>A refused question may be asked again.</summary>
    void RetryParty(MyPlayer player, ResourceMap map) =>
        PartyRule.CheckTicketPartyMembers(map.id, Ticket.FreeID, Ticket.PaidID, () =>
        {
            // The player may have been moved out by the time-out while the question about tickets was open.
            if (!IsOpen)
                return;
            var request = new RequestPartyVote
            {
                vote_type = Constants.PartyVoteType.RETRY_GAME, param1 = player.gs_tparty?.party_mode ?? 0, param2 = map.id,
            };
            Ask(request, _ => MarkRetried(), AskOptions.OneAtATime);
        });

    void MarkRetried()
    {
        // Disabling the button alone would not last, as FollowParty works out its state again from
        // this flag at the next party update.
        _isSelectRetry = true;
        view.bt_Retry.Interactable = false;
    }

    [OnEvent(GameEventType.MY_PARTY_UPDATED)]
    void FollowParty()
    {
        _isSelectRetry |= CheckPartyPlayerLeaveRaid();
        // In a party just the master may ask for another try; a player without a party always may
        // while the flag is down.
        view.bt_Retry.Interactable = !_isSelectRetry && (Me?.HasParty() != true || Me.IsPartyMaster());
    }

    void VisibleFriendButton() => view.RefreshFriends();

    /// <summary>Closes the window, but does not leave: the server ends the visit.</summary>
    IEnumerator _SetCounter(int counter)
    {
        yield return Wait.Frame;
        // A counter of 10 starts the display at 9. The Max makes a counter of 0 start at 0 instead
        // of -1.
        yield return Utility.CountDown(Math.Max(counter, 1) - 1, 0, left => view.txt_Exit.Text = "Popup_RaidResult_Exit_F".L(left));
        // A vote on another try loses its purpose once the result is closed.
        Shell.HideAllPopupByType<Popup_VoteRaid_Simple>();
        Hide();
    }
}
