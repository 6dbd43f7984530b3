/*
 * Checks what the player's own unit and fingers do in special states: capturing, being pushed,
 * blind, asleep, or steering with several touches. Each test places Ann with StandAt, brings the
 * state about by a pushed message, a call or raw input, and then reads the scene, the touches or
 * the server's position. The last test steps the stage by hand to count the memory a walk
 * allocates.
 */
namespace Orvane.Tests;

public sealed class OwnUnitJourneys : WalkJourney
{
    const int Blinded = 106;

    static readonly Vector2 Street = InTown(23, 14);

    [Fact]
    public void WalkingIntoACapturePointStartsItAndWalkingOutBreaksItOff()
    {
        StandAt(Street);
        var point =
            new SpawnObject { id = 1, type = (int)MapSpawnObjectType.CAPTURE, posX = (int)Street.X, posY = (int)Street.Y - 96 };
        // This argument is far larger than in the test that completes a capture, so the point is
        // still being captured when Ann walks out.
        point.args.Add("20");
        Push(point);

        HoldUntil(Key.Down, () => Sees("Capturing"));
        HoldUntil(Key.Up, () => Sees("Interrupted"));
    }

    [Fact]
    public void APushOverridesTheKeysAndIsReportedWhereItEnds()
    {
        StandAt(Street);
        Push(new UnitPushed { unitID = Ann.gs_id, posX = Street.X, posY = Street.Y - 40, time = 0.4f });
        Hold(Key.Right, 0.2);
        Pass(0.4);
        // The key was held during the push, yet X must be unchanged. The 0.6 seconds in all
        // outlast the push of 0.4.
        Assert.Equal(Street - new Vector2(0, 40), OnServer);
    }

    [Fact]
    public void TheBlindSeeOnlyThemselvesUntilItPasses()
    {
        StandAt(InTown(25, 20));
        var record = Server.UnitOf("Ann");
        record.buff.Add(new TBuff { id = Blinded });
        Push(new UnitUpdated { unit = record, fix_position = true });
        // Walking and being pushed both move Ann, and she must stay the only one in sight through
        // both.
        Hold(Key.Up, 0.2);
        Push(new UnitPushed { unitID = Ann.gs_id, posX = Ann.gs_position.X, posY = Ann.gs_position.Y - 20, time = 0.1f });
        Pass(0.2);
        SavePicture("blind");
        Assert.Equal([Ann], Scene.unitList.Where(IsInSight));

        Push(new UnitUpdated { unit = Server.UnitOf("Ann") });
        Assert.All(Scene.unitList, unit => Assert.True(IsInSight(unit)));

        // Sight is judged by depth: a unit further from the camera in Z than DepthRange is not
        // drawn.
        static bool IsInSight(MovableUnit unit) =>
            Math.Abs(unit.Object.Position.Z - Scene.WorldCamera.Object.Position.Z) <= Scene.WorldCamera.DepthRange;
    }

    [Fact]
    public void ASleepEndsInTheLight()
    {
        StandAt(Street);
        // With SUCCESS the "refusal" is a bare positive status.
        Server.Switches.Refuse<SleepUnit>(StatusCode.SUCCESS);
        Ann.DoSleep();
        WaitUntil(() => Shell.GetPopup<Popup_SleepResult>() != null);
        Assert.Equal(1, Scene.terrain.imgTransition.Alpha);

        Press(Key.Escape);
        WaitUntil(() => !Scene.terrain.imgTransition.Object.ActiveSelf);
    }

    [Fact]
    public void TwoFingersHoldTwoPadsAndAThirdIsTheWorlds()
    {
        StandAt(Street);
        Post(InputEvent.Down(PadMiddle + new Vector2(0, -50), 1));
        // Finger 1 belongs to a pad: GetTouchDownAny reports it, while GetTouchDown, which leaves
        // out fingers held by pads, gives -1.
        Assert.Equal((1, -1), (TouchManager.GetTouchDownAny(), TouchManager.GetTouchDown()));
        Post(InputEvent.Down(Scene.dpadR.Rect.World.Center, 2));
        Frame();
        Assert.Equal((true, -Vector2.UnitY), (Scene.dpadR.touched, Scene.gs_controllerDir));
        Assert.Equal((true, false), (TouchManager.IsTouching(true, false), TouchManager.IsTouching(false, true)));

        Post(InputEvent.Down(PadMiddle + new Vector2(60, 0), 3));
        Assert.Equal((3, -Vector2.UnitY), (TouchManager.GetTouchDown(), Scene.gs_controllerDir));
        Post(InputEvent.Up(PadMiddle, 1));
        // Lifting finger 1 stops the walk although fingers 2 and 3 are still down.
        Assert.Equal((true, false, 0), (TouchManager.GetTouchUp(1), TouchManager.GetTouchUp(2), Ann.gs_state));
    }

    [Fact]
    public void WalkingMakesNoGarbage()
    {
        StandAt(InTown(12, 19));
        WaitUntil(() => Shell.popups.Count == 0, 10);
        // What is compiled or loaded on the way counts once; what a step costs counts on every walk.
        long least = long.MaxValue;
        foreach (var key in new[] { Key.Right, Key.Left, Key.Right, Key.Left })
        {
            long garbage = 0;
            Stage.Input.Post(InputEvent.KeyDown(key));
            for (int frame = 0; frame < 90; frame++)
            {
                // Only Stage.Step lies between the two readings, so what the server and the test
                // itself allocate is not counted.
                garbage -= GC.GetAllocatedBytesForCurrentThread();
                Stage.Step();
                garbage += GC.GetAllocatedBytesForCurrentThread();
                Lockstep.Settle(Server);
            }
            Stage.Input.Post(InputEvent.KeyUp(key));
            // The smallest of the four walks decides: 5000, 0, 300, 0 passes, whereas a cost in
            // every walk never falls to zero.
            least = Math.Min(least, garbage);
        }
        Assert.Equal(0, least);
    }
}
