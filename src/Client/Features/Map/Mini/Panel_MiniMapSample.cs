/*
 * Shows the minimap following the player's unit, with a destination mark offset from it.
 */
namespace Orvane;

sealed class Panel_MiniMapSample : SceneSample<Panel_MiniMap>
{
    protected override void Fill(Panel_MiniMap panel)
    {
        var unit = MyPlayerUnit.Get()!;
        panel.Follow(unit);
        panel.ShowDestination(unit.Object.Position2D + new Vector2(240, 120));
    }
}
