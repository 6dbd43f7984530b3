namespace Orvane;

// What fingers and the mouse do on the world: dragging, zooming, and the touches that listeners get.
public sealed partial class FollowCamera
{
    const float inchToCm = 2.54f, _dragThresholdCM = 0.5f;
    const float NoTap = float.MaxValue / 2;

    /// <summary>A notch of the wheel: on the settings' slider, and as the pixels of a pinch.</summary>
    const float ZoomPerNotch = 0.1f, PinchPerNotch = 15;

    /// <summary>Saving waits for the disk, so it is put off until the wheel has stood still this long.</summary>
    const double WheelRestSeconds = 1;

    /// <summary>How quickly a view that was pulled aside comes back, per second.</summary>
    const float PeekReturnRate = 9;

    /// <summary>The sizes between which a free camera is pinched.</summary>
    public float minZ = 300, maxZ = 600;

    /// <summary>World units of size for each pixel of a pinch.</summary>
    public float dragSmooth = 2;

    readonly SortedList<int, TouchListener> _listeners = [];
    Vector2 _touchPos, _mousePos;

    /// <summary>The squared distances from the touch's start, summed over its moves.</summary>
    float _draggingDelta;

    /// <summary>How far a following camera is pulled from its target, to look around.</summary>
    Vector2 peek;

    /// <summary>When the wheel last changed the setting; null once that is saved.</summary>
    double? zoomUnsavedSince;

    delegate bool TouchStep(TouchListener listener, int touchID, Vector2 pt);

    public bool dragging { get; private set; }

    bool IsTap
    {
        get
        {
            float pixels = _dragThresholdCM * Object.Stage.Window.Dpi / inchToCm;
            return _draggingDelta <= pixels * (int)pixels;
        }
    }

    /// <summary>The lower priority is asked first, and of two equal ones the later.</summary>
    public void AddListener(int priority, TouchListener l)
    {
        while (!_listeners.TryAdd(priority, l))
            priority--;
    }

    public void RemoveListener(TouchListener l)
    {
        if (_listeners.IndexOfValue(l) is >= 0 and var index)
            _listeners.RemoveAt(index);
    }

    void ZoomByHand()
    {
        var input = Input.Current;
        float notches = input.Scroll.Y != 0 && !Pointers.IsOverUI(input.MousePosition) ? input.Scroll.Y : 0;
        if (IsFree && input.Touches is [var one, var other])
        {
            dragging = false;
            _draggingDelta = NoTap;
            var apart = one.Position - other.Position;
            Pinch((apart - one.Delta + other.Delta).Length() - apart.Length());
        }
        else if (IsFree && notches != 0)
        {
            Pinch(-notches * PinchPerNotch);
        }
        else if (notches != 0)
        {
            GameSettingsWithPlayer.Get().zoom -= notches * ZoomPerNotch;
            zoomUnsavedSince = Time.Unscaled;
        }

        if (Time.Unscaled - zoomUnsavedSince > WheelRestSeconds)
            SaveZoom();
    }

    void SaveZoom()
    {
        if (zoomUnsavedSince != null)
            GameSettingsWithPlayer.Save();
        zoomUnsavedSince = null;
    }

    void Pinch(float pixelsCloser) => _orthoSize = Math.Clamp(_orthoSize + pixelsCloser * dragSmooth, minZ, maxZ);

    void DispatchTouch()
    {
        // Two fingers that lift together are never seen to end.
        if (Input.Current.Touches.IsEmpty)
            dragging = false;
        if (!dragging)
            peek = peek.LengthSquared() < 0.01f ? default : peek * MathF.Exp(-PeekReturnRate * Time.UnscaledDelta);
        if (Input.Current.Touches is not [var touch])
            return;

        if (touch.Id == TouchManager.GetTouchDown())
            OnTouchBegan(touch.Id, touch.Position);
        else if (touch.Phase == TouchPhase.Moved)
            OnTouchMoved(touch.Id, touch.Position);
        else if (touch.Phase == TouchPhase.Ended)
            OnTouchEnded(touch.Id, touch.Position);
    }

    void OnTouchBegan(int touchID, Vector2 pt)
    {
        dragging = true;
        _draggingDelta = 0;
        _touchPos = pt;
        _mousePos = Camera.ScreenToWorld(pt);
        Offer(static (listener, id, at) => listener.OnTouchBegan(id, at), touchID, pt);
    }

    void OnTouchMoved(int touchID, Vector2 pt)
    {
        Offer(static (listener, id, at) => listener.OnTouchRawMoved(id, at), touchID, pt);
        if (!dragging || Offer(static (listener, id, at) => listener.OnTouchMoved(id, at), touchID, pt))
            return;

        _draggingDelta += Vector2.DistanceSquared(pt, _touchPos);
        if (IsFree)
        {
            _cameraPos -= Camera.ScreenToWorld(pt) - _mousePos;
        }
        else if (!IsTap)
        {
            // The target never leaves the view.
            var reach = Camera.ViewRect.Size / 2 - new Vector2(2 * Terrain2D.TileSize);
            peek = Vector2.Clamp(Camera.ScreenToWorld(_touchPos) - Camera.ScreenToWorld(pt), -reach, reach);
        }
    }

    void OnTouchEnded(int touchID, Vector2 pt)
    {
        Offer(static (listener, id, at) => listener.OnTouchEnded(id, at), touchID, pt);
        if (IsTap)
            Offer(static (listener, id, at) => listener.OnTouchClick(id, at), touchID, pt);
        dragging = false;
        _draggingDelta = NoTap;
    }

    bool Offer(TouchStep step, int touchID, Vector2 pt)
    {
        for (int i = 0; i < _listeners.Count; i++)
        {
            if (step(_listeners.GetValueAtIndex(i), touchID, pt))
                return true;
        }
        return false;
    }
}
