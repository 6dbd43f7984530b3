namespace Orvane;

/// <summary>Something on the screen that keeps a finger for itself while it is held.</summary>
public interface ITouchControl
{
    /// <summary>The finger that it owns, or -1.</summary>
    int GetFingerID();
}
