/*
 * Counts down in each late frame and moves Index one position on when the count falls below zero,
 * going back to 0 at the end of the list.
 */
namespace Orvane;

/// <summary>Steps an index through a list of positions, round and round.</summary>
public sealed class TestParticle : Component
{
    public readonly List<Vector3> ptPositions = [];
    public SceneObject? target;
    public bool loop;
    public int gapFrame = 30;

    int _currentFrame;

    public int Index { get; private set; }

    protected override void OnLateFrame()
    {
        if (Index < ptPositions.Count && --_currentFrame < 0)
        {
            // The count has to pass below zero, so a gap of 30 puts 31 frames between steps. A gap
            // of 0 or less counts as 1.
            _currentFrame = Math.Max(1, gapFrame);
            Index++;
        }
        // Also brings Index back when the list has been emptied or shortened from outside.
        if (Index >= ptPositions.Count)
            Index = 0;
    }
}
