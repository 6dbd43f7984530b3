namespace Orvane.Practice;

/// <summary>Free journeys to another player in the open world.</summary>
static class Visits
{
    const double PassSeconds = 60;

    /// <summary>The status that <see cref="GoTo"/> would give.</summary>
    public static int Check(Player guest, Player host) =>
        guest.IsDead ? StatusCode.UNIT_DEAD
        : guest.Field.IsInstance || guest.Field.Land.Has(ResourceTag.NOT_USE_TELEPORT) ? StatusCode.CANNOT_USE_HERE
        : host.Field.IsInstance ? SocialStatus.OutOfReach
        : host.Field == guest.Field ? StatusCode.SUCCESS
        : host.Field.IsFull ? StatusCode.ROOM_FULL
        : guest.Server.World.CheckTravel(guest, host.Field.Land);

    /// <summary>Takes the guest to the host's side, and gives the status.</summary>
    public static int GoTo(Player guest, Player host)
    {
        bool isClosed = host.Field != guest.Field && host.Field.Land.Has(ResourceTag.CANT_AUTO_TELEPORT_HERE);
        int status = isClosed ? SocialStatus.OutOfReach : Check(guest, host);
        if (status == StatusCode.SUCCESS)
            guest.Teleport(host.Field, Beside(host));
        return status;
    }

    /// <summary>For a minute, the guest's client may once ask for the host's room, or for the entrance of a closed map.</summary>
    /// <param name="isOnFoot">The guest arrives where newcomers do, and walks the rest.</param>
    public static void GivePass(Player guest, Player host, bool isOnFoot = false) =>
        guest.Character.Transient<Passes>().ByHost[host.Character.ID] = (guest.Server.Now + PassSeconds, isOnFoot);

    /// <summary>Null if no pass covers the request; else the status of the journey.</summary>
    public static int? UsePass(Player guest, RequestJoinRoom request)
    {
        var passes = guest.Character.Transient<Passes>().ByHost;
        foreach (var (hostID, (until, isOnFoot)) in passes)
        {
            if (until < guest.Server.Now || guest.Server.Characters.Find(hostID)?.Player is not { Field: var field } host)
                continue;
            bool isClosed = field.Land.Has(ResourceTag.CANT_AUTO_TELEPORT_HERE);
            if (isClosed ? request.map_id == 0 || request.map_id != field.Land.Record.ingressMap : request.id != field.ID)
                continue;

            passes.Remove(hostID);
            if (Check(guest, host) is var refusal and not StatusCode.SUCCESS)
                return refusal;
            if (isClosed && guest.Server.Data.LandOf(request.map_id) is { } entrance)
                return guest.Server.World.Travel(guest, entrance, entrance.Home);
            guest.Teleport(field, !isOnFoot ? Beside(host) : field.Land == guest.Field.Land ? guest.Position : field.Land.Home);
            return StatusCode.SUCCESS;
        }
        return null;
    }

    public static Vector2 Beside(Player host) => new[] { -Vector2.UnitX, Vector2.UnitX, -Vector2.UnitY, Vector2.UnitY }
        .Select(side => host.Position + side * Land.Tile)
        .FirstOrDefault(spot => host.Field.Land.CanWalk(host.Position, spot), host.Position);

    sealed class Passes
    {
        public Dictionary<long, (double Until, bool IsOnFoot)> ByHost { get; } = [];
    }
}
