namespace Orvane;

/// <summary>
/// A picture that fits its view, is dragged about, and zooms by slider and wheel, with markers that keep to their points on it.
/// Points count in the map's own units from the lower left corner. Children in the template lie on the picture.
/// </summary>
public sealed class ZoomableMap : ScrollView
{
    const float ZoomPerNotch = 1.2f, SmallestMarker = 0.75f, Air = 4, FollowSpeed = 4;
    const int SideStep = 4, MostSideSteps = 24;

    /// <summary>Between two names in a line, which would else read as one.</summary>
    const float NameAir = 8;

    /// <summary>How far a name gives way to the sides.</summary>
    static readonly float[] NameSteps = [0, NameAir, -NameAir];

    public readonly RawImage imgMap = null!;

    /// <summary>At first the picture covers the view, instead of showing all of itself.</summary>
    public bool covers;

    /// <summary>Markers grow with the picture.</summary>
    public bool scalesMarkers;

    readonly SceneObject zoomBar = null!;
    readonly Slider zoomSlider = null!;
    readonly Dictionary<SceneObject, Vector2> markers = [];
    readonly List<(Label Name, Vector2 Point, float Distance)> names = [];
    Vector2 mapSize, lastView, placedAt;

    /// <summary>The point of the map that the player has left in the middle of the view.</summary>
    Vector2 middle;

    /// <summary>The point of the map that is to come under a part of the view, given as a share of its size.</summary>
    (Vector2 Point, Vector2 Share, bool SparesMarkers)? focus;

    /// <summary>
    /// How many times larger the picture is than one that fits or covers the view. One that covers may shrink to its whole width.
    /// </summary>
    public float Zoom
    {
        get;
        set
        {
            field = Math.Clamp(value, zoomSlider.Min, zoomSlider.Max);
            zoomSlider.SetSilently(field);
        }
    } = 1;

    /// <param name="maxZoom">With 1 there is no slider.</param>
    public void SetMap(Vector2 size, float maxZoom = 1, float zoom = 1)
    {
        mapSize = Vector2.Max(size, Vector2.One);
        zoomSlider.Max = maxZoom;
        zoomBar.SetActive(maxZoom > 1);
        Zoom = zoom;
        CenterOn(mapSize / 2);
    }

    /// <summary>A copy of the template at that point, until <see cref="ClearMarkers"/>.</summary>
    public SceneObject AddMarker(Template template, Vector2 point)
    {
        var marker = template.Create(imgMap.Object);
        Place(marker, point);
        return marker;
    }

    /// <summary>
    /// A name that hangs below the point, or stands above it at the lower edge. It is not shown where it would cover a button or an
    /// earlier name.
    /// </summary>
    /// <param name="distance">Between the point and the name, as far as the point's icon reaches.</param>
    public void AddName(Template template, string name, Vector2 point, float distance)
    {
        var label = template.Create(imgMap.Object).Get<Label>()!;
        label.Text = name;
        names.Add((label, point, distance));
    }

    public void Place(SceneObject marker, Vector2 point) => markers[marker] = point;

    /// <param name="kept">One that stays, such as the player's.</param>
    public void ClearMarkers(SceneObject? kept = null)
    {
        foreach (var marker in markers.Keys.Where(marker => marker != kept).ToList())
        {
            markers.Remove(marker);
            marker.DestroyNow();
        }
        names.ForEach(static name => name.Name.Object.DestroyNow());
        names.Clear();
    }

    /// <param name="sparesMarkers">Where the view's sides would cut a marker, the point gives way to the left or right.</param>
    public void CenterOn(Vector2 point, bool sparesMarkers = false) => focus = (point, new Vector2(0.5f), sparesMarkers);

    /// <summary>Brings the point nearer to the middle with each frame.</summary>
    public void Follow(Vector2 point)
    {
        if (focus == null)
            CenterOn(Vector2.Lerp(middle, point, 1 - MathF.Exp(-FollowSpeed * Time.Delta)));
    }

    public override bool OnWheel(PointerEvent pointer)
    {
        HoldStill(pointer.Position);
        Zoom *= MathF.Pow(ZoomPerNotch, pointer.Scroll.Y);
        return true;
    }

