namespace Orvane;

/// <summary>
/// The world's camera: it follows a target within the map, or rests on a point that the server names, or is free.
/// </summary>
public sealed partial class FollowCamera : EventBehaviour
{
    /// <summary>What the camera's zoom lies above the figures of the game data.</summary>
    public const float ZoomOffset = 0.5f;

    const float LandscapeSize = 182, PortraitSize = 300;
    const float LiftPerZoom = 40;
    const float GlideSeconds = 2, LongestShake = 60;
    const float ReachBelowMap = 128;

    /// <summary>How far the size may be bent so that a pixel of the art is a whole number of the window's.</summary>
    const float CrispTolerance = 0.07f;

    public SceneObject? target;
    public Terrain2D? terrain;

    /// <summary>The part of the screen in which the world is seen; all of it when empty.</summary>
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
    }

    protected override void OnActivate()
    {
        base.OnActivate();
        zoom = GameSettingsWithPlayer.Get().realZoom;
    }

    protected override void OnLateFrame()
    {
        ZoomByHand();
        var limits = GameData.PLAYER;
        zoom = Math.Min(Math.Max(zoom, limits.GAMESETTING_ZOOM_MIN + ZoomOffset), limits.GAMESETTING_ZOOM_MAX + ZoomOffset);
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
        SaveZoom();
    }

    /// <summary>Keeps a span within the map's, or in the middle of a map that is smaller.</summary>
    static float Within(float middle, float span, float mapSpan) =>
        mapSpan > span ? Math.Clamp(middle, span / 2, mapSpan - span / 2) : mapSpan / 2;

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

        float seen = orthoHeight, shift = 0;
        if (viewport != null && map.Height > seen)
        {
            var part = viewport.Local.Move(viewport.Object.LocalPosition.XY);
            shift = (Math.Abs(seen / 2 - part.Top) - Math.Abs(seen / 2 + part.Y)) / 2;
            seen = part.Height;
        }

        // The lift must not show the void above the map, nor hide its lowest row.
        float y = map.Height > orthoHeight ? Within(point.Y + Lift, seen, map.Height) + shift : map.Center.Y + Lift;
        return new Vector2(Within(point.X, orthoWidth, map.Width), y + offsetY);
    }
}
