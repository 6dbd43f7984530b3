namespace Orvane.Wire;

/// <summary>The bits of <see cref="TWeather.events"/>.</summary>
public static class WeatherEvent
{
    public const int RAIN = 1, SNOW = 2, THUNDERSTORM = 4, FOG = 8, HAIL = 16;
}
