/*
 * Plays particle systems on the stage's clock and checks how many particles live and when Stopped
 * is raised. Each test adds one ParticleSystem to a new SceneObject, moves time on with Stage.Play
 * or Stage.Step and then reads its state, so an expected count holds for the total time played up
 * to that line.
 */
namespace Orvane.Tests;

public sealed class ParticleSystemTests : StageTest
{
    [Fact]
    public void OneRoundWaitsEmitsItsShareDiesOutAndSaysSoOnce()
    {
        var system = new SceneObject().Add(new ParticleSystem { Delay = 0.5f, Burst = 5, Rate = 10.5f, Lifetime = 2 });
        int stops = 0;
        system.Stopped += () => stops++;

        Stage.Play(0.4);
        Assert.Equal((0, true), (system.Count, system.IsPlaying));
        Stage.Play(1.5);
        // At 1.9 seconds, 1.4 past the delay, the 15 are the burst of 5 plus 10 from the rate,
        // with the half particle dropped; none is 2 seconds old yet.
        Assert.Equal((15, false, 0), (system.Count, system.IsEmitting, stops));
        Stage.Play(system.TotalTime - 1.9);
        Assert.Equal((0, false, 1), (system.Count, system.IsPlaying, stops));
    }

    [Fact]
    public void OneThatIsStoppedWhileNoParticleLivesSaysSoToo()
    {
        var system = new SceneObject().Add(new ParticleSystem { Looping = true, Rate = 1, Lifetime = 0.1f });
        int stops = 0;
        system.Stopped += () => stops++;
        Stage.Play(0.5);

        system.Stop();
        Stage.Play(0.5);

        Assert.Equal(1, stops);
    }

    [Fact]
    public void ALoopStartsFullKeepsItsLimitAndLetsItsParticlesLiveWhenStopped()
    {
        var system = new SceneObject().Add(new ParticleSystem { Looping = true, Prewarm = true, Rate = 500, MaxParticles = 50 });
        Stage.Step();
        // At 500 a second, 25 particles take 0.05 seconds to emit, so a shorter first step gets
        // there by prewarming alone.
        Assert.InRange(system.Count, 25, 50);
        Stage.Play(5.5);
        system.Stop();
        Stage.Step();
        Assert.Equal(50, system.Count);
        Stage.Play(1.1);
        Assert.False(system.IsPlaying);
    }

    [Theory]
    [InlineData(false, 110)]
    [InlineData(true, 10)]
    public void ParticlesFollowTheirObjectUnlessTheyStayInTheWorld(bool stays, float x)
    {
        var system = new SceneObject().Add(new ParticleSystem { Burst = 1, StaysInWorld = stays });
        system.Object.Position2D = new Vector2(10, 0);
        Stage.Step();
        system.Object.Position2D = new Vector2(110, 0);
        Assert.Equal(x, system.WorldBounds.Center.X, 0.01f);
    }

    [Fact]
    public void ShownAgainItStartsClean()
    {
        var system = new SceneObject().Add(new ParticleSystem { Burst = 3 });
        Stage.Step(5);
        system.SetActive(false);
        system.SetActive(true);
        Stage.Step();
        // Particles left from before the hiding would add to the new burst and give 6.
        Assert.Equal(3, system.Count);
    }
}
