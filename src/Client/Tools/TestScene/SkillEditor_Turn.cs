/*
 * Checks the four arrow keys each frame and passes the direction of a pressed one to the animators
 * of the figure's parts. Scene_Test supplies those animators; while the list is empty, a press
 * changes only the scale.
 */
namespace Orvane;

/// <summary>Turns a figure with the arrows.</summary>
public sealed class SkillEditor_Turn : Component
{
    static readonly (Key Key, Direction Facing)[] Arrows =
        [(Key.Up, Direction.UP), (Key.Down, Direction.DOWN), (Key.Right, Direction.RIGHT), (Key.Left, Direction.LEFT)];

    /// <summary>One for each part of the figure.</summary>
    public IReadOnlyList<CachedAnimator> animators = [];

    protected override void OnFrame()
    {
        foreach (var (key, facing) in Arrows)
        {
            // If two arrows are pressed in one frame, both are applied, and the later one in
            // Arrows wins.
            if (!Input.Current.WasPressed(key))
                continue;
            var turn = GameUtility.DirData[facing];
            // A reversed direction is shown by mirroring the whole object through a negative
            // width.
            Object.LocalScale = new Vector2(turn.reversal ? -1 : 1, 1);
            foreach (var part in animators)
                part.animator.Set(UnitKeys.Direction, turn.dirValue);
        }
    }
}
