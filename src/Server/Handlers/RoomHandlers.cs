/*
 * Moves players between fields and lists who and what can be reached. Touch handles objects that a
 * player walks up to, while Join sorts the many meanings of one request by its first matching
 * case. Warps, doors and the world sign end in Travel, which chooses between a quest field and the
 * shared world. Each way returns a status code, and a refusal leaves it to the client to tell the
 * player.
 */
namespace Orvane.Practice;

/// <summary>The ways from one field to another: portals, signs, doors and channels.</summary>
static class RoomHandlers
{
    /// <summary>A client stops reporting when it touches a portal, so its last report is a stride short of it.</summary>
    const float Reach = 2 * Land.Tile;

    [Handles]
    static MapObjectTouched.Result Touch(Player player, MapObjectTouched touch)
    {
        if (player.IsDead)
            return new() { status = StatusCode.UNIT_DEAD };
        // The object's name comes from the client, so it counts only if the player's own position
        // is near enough.
        if (!IsAt(player, touch.name))
            return new() { status = StatusCode.BAD_REQUEST };
        if (!player.Field.Land.Admits(player, touch.name))
            return new() { status = StatusCode.CANNOT_USE_HERE };
        // What follows the prefix is read as a map ID. Text that is no number becomes 0, and
        // Travel answers NOT_EXIST_ROOM if there is no such land.
        if (touch.name.StartsWith(PlaceNames.WarpPrefix, StringComparison.Ordinal))
            return new() { status = Travel(player, ValueGrammar.ParseOr(touch.name[PlaceNames.WarpPrefix.Length..], 0)) };

        // Anything that is not a warp moves nobody here; it is passed on as an event with the
        // field and the name.
        player.Report(new TouchedObject(player.Field, touch.name));
        return new();
    }

    [Handles]
    static RequestJoinRoom.Result Join(Player player, RequestJoinRoom request)
    {
        // The order decides, since the first case that fits wins. The dead are dealt with before
        // any ordinary way, so the cases below them can count on a living player. Instances are
        // looked up before ChangeChannel, which knows only the channels of the present land and
        // would not find them. UsePass gives null when it does not apply, and the next case is
        // tried.
        int status = request switch
        {
            _ when player.Field.Mode is Siege siege && siege.LetsGo(player, request) => StatusCode.SUCCESS,
            _ when player.IsDead => RevivalHandlers.Shelter(player, request.tag),
            _ when player.Server.World.FindField(request.id) is { IsInstance: true } room =>
                room.Mode.Admit(player, request.secret),
            _ when Visits.UsePass(player, request) is { } visit => visit,
            { id: not 0 } => ChangeChannel(player, request.id),
            { tag.Length: > 0 } => PassDoor(player, request.tag),
            _ => Journey(player, request),
        };
        // Read after the switch, so it names the field on which the player stands by then, which
        // is the old one after a refusal.
        return new() { status = status, room_id = player.Field.ID };
    }

    [Handles]
    static GetChannels.Result Channels(Player player, GetChannels _)
    {
        var reply = new GetChannels.Result { myChannel = Stub(player.Field, player.Language) };
        reply.channels.AddRange(player.Server.World.ChannelsOf(player.Field.Land).Select(field => Stub(field, player.Language)));
        // Friends count when they are on the same land, whichever channel they are in. One who is
        // offline has no Player and drops out.
        reply.onlineFriends.AddRange(FriendList.FriendsOf(player.Character)
            .Where(friend => friend.Player?.Field.Land == player.Field.Land)
            .Select(friend => FriendList.Describe(friend, player)));
        return reply;
    }

    [Handles]
    static GetRoomPlayers.Result Players(Player player, GetRoomPlayers request)
    {
        // Only the player's own field can be listed, so an ID left over from an earlier field is
        // refused.
        if (request.roomID != player.Field.ID)
            return new() { status = StatusCode.BAD_REQUEST };

        var reply = new GetRoomPlayers.Result();
        reply.players.AddRange(
            player.Field.Players
                .Where(other => other != player && !(request.excludePartyMember && player.IsInPartyWith(other.Character)))
                .Select(other => other.Character.ToPublicRecord()));
        return reply;
    }

