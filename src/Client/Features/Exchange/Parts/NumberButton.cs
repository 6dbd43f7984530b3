namespace Orvane;

/// <summary>A button that tells its number: a digit of a pad, or a step of a price.</summary>
public sealed class NumberButton : Button
{
    public int number;
    public Action<int>? picked;

    protected override void OnPressed()
    {
        picked?.Invoke(number);
        base.OnPressed();
    }
}
