/*
 * Draws a region's map with two kinds of markers: the name of each portal's target, and a button
 * at each place named after a direction. A tap on such a button goes to the selector passed as
 * parent, which runs its callback and closes both windows.
 */
namespace Orvane;

/// <summary>The region's map with the places that the four directions lead to, and its portals.</summary>
public sealed class Popup_DirectionMap : UIPopup
{
    readonly UIHeaderComponent header = null!;
    readonly ZoomableMap scrollMap = null!;
    readonly Template poolDir = null!, poolWarp = null!;

    public override PopupKind Kind => PopupKind.ClosesElsewhere;

    public void Initialize(ResourceMap resMap, Popup_DirectionSelector? parent)
    {
        header.SetHeaderText(resMap.name);
        MapPicture.Show(resMap, scrollMap.imgMap);
        scrollMap.SetMap(GameUtility.GetMapRealSize(resMap));
        scrollMap.ClearMarkers();

        var places = new MapPlaces(resMap);
        foreach (var (target, point) in places.Warps)
            scrollMap.AddName(poolWarp, target.name, point, distance: 4);
        foreach (var (name, point) in places.All)
        {
            // The name must match exactly: "East" gives 1, an unknown name gives -1 and an empty
            // one 0, so the last two are skipped.
            int direction = Popup_DirectionSelector.Direction.Named(name);
            if (direction < 1)
                continue;
            var cell = scrollMap.AddMarker(poolDir, point);
            cell.Get<Label>("Name")!.Text = $"UI_{name}".L();
            cell.Get<Button>()!.Click = () => parent?.OnClickDirectionButton(direction);
        }
    }
}
