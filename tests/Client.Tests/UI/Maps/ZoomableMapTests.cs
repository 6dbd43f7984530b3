/*
 * Checks that a map opening at a given centre leaves no marker half in view.
 */
namespace Orvane.Tests;

public sealed class ZoomableMapTests : WidgetTest
{
    /// <summary>
    /// Centred on 500, a view of 400 shows 300 to 700; markers 60 wide at 310 and 690 would cross
    /// its edges.
    /// </summary>
    [Theory]
    [InlineData(310)]
    [InlineData(690)]
    public void AMapOpensBesideAMarkerThatItsEdgeWouldCut(float x)
    {
        var map = Open<ZoomableMap>("<ZoomableMap size='400' covers='true' />");
        map.SetMap(new Vector2(1000, 400));
        var marker = map.AddMarker(Template.Of("<Box at='bottom-left' pivot='0.5 0.5' size='60' />"), new Vector2(x, 200));
        map.CenterOn(new Vector2(500, 200), sparesMarkers: true);
        Pass(0.2);

        Rect view = map.Rect.World, place = marker.Rect.World;
        Assert.True(!view.Overlaps(place) || (place.X >= view.X && place.Right <= view.Right), $"{place} is cut by {view}");
    }
}
