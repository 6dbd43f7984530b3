/*
 * Plays the first levels twice, once with keys and once with the mouse, through the same loop.
 * FightUp looks at the scene anew in each round and makes one move: rest, walk, turn or strike.
 * The tests differ only in the step and strike they hand in, which have to let frames pass
 * themselves, since the loop plays one only while she rests or has no target.
 */
namespace Orvane.Tests;

/// <summary>A new character walks up to whatever is marked as its target and strikes it, until it can take a job.</summary>
public sealed class FirstLevelsJourneys() : FightJourney(hasMonsters: true)
{
    const int JobLevel = 5;
    /// <summary>
    /// The limit is 900 seconds of Time.Now, after which the loop fails instead of running on.
    /// </summary>
    const double Patience = 15 * 60;

    [Fact]
    public void WithTheKeyboardAlone() => FightUp(step: way => Hold(KeyTowards(way), 0.05), strike: () => Press(Key.Space));

    [Fact]
    public void WithTheMouseAlone() => FightUp(PushPad, strike: () => Click(Scene.dpadR.Rect.World.Center));

    void PushPad(Vector2 way)
    {
        // The touch lands at 0.4 of the pad's size from its middle: on a pad 200 wide that is 80,
        // within the rim at 100.
        var rim = PadMiddle + way * Scene.dpadController.Rect.World.Size * 0.4f;
        Post(InputEvent.Move(rim));
        Post(InputEvent.Down(rim));
        Frames(3);
        Post(InputEvent.Up(rim));
    }

    void FightUp(Action<Vector2> step, Action strike)
    {
        EnterWorld(mapID: Meadow);
        while (Me.GetPlayerLevel() < JobLevel)
        {
            Assert.False(Ann.gs_tunit!.dead || Time.Now > Patience, $"It ended at level {Me.GetPlayerLevel()}");
            if (Ann.GetSelectTarget() is not { } target || NeedsRest(target))
                Frame();
            else if (Ann.GetNearUnitDir(target) is not { } side)
                step(WayTo(target));
            else if (side != Ann.gs_direction)
                step(side);
            else
                strike();
        }
    }

    /// <summary>
    /// With 39 of 100 health she waits, but only while the target is after somebody else or nobody.
    /// One that has turned on her is fought at any health.
    /// </summary>
    static bool NeedsRest(MovableUnit target) =>
        Ann.gs_tunit!.hp < Ann.gs_tunit.maxHP * 0.4 && target.gs_tunit!.targetID != Ann.gs_id;

    static Vector2 WayTo(MovableUnit target)
    {
        var from = Ann.GetColliderCenter();
        var goal = target.GetColliderCenter();
        // On a path of several tiles she heads for the next tile, which leads her around
        // obstacles. Otherwise she goes straight for the target.
        if (Scene.terrain.FindPath(from.WithZ(), goal.WithZ(), null) is { Count: > 1, First.Value: var next })
            goal = Scene.terrain.ConvToWorldPos(next.x, next.y);
        return (goal - from).ToDir4();
    }
}
