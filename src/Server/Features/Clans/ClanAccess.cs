namespace Orvane.Practice;

/// <summary>The ways to a clan.</summary>
static class ClanAccess
{
    extension(PracticeServer server)
    {
        public ClanDirectory Clans => server.State<ClanDirectory>();
    }

    extension(Character character)
    {
        public Clan? Clan => character.Public.clanID > 0 ? character.Server.Clans.Find(character.Public.clanID) : null;

        /// <summary>Its <see cref="ClanRole"/>.</summary>
        public int ClanRank => character.Record.clan?.role ?? ClanRole.NORMAL;
    }

    extension(Player player)
    {
        public Clan? Clan => player.Character.Clan;

        /// <summary>The status of <paramref name="act"/>, which runs only for a member in that role or a higher one.</summary>
        public int InClanAs(int role, Func<Clan, int> act) =>
            player.Clan is not { } clan ? StatusCode.NOT_JOINED_CLAN
            : player.Character.ClanRank >= role ? act(clan)
            : role == ClanRole.MASTER ? ClanStatus.OnlyMaster
            : ClanStatus.OnlyOfficers;
    }
}
