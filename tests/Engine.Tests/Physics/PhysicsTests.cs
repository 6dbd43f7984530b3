/*
 * Checks casts, overlap queries, moving bodies and trigger reports against distances worked out by
 * hand. Queries are asked directly, without a frame in between, while bodies and triggers need the
 * stage to run. Most shapes come from Box, whose faces lie 10 from its centre, and the expected
 * numbers rest on that.
 */
namespace Orvane.Tests;

public sealed class PhysicsTests : StageTest
{
    /// <summary>
    /// The obstacle is centred at 100. A box of 20 meets the square at 100 - 10 - 10 = 80, but at a
    /// height of 20 it only grazes the edge, which is no hit. The diamond's corner reaches out
    /// 14.14, which gives 75.86. At a height of 6 the circle begins 8 before its centre, hence 92.
    /// The slanted edge is first met by the box's lower corner, at 95 - 5 = 90.
    /// </summary>
    [Theory]
    [InlineData("box", 0, 0, 90)]
    [InlineData("box", 0, 20, 80)]
    [InlineData("box", 20, 20, -1)]
    [InlineData("diamond", 0, 20, 75.86)]
    [InlineData("circle", 6, 0, 92)]
    [InlineData("circle", 6, 20, 80)]
    [InlineData("circle", 16, 20, 82)]
    [InlineData("edge", 5, 0, 105)]
    [InlineData("edge", 0, 10, 90)]
    public void ABoxCastToTheRightMeetsEachForm(string form, float y, float size, float distance)
    {
        var obstacle = new SceneObject { Position2D = new(100, 0), LocalRotation = form == "diamond" ? 45 : 0 };
        obstacle.Add<Collider>(form switch
        {
            "circle" => new CircleCollider { Radius = 10 },
            "edge" => new EdgeCollider { Points = [new(-10, -10), new(10, 10)] },
            _ => new BoxCollider { Size = new(20) },
        });

        var hit = Physics.BoxCast(new(0, y), new(size), Vector2.UnitX, 500, LayerMask.All);

        Assert.Equal(distance, hit?.Distance ?? -1, 0.01f);
    }

    [Fact]
    public void QueriesFollowMovesLayersAndSwitches()
    {
        var cart = new SceneObject();
        BoxCollider far = Box(new(300, 0)), near = Box(new(200, 0), cart), other = Box(new(100, 0));
        other.Object.Layer = Layer.Named("Other");
        var hits = new Hit[2];
        var found = new Collider[4];

        // Three boxes lie in the way but the array holds two, so the nearest two are expected,
        // nearest first. A size of zero makes the cast a ray.
        Assert.Equal(2, Physics.BoxCastAll(default, default, Vector2.UnitX, float.PositiveInfinity, LayerMask.All, hits));
        Assert.Equal([(other, new(90, 0)), (near, new(190, 0))], hits.Select(hit => (hit.Collider, Vector2.Round(hit.Point))));

        cart.Position2D = new(0, 5000);
        far.Enabled = false;
        // Nothing is left to hit: near has gone along with its cart, far is switched off, and
        // other is on a layer not asked for.
        Assert.Null(Physics.Raycast(default, Vector2.UnitX, 1000, Layer.Default));
        // The box's corner is at (210, 5010), 7.07 from the circle's centre, so a radius of 8
        // reaches it and 7 does not.
        Assert.Equal(1, Physics.OverlapCircle(new(215, 5015), 8, LayerMask.All, found));
        Assert.Equal(0, Physics.OverlapCircle(new(215, 5015), 7, LayerMask.All, found));
        Assert.True(near.Contains(new(209, 5009)));
    }

    [Fact]
    public void ABodySlidesAlongAWallAndNeverThroughIt()
    {
        new SceneObject().Add(new EdgeCollider { Points = [new(50, -9000), new(50, 9000)] });
        // At 60 steps a second this is 100 a step, enough to jump from 0 past the thin wall at 50
        // in one go. The body must stop with its face on the wall, at 40, and still move 60
        // upwards.
        var body = Box(default).Object.Add(new Body { Velocity = new(6000, 60) });
        Stage.Play(1);

        Assert.InRange(body.Object.Position2D.X, 39.9, 40);
        Assert.Equal(60, body.Object.Position2D.Y, 0.1f);
        Assert.Equal(0, GarbageOf(frames: 30));
    }

    [Fact]
    public void ABodyWalksOutOfWhatItIsStuckInAndThroughWhatItIgnores()
    {
        Box(new(5, 0));
        Box(new(60, 0)).Object.Layer = Layer.Named("Other");
        Physics.Ignore(Layer.Named("Other"), Layer.Default);
        var body = Box(default).Object.Add(new Body { Velocity = new(120, 0) });
        Stage.Play(1);

        // A full second at 120 means that neither the overlapping box nor the ignored one slowed
        // it.
        Assert.Equal(120, body.Object.Position2D.X, 0.01f);
    }

    [Fact]
    public void ATriggerReportsComingStayingAndGoingAlsoWhenSwitched()
    {
        var area = Box(new(30, 0));
        area.IsTrigger = true;
        var notes = area.Object.Add<AreaNotes>().Notes;
        var body = Box(default).Object.Add(new Body { Velocity = new(480, 0) });

        // The body moves 8 a step and touches the area once past 10: at 8 nothing, at 16 it
        // enters, at 24 it stays. Switching the area off and on makes it leave and enter anew. At
        // 40 it is still inside, so the last "left" comes from its destruction.
        Stage.Step(3);
        area.Enabled = false;
        area.Enabled = true;
        Stage.Step(2);
        body.Object.DestroyNow();
        Stage.Step(2);

        Assert.Equal("entered staying left entered staying left", string.Join(' ', notes));
    }

    static BoxCollider Box(Vector2 at, SceneObject? parent = null) =>
        new SceneObject("", parent) { Position2D = at }.Add(new BoxCollider { Size = new(20) });

    sealed class AreaNotes : Component
    {
        public List<string> Notes { get; } = [];

        protected override void OnAreaEntered(Collider other) => Notes.Add("entered");

        protected override void OnAreaStaying(Collider other) => Notes.Add("staying");

        protected override void OnAreaLeft(Collider other) => Notes.Add("left");
    }
}
