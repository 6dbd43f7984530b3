namespace Orvane;

/// <summary>The name of a field as a larger label, which rises from the lower edge.</summary>
[Unused]
public sealed class Popup_CenterLabel_MapInfo : Popup_CenterLabel
{
    protected override (float Start, float Arrived, float End) Heights => (-350, -290, -245);
}
