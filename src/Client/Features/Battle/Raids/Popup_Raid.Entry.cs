/*
 * Handles the actions of the raid window: entering, matching, inviting and buying tickets. OnEntry
 * checks the whole party through EntryRefusalOf, then either starts a party vote or joins
 * directly. OnMatching serves party raids only and opens the matching window after its own checks.
 * OnInvitePlayer founds a party, or picks the invitation window that suits the kind of raid. The
 * refusal helpers return a text to show, or null when nothing stands in the way. A matching
 * penalty is fetched from the server and then counted down locally.
 */
using System.Collections;

namespace Orvane;

// Going in, looking for companions, inviting them, and buying tickets. A refusal leaves the window as it is.
public sealed partial class Popup_Raid
{
    bool hasMatchingPenalty;

    public void OnEntry()
    {
        PlayClick();
        if (Me is not { } player || selectMap is not { } map || RefuseInTutorial("CanNotEntry_DoingTutorial"))
            return;
        // A party of one joins directly like a player without a party; from two members on, the
        // party has to vote.
        if (EntryRefusalOf(player, map) is { } reason)
            Shell.ShowRefusal(reason);
        else if (player.gs_tparty?.players.Count > 1)
            AskParty(player, map);
        else
            Ticket.Join(map.id, map.ticketCount, OnAllCancel, entryWithoutTicket: true);
    }

    /// <summary>While a search for the same raid is on, this leads back to it.</summary>
    public void OnMatching()
    {
        PlayClick();
        // Clan raids have no matching, so OnMatchingDo can rely on the party raid ticket and mode.
        if (_clanRaid || Me is not { } player || selectMap is not { } map || RefuseInTutorial("CanNotMatching_DoingTutorial"))
            return;
        if (player.IsWaitZodiacBattle())
            Shell.ShowRefusal(StatusCode.CANNOT_JOIN_WAIT_ZODIAC_BATTLE);
        else if (player.IsWaitMatching() && player.GetMatchingMapID() != map.id)
            Shell.ShowRefusal("Doing_Matching".L());
        else
            OnMatchingDo(player, map);
    }

    /// <summary>Asks how long the player is still barred from matching, and counts that down.</summary>
    public void RequestMatchingPenalty() => Ask(new GetRaidPenaltyTime(), reply =>
    {
        if (!Shell.HandleCommonStatus(reply.status))
            return;
        // A remaining time of 0 means no penalty, so the normal matching text shows and no
        // countdown starts.
        ShowPenalty(reply.left_time >= 1);
        if (hasMatchingPenalty)
            StartRoutine(RefreshPenaltyTimer(reply.left_time));
    }, AskOptions.AnyStatus);

    /// <summary>Handles a click on an empty place: it creates the party first, and after that invites members.</summary>
    public void OnInvitePlayer()
    {
        PlayClick();
        if (Me is not { } player)
            return;
        // The order carries the rules. A running search blocks everything, and a missing party is
        // founded before anyone can be invited. Members who do not lead the party get no message.
        // The clan branch comes before the size check, so that limit applies here to party raids
        // only.
        if (player.IsWaitMatching())
            Shell.ShowRefusal("Center_DoingMatching_CanNotInvitePlayer".L());
        else if (player.gs_tparty is not { } party)
            player.FoundParty(_clanRaid ? player.gs_tplayer?.@public?.clanID ?? 0 : 0);
        else if (!player.IsPartyMaster())
            return;
        else if (_clanRaid)
            InviteFromClan(player);
        else if (party.players.Count >= Constants.MAX_PARTY_PLAYER_COUNT)
            Shell.ShowRefusal("Alert_Party_MaxPlayer".L());
        else
            Shell.ShowPopup<Popup_SelectPlayer>().Initialize(static chosen =>
            {
                // Null means that nobody was chosen. The player is read again because the choice
                // comes later than the click.
                if (chosen != null)
                    Me?.PartyInvite(chosen.id, chosen.@public?.job ?? 0);
            }, includeMe: false);
    }

    public void OnBuyTicket()
    {
        PlayClick();
        // Nothing opens if the paid ticket has no item data.
        if (ResourceItem.Get(Ticket.PaidID) != null)
            Popup_BuyTicket.Show(Ticket.PaidID, Ticket.ProductID, stepPrice: false);
    }

    /// <returns>Whether a tutorial runs, and the player has been told.</returns>
    static bool RefuseInTutorial(string refusalKey)
    {
        if (!Panel_Tutorials.IsRunning)
            return false;
        Shell.ShowAlert(Popup_Alert.Type.OK, refusalKey.L());
        return true;
    }

    /// <summary>
    /// The name is escaped so that markup characters in it show as plain text instead of changing
    /// the message.
    /// </summary>
    static string Named(string key, TPlayer member) => key.L(RichText.Escape(member.@public?.name ?? ""));

    /// <summary>Without a party, only the player.</summary>
    static List<TPlayer> MembersOf(MyPlayer player) => player.gs_tparty?.players ?? [player.gs_tplayer!];

    /// <summary>Names the first member whose level is too low, or returns null.</summary>
    static string? LevelRefusalOf(MyPlayer player, ResourceMap map, string key) =>
        MembersOf(player).Find(member => member.@public?.level < map.minLevel) is { } weak ? Named(key, weak) : null;

