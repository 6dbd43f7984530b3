namespace Orvane;

/// <summary>Receives the touches on the world, in window pixels. Answering true keeps one from later listeners.</summary>
public interface TouchListener
{
    bool OnTouchBegan(int touchID, Vector2 pt) => false;

    /// <summary>Of a touch that began on the world. True also keeps the camera from being dragged.</summary>
    bool OnTouchMoved(int touchID, Vector2 pt) => false;

    /// <summary>Of any touch, wherever it began.</summary>
    bool OnTouchRawMoved(int touchID, Vector2 pt) => false;

    bool OnTouchEnded(int touchID, Vector2 pt) => false;

    /// <summary>After the end of a touch that hardly moved.</summary>
    bool OnTouchClick(int touchID, Vector2 pt) => false;
}