    protected override void OnLaidOut()
    {
        var view = Rect.Size;
        if (mapSize == default || view.X <= 0 || view.Y <= 0)
            return;

        // A window that turns there and back shows the same part again.
        bool isMoved = focus != null || Position != placedAt, isTurned = focus == null && view != lastView;
        lastView = view;
        if (isTurned)
            CenterOn(middle);

        var fits = view / mapSize;
        float plain = covers ? Math.Max(fits.X, fits.Y) : Math.Min(fits.X, fits.Y);
        if (covers && zoomSlider.Max > 1 && zoomSlider.Min != fits.X / plain)
        {
            zoomSlider.Min = fits.X / plain;
            Zoom = Math.Max(Zoom, zoomSlider.Min);
        }
        float scale = Zoom * plain;
        var picture = mapSize * scale;
        var border = Vector2.Max(view - picture, Vector2.Zero) / 2;
        bool isResized = picture != imgMap.Rect.Size;
        Content!.Size = picture + 2 * border;
        imgMap.Rect.Size = picture;

        if (focus is var (point, share, sparesMarkers))
        {
            var corner = border + point * scale - share * view;
            if (sparesMarkers)
                corner.X = BetweenMarkers(corner.X, scale);
            StopMovement();
            // The wheel may turn in the middle of a drag, which goes on from here.
            Shift(Vector2.Clamp(corner with { Y = Range.Y - corner.Y }, Vector2.Zero, Range) - Position);
            focus = null;
        }
        else if (isResized)
        {
            Position = Vector2.Clamp(Position, Vector2.Zero, Range);
        }

        if (isMoved && !isTurned)
            middle = (new Vector2(Position.X, Range.Y - Position.Y) + view / 2 - border) / scale;
        placedAt = Position;

        var room = new Rect(-border, Content.Size).Grow(new Vector2(-Air));
        foreach (var (marker, at) in markers)
        {
            // A gate at the map's edge must not lose half of its name.
            marker.LocalScale = new Vector2(scalesMarkers ? Math.Max(Zoom, SmallestMarker) : 1);
            var size = marker.Rect.Size * marker.LocalScale;
            var lowest = room.Min + size * marker.Rect.Pivot;
            marker.Rect.AnchoredPosition = Vector2.Max(Vector2.Min(at * scale, lowest + room.Size - size), lowest);
        }
        PlaceNames(scale, room);
    }

    float BetweenMarkers(float left, float scale)
    {
        float Cut(float edge) => markers.Sum(marker =>
        {
            float from = marker.Value.X * scale - marker.Key.Rect.Size.X * marker.Key.Rect.Pivot.X - Air;
            return Math.Max(Math.Min(edge - from, from + marker.Key.Rect.Size.X + 2 * Air - edge), 0);
        });
        return Enumerable.Range(-MostSideSteps, 2 * MostSideSteps + 1)
            .Select(step => Math.Clamp(left + step * SideStep, 0, Range.X))
            .MinBy(x => Cut(x) + Cut(x + Rect.Width) + Math.Abs(x - left) / 100);
    }

    void PlaceNames(float scale, Rect room)
    {
        var taken = markers.Keys.Where(static marker => marker.Get<Button>() != null)
            .Select(static marker => new Rect(marker.Rect.AnchoredPosition - marker.Rect.Size * marker.Rect.Pivot, marker.Rect.Size))
            .ToList();
        foreach (var (name, point, distance) in names)
        {
            var size = name.Rect.Size;
            var reach = new Vector2(distance);
            var corner = Vector2.Clamp(point * scale, room.Min + reach, room.Max - reach) - new Vector2(size.X / 2, distance + size.Y);
            if (corner.Y < room.Y)
                corner.Y += 2 * distance + size.Y;
            name.Enabled = false;
            foreach (float step in NameSteps)
            {
                var place = new Rect(
                    Vector2.Clamp(corner + new Vector2(step, 0), room.Min, Vector2.Max(room.Max - size, room.Min)), size);
                if (taken.Exists(place.Overlaps))
                    continue;
                name.Enabled = true;
                name.Rect.AnchoredPosition = place.Center;
                taken.Add(place.Grow(new Vector2(NameAir, 0)));
                break;
            }
        }
    }

    void OnSlide(float value)
    {
        HoldStill(Rect.World.Center);
        Zoom = value;
    }

    void HoldStill(Vector2 pixel)
    {
        Rect picture = imgMap.Rect.World, view = Rect.World;
        if (picture.Size.X > 0)
            focus ??= ((pixel - picture.Min) / picture.Size * mapSize, (pixel - view.Min) / view.Size, false);
    }
}
