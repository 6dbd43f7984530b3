namespace Orvane;

/// <summary>What decides whose friend a unit is.</summary>
/// <param name="Team">A <see cref="TeamCode"/>.</param>
public readonly record struct Side(int Team, bool IsPlayer, long ClanID = 0, long PartyID = 0)
{
    public static Side Of(TUnit unit) => new(unit.teamTag, unit.type == UnitType.PLAYER, unit.clanID, unit.partyID);
}

/// <summary>Whether two different units are friends by their teams and the rules of the place.</summary>
public static class SideRule
{
    public static bool AreFriends(Side one, Side other, bool isArena, ResourceMap? map)
    {
        int? sharedTeam = one.Team == other.Team ? one.Team : null;
        if (one.Team == TeamCode.NEUTRAL || other.Team == TeamCode.NEUTRAL || sharedTeam is TeamCode.RED or TeamCode.BLUE)
            return true;

        return !isArena && (sharedTeam == TeamCode.ENEMY
            || (one.IsPlayer && other.IsPlayer && map?.ContainsTag(ResourceTag.PVP) != true)
            || (one.ClanID != 0 && one.ClanID == other.ClanID && map?.ContainsTag(ResourceTag.PVP_CLAN_TEAM) == true)
            || (one.PartyID != 0 && one.PartyID == other.PartyID && map?.ContainsTag(ResourceTag.PVP_PARTY_TEAM) == true));
    }
}
