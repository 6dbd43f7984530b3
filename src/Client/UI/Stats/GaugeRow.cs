namespace Orvane;

/// <summary>"Durability 80 / 100 (80%)" over a bar, which turns red when little is left.</summary>
public sealed class GaugeRow : Component
{
    const float Low = 0.2f;

    readonly StatRow row = null!;
    readonly Gauge gauge = null!;

    public void Show(string name, string current, string maximum, float ratio, bool warnsWhenLow = true)
    {
        SetActive(true);
        row.Show(name, $"{current} / {maximum} ({ratio * 100:f0}%)");
        gauge.Value = ratio;
        gauge.Get<Panel>()!.Ink = warnsWhenLow && ratio < Low ? "peril" : "vigour";
    }
}
