/*
 * Runs particle templates on the test stage's clock and checks when a stopped group goes inactive
 * and where a fill gauge places its emitter.
 */
namespace Orvane.Tests;

public sealed class ParticleTests : StageTest
{
    [Fact]
    public void AStoppedGroupStaysUntilItsLastParticleIsGone()
    {
        var group = Template.Of("<EasyParticle><ParticleSystem looping='true' rate='60' lifetime='0.5' /></EasyParticle>")
            .Create<EasyParticle>(active: false);

        // At a lifetime of 0.5 s, a particle born just before the stop is alive after 0.3 s and
        // gone after 0.6 s, which is why the two checks sit there.
        group.Play();
        Stage.Play(1);
        group.Stop();
        Stage.Play(0.3f);
        Assert.True(group.IsActive);

        Stage.Play(0.3f);
        Assert.False(group.IsActive);
    }

    /// <summary>
    /// With a 64 by 32 sprite centred on its object and a fill of 0.25, the horizontal edge is at
    /// -32 + 16 = -16, the vertical one at -16 + 8 = -8, and the radial one a quarter turn round,
    /// at -90 degrees.
    /// </summary>
    [Theory]
    [InlineData("ParticleFillAmount_Circular", FillMethod.Radial, 0, 0, -90)]
    [InlineData("ParticleFillAmount_Linear", FillMethod.Horizontal, 16, -16, 0)]
    [InlineData("ParticleFillAmount_Linear isVertical='true'", FillMethod.Vertical, 0, -8, 0)]
    public void EmittersFollowTheEdgeOfAFill(string element, FillMethod method, float x, float y, float degrees)
    {
        var gauge = Template.Of($"""
            <{element} fillAmount='0.25'>
              <SpriteRenderer name='spriteRenderer' /><ParticleSystem name='particles' />
            </{element.Split(' ')[0]}>
            """).Create();
        var picture = gauge.GetInChildren<SpriteRenderer>()!;
        var emitter = gauge.GetInChildren<ParticleSystem>()!.Object;
        picture.Sprite = new Sprite(new Texture(64, 32));

        Stage.Step();
        Assert.Equal(new Filling(method, 0.25f), picture.Material!.CutOut);
        Assert.Equal((x, y, degrees), (emitter.LocalPosition.X, emitter.LocalPosition.Y, emitter.LocalRotation));

        // Switching the gauge off must also take its cut-out material from the picture.
        gauge.SetActive(false);
        Assert.Null(picture.Material);
    }
}
