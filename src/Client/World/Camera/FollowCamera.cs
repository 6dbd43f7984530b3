namespace Orvane;

/// <summary>
/// The world's camera: it follows a target within the map, or rests on a point that the server names, or is free.
/// </summary>
public sealed partial class FollowCamera : EventBehaviour
{
    const float LandscapeSize = 182, PortraitSize = 300;
    const float LiftPerZoom = 40;
    const float GlideSeconds = 2, LongestShake = 60;
    const float ReachBelowMap = 128;

    /// <summary>How near its target's feet come to what covers the view: half a tile. Over them stand the figure and its name.</summary>
    const float FootRoom = 16, HeadRoom = 72;

    /// <summary>How far the size may be bent so that a pixel of the art is a whole number of the window's.</summary>
    const float CrispTolerance = 0.07f;

    public SceneObject? target;
    public Terrain2D? terrain;

    /// <summary>The part of the screen that nothing lies over, where its target is always to be seen; all of it when empty.</summary>
    public UIRect? viewport;

    /// <summary>A free camera stays where it is dragged to, and follows nothing.</summary>
    public bool draggable = true;

    public float offsetY;

    float _orthoSize = PortraitSize;
    Vector2 _cameraPos;
    Vector2? _fixCameraPt;
    double _fixedAt = double.NegativeInfinity;
    LayerMask _defaultCullingMask;

    /// <summary>A bare object for the shaking to move: its place is the offset.</summary>
    SceneObject _shake = null!;

    /// <summary>In every frame, once the camera stands where it will draw from.</summary>
    public event Action? Placed;

    public Camera Camera => field ??= Object.GetOrAdd<Camera>();

    /// <summary>The factor by which the view is widened.</summary>
    public float zoom { get; set; } = 1;

    public Vector2 position { get => Object.Position2D; set => Object.Position2D = _cameraPos = value; }

    public float orthoHeight => 2 * Camera.OrthographicSize;

    public float orthoWidth => Camera.Aspect * orthoHeight;

    public float orthoRatio => Camera.Aspect;

    public Rect orthoRect => GetOrthoRect(Object.Position);

    /// <summary>A close view is raised a little, to keep heads and names in it: by whole pixels, or its target would tremble.</summary>
    float Lift
    {
        get
        {
            float pixel = orthoHeight / Camera.PixelRect.Height;
            return MathF.Round(Math.Max(1 - zoom, 0) * LiftPerZoom / pixel) * pixel;
        }
    }

    bool IsFree => draggable && _fixCameraPt == null && Time.Now - _fixedAt > GlideSeconds;

    /// <summary>What it would see from a point, held within the map and a strip below it.</summary>
    public Rect GetOrthoRect(Vector3 p)
    {
        var size = new Vector2(orthoWidth, orthoHeight);
        if (terrain?.mapBounds is not { IsEmpty: false } map)
            return Engine.Rect.Around(p.XY, size);

        var lowest = map.Min + size / 2 - new Vector2(0, ReachBelowMap);
        return Engine.Rect.Around(Vector2.Min(Vector2.Max(p.XY, lowest), map.Max - size / 2), size);
    }

    public Vector3 ScreenToWorldPoint(Vector3 pos) => Camera.ScreenToWorld(pos.XY).WithZ();

    /// <summary>Rests the camera on a point, or with none lets it follow again.</summary>
    /// <param name="quick">Jump, in place of gliding.</param>
    public void SetFixCamera(Vector2? fixCameraPt, bool quick)
    {
        if (fixCameraPt is { } point && !float.IsFinite(point.X + point.Y))
            return;
        _fixedAt = quick || (_fixCameraPt ?? fixCameraPt) == null ? double.NegativeInfinity : Time.Now;
        _fixCameraPt = fixCameraPt;
    }

    /// <param name="strength">In world units.</param>
    /// <param name="randomness">Degrees by which a swing may stray from the line of the last.</param>
    public void Shake(float duration, float strength, bool fadeOut, float randomness)
    {
        if (!(duration > 0 && float.IsFinite(strength)))
            return;
        Tween.StopAll(_shake);
        _shake.LocalPosition = default;
        _shake.TweenShake(strength, Math.Min(duration, LongestShake), fadeOut: fadeOut, randomness: randomness);
    }

