/*
 * Takes objects from the shared pool, returns them at once or after a time, and checks which
 * object comes out next and in what state. The pool outlives a test, while the spark template is
 * made anew for each.
 */
namespace Orvane.Tests;

public sealed class TemplatePoolTests : StageTest
{
    readonly Template spark = new TemplateLibrary().Add("Spark.xml", """<Object position="3 4" />""");

    static TemplatePool Pool => TemplatePool.Shared;

    [Fact]
    public void WhatComesBackStartsAgainInItsPlace()
    {
        var first = Pool.Take(spark);
        var starts = first.Add<StartCounter>();
        first.LocalPosition = new(50, 50, 0);
        Stage.Step();
        Pool.Return(first);
        // The second return must do nothing. Otherwise the object would lie in the pool twice and
        // two takers would share it.
        Pool.Return(first);

        Assert.Same(first, Pool.Take(spark));
        Assert.NotSame(first, Pool.Take(spark));
        Stage.Step();
        // OnFirstActivate ran once for each use, and the position is the template's 3 4 instead of
        // 50 50.
        Assert.Equal((2, new Vector3(3, 4, 0)), (starts.Count, first.Position));
    }

    [Fact]
    public void ATimedReturnDoesNotSnatchTheObjectFromItsNextUser()
    {
        var used = Pool.Take(spark);
        Pool.ReturnAfter(used, 1);
        Pool.Return(used);
        // Takes the same object out again while its timed return is still pending; that return
        // must lapse.
        Pool.Take(spark);
        Stage.Play(2);
        Assert.True(used.ActiveInTree);

        Pool.ReturnAfter(used, 1);
        Stage.Play(1);
        Assert.False(used.ActiveInTree);
    }

    [Fact]
    public void StrangersAreDestroyedAndTheDestroyedAreNotHandedOut()
    {
        SceneObject stranger = new(), member = Pool.Take(spark);
        Pool.Return(stranger);
        Pool.Return(member);
        // The member is destroyed while it lies in the pool, so the next Take must pass over it.
        member.DestroyNow();
        Stage.Step();

        Assert.False(stranger.Exists());
        Assert.True(Pool.Take(spark).Exists());
    }

    sealed class StartCounter : Component
    {
        public int Count { get; private set; }

        protected override void OnFirstActivate() => Count++;
    }
}
