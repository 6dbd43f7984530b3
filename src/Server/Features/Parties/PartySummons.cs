/*
 * Notes a summons in the party for each member called, hands it a pass through Visits and sends an
 * alert with the master's field and land. A refusal takes that note out again and shows the master
 * a toast.
 */
namespace Orvane.Practice;

/// <summary>The master calls the members to its side. Who follows the call travels for nothing.</summary>
static class PartySummons
{
    [Handles]
    static CallPartyPlayersToMaster.Result Call(Player player, CallPartyPlayersToMaster _)
    {
        if (player.LedParty is not { } party)
            return new() { status = PartyHandlers.CheckMaster(player) };
        if (player.Field.IsInstance)
            return new() { status = StatusCode.CANNOT_USE_HERE };

        // A member whose earlier summons is still fresh is passed over, so calling again soon
        // sends it no second alert.
        foreach (var member in party.Players.Where(member => member != player && !party.Summons.IsFresh(member.Character.ID)))
        {
            party.Summons.Add(member.Character.ID);
            Visits.GivePass(member, player);
            member.Send(new Alert
            {
                type = AlertType.JOIN_TO_PARTY_MASTER,
                text = member.Translate("Party_Summons_F", player.Character.Name),
                args = { ValueGrammar.Print(player.Field.ID), ValueGrammar.Print(player.Field.Land.ID) },
            });
        }
        player.ShowToast("Party_SummonsSent");
        return new();
    }

    [Handles]
    static void Decline(Player player, Deny_CallPartyPlayerToMaster _)
    {
        // Take must succeed first, so declining without a noted summons tells the master nothing.
        if (player.Party is { } party && party.Summons.Take(player.Character.ID) && party.Master.Player is { } master)
            master.ShowToast("Party_SummonsDeclined_F", player.Character.Name);
    }
}
