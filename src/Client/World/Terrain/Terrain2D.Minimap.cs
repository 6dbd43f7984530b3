namespace Orvane;

// The portals' markers on the minimap.
public sealed partial class Terrain2D
{
    readonly Dictionary<TMapObject, MiniMapItem> _minimapItems = [];

    void AddMinimapItem(MapObjectRecord portal)
    {
        if (_minimapItems.ContainsKey(portal.mo) || Panel_MiniMap.Get()?.CreateItem() is not { } marker)
            return;

        marker.SetIcon(GlobalData.Get().spritePortal);
        marker.Update(portal.Object.Position);
        _minimapItems[portal.mo] = marker;
    }

    void RemoveMinimapItems()
    {
        foreach (var marker in _minimapItems.Values)
            marker.Destroy();
        _minimapItems.Clear();
    }

    /// <summary>A portal to a map on which the player has something to hunt shows the quest's sign.</summary>
    [OnEvent(GameEventType.FIELD_JOINED)]
    void MarkPortalsToHunts()
    {
        var hunts = Panel_CastleMap.HuntingMaps();
        var shared = GlobalData.Get();
        foreach (var (portal, marker) in _minimapItems)
        {
            if (long.TryParse(portal.name.Split('_')[1], out long mapID))
                marker.SetIcon(hunts.Contains(mapID) ? shared.spriteMinimapQuestDoing : shared.spritePortal);
        }
    }
}
