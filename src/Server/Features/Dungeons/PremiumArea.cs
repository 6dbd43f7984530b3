/*
 * Lets a player into a private instance for as long as a pass lasts. Enter checks place and level,
 * charges a ticket only if the stored Pass has run out, and opens a new PremiumArea that carries
 * the pass's end. Advance dismisses the field at that moment. The keeper's talk offers either a
 * direct return or the client's ticket window, depending on the same Pass.
 */
namespace Orvane.Practice;

/// <summary>A hunting ground of one's own. A ticket buys an hour, which runs on outside and lets its buyer back in.</summary>
sealed class PremiumArea(double untilAt) : RoomMode
{
    const int WireMode = 1, MapID = 2121, KeeperID = 2121;
    const double RespawnTime = 5;
    const float KeepersReach = 5 * Land.Tile;

    public double UntilAt => untilAt;

    public override int Number => WireMode;

    public override bool AllowsParties => true;

    public static int Enter(Player player, Land land)
    {
        if (land.ID != MapID)
            return StatusCode.NOT_EXIST_ROOM;
        // Measured on the land where the player stands now, from the keeper's place there.
        if (player.Field.Land.DistanceTo($"{PlaceNames.PersonPrefix}{KeeperID}", player.Position) > KeepersReach)
            return StatusCode.CANNOT_USE_HERE;
        if (player.Level < land.Record.minLevel)
            return StatusCode.LOW_LEVEL_TO_ENTER;

        var pass = player.State<Pass>();
        // The refusals above come before any payment, so they cost no ticket. The pass is extended
        // only after the ticket's commit has succeeded.
        if (pass.UntilAt <= player.Server.Now)
        {
            var ticket = new Exchange(player).Pay(ItemIDs.PREMIUN_DUNGEON_TICKET, 1, StatusCode.NOT_ENOUGH_TICKET);
            if (ticket.Commit() is var status and not StatusCode.SUCCESS)
                return status;
            pass.UntilAt = player.Server.Now + GameData.PREMIUM.PREMIUM_DUNGEON_SECOND;
        }
        // A return gets the time that is left, not a new hour: with 600 seconds on the pass, the
        // new instance closes after 600.
        var area = new PremiumArea(pass.UntilAt) { OwnerID = player.Character.ID };
        player.MoveTo(player.Server.World.OpenInstance(land, area), land.Home);
        return StatusCode.SUCCESS;
    }

    public override void Describe(TRoom room, Player viewer)
    {
        room.isPremium = true;
        room.untilAt = (long)untilAt;
    }

    public override double? RespawnTimeOf(Monster monster) => monster.IsNative ? RespawnTime : null;

    public override void Advance(double now)
    {
        if (now >= untilAt)
            Field.Dismiss();
    }

    protected override void OnOpened()
    {
        base.OnOpened();
        Field.SetState(RoomState.PLAYING);
    }

    [OnTalk]
    static void Offer(Talk talk, Player player)
    {
        if (talk.Person.Kind.id != KeeperID)
            return;

        // The client asks for a ticket first, which somebody whose hour still runs does not need.
        talk.Offer(player.State<Pass>().UntilAt > player.Server.Now
            ? new(player.Translate("Talk_PremiumArea_Return"), () => Enter(player, player.Server.Data.LandOf(MapID)!))
            : new(player.Translate("Talk_PremiumArea"), AskForTicket, IsPremium: true));

        void AskForTicket() => talk.Open(new() { type = NPCCommandType.ENTER_PREMIUM_DUNGEON, mapID = MapID });
    }

    sealed class Pass() : CharacterState("premium-area")
    {
        /// <summary>
        /// Starts at 0, which counts as run out, so a character's first entry pays.
        /// </summary>
        public double UntilAt { get; set; }
    }
}
