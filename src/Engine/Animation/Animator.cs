namespace Orvane.Engine;

/// <summary>
/// Plays clips on its object as a small state machine that parameters steer. A parameter that it does not have reads as zero
/// and ignores what is written. Parameters and state are kept while it is hidden.
/// </summary>
public class Animator : Component
{
    double[] values = [];
    float raisedUntil;

    public AnimatorController? Controller
    {
        get;
        set
        {
            field = value;
            Rebind();
        }
    }

    public float Speed { get; set; } = 1;

    /// <summary>While it answers true, states and events go on and no property is set: for what nobody sees.</summary>
    public Func<bool>? IsOffScreen { get; set; }

    /// <summary>Null until its first frame.</summary>
    public AnimatorState? State { get; private set; }

    /// <summary>Seconds in the state.</summary>
    public float StateTime { get; private set; }

    /// <summary>How many times the state's clip has been played through, with the fraction.</summary>
    public float NormalizedTime => State?.Clip is { Length: > 0 } clip ? StateTime / clip.Length : 1;

    /// <summary>The kind of the parameter, or null if there is none of that name.</summary>
    public AnimatorParameterKind? KindOf(AnimatorKey key) =>
        IndexOf(key) is >= 0 and var index ? Controller!.Parameters[index].Kind : null;

    public float GetFloat(AnimatorKey key) => (float)Read(key);

    public int GetInt(AnimatorKey key) => (int)Read(key);

    public bool GetBool(AnimatorKey key) => Read(key) != 0;

    public void Set(AnimatorKey key, double value)
    {
        if (IndexOf(key) is >= 0 and var index)
            values[index] = value;
    }

    public void Set(AnimatorKey key, bool value) => Set(key, value ? 1 : 0);

    /// <summary>Sets a trigger. It stays set until a transition takes it.</summary>
    public void Fire(AnimatorKey trigger) => Set(trigger, true);

    /// <summary>Whether the trigger was fired; asking clears it, so ask for it last in a transition's condition.</summary>
    public bool Take(AnimatorKey trigger)
    {
        bool wasFired = GetBool(trigger);
        Set(trigger, false);
        return wasFired;
    }

    /// <summary>Goes to a state at once, also the one that it is in; false if there is no such state.</summary>
    public bool Play(string stateName, float normalizedTime = 0)
    {
        if (Controller?.Find(stateName) is not { } state)
            return false;
        Enter(state, normalizedTime * (state.Clip?.Length ?? 0));
        state.Clip?.Sample(Object, StateTime);
        return true;
    }

    /// <summary>Back to the start, with every parameter zero.</summary>
    public void Rebind()
    {
        if (values.Length != (Controller?.Parameters.Count ?? 0))
            values = new double[Controller?.Parameters.Count ?? 0];
        Array.Clear(values);
        State = null;
        StateTime = 0;
    }

    /// <summary>Plays on by so many seconds. With none, it shows at once what the parameters ask for.</summary>
    public void Advance(float seconds)
    {
        if (Controller is not { States.Count: > 0 } controller)
            return;
        if (State == null)
            Enter(controller.States[0], 0);
        else
            StateTime += seconds;

        RaiseEvents();
        State?.Updated?.Invoke(this, State);
        if (controller.Next(this) is { } next)
        {
            Enter(next, 0);
            RaiseEvents();
        }

        if (IsOffScreen?.Invoke() != true)
            State?.Clip?.Sample(Object, StateTime);
    }

    // Late, so that the parameters that others set in this frame show in this frame.
    protected override void OnLateFrame() => Advance(Time.Delta * Speed);

    void Enter(AnimatorState state, float time)
    {
        State?.Left?.Invoke(this, State);
        State = state;
        StateTime = time;
        raisedUntil = float.BitDecrement(time);
        state.Entered?.Invoke(this, state);
    }

    void RaiseEvents()
    {
        float after = raisedUntil;
        raisedUntil = StateTime;
        State?.Clip?.RaiseEvents(Object, after, StateTime);
    }

    int IndexOf(AnimatorKey key) => Controller?.IndexOf(key) ?? -1;

    double Read(AnimatorKey key) => IndexOf(key) is >= 0 and var index ? values[index] : 0;
}
