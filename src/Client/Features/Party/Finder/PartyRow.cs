/*
 * Fills one row of the finder's list from a party. Show writes each label and its ink anew on
 * every call, so a reused row keeps nothing of the party it showed before.
 */
namespace Orvane;

/// <summary>A party in the finder.</summary>
public sealed class PartyRow : Button, ICell<TParty>
{
    readonly Label txtMasterName = null!, txtName = null!, txtLevel = null!, txtObjective = null!, txtIsRequesting = null!;
    readonly PartyMemberIcons hBox = null!;

    public void Show(TParty party)
    {
        txtMasterName.Text = party.players.Find(member => member.id == party.master_player_id)?.@public?.name ?? "";
        txtName.Text = $"[{party.name}]";
        txtLevel.Text = "Popup_JoinParty_GroupLevel_F".L(party.min_level);
        // Without a player the comparison with null is false, and the ink stays quiet.
        txtLevel.Ink = party.min_level > MyPlayer.Get()?.GetPlayerLevel() ? "bad" : "quiet";
        // The first match wins, so a party with both a map and a level range shows its map.
        txtObjective.Text = party switch
        {
            { objective_map_id: >= 1 } =>
                "Popup_JoinParty_GroupObjective_F".L(ResourceMap.Get(party.objective_map_id)?.name ?? "None".L()),
            { objective_min_level: >= 1, objective_max_level: >= 1 } =>
                "Popup_JoinParty_GroupObjective_Focus_F".L(party.objective_min_level, party.objective_max_level),
            _ => "Popup_JoinParty_GroupObjective_F".L("UI_None".L()),
        };
        hBox.Show(party);
        bool isFull = party.players.Count >= Constants.MAX_PARTY_PLAYER_COUNT;
        // A request already made outranks a full party: the row then says that it is being asked.
        txtIsRequesting.Text = (party.is_request_join ? "UI_RequestDoing" : isFull ? "UI_RequestFull" : "UI_Request").L();
        txtIsRequesting.Ink = party.is_request_join || isFull ? "quiet" : "link";
    }
}
