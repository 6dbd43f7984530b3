/*
 * Fills the matching window, its cell and the HUD panel with sample data. Prepare sets up a party
 * and a ready answer to GetPartyMatchingInfo, and Fill opens the window for the same mode and map.
 * The three window samples differ only in the state they pass.
 */
namespace Orvane;

abstract class MatchingSample(int state) : PartySample<Popup_PartyMatching>
{
    const long Mere = 6101;

    public override void Prepare()
    {
        // Here somebody else is the master, so the window is seen as an ordinary member sees it.
        if (state == PartyState.PREPARE_ENTER_FIELD)
            SampleParties.Join(isMaster: false).master_player_id = SamplePlayer.ID;
        else
            SampleParties.Join();
        var search = new TMatchingInfo { state = state, mode = Room.Mode.PARTY_RAID, mapID = Mere };
        // Lies 42 seconds back, so that the search has been running for a while.
        search.startedAt = (long)GameTime.Get().NowSeconds - 42;
        Answer((GetPartyMatchingInfo _) => new GetPartyMatchingInfo.Result { matchingInfo = search });
    }

    protected override void Fill(Popup_PartyMatching screen) => screen.Initialize(Room.Mode.PARTY_RAID, Mere);
}

sealed class Popup_PartyMatchingSample() : MatchingSample(PartyState.NORMAL);

sealed class Popup_PartyMatchingSearchingSample() : MatchingSample(PartyState.MATCHING);

sealed class Popup_PartyMatchingFoundSample() : MatchingSample(PartyState.PREPARE_ENTER_FIELD);

sealed class Popup_PartyMatching_CellSample : PartySample<Popup_PartyMatching_Cell>
{
    protected override void Fill(Popup_PartyMatching_Cell cell) => cell.RefreshCell(PartyState.MATCHING, Party.players[1]);
}

sealed class Panel_PartyMatchingSample : Sample<Panel_PartyMatching>, IHudSample
{
    protected override void Fill(Panel_PartyMatching panel) => panel.Initialize(GameTime.Get().NowSeconds - 42, 1, 1301);
}
