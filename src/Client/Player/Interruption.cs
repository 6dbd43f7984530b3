using static Orvane.Room;

namespace Orvane;

/// <summary>What was under way when the connection broke, to tell the player what has not outlasted it.</summary>
/// <param name="wasCutOff">False for a wanted change of server, which gives up a room on purpose.</param>
sealed class Interruption(MyPlayer player, bool wasCutOff)
{
    readonly Room? room = wasCutOff ? Room.Get() : null;
    readonly TParty? party = player.gs_tparty;
    readonly TClan? clan = player.gs_tClan;
    readonly int? search = player.IsWaitMatching() && !Mode.IsArenaFriendly(player.GetMatchingMode()) ? player.GetMatchingMode() : null;
    readonly bool isQueuing = player.IsWaitZodiacBattle();
    readonly bool isVoting = player.gs_tparty?.is_voting == true;
    readonly bool isDuelling = MyPlayerUnit.Get()?.IsFieldPVP() == true;
    readonly bool hasProposal = Shell.GetPopup<Popup_Propose>()?.Is(PopupKind.Awaited) == true;

    readonly bool isChallenging =
        Panel_SideMenu.IsActive<Panel_RequestInfiniteArena>() || Panel_SideMenu.IsActive<Panel_InviteInfiniteArena>();

    /// <summary>
    /// Each message about a party replaces its record, and of one that goes on the server has told by the time the field stands.
    /// </summary>
    public bool IsPartyOver => party != null && player.gs_tparty == party;

    /// <returns>A sentence for each.</returns>
    public List<string> ListEnded()
    {
        List<string> ended = [];
        if (room is { IsArenaRankMode: true, state: not (State.WILL_ENDED or State.ENDED) })
            ended.Add("Return_MatchLost".L());
        else if (room != null && !Mode.IsNormalFieldMode(room.mode) && room.id != Room.Get()?.id)
            ended.Add("Return_Left_F".L(room.ResMap?.name));
        if (search is { } mode && (IsPartyOver || !player.IsWaitMatching()))
            ended.Add((Mode.IsArena(mode) ? "Return_MatchSearchOver" : "Return_PartySearchOver").L());
        if (isChallenging)
            ended.Add("Return_ChallengeOver".L());
        if (isDuelling)
            ended.Add("Return_DuelLost".L());
        if (hasProposal)
            ended.Add("Return_ProposalOver".L());
        if (isQueuing)
            ended.Add("Return_QueueOver".L());
        if (IsPartyOver)
            ended.Add("Return_Left_F".L(party!.name));
        else if (isVoting && player.gs_tparty?.is_voting != true)
            ended.Add("Return_VoteOver".L());
        if (clan != null && player.gs_tplayer?.@public?.clanID != clan.id)
            ended.Add("Return_Left_F".L(clan.name));
        return ended;
    }
}
