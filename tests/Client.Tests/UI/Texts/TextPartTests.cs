/*
 * Checks how texts reach labels, fields and select boxes, and how they are filtered or faded
 * there. Parts are built from markup, and attributes such as UITranslator.key or with= attach the
 * behaviour under test. Some results are ready after building, while those that wait for a
 * translator or a layout need a frame first.
 */
namespace Orvane.Tests;

public sealed class TextPartTests : ScreenTest
{
    [Fact]
    public void ATranslatorWritesOnceUnlessItIsSwitchedOff()
    {
        Build<Button>("<Button at='top' UITranslator.key='String_DayLeft' UITranslator.args='2, 3' />");
        UITranslator.SwitchOff(Build<Label>("<Label text='own' at='center' UITranslator.key='OK' />"));
        Frame();

        Assert.Equal(["2d 3h left", "own"], Texts);
    }

    [Fact]
    public void ANameFieldTakesWordsAndCapitalisesThem()
    {
        var field = Build<InputField>("<InputFieldNativeKeyboard at='center' width='300' content='name' />");
        field.TakeFocus();
        Type(" aNN  o'Da'ir 7");

        // The leading space, the second of two spaces, the second apostrophe and the digit are
        // dropped. Capitals follow a space or the apostrophe, other letters become small, and the
        // last space stays so that typing can go on.
        Assert.Equal("Ann O'Dair ", field.Text);
    }

    [Fact]
    public void LettersFadeByTheirOwnHeightInTheView()
    {
        var label = Build("<ScrollView at='center' size='100'><Label height='200' with='TextGradientAlpha' /></ScrollView>")
            .GetInChildren<Label>()!;
        Frames(2);

        // Heights count from the label's lower edge. The view shows its upper half, 100 to 200, so
        // 188 is 12 from the edge and half faded, 150 is in the middle and full, and 90 is
        // outside.
        float[] heights = [188, 150, 90];
        Assert.Equal([0.5f, 1, 0], heights.Select(height => MathF.Round(label.Block.OpacityByHeight!(height), 2)));
    }

    [Fact]
    public void ATemplateFillsNamedDictionariesWithPartsAndValues()
    {
        var cell = Build<MultiPurposeCell>("<MultiPurposeCell><Label into='texts' key='Title' text='a' /></MultiPurposeCell>");
        var colors = (StringColorDict)new TemplateValues().Read(typeof(StringColorDict), "a: #ff0000, b: #000000")!;

        // The key finds the label in the texts, but asking for an image under the same key gives
        // null.
        Assert.Equal(("a", null, Color.Black), (cell.Get<Label>("Title")?.Text, cell.Get<Image>("Title"), colors["b"]));
    }

    /// <summary>
    /// The entries are numbered from 1, so a list that exists shows its first as key_1. An unknown
    /// key leaves the box empty.
    /// </summary>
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
    /// What is left over shows that a sequence goes as a whole: a, b, c and d were the letters
    /// between the emoji.
    /// </summary>
    [Theory]
    [InlineData("a1#* 한글", "a1#* 한글")]
    [InlineData("1\u20E3a🇰🇷b👨‍👩‍👧c👍🏽d©\uFE0F", "abcd")]
    [InlineData("🏴\U000E0067\U000E0062\U000E0073\U000E0063\U000E0074\U000E007F", "")]
    [InlineData("\U0001F1F0 \u200D \U0001F972", "\U0001F1F0 \u200D \U0001F972")]
    public void EmojiAreRemovedWhole(string typed, string kept) =>
        Assert.Equal(kept, GameUtility.GetStringRemoveDeviceEmoji(typed));
}
