namespace Orvane;

// The party, and the requests to join one.
public sealed partial class MyPlayer
{
    public bool HasParty() => gs_tparty != null;

    public bool IsPartyMaster() => gs_tparty?.master_player_id == gs_id;

    public TPlayer? GetPartyMaster() => gs_tparty?.players.FindBy(gs_tparty.master_player_id, static member => member.id);

    // Not built yet: parties.
    public void ClearPartyRequests() { }
}
