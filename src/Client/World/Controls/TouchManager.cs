namespace Orvane;

/// <summary>
/// Answers what the fingers do, and which of them are meant for the world. The left mouse button is a finger too.
/// </summary>
public static class TouchManager
{
    public const int NoFinger = -1;

    static List<ITouchControl> Controls => Stage.Local<List<ITouchControl>>();

    static ReadOnlySpan<Touch> Touches => Input.Current.Touches;

    public static void AddControl(ITouchControl c) => Controls.Add(c);

    public static void RemoveControl(ITouchControl c) => Controls.Remove(c);

    public static bool IsTouchOccupied(int fingerID)
    {
        foreach (var control in Controls)
        {
            if (control.GetFingerID() == fingerID)
                return fingerID != NoFinger;
        }
        return false;
    }

    /// <summary>The finger that came down in this frame, or -1.</summary>
    public static int GetTouchDownAny() => Find(0, static (touch, _) => touch.Phase == TouchPhase.Began)?.Id ?? NoFinger;

    /// <summary>The finger that came down on the world in this frame, or -1.</summary>
    public static int GetTouchDown() =>
        Find(0, static (touch, _) => touch.Phase == TouchPhase.Began && Counts(touch, withOccupied: false, withOverUI: false))?.Id
        ?? NoFinger;

    /// <summary>Whether a finger is held since an earlier frame.</summary>
    public static bool IsTouching(bool withOccupied, bool withOverUI) => Find((withOccupied, withOverUI), static (touch, asked) =>
        touch.Phase is TouchPhase.Moved or TouchPhase.Stationary && Counts(touch, asked.withOccupied, asked.withOverUI)) != null;

    /// <summary>The mouse's, when there is no such finger.</summary>
    public static Vector2 GetTouchPosition(int fingerID) =>
        Find(fingerID, static (touch, id) => touch.Id == id)?.Position ?? Input.Current.MousePosition;

    /// <summary>Whether the finger is down; any finger, for a negative id.</summary>
    public static bool GetTouch(int fingerID) =>
        Find(fingerID, static (touch, id) => touch.Phase != TouchPhase.Ended && (id < 0 || touch.Id == id)) != null;

    /// <summary>Whether the finger lifts, or is gone already.</summary>
    public static bool GetTouchUp(int fingerID) => fingerID >= 0 && !GetTouch(fingerID);

    static bool Counts(Touch touch, bool withOccupied, bool withOverUI) =>
        (withOccupied || !IsTouchOccupied(touch.Id)) && (withOverUI || !Pointers.IsTakenByUI(touch.Id));

    static Touch? Find<T>(T asked, Func<Touch, T, bool> isMeant)
    {
        foreach (var touch in Touches)
        {
            if (isMeant(touch, asked))
                return touch;
        }
        return null;
    }
}
