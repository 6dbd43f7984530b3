namespace Orvane;

// The state bits, which the record always mirrors, the facing, and the local player's step.
public partial class MovableUnit
{
    const int StatesFromServer = UnitState.HIDE_NAME | UnitState.PERFORMANCING | UnitState.SIT | UnitState.SLEEPING
        | UnitState.MOVE_AROUND | UnitState.MOVE_IGNORE_UNIT | UnitState.ATTACKING;

    /// <summary>The local player's unit decides these itself.</summary>
    const int StatesOfOwner = UnitState.RUNNING | UnitState.CASTING | UnitState.APPLYING | UnitState.STUCK | UnitState.FOLLOWING;

    /// <summary>A buff turns the player's steps around.</summary>
    public bool _moveReverse;

    /// <summary>The server time until which <see cref="Move"/> does nothing.</summary>
    protected double _moveDisabledTimer;

    int __state;
    Vector2 _direction = -Vector2.UnitY;

    public int gs_state => __state;

    public Vector2 gs_direction
    {
        get => _direction;
        set
        {
            if (value != _direction)
            {
                _direction = value;
                UpdateChildSkinsDirection(value);
            }

            if (value != Vector2.Zero)
                gs_lookAt = value.Normalized;
        }
    }

    /// <summary>The last facing that was not zero.</summary>
    public Vector2 gs_lookAt { get; set; }

    protected static double ServerNow => GameTime.Get().NowSeconds;

    /// <summary>1 when only the first state has the bit, -1 when only the second has, else 0.</summary>
    public static int _HasStateChanged(int refState, int targetState, int checkState) =>
        checkState == 0 ? 0 : (int)(((long)(refState & checkState) - (targetState & checkState)) / checkState);

    public bool HasState(int flags) => (__state & flags) == flags;

    public void AddState(int flags)
    {
        if (!HasState(flags))
            ChangeState(add: flags, remove: 0, sendMove: true);
    }

    /// <summary>Does nothing unless all of the bits are set.</summary>
    public void RemoveState(int flags)
    {
        if (HasState(flags))
            ChangeState(add: 0, remove: flags, sendMove: true);
    }

    public void _AddState(int flags)
    {
        __state |= flags;
        _tunit?.state |= flags;
    }

    public void _RemoveState(int flags)
    {
        __state &= ~flags;
        _tunit?.state &= ~flags;
    }

    public void _UpdateState(int refState, int checkState)
    {
        if ((refState & checkState) != 0)
            _AddState(checkState);
        else
            _RemoveState(checkState);
    }

    /// <summary>Takes over the bits that are the server's to decide.</summary>
    public void _UpdateStateAll(int refState)
    {
        int taken = isLocalPlayer ? StatesFromServer : StatesFromServer | StatesOfOwner;
        ChangeState(add: refState & taken, remove: ~refState & taken, sendMove: false);
    }

    /// <summary>Starts, turns or, with a zero direction, ends the local player's walk.</summary>
    public void Move(Vector2 dir)
    {
        if (dir == Vector2.Zero || _moveDisabledTimer > ServerNow)
        {
            Stop();
        }
        else if (HasState(UnitState.RUNNING) && dir != _direction)
        {
            gs_direction = dir.ToDir4();
            HandleStateChanged(new(0, 0) { sendMove = true });
        }
        else if (Panel_Tutorials.Instance?.IsBlockUnitMove() == true)
        {
            Stop();
        }
        else
        {
            foreach (var part in _partsAnimator)
                part.animator.Set(UnitKeys.Sit, false);
            gs_direction = dir.ToDir4();
            ChangeState(add: UnitState.RUNNING, remove: UnitState.CASTING, sendMove: false);
        }
    }

    public void Stop() => RemoveState(UnitState.RUNNING);

    public virtual void CancelCasting() => RemoveState(UnitState.CASTING);

    /// <summary>Runs after every change of the state bits.</summary>
    public virtual StateChanged HandleStateChanged(StateChanged changed) => changed;

    void ChangeState(int add, int remove, bool sendMove)
    {
        int before = __state;
        _AddState(add);
        _RemoveState(remove);
        HandleStateChanged(new(before, __state) { sendMove = sendMove });
    }

    /// <summary>A change of the state bits, and what the local player's unit tells the server about it.</summary>
    public record struct StateChanged(int oldState, int newState, int command = Command.NONE, long[]? args = null)
    {
        public bool fixPosition { get; set; }

        public bool sendMove { get; set; }
    }
}
