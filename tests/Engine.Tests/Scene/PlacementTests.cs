/*
 * Checks how positions, turns and scales pass from parent to child, how anchored rectangles follow
 * their parent's size, and that an object cannot become its own descendant. Results are read
 * straight after a change, without stepping the stage.
 */
namespace Orvane.Tests;

public sealed class PlacementTests : StageTest
{
    [Fact]
    public void AChildFollowsItsTurnedAndMirroredParent()
    {
        var parent = new SceneObject { LocalPosition = new(100, 0, 5), LocalRotation = 90, LocalScale = new(-2, 2) };
        var child = new SceneObject("", parent) { LocalPosition = new(10, 0, 1) };
        // The child's (10, 0) is scaled to (-20, 0), turned by 90 degrees to (0, -20) and then
        // moved by 100. Depths are simply added: 5 + 1.
        Assert.Equal(new Vector3(100, -20, 6), child.Position);

        parent.LocalPosition = default;
        Assert.Equal(new Vector3(0, -20, 1), child.Position);

        child.SetParent(null, keepWorld: true);
        Assert.Equal((new Vector3(0, -20, 1), 90, new Vector2(-2, 2)),
            (child.LocalPosition, child.LocalRotation, child.LocalScale));
    }

    [Fact]
    public void RectanglesFollowTheirAnchors()
    {
        var window = new SceneObject { Rect = { Size = new(200, 100), Pivot = default } };
        var inset = new SceneObject("", window).Rect;
        inset.Stretch();
        inset.SetOffsets(new(10, 10), new(-30, -10));
        var corner = new SceneObject("", inset.Object).Rect;
        corner.Pivot = Vector2.One;
        corner.Set(Vector2.One, Vector2.One, new(-5, -5), new(20, 20));

        window.Rect.Size = new(400, 300);

        // The inset runs from 10 to 400 - 30 = 370 and from 10 to 300 - 10 = 290. The corner's
        // upper right lies 5 inside that, at (365, 285).
        Assert.Equal(new Rect(10, 10, 360, 280), inset.World);
        Assert.Equal(new Rect(345, 265, 20, 20), corner.World);
        corner.Object.Position2D += new Vector2(-10, 0);
        Assert.Equal(new Vector2(-15, -5), corner.AnchoredPosition);
    }

    [Fact]
    public void AnObjectCannotBePutInsideItself()
    {
        var parent = new SceneObject();

        Assert.Throws<InvalidOperationException>(() => parent.SetParent(new SceneObject("", parent)));
    }
}
