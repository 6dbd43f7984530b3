/*
 * Gives a clan one shared room, opened when a member enters and none is in use, and found again by
 * the clan's ID. Enter refuses the dead and those in places that forbid teleporting, then moves
 * the player in. ShowOut answers the hook that Clan.Release runs.
 */
namespace Orvane.Practice;

/// <summary>A clan's own room, which its members share. The path out of it leads to town.</summary>
sealed class ClanBase(long clanID) : RoomMode
{
    const int WireMode = 2001, MapID = 2091;

    public long ClanID => clanID;

    public override int Number => WireMode;

    public override bool AllowsParties => true;

    [Handles]
    static JoinClanBase.Result Enter(Player player, JoinClanBase _) => new()
    {
        status = player.InClanAs(ClanRole.NORMAL, clan =>
        {
            if (player.IsDead)
                return StatusCode.UNIT_DEAD;
            if (player.Field.IsInstance || player.Field.Land.Has(ResourceTag.NOT_USE_TELEPORT))
                return StatusCode.CANNOT_USE_HERE;

            var world = player.Server.World;
            var open = world.Instances<ClanBase>().FirstOrDefault(one => one.ClanID == clan.ID && !one.Field.IsAbandoned);
            var room = open?.Field ?? world.OpenInstance(player.Server.Data.LandOf(MapID)!, new ClanBase(clan.ID));
            player.MoveTo(room, room.Land.Home);
            return StatusCode.SUCCESS;
        }),
    };

    [OnClanLeft]
    static void ShowOut(Character former)
    {
        // Membership is already gone when this runs, so the test is the room the player stands in.
        // Somebody offline has no Player and is passed over.
        if (former.Player is { Field.Mode: ClanBase } player)
            player.Server.World.SendBack(player);
    }
}
