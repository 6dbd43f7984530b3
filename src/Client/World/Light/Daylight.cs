namespace Orvane;

/// <summary>The light of the sky through the day, as the colour by which the world is multiplied.</summary>
public static class Daylight
{
    // Night takes the red first, and stays light enough to play in.
    static readonly Color Night = new(0.37f, 0.44f, 0.74f);

    static readonly (float Hour, Color Light)[] Course =
    [
        (0, Night), (4.5f, Night), (5.4f, new(0.52f, 0.5f, 0.74f)), (6.1f, new(0.92f, 0.76f, 0.76f)), (7, new(1, 0.94f, 0.86f)),
        (8, Color.White), (16, Color.White), (17.2f, new(1, 0.9f, 0.74f)), (17.9f, new(0.94f, 0.77f, 0.7f)),
        (18.5f, new(0.62f, 0.56f, 0.76f)), (19.5f, Night), (24, Night),
    ];

    /// <param name="fraction">Of the day, from midnight to midnight.</param>
    public static Color At(float fraction)
    {
        float hour = Math.Clamp(fraction, 0, 1) * Course[^1].Hour;
        int next = 1;
        while (Course[next].Hour < hour)
            next++;
        var from = Course[next - 1];
        var to = Course[next];
        return Color.Lerp(from.Light, to.Light, (hour - from.Hour) / (to.Hour - from.Hour));
    }

    /// <summary>From 0 in full day to 1 in deep night.</summary>
    public static float DarknessOf(Color light) => Math.Clamp((1 - light.R) / (1 - Night.R), 0, 1);
}
