namespace Orvane;

/// <summary>Tells the world about the fingers that no control has taken.</summary>
// Not built yet: the controls that own a finger, and the questions about held and lifted ones.
public static class TouchManager
{
    /// <summary>The finger that came down on the world in this frame, or -1.</summary>
    public static int GetTouchDown()
    {
        foreach (var touch in Input.Current.Touches)
        {
            if (touch.Phase == TouchPhase.Began && !Pointers.IsTakenByUI(touch.Id))
                return touch.Id;
        }
        return -1;
    }

    public static Vector2 GetTouchPosition(int fingerID)
    {
        foreach (var touch in Input.Current.Touches)
        {
            if (touch.Id == fingerID)
                return touch.Position;
        }
        return Input.Current.MousePosition;
    }
}
