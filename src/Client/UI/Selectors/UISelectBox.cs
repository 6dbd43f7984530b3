/*
 * Keeps a number between 0 and count - 1. Button presses and Initialize both go through the value
 * setter, which limits the number, asks describe for its label and updates the buttons.
 */
namespace Orvane;

/// <summary>A label between two buttons that step through a range.</summary>
public sealed class UISelectBox : Widget
{
    readonly Label txtLabel = null!;
    readonly Button btPrev = null!, btNext = null!;

    OnSelected? describe;
    int current;

    /// <summary>Is told the value, and gives its label.</summary>
    public delegate string OnSelected(int index);

    public int count { get; private set; }

    public int value
    {
        get => current;
        set
        {
            // Without the inner Max, a count of 0 would give an upper bound of -1, and Math.Clamp
            // throws.
            current = Math.Clamp(value, 0, Math.Max(count - 1, 0));
            txtLabel.Text = count > 0 ? describe?.Invoke(current) ?? "" : "";
            Stepping.Offer(btPrev, current > 0, btNext, current < count - 1);
        }
    }

    public void Initialize(int count, OnSelected? onSelected)
    {
        this.count = count;
        describe = onSelected;
        // Runs the setter again for the new count: a choice of 4 becomes 2 when count is 3.
        value = current;
    }

    protected override void OnCreated()
    {
        Stepping.Connect(btPrev, btNext, step => value += step);
        value = 0;
    }
}
