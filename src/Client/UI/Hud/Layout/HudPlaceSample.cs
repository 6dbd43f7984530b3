/*
 * Outline comes last: it turns For into the caption "MiniMap" and shows the place.
 */
namespace Orvane;

sealed class HudPlaceSample : Sample<HudPlace>
{
    protected override void Fill(HudPlace place)
    {
        place.For = nameof(Panel_MiniMap);
        place.Object.Box.Height = 80;
        place.Outline();
    }
}
