/*
 * Searches for players by the chosen tab and invites them through the housing manager: one from
 * the list, the whole list, or one by typed name.
 */
namespace Orvane;

/// <summary>Lists players who could be invited to the own house: all who are online, or friends.</summary>
public sealed class Popup_HousingInvite : InviteScreen
{
    public void Initialize() => Start();

    /// <summary>
    /// An index other than 1 counts as 0, so the request type is 0 or 1.
    /// </summary>
    public int GetTabType() => tabSearchType.CurrentIndex == 1 ? 1 : 0;

    public override void RequestUpdate() =>
        Search(new SearchPlayersForHousing { type = GetTabType() }, static reply => reply.players);

    public void OnShowInviteInput()
    {
        PlayClick();
        Popup_Input.AskForName("Popup_Input_HousingInvite", PlayerHousingManager.Invite);
    }

    public void OnInviteAll()
    {
        // The manager sends nothing for an empty list, so the player is told here.
        if (_players.Count == 0)
            Shell.ShowRefusal("CenterLabel_HousingInvite_Empty".L());
        else
            PlayerHousingManager.Invite(_players);
    }

    protected override void Invite(TPlayerStub player) => PlayerHousingManager.Invite(player.id);
}
