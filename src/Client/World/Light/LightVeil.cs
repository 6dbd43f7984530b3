namespace Orvane;

/// <summary>
/// Multiplies what the camera on its object sees by the picture of another: all of the map and all on it, but not the names,
/// balloons and numbers above.
/// </summary>
public sealed class LightVeil : Drawable
{
    readonly Camera world, light;

    public LightVeil(Camera world, Camera light)
    {
        this.world = world;
        this.light = light;
        SortingLayer = SortingLayer.Terrain_Top;
        SortingOrder = int.MaxValue;
        Material = Material.Multiply;
    }

    // A little larger than the view, which is moved to whole pixels when it is drawn.
    public override Rect Bounds =>
        light.Target == null ? default : Engine.Rect.Around(default, world.ViewRect.Size).Grow(Vector2.One);

    public override void Paint(Painter painter) => painter.Draw(light.Target!, Bounds, new Rect(0, 0, 1, 1), Color);
}
