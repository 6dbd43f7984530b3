/*
 * Checks screen effects, the blocker laid over the screen and repeating tweens by letting frames
 * or seconds go by and then reading object state, positions and callback order. The effect tests
 * reach one shared manager through Effects, whose Get creates it when needed, while Existing only
 * looks. The two repeater tests build their widgets from markup and need no manager.
 */
using static Orvane.UIEffectManager.EffectAlignment;

namespace Orvane.Tests;

public class EffectTests : ScreenTest
{
    const string Sparkle = "UI_Effect_Sparkle";

    static UIEffectManager Effects => UIEffectManager.Get();

    /// <summary>
    /// Both the effect and its particles must agree: 30 frames still live after 29 and are gone
    /// after 32, a length of 0 is gone after one frame, and Endless outlasts 600.
    /// </summary>
    [Theory]
    [InlineData(0, 1, false)]
    [InlineData(30, 29, true)]
    [InlineData(30, 32, false)]
    [InlineData(UIEffectManager.Endless, 600, true)]
    public void AnEffectLivesForItsFrames(int frames, int after, bool lives)
    {
        var effect = Effects.PlayEffect(Sparkle, framesTotal: frames)!;
        Frames(after);
        Assert.Equal((lives, lives), (effect.ActiveSelf, effect.Get<ParticleSystem>("Motes") != null));
    }

    [Fact]
    public void AnEffectFollowsItsTargetOrThePlaceOfTheOrientation()
    {
        var target = Build("""<Box at="top-left" size="40" />""");
        var following = Effects.PlayEffect(Sparkle, target, alignment: TOP)!;
        // The first offset counts before the window turns, the second after it: (100, 0) gives
        // 740, 360 and (0, 50) gives 360, 740.
        var placed = Effects.PlayEffect(Sparkle, null, new Vector3(100, 0, 0), new Vector3(0, 50, 0))!;
        var inside = Effects.PlayEffectOnUI(Sparkle, target)!;
        Assert.Equal(new Vector2(740, 360), placed.EffectObject!.Position2D);
        TurnWindow();
        Assert.Equal(target.Rect.World.Center, following.EffectObject!.Position2D);
        Assert.Equal(new Vector2(360, 740), placed.EffectObject!.Position2D);

        // Destroying by ID must spare the other effects, so the following one is checked before
        // everything is destroyed.
        Effects.DestroyEffect(placed.ID);
        Assert.True(following.ActiveSelf && !placed.ActiveSelf);
        Effects.DestroyEffectAll();
        Assert.False(following.ActiveSelf || inside.ActiveSelf);
        Assert.Null(Effects.PlayEffect("Nothing"));
    }

    [Fact]
    public void AShowBlocksTheScreenBelowAndTakesItsOwnTaps()
    {
        List<string> done = [];
        Shell.ShowAlert(Popup_Alert.Type.OK, "Done", () => done.Add("ok"));
        Effects.PlayBlocker(default, 0, 0.5f, 0.2f, () => done.Add("dark"));
        // The second blocker starts while the first still runs, yet both callbacks must come, in
        // the order of their times, within the 0.4 seconds.
        Effects.PlayBlocker(default, 0, 0.5f, 0.3f, () => done.Add("darker"));
        Pass(0.4);
        Click("OK");
        Press(Key.Enter);
        // With the trigger on, a click anywhere and Enter each count as a tap, hence two taps. The
        // alert's OK is heard only once trigger and blocking are both off.
        Effects.SetTrigger(true, () => done.Add("tap"));
        Effects.SetButton(true, "Skip", () => done.Add("skip"));
        Click("OK");
        Press(Key.Enter);
        Click("Skip");
        Effects.SetTrigger(false);
        Effects.SetBlockerBlocking(false);
        Click("OK");

        Assert.Equal(["dark", "darker", "tap", "tap", "skip", "ok"], done);
    }

    [Fact]
    public void ClearingUpNeedsNoManagerAndNoScene()
    {
        // Must come before the first use of Effects, which would create the manager.
        Assert.Null(UIEffectManager.Existing);
        var effect = Effects.PlayEffect(Sparkle)!;
        UIEffectManager.Existing!.DestroyEffectAll();
        Assert.False(effect.ActiveSelf);
        Shell.scene!.Object.DestroyNow();
        Assert.Null(UIEffectManager.Existing);
    }

    [Fact]
    public void ARepeaterGoesThroughItsColoursAndPulses()
    {
        var image = Build("""
            <Image with="TweenRepeater" TweenRepeater.useColor="true" TweenRepeater.colors="#FF0000, #00FF00, #0000FF"
                   TweenRepeater.colorDelay="1" TweenRepeater.useScale="true" TweenRepeater.scaleRatio="3"
                   TweenRepeater.scaleDelay="2" />
            """).Get<Image>()!;
        // One row for each second. The scale needs 2 seconds from 1 to 3 and as long back, so it
        // reads 2, 3, 2, 1. Blue is recognised by red and green both being near 0.
        foreach (var (color, scale) in new[] { (Color.Green, 2f), (new Color(0, 0, 1), 3), (Color.Red, 2), (Color.Green, 1) })
        {
            Pass(1);
            Assert.Equal(color.R, image.Color.R, 0.05f);
            Assert.Equal(color.G, image.Color.G, 0.05f);
            Assert.Equal(scale, image.Object.LocalScale.X, 0.05f);
        }
    }

    [Fact]
    public void RepeatersThatShareAKeyPauseAndRestartTogether()
    {
        const string Wheel = """<TweenRepeater useSpin="true" spinDir="left" spinDelay="4" spinKey="wheels" />""";
        var one = Build(Wheel).Get<TweenRepeater>()!;
        var other = Build(Wheel);
        Pass(1);
        // A turn takes 4 seconds, so one second gives 90 degrees. Hiding one wheel also holds the
        // other there through the shared key, and restarting sets both back to 0.
        one.Hide();
        Pass(1);
        Assert.Equal(90, other.LocalRotation, 2f);
        one.ShowRestart();
        Assert.Equal(0, other.LocalRotation);
        Pass(0.5);
        Assert.Equal(45, one.Object.LocalRotation, 2f);
    }
}
