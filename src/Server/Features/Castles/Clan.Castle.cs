namespace Orvane.Practice;

// The clan's castle, and its sieges.
sealed partial class Clan
{
    /// <summary>During a siege nobody joins, leaves or changes roles, and the clan cannot end.</summary>
    public bool IsInSiege => Server.Castles.Of(this) is { } castle && CastleRule.IsBattle(castle.State);

    /// <summary>Puts the castle that the clan holds into its record, or takes it out.</summary>
    public void ShowCastle(Castle? castle)
    {
        Record.own_castle = castle != null;
        Record.castle_id = castle?.ID ?? 0;
        Record.castle_notice = "";
        Publish();
    }

    [OnClanDestroyed]
    static void GiveUpCastles(PracticeServer server, Clan clan)
    {
        foreach (var castle in server.Castles.All)
        {
            castle.Forget(clan);
            if (castle.OwnerID == clan.ID)
                castle.GiveTo(null);
        }
    }
}
