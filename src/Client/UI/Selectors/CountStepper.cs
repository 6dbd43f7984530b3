namespace Orvane;

/// <summary>A count from 1 to a maximum, which is typed, or stepped with two buttons that repeat while they are held.</summary>
public sealed class CountStepper : Widget
{
    /// <summary>After every step, and every key that is typed.</summary>
    public Action? changed;

    /// <summary>Seconds that a button is held before it repeats.</summary>
    public float repeatDelay = 0.3f;

    /// <summary>What is typed is bounded at once, instead of when the field is left.</summary>
    public bool boundsWhileTyping;

    readonly InputField input = null!;
    readonly Button btMinus = null!, btPlus = null!;

    public int Max { get; private set; } = 1;

    /// <summary>Always within the bounds, whatever stands in the field. A maximum below 1 gives 0.</summary>
    public int Count => (int)Math.Min(Math.Max(input.Number, 1), Max);

    public void Initialize(int count, int max)
    {
        Max = Math.Max(max, 0);
        Set(count);
    }

    public void Set(long count)
    {
        input.SetSilently(ValueGrammar.Print((int)Math.Min(Math.Max(count, 1), Max)));
        Announce();
    }

    public void Add(int step) => Set((long)Count + step);

    protected override void OnCreated()
    {
        base.OnCreated();
        Stepping.Connect(btMinus, btPlus, Add);
        btMinus.Get<HoldRepeat>()!.delay = repeatDelay;
        btPlus.Get<HoldRepeat>()!.delay = repeatDelay;
    }

    void Settle(string _) => Set(Count);

    void OnTyped(string text)
    {
        if (!boundsWhileTyping || input.Number == Count)
        {
            Announce();
            return;
        }

        // The next key replaces the number that the player did not type.
        Set(Count);
        input.SelectAll();
    }

    void Announce()
    {
        Stepping.Offer(btMinus, Count > 1, btPlus, Count < Max);
        changed?.Invoke();
    }
}
