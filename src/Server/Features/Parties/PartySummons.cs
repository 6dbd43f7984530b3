namespace Orvane.Practice;

/// <summary>The master calls the members to its side. Who follows the call travels for nothing.</summary>
static class PartySummons
{
    /// <summary>Whether the request follows a call that is still open.</summary>
    public static bool IsAnswer(Player player, RequestJoinRoom request) => player.Party is { } party
        && request.target_player_id == party.Master.ID && party.Summons.Has(player.Character.ID);

    /// <returns>The status.</returns>
    public static int Follow(Player player)
    {
        var party = player.Party!;
        party.Summons.Take(player.Character.ID);
        return party.Master.Player is { } master ? Bring(player, master) : PartyStatus.MemberIsOffline;
    }

    /// <summary>Puts a member beside another in the open world, if they may go there.</summary>
    /// <returns>The status.</returns>
    public static int Bring(Player member, Player host)
    {
        var field = host.Field;
        int status = field == member.Field ? StatusCode.SUCCESS
            : field.IsInstance || member.Field.IsInstance ? StatusCode.CANNOT_USE_HERE
            : field.IsFull ? StatusCode.ROOM_FULL
            : member.Server.World.CheckTravel(member, field.Land);
        if (status == StatusCode.SUCCESS)
            member.Teleport(field, Party.SpotBeside(field.Land, host.Position, member.Party!.PlaceOf(member)));
        return status;
    }

    [Handles]
    static CallPartyPlayersToMaster.Result Call(Player player, CallPartyPlayersToMaster _)
    {
        if (player.LedParty is not { } party)
            return new() { status = PartyHandlers.CheckMaster(player) };
        if (player.Field.IsInstance)
            return new() { status = StatusCode.CANNOT_USE_HERE };

        foreach (var member in party.Players.Where(member => member != player && !party.Summons.IsFresh(member.Character.ID)))
        {
            party.Summons.Add(member.Character.ID);
            member.Send(new Alert
            {
                type = AlertType.JOIN_TO_PARTY_MASTER,
                text = member.Word("Party_Summons_F", player.Character.Name),
                args = { ValueGrammar.Print(player.Field.ID), ValueGrammar.Print(player.Field.Land.ID) },
            });
        }
        player.Send(new Toast { text = player.Translate("Party_SummonsSent") });
        return new();
    }

    [Handles]
    static void Decline(Player player, Deny_CallPartyPlayerToMaster _)
    {
        if (player.Party is { } party && party.Summons.Take(player.Character.ID) && party.Master.Player is { } master)
            master.Send(new Toast { text = master.Word("Party_SummonsDeclined_F", player.Character.Name) });
    }
}