    /// <summary>
    /// Returns the first reason against entering, or null if the raid may start. The player's own
    /// state comes first, then the members' presence, then levels and clan.
    /// </summary>
    string? EntryRefusalOf(MyPlayer player, ResourceMap map)
    {
        if (player.IsWaitMatching())
            return "Alert_CanNotEntry_IsPartyMatching".L();
        if (player.IsWaitZodiacBattle())
            return StatusCode.L(StatusCode.CANNOT_JOIN_WAIT_ZODIAC_BATTLE);
        if (player.HasParty() && !player.IsPartyMaster())
            return "Center_OnlyPartyMaster".L();
        // A member without party data counts as not online. The message about a dead member
        // appears only if that member is online.
        if (player.gs_tparty?.players.Find(static member => member.party is not { isOnline: true, is_dead: false }) is { } absent)
            return (absent.party?.isOnline == true ? "Alert_Party_PlayerIsDead" : "Alert_Party_PlayerNotOnline").L();
        return _clanRaid ? ClanRefusalOf(player, map) : LevelRefusalOf(player, map, "Center_Cannot_Start_PartyRaid_Level");
    }

    static string? ClanRefusalOf(MyPlayer player, ResourceMap map)
    {
        // A player without a clan gets 0 here. Alone, they match themselves in the loop and are
        // refused by the clan check after it.
        long clanID = player.gs_tplayer?.@public?.clanID ?? 0;
        foreach (var member in MembersOf(player))
        {
            // Members are checked one by one, level before clan, so the first member who fails
            // either test is the one named.
            if (member.@public?.level < map.minLevel)
                return Named("Center_Cannot_Start_ClanRaid_Level", member);
            if (member.@public?.clanID != clanID)
                return Named("Center_Cannot_Start_ClanRaid_Different", member);
        }
        return player.gs_tClan is not { } clan ? StatusCode.L(StatusCode.NOT_JOINED_CLAN)
            : clan.level < map.minClanLevel ? "Center_Cannot_Start_ClanRaid_ClanLevel".L()
            : null;
    }

    /// <summary>The members answer in a window of their own, so everything closes here.</summary>
    void AskParty(MyPlayer player, ResourceMap map) =>
        PartyRule.CheckTicketPartyMembers(map.id, Ticket.FreeID, Ticket.PaidID, () =>
            player.CheckTicketOr(Ticket.PaidID, Ticket.FreeID, map.ticketCount, entryWithoutTicket: true, status =>
            {
                // The vote is requested only after the party's ticket check and then the player's
                // own have passed.
                if (!StatusCode.IsSuccess(status))
                    return;
                var request = new RequestPartyVote
                {
                    vote_type = Constants.PartyVoteType.ENTER_RAID, param1 = Ticket.Mode, param2 = map.id,
                };
                Ask(request, reply =>
                {
                    Shell.HandleCommonStatus(reply.status);
                    OnAllCancel();
                }, AskOptions.AnyStatus);
            }));

    /// <summary>
    /// Unlike EntryRefusalOf, this does not look at whether members are online or alive, only at
    /// who leads and at the levels. The ticket is checked last, and the matching window opens only
    /// if that succeeds.
    /// </summary>
    static void OnMatchingDo(MyPlayer player, ResourceMap map)
    {
        if (player.HasParty() && !player.IsPartyMaster())
        {
            Shell.ShowRefusal("Center_OnlyPartyMaster".L());
            return;
        }
        if (LevelRefusalOf(player, map, "Center_Cannot_Start_PartyRaid_Level") is { } reason)
        {
            Shell.ShowRefusal(reason);
            return;
        }
        var ticket = EntryTicket.PartyRaid;
        player.CheckTicketOr(ticket.PaidID, ticket.FreeID, map.ticketCount, entryWithoutTicket: true, status =>
        {
            if (StatusCode.IsSuccess(status))
                Popup_PartyMatching.Show(Room.Mode.PARTY_RAID, map.id);
        });
    }

    /// <summary>
    /// The map's minimum level becomes the lowest level the list shows; without a selected map it
    /// is 1.
    /// </summary>
    void InviteFromClan(MyPlayer player)
    {
        if (player.gs_tplayer?.@public?.clanID < 1)
            Shell.ShowRefusal(StatusCode.NOT_JOINED_CLAN);
        else
            Shell.ShowPopup<Popup_InviteClanRaid>().Initialize(selectMap?.minLevel ?? 1);
    }

    /// <summary>
    /// Keeps the flag and the two texts in step, so that exactly one of them is switched on, and
    /// then redraws the window.
    /// </summary>
    void ShowPenalty(bool isBarred)
    {
        hasMatchingPenalty = isBarred;
        objMatchingText.SetActive(!isBarred);
        objMatchingPenaltyText.SetActive(isBarred);
        Refresh();
    }

    IEnumerator RefreshPenaltyTimer(long timeSec)
    {
        // A penalty of 90 seconds counts from 90 to 0. The bar is then lifted here without asking
        // the server again.
        yield return Utility.CountDown(
            (int)timeSec, 0, left => txtPenaltyTime.Text = TimeSpan.FromSeconds(left).ToString10());
        ShowPenalty(false);
    }
}
