namespace Orvane;

/// <summary>The two buttons of a selector.</summary>
static class Stepping
{
    /// <param name="step">Is told -1 or 1.</param>
    public static void Connect(Button previous, Button next, Action<int> step)
    {
        previous.Click = () => Go(-1);
        next.Click = () => Go(1);

        void Go(int direction)
        {
            Shell.PlayClick();
            step(direction);
        }
    }

    /// <summary>At an end the keyboard goes over to the other button instead of being lost.</summary>
    public static void Offer(Button previous, bool hasPrevious, Button next, bool hasNext)
    {
        previous.Interactable = hasPrevious;
        next.Interactable = hasNext;
        if (Focus.Current.IsVisible && (previous.HasFocus && !hasPrevious || next.HasFocus && !hasNext))
            (hasNext ? next : previous).TakeFocus();
    }
}
