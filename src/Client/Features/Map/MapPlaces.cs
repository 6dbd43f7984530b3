namespace Orvane;

/// <summary>The named objects of a map's file, as the map screens read them.</summary>
sealed class MapPlaces(ResourceMap map)
{
    readonly MapData file = new(map.fileName ?? "", withTextures: false, withTiles: false);

    /// <summary>Each with its middle in world units, in the file's order.</summary>
    public IEnumerable<(string Name, Vector2 Point)> All => (file.mObjects ?? []).Select(place => (place.name,
        new Vector2(place.x + place.width / 2f, file.mHeight * MapFile.TileSize - (place.y + place.height / 2f))));

    /// <summary>The portals to maps that the player may enter.</summary>
    public IEnumerable<(ResourceMap Target, Vector2 Point)> Warps =>
        from place in WithID(PlaceNames.WarpPrefix)
        let target = ResourceMap.Get(place.ID)
        where target != null && MapRule.CheckMapConditions(target, showCenterLabel: false)
        select (target, place.Point);

    public IEnumerable<(ResourceUnit Person, Vector2 Point)> People =>
        from place in WithID(PlaceNames.PersonPrefix)
        let person = ResourceUnit.Get(place.ID)
        where person != null
        select (person, place.Point);

    IEnumerable<(long ID, Vector2 Point)> WithID(string prefix) =>
        from place in All
        where place.Name.StartsWith(prefix, StringComparison.Ordinal)
        select (ValueGrammar.ParseOr(place.Name.Split('_')[1], -1L), place.Point);
}
