namespace Orvane.Practice;

// Rooms that exist for one run, match or visit.
sealed partial class World
{
    /// <summary>Above the id of every channel.</summary>
    const int FirstInstanceID = 1_000_000_000;

    int nextInstanceID = FirstInstanceID;

    /// <summary>Opens an empty room; bring players in with <see cref="Player.MoveTo"/>. It goes when the last has left.</summary>
    public Field OpenInstance(Land land, RoomMode mode) => Add(new Field(server, nextInstanceID++, land, channel: 0, mode));

    /// <summary>The modes of that kind whose rooms are open.</summary>
    public IEnumerable<T> Instances<T>() where T : RoomMode => fields.Values.Select(field => field.Mode).OfType<T>();

    /// <summary>Takes a player out of an instance, alive, to where they entered it from.</summary>
    public void SendBack(Player player)
    {
        var (land, position) = LastPlaceOf(player.Character);
        int channel = player.Character.State<WayBack>().Channel;
        player.Revive();
        player.MoveTo(FindRoom(land, channel) ?? ChannelsOf(land).First(), position);
    }

    /// <summary>Where in the open world a character belongs. The maps may have been redrawn since it was saved.</summary>
    public (Land Land, Vector2 Position) LastPlaceOf(Character character)
    {
        var (mapID, position) = character.State<WayBack>() is { MapID: > 0 } back
            ? (back.MapID, back.Position)
            : (character.MapID, character.Position);
        if (server.Data.LandOf(mapID) is { } land)
            return (land, position is { } spot && land.CanStandAt(spot) ? spot : land.Home);

        var town = server.Data.LandOf(server.Data.Start.Homes[character.Public.hometownID])!;
        return (town, town.Home);
    }
}
