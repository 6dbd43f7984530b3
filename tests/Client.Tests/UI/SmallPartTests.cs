/*
 * Covers small helpers and widgets: gauges, translators, text shortening, emoji removal, minimap
 * cut-outs and bag counters. Each test builds what it needs straight into the current scene
 * through Build, then lets frames or time pass where the result depends on them.
 */
namespace Orvane.Tests;

public class SmallPartTests : ScreenTest
{
    [Fact]
    public void AGaugeRunsToItsTargetAndTellsEveryEnd()
    {
        var gauge = Build<UIGauge>("<UIGauge size='110 20' left='6' right='4' top='2' fillAmount='0.2'><Image name='imgValue' /></UIGauge>");
        var ends = 0;
        gauge.OnPlayEnded += () => ends++;
        // The gauge already stands at 0.2, so nothing runs and no end is told.
        gauge.Play(0.2f);
        Assert.Equal((false, 0), (gauge.isPlaying, ends));

        gauge.Play(0.8f);
        Pass(0.5);
        // One run tells two ends, and the first comes while the gauge is still playing. The full
        // width is 110 - 6 - 4 = 100, so 0.8 gives 80, and the height is 20 - 2 = 18.
        Assert.Equal((true, 1), (gauge.isPlaying, ends));
        Pass(0.2);

        Assert.Equal((false, 2, new Vector2(80, 18)), (gauge.isPlaying, ends, gauge.imgValue!.Rect.Size));
    }

    [Fact]
    public void AGaugesListenerMayStartTheNextRun()
    {
        var gauge = Build<UIGauge>("<Gauge with='UIGauge' />");
        // The listener starts a run from inside the event. Its own end calls Play(0.5) again, but
        // the gauge is then at its target, so the chain stops.
        gauge.OnPlayEnded += () => gauge.Play(0.5f);

        gauge.Play(0);
        Pass(2);

        Assert.Equal(0.5f, gauge.Get<Gauge>()!.Value);
    }

    [Fact]
    public void ATranslatorWritesOnceUnlessItIsSwitchedOff()
    {
        Build<Button>("<Button at='top' UITranslator.key='String_DayLeft' UITranslator.args='2, 3' />");
        // Switched off before the first frame, so the label keeps its own text.
        UITranslator.SwitchOff(Build<Label>("<Label text='own' at='center' UITranslator.key='OK' />"));
        Frame();

        Assert.Equal(["2d 3h left", "own"], Texts);
    }

    [Theory]
    [InlineData("TimeSeason", 4)]
    [InlineData("NoSuchList", 0)]
    public void AListTranslatorFillsItsSelectBox(string key, int count)
    {
        var box = Build<UISelectBox>($"<UISelectBox at='center' UIListTranslator.key='{key}' />");
        Frame();

        Assert.Equal((count, count > 0), (box.count, Sees($"{key}_1".L())));
    }

    /// <summary>
    /// SetFittedText keeps at least one whole letter even at width 1, and an emoji of two chars is
    /// not cut in half. GetTruncateText2 keeps none there and returns just the dots, while a text
    /// that fits comes back unchanged.
    /// </summary>
    [Fact]
    public void TextsAreShortenedByWholeLetters()
    {
        var label = Build<Label>("<Label />");

        label.SetFittedText("A very long name indeed", 80);
        Assert.True(label.Text.EndsWith("...") && label.PreferredSize.X is > 70 and <= 80);
        label.SetFittedText("😀😀", 1);
        Assert.Equal("😀...", label.Text);
        Assert.Equal(["...", "fits"], new[] { 1, 200 }.Select(width => GameUtility.GetTruncateText2("fits", label, width)));
    }

    /// <summary>
    /// Digits, # and * stay when they stand alone, but a digit with U+20E3 goes as one keycap.
    /// Flags, joined families and skin tones go with all their parts. A single regional indicator
    /// or joiner is not a sequence and stays.
    /// </summary>
    [Theory]
    [InlineData("a1#* 한글", "a1#* 한글")]
    [InlineData("1\u20E3a🇰🇷b👨‍👩‍👧c👍🏽d©\uFE0F", "abcd")]
    [InlineData("🏴\U000E0067\U000E0062\U000E0073\U000E0063\U000E0074\U000E007F", "")]
    [InlineData("\U0001F1F0 \u200D \U0001F972", "\U0001F1F0 \u200D \U0001F972")]
    public void EmojiAreRemovedWhole(string typed, string kept) => Assert.Equal(kept, GameUtility.GetStringRemoveDeviceEmoji(typed));

    [Fact]
    public void AMinimapShowsTheTopOfItsTexture()
    {
        var image = Build<RawImage>("<RawImage />");
        image.Texture = new Texture(512, 512);

        // The map takes 8 texels per unit: 40 × 8 / 512 = 0.625 wide and 30 × 8 / 512 = 0.46875
        // high. V starts at the bottom, so the top part begins at 1 - 0.46875 = 0.53125.
        GameUtility.SetUVMinimapTexture(40, 30, image);

        Assert.Equal(new Rect(0, 0.53125f, 0.625f, 0.46875f), image.Uv);
    }

    [Fact]
    public void ABagsPlusButtonNeedsSomethingToDo()
    {
        var counter = Build<BagItemCount>("<BagItemCount at='center' />");
        var presses = 0;
        counter.RefreshLimit(3, 9, showButton: true, () => presses += 10);
        // Replaces the first callback, so the click counts 1 and not 11.
        counter.RefreshLimit(3, 9, showButton: true, () => presses++);
        Click("[plus]");

        // Without a callback the plus is not shown, even though showButton asks for it.
        counter.RefreshLimit(4, 9, showButton: true);

        Assert.Equal((1, "4/9"), (presses, string.Concat(Texts)));
    }

    [Fact]
    public void ACellThatPassesItsDragsOnScrollsItsList()
    {
        var list = Build<ScrollView>("<ScrollView size='200' at='center'><Panel look='card' height='900' with='EventPasser' /></ScrollView>");

        Drag(Window.Size / 2, Window.Size / 2 + new Vector2(0, 60));

        Assert.True(list.NormalizedPosition.Y < 1);
    }

    static T Build<T>(string markup) where T : class => Template.Of(markup).Create<T>(Shell.scene!.Object);
}