    static int ChangeChannel(Player player, long roomID)
    {
        if (player.Field.IsInstance)
            return StatusCode.CANNOT_USE_HERE;
        if (player.Server.World.ChannelsOf(player.Field.Land).FirstOrDefault(field => field.ID == roomID) is not { } channel)
            return StatusCode.NOT_EXIST_ROOM;
        // Tested before the channel's size, so a player in a full channel hears that it is already
        // there and not that there is no room.
        if (channel == player.Field)
            return StatusCode.ALREADY_DONE;
        if (channel.IsFull)
            return StatusCode.ROOM_FULL;

        // Channels share one land, so the position stays valid and is kept.
        player.MoveTo(channel, player.Position);
        return StatusCode.SUCCESS;
    }

    /// <summary>An object such as "@INN_MAIN" leads to the map that carries the tag of its name.</summary>
    static int PassDoor(Player player, string name)
    {
        // The object on the map has the "@", the request and the tag do not.
        if (!IsAt(player, "@" + name) || !Enum.TryParse(name, out ResourceTag tag))
            return StatusCode.CANNOT_USE_HERE;
        return Travel(player, player.Server.Data.LandWith(tag)?.ID ?? 0);
    }

    /// <summary>The sign in a town leads to the places of the world map. Any other journey takes a ticket.</summary>
    static int Journey(Player player, RequestJoinRoom request)
    {
        if (player.Server.Data.LandOf(request.map_id) is not { } land)
            return StatusCode.NOT_EXIST_ROOM;
        // Castle and zodiac lands may be shown on the world map, yet the sign does not lead there;
        // such a request falls through to the ways below.
        if (IsAt(player, PlaceNames.WorldSign) && land.Has(ResourceTag.SHOW_IN_WORLD_MAP)
            && !land.Has(ResourceTag.SHOW_CASTLE_BATTLE_MAP) && !land.Has(ResourceTag.ZODIACBATTLE))
            return Travel(player, land.ID);
        if (request.use_premium_ticket)
            return PremiumArea.Enter(player, land);
        if (request.mode != 0)
            return Entrances.Enter(player, land, request);
        // The journey may be free because of the token exchange. Teleport.To is told so, and
        // without that or a ticket the request is refused.
        bool isFree = TokenExchange.Fetches(player, land, request.npc_id);
        return request.use_teleport_ticket || isFree
            ? Teleport.To(player, land, request.npc_id, isFree)
            : StatusCode.NOT_ENOUGH_TELEPORT_TICKET;
    }

    static int Travel(Player player, int mapID)
    {
        if (player.Server.Data.LandOf(mapID) is not { } land)
            return StatusCode.NOT_EXIST_ROOM;
        // The arrival point depends on the land that the player comes from, so it must be worked
        // out before the move.
        return land.Has(ResourceTag.QUEST_FIELD)
            ? QuestField.Enter(player, land)
            : player.Server.World.Travel(player, land, land.ArrivalFrom(player.Field.Land));
    }

    static bool IsAt(Player player, string name) => player.Field.Land.DistanceTo(name, player.Position) <= Reach;

    /// <summary>
    /// A boss is reported only while it lives.
    /// </summary>
    static TRoomStub Stub(Field field, string language) => new()
    {
        id = field.ID,
        name = field.Land.Record.NameIn(language),
        mapID = field.Land.ID,
        players = field.Players.Count,
        maxPlayers = field.Capacity,
        roomChannelID = field.Channel,
        serverChannelID = PracticeServer.GroupID,
        boss_spawn = field.Monsters.Any(static monster => monster is { IsBoss: true, IsDead: false }),
    };
}