    /// <summary>Switched off it keeps following, and draws nothing.</summary>
    public void EnableCamera(bool value) => Camera.CullingMask = value ? _defaultCullingMask : LayerMask.None;

    [OnEvent(GameEventType.SCREEN_ORIENTATION_CHANGED)]
    public override void Refresh() => _orthoSize = SuperLayoutElement.landscape ? LandscapeSize : PortraitSize;

    protected override void OnCreated()
    {
        base.OnCreated();
        _defaultCullingMask = Camera.CullingMask;
        _cameraPos = position;
        _shake = new SceneObject("Shake", Object);
        SettingChanges.Get().Zoomed += TakeZoom;
    }

    protected override void OnActivate()
    {
        base.OnActivate();
        TakeZoom();
    }

    protected override void OnLateFrame()
    {
        ZoomByHand();
        var limits = GameData.PLAYER;
        zoom = Math.Min(Math.Max(zoom, limits.GAMESETTING_ZOOM_MIN + GameSettingsWithPlayer.ZoomOffset), limits.GAMESETTING_ZOOM_MAX + GameSettingsWithPlayer.ZoomOffset);
        Camera.OrthographicSize = Crisp(_orthoSize * zoom);

        DispatchTouch();
        if (!IsFree)
        {
            var goal = _fixCameraPt + new Vector2(0, Lift + offsetY) ?? FollowPoint();
            float share = (float)((Time.Now - _fixedAt) / GlideSeconds);
            _cameraPos = share < 1 ? Vector2.Lerp(_cameraPos, goal, share) : goal;
        }
        Object.Position2D = _cameraPos + _shake.LocalPosition.XY;
        Placed?.Invoke();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        SettingChanges.Get().Zoomed -= TakeZoom;
        SaveZoom();
    }

    /// <summary>Where the camera's middle goes, along one axis of a map that begins at 0.</summary>
    /// <param name="wanted">Where it would go in an endless map.</param>
    /// <param name="reach">How far beyond its place the target has to be seen.</param>
    /// <param name="covered">What lies over the view's two ends, in the world's units.</param>
    static float Settle(float wanted, float target, float reach, float view, (float Low, float High) covered, float map)
    {
        // The free part shows only the map, and whoever stands out over its end; one that is smaller stands in its middle.
        float end = map + Math.Max(Math.Min(target + reach - map, Math.Min(reach - FootRoom, covered.High)), 0);
        float half = view / 2, lowest = half - covered.Low, highest = end - half + covered.High;
        if (lowest >= highest)
            return (lowest + highest) / 2;

        // The rest of the view shows the map too, unless the target would then be under what covers that.
        // A very close view has no room for all of the target, and then its feet count.
        float middle = map > view ? Math.Clamp(wanted, half, map - half) : map / 2;
        middle = Math.Max(middle, target + reach - half + covered.High);
        middle = Math.Min(middle, target - FootRoom + lowest);
        return Math.Clamp(middle, lowest, highest);
    }

    void TakeZoom() => zoom = GameSettingsWithPlayer.Get().realZoom;

    float Crisp(float size)
    {
        float halfPixels = Camera.PixelRect.Height / 2, scale = halfPixels / size, whole = MathF.Round(scale);
        return Math.Abs(whole - scale) <= scale * CrispTolerance ? halfPixels / whole : size;
    }

    Vector2 FollowPoint()
    {
        if (!target.Exists())
            return _cameraPos;
        var point = target.Position2D + peek;
        if (terrain?.mapBounds is not { IsEmpty: false } map)
            return point;

        var view = new Vector2(orthoWidth, orthoHeight);
        var window = Object.Stage.Window.Size;
        var free = viewport?.World ?? new Rect(Vector2.Zero, window);
        Vector2 low = free.Min / window * view, high = (window - free.Max) / window * view;
        return new Vector2(
            Settle(point.X, point.X, FootRoom, view.X, (low.X, high.X), map.Width),
            Settle(point.Y + Lift, point.Y, HeadRoom, view.Y, (low.Y, high.Y), map.Height) + offsetY);
    }
}
