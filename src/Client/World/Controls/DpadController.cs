namespace Orvane;

/// <summary>A pad on the screen: the one that steers the player in four directions, or the round button that acts.</summary>
public sealed partial class DpadController : Component, ITouchControl
{
    /// <summary>The knob's base goes this share of the way to a press that is far from the middle.</summary>
    const float BaseFollow = 0.7f;

    const float ThumbReturnRate = 10;

    /// <summary>It has no direction, and only tells whether it is pressed.</summary>
    public bool button;

    public bool interactable = true;

    /// <summary>It works even while a screen or a cut scene holds the player up.</summary>
    public bool ignorePopups;

    /// <summary>From the middle: how far away a press is taken, and from where on the knob's base comes to meet it.</summary>
    public float inTouchRange = 200, maxDistance = 200;

    /// <summary>From the knob's base: the dead zone, and how far the thumb goes.</summary>
    public float minDistance, thumbReach = 76.5f;

    readonly SceneObject goPressed = null!;
    readonly SceneObject? _rtBall = null;

    /// <summary>In the order of <see cref="Directions"/>.</summary>
    readonly List<Image> arrows = [];

    int touchID = TouchManager.NoFinger;
    Vector2 quadDirection;
    bool _isController;
    long updatedInFrame = -1;

    /// <summary>The release of this frame belongs to something else and is no press on the button.</summary>
    public static bool ignored { get => Stage.Local<Shared>().Ignored; set => Stage.Local<Shared>().Ignored = value; }

    public bool touched { get; private set; }

    /// <summary>Whether it was touched in the frame before.</summary>
    public bool oldTouched { get; private set; }

    /// <summary>The server time at which the present press began, or -1.</summary>
    public double startTouched { get; private set; } = -1;

    static Vector2[] Directions { get; } = [-Vector2.UnitX, Vector2.UnitY, Vector2.UnitX, -Vector2.UnitY];

    /// <summary>The one of four directions in which the thumb is pushed.</summary>
    public static Vector2 SectorOf(Vector2 push)
    {
        int clockwise = (int)(MathF.Atan2(-push.Y, push.X) * 57.295776f);
        return (clockwise >= 0 ? 360 - clockwise : -clockwise) switch
        {
            < 46 or >= 315 => Vector2.UnitX,
            <= 135 => Vector2.UnitY,
            <= 225 => -Vector2.UnitX,
            _ => -Vector2.UnitY,
        };
    }

    public Vector2 GetDirection() => quadDirection;

    public int GetFingerID() => touchID;

    /// <summary>The controller tells the game when steering begins and ends.</summary>
    public void SetIsController(bool isController) => _isController = isController;

    public bool GetIsController() => _isController;

    /// <summary>Ends the press. The finger has to be lifted and come down again.</summary>
    public void Cancel()
    {
        var before = quadDirection;
        touched = false;
        oldTouched = false;
        quadDirection = Vector2.Zero;
        Announce(before);
    }

    /// <summary>Reads fingers and keys. Only the first call in a frame does so.</summary>
    public void DOUpdate()
    {
        if (updatedInFrame == Time.FrameCount)
            return;
        updatedInFrame = Time.FrameCount;

        var before = quadDirection;
        oldTouched = touched;
        touched = false;
        quadDirection = Vector2.Zero;
        bool isSkipped = button && ignored, isFree = Object.ActiveInTree && Shell.CanTouchDPadMove();
        ignored &= !button;
        if ((isFree || ignorePopups) && interactable && !isSkipped)
            ReadTouches();

        if (button)
            ReadActionKeys();
        else if (!touched && isFree)
            quadDirection = ReadSteeringKeys();

        if (!touched)
            Release(before);
        Draw();
        Announce(before);
    }

    /// <param name="position">In the window.</param>
    public void HandleTouchMove(int touchID, Vector2 position, bool touchBegan)
    {
        if (!Object.ActiveInTree || (this.touchID != touchID && this.touchID != TouchManager.NoFinger))
            return;

        var local = Object.ToLocal(position) - Rect.Local.Center;
        if (button)
        {
            if (inTouchRange <= 0 || !Rect.Contains(position))
                return;
        }
        else
        {
            if (!oldTouched && !(touchBegan && local.Length() <= inTouchRange))
                return;
            if (!oldTouched)
                PlaceBase(local.Length() > maxDistance ? local * BaseFollow : Vector2.Zero);
            PushThumb(local - goPressed.Rect.AnchoredPosition);
        }

        this.touchID = touchID;
        touched = true;
        if (touchBegan)
            startTouched = GameTime.Get().NowSeconds;
    }

    protected override void OnFirstActivate() => TouchManager.AddControl(this);

    protected override void OnDestroyed() => TouchManager.RemoveControl(this);

    void ReadTouches()
    {
        foreach (var touch in Input.Current.Touches)
        {
            bool isOffered = touch.Id == touchID || !(Pointers.IsTakenByUI(touch.Id) || TouchManager.IsTouchOccupied(touch.Id));
            if (touch.Phase != TouchPhase.Ended && isOffered)
                HandleTouchMove(touch.Id, touch.Position, touch.Phase == TouchPhase.Began);
        }
    }

    /// <summary>As near to the place as it can be without leaving the window.</summary>
    void PlaceBase(Vector2 place)
    {
        var half = goPressed.Rect.Size / 2;
        var middle = Rect.Local.Center;
        var lowest = Object.ToLocal(Vector2.Zero) - middle + half;
        var highest = Object.ToLocal(Object.Stage.Window.Size) - middle - half;
        goPressed.Rect.AnchoredPosition = Vector2.Max(Vector2.Min(place, highest), lowest);
    }

    void PushThumb(Vector2 push)
    {
        _rtBall?.Rect.AnchoredPosition = goPressed.Rect.AnchoredPosition + push.Normalized * Math.Min(push.Length(), thumbReach);
        quadDirection = push.Length() < minDistance ? Vector2.Zero : SectorOf(push);
    }

    void Release(Vector2 before)
    {
        touchID = TouchManager.NoFinger;
        if (quadDirection == Vector2.Zero)
            startTouched = -1;
        else if (before == Vector2.Zero)
            startTouched = GameTime.Get().NowSeconds;

        goPressed.Rect.AnchoredPosition = Vector2.Zero;
        if (_rtBall?.Rect is { AnchoredPosition: var offset } thumb)
            thumb.AnchoredPosition =
                offset.LengthSquared() < 2 ? default : offset * Math.Max(1 - Time.UnscaledDelta * ThumbReturnRate, 0);
    }

    void Draw()
    {
        const float PressedScale = 0.92f, RestingAlpha = 0.65f;
        if (button)
            goPressed.LocalScale = new Vector2(touched || isKeyHeld ? PressedScale : 1);
        for (int i = 0; i < arrows.Count; i++)
            arrows[i].Alpha = quadDirection == Directions[i] ? 1 : RestingAlpha;
    }

    void Announce(Vector2 before)
    {
        bool steers = quadDirection != Vector2.Zero;
        if (_isController && steers != (before != Vector2.Zero))
            Shell.DispatchEvent(
                steers ? GameEventType.BEGIN_DRAGGING_DPAD_CONTROLLER : GameEventType.END_DRAGGING_DPAD_CONTROLLER);
    }

    sealed class Shared
    {
        public bool Ignored { get; set; }
    }
}
