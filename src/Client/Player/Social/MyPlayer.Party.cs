namespace Orvane;

// The party, and the requests to join one.
public sealed partial class MyPlayer
{
    public bool HasParty() => gs_tparty != null;

    public bool IsPartyMaster() => gs_tparty?.master_player_id == gs_id;

    public TPlayer? GetPartyMaster() => GetPartyPlayer(gs_tparty?.master_player_id ?? 0);

    public TPlayer? GetPartyPlayer(long playerID) => gs_tparty?.players.FindBy(playerID, static member => member.id);

    // Not built yet: parties.
    public void ClearPartyRequests() { }
}
