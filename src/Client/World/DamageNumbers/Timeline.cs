using System.Globalization;

namespace Orvane;

/// <summary>What the floating numbers share. They are posed by their age, since tweens would make garbage.</summary>
static class Timeline
{
    /// <summary>From 0 before the start to 1 once the seconds have passed.</summary>
    public static float Share(float age, float start, float seconds, Ease ease = Ease.Linear) => ease.At((age - start) / seconds);

    public static void SetNumber(this Label label, long number)
    {
        Span<char> digits = stackalloc char[20];
        number.TryFormat(digits, out int length, provider: CultureInfo.InvariantCulture);
        label.SetText(digits[..length]);
    }
}
