namespace Orvane;

// Knock-backs and leaps, during which the unit cannot move by itself.
public partial class MovableUnit
{
    /// <summary>Seconds; no push or leap holds a unit longer, whatever its message says.</summary>
    const float LongestDisplacement = 5;

    /// <summary>A scripted walk of the local player's unit.</summary>
    protected bool _cutSceneMove;

    Tween? displacement;

    /// <summary>Ends the displacement under way: gives back the right to move, and tells who asked.</summary>
    Action? endDisplacement;

    public virtual void PushUnit(float posX, float posY, float duration) => PushUnitDo(posX, posY, duration, null);

    public virtual void JumpUnit(float duration, float posX, float posY, float dirX, float dirY) =>
        JumpUnitDo(duration, posX, posY, dirX, dirY, null);

    public void PushUnitDo(float posX, float posY, float duration, Action? callback) =>
        Displace(GetPushedTargetPosition(posX, posY), duration, callback);

    public void JumpUnitDo(float duration, float posX, float posY, float dirX, float dirY, Action? callback)
    {
        gs_direction = new(dirX, dirY);
        Displace(new(posX, posY), duration, callback);
    }

    /// <summary>Where a push ends: at its goal, or at the first obstacle.</summary>
    public Vector2 GetPushedTargetPosition(float posX, float posY)
    {
        var goal = new Vector2(posX, posY);
        var way = goal - gs_position;
        var size = GetColliderBoundsByTransform().Size;
        return CastAtTerrain(gs_position, size, way.ToDir4(), way.Length(), withObjects: true) ?? goal;
    }

    void Displace(Vector2 goal, float seconds, Action? callback)
    {
        if (_tunit is not { } record || !float.IsFinite(goal.X + goal.Y))
            return;

        // The newer one takes over, so that the older cannot leave the unit frozen.
        CutDisplacementShort();

        bool couldMove = record.moveEnabled;
        record.moveEnabled = false;
        track.Clear();
        endDisplacement = () =>
        {
            displacement = null;
            endDisplacement = null;

            // One who fell on the way keeps what the server said of that.
            _tunit?.moveEnabled |= couldMove && !_tunit.dead;
            callback?.Invoke();
        };

        if (seconds > 0 && float.IsFinite(seconds))
        {
            displacement = Tween.To(gs_position, goal, Math.Min(seconds, LongestDisplacement), at => Object.Position2D = at)
                .Eased(Ease.Linear).On(this).OnComplete(endDisplacement);
        }
        else
        {
            Object.Position2D = goal;
            endDisplacement();
        }
    }

    void CutDisplacementShort()
    {
        if (displacement == null)
            return;
        displacement.Stop();
        endDisplacement!();
    }
}
