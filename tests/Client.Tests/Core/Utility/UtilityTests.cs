/*
 * Pins down the results of the static helpers in Utility and its neighbours: number, time and
 * colour text, compression, encryption, easing and scene searches. Plain input and output pairs
 * sit in one table that a single test walks, while helpers that depend on culture, streams, the
 * clock or the scene have tests of their own. The constructor sets the invariant culture before
 * each test, and the stage comes from StageTest.
 */
using System.Globalization;
using System.Security.Cryptography;

namespace Orvane.Tests;

public sealed class UtilityTests : StageTest
{
    public UtilityTests() => CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

    /// <summary>
    /// Each row is the expected value, then the actual one, worked out when the test calls this
    /// method and so after the constructor has set the culture. Some edges: -1234 is rounded up to
    /// -1200, 13 splits into its bits 1, 4 and 8, 59.999 seconds carry over to 01:00, and Head(2)
    /// drops the emoji rather than halve its surrogate pair. In colour numbers alpha comes first,
    /// in the hex text last. The cubic gives (-0 + 9*1 + 9*4 - 3) / 16 = 2.625.
    /// </summary>
    public static TheoryData<object?, object?> Cases() => new()
    {
        { "9,999,999,999", 9_999_999_999.ToMoneyNum() },
        { "2T", 25_999_999_999.ToMoneyNum() },
        { "12,345,678", 12_345_678f.ToMoneyNum() },
        { 1300, Utility.CeilToIntWithDigits(1234, 2) },
        { -1200, Utility.CeilToIntWithDigits(-1234, 2) },
        { 1_002_003, Utility.GetVersionInt("1.2.3") },
        { "1.5KB", Utility.FormatSize(1536) },
        { "5120TB", Utility.FormatSize(5L << 50) },
        { "Hello", "hELLO".FirstLetterToUpper() },
        { "a", "a😀".Head(2) },
        { new[] { 1, 4, 8 }, Utility.DivideUint(13) },
        { "00:00", Utility.BeautyTime(-5) },
        { "01:02:05", Utility.BeautyTime2(3725.9) },
        { "01:05.46", Utility.BeautyTime3(65.456) },
        { "01:00", Utility.BeautyTime3(59.999) },
        { new[] { 4, 5, 2, 3, 0 }, Utility.ReverseIntArray(2, [1, 2, 3, 4, 5]) },
        { "a%20b%2b%2f%c3%a9~*", Utility.EscapeURL("a b+/é~*") },
        { "900150983cd24fb0d6963f7d28e17f72", Utility.MD5("abc"u8.ToArray()) },
        { "FF000080", Utility.HexToColorCached(" #80FF0000").ToHex(withAlpha: true) },
        { 0x80FF0000, Utility.ColorHexAlpha(0xFF000080).ToUInt() },
        { "000000", Utility.HexToColorCached("12345").ToHex() },
        { "<color=#FF0000FF>x</color>", "x".FormatColor(0x12FF0000.ToColor()) },
        { "<color=#0A0B0C>Ann</color>", Utility.GetColorName("Ann", 0xFF0A0B0C) },
        { "0,-1 -1,0 0,-1", string.Join(' ', new Vector2[] { new(3, -3), new(-4, 3), default }.Select(Direction)) },
        { 2.625f, Utility.ScalarCubicInterpolate(0, 1, 4, 3, 0.5f) },
        { "a  c <", "a <b></b> c <".RemoveTag() },
        { "Name", "Name [Hard]".RemoveBracket() },
        { "", "[Hard]".RemoveBracket() },
        { 3, new[] { 1, 2, 3 }.GetClamp(9) },
        { 7, new List<int> { 1 }.GetSafe(1, 7) },
        { "bb", Utility.MinBy(["aaaaa", "bb", "cc"], (string word) => word.Length) },
        { null, Constants.Gender.FromString(" male") },
        { 1002L, Constants.Nation.ToCastleMap(Constants.Nation.FromString("brackmoor")) },
    };

    /// <summary>
    /// Assert.All goes through the remaining rows after a failure and reports the failing ones
    /// together.
    /// </summary>
    [Fact]
    public void RoutinesGiveTheirResults() => Assert.All(Cases(), row => Assert.Equal(row.Data.Item1, row.Data.Item2));

    [Fact]
    public void StoredNumbersDoNotFollowTheCulture()
    {
        // Comma and point swap their usual roles, so a stored number that followed the culture
        // would be written as "0,1".
        CultureInfo.CurrentCulture =
            new CultureInfo("") { NumberFormat = { NumberDecimalSeparator = ",", NumberGroupSeparator = "." } };

        Utility.SetDouble("zoom", 0.1);

        Assert.Equal(
            ("0.1", 0.1, 2.5), (Stage.Preferences.GetText("zoom"), Utility.GetDouble("zoom"), Utility.GetDouble("no", 2.5)));
        Assert.Equal(new Vector3(1.5f, -2, 0), Utility.StringToVector3("(1.5, -2, 0)"));
        // Text meant for the player does follow the culture, unlike the stored values above.
        Assert.Equal("1.234", 1234.ToMoneyNum());
    }

    [Theory]
    [InlineData(0, 9)]
    [InlineData(5000, 0)]
    [InlineData(5000, 9)]
    public void CompressedDataComesBackWholeOrNotAtAll(int length, int level)
    {
        // The squares repeat every 128 bytes, which gives the compressor something to shorten.
        byte[] plain = Enumerable.Range(0, length).Select(i => (byte)(i * i)).ToArray();
        byte[] packed = Utility.Compress(plain, level);

        Assert.Equal(plain, Utility.Decompress(packed));
        // Two extra bytes stand ahead of the compressed data here, and they must not show up in
        // the result.
        Assert.Equal(plain, Utility.DecompressBytes([0, 0, .. Utility.CompressBytes(plain)]));
        // Data that lost its last five bytes has to raise an error instead of coming back
        // shortened.
        Assert.Throws<InvalidDataException>(() => Utility.Decompress(packed[..^5]));
    }

    [Fact]
    public void DecryptingWithAWrongKeyFails()
    {
        byte[] key = new byte[16], wrong = [1, .. new byte[15]];
        MemoryStream cipher = new(), plain = new();
        Utility.EncryptStream(new MemoryStream([1, 2, 3]), cipher, key, key);

        // ToArray copies the whole buffer wherever the stream stands, and the new stream starts
        // reading at 0.
        Utility.DecryptStream(new MemoryStream(cipher.ToArray()), plain, key, key);

        Assert.Equal([1, 2, 3], plain.ToArray());
        Assert.Throws<CryptographicException>(() => Utility.DecryptStream(new MemoryStream(cipher.ToArray()), plain, wrong, key));
        Assert.Equal(
            "plainData", Assert.Throws<ArgumentNullException>(() => Utility.EncryptStream(null, plain, null, null)).ParamName);
    }

    [Fact]
    public void ColoursSurviveTheWireAndRainbowsKeepWholeLetters()
    {
        // The factor repeats one byte in all four channels, for example 128 becomes 0x80808080, so
        // each channel passes through its 256 values.
        Assert.All(
            Enumerable.Range(0, 256).Select(i => (uint)i * 0x01010101), bits => Assert.Equal(bits, bits.ToColor().ToUInt()));

        // An alpha below FF, here 00 and 7F, asks for a colour per letter. The emoji is two chars
        // but one letter, hence three closing tags and not four.
        string rainbow = Utility.GetColorName("a😀b", 0x123456);

        Assert.Equal(rainbow, Utility.GetColorName("a😀b", 0x7F123456));
        Assert.Equal(3, rainbow.Split("</color>").Length - 1);
        Assert.Contains(">😀<", rainbow);
    }

    [Fact]
    public void APlayersNameIsNeverATag()
    {
        const string Name = "<size=99>";
        string[] texts =
            [Utility.GetColorName(Name, 0xFF0A0B0C), Utility.GetColorName(Name, 0x0A0B0C),
                Utility.GetColorPlayerLvAndName(3, Name)];

        // Strip removes real tags, so the name's ending survives only if its opening bracket was
        // made harmless first.
        Assert.All(texts, text => Assert.EndsWith("size=99>", RichText.Strip(text)));
    }

    [Fact]
    public void EasingFollowsTheFrameTime()
    {
        ((ManualClock)Stage.Clock).Advance(0.1);
        Stage.Frame();

        // With a rate of 10 and a frame of 0.1 seconds the step covers 1 - e^-1 = 0.632 of the
        // way. The angle takes the short way round, from 10 back by 20 * 0.632 to -2.64, which is
        // 357.36.
        Assert.Equal(6.32, EaseFunc.Out(0, 10, -10), 0.01);
        Assert.Equal(357.36, EaseFunc.OutAngle(10, 350, -10), 0.01);
        Assert.Equal(Vector3.One, EaseFunc.Out(Vector3.Zero, Vector3.One, 0.3f));
    }

    [Fact]
    public void ObjectsAreFoundDepthFirstAndClearedAtTheEndOfTheFrame()
    {
        // "First" is created before the hidden twin and so comes earlier among the root's
        // children. A search by depth therefore finds the twin inside it, although the hidden one
        // is nearer to the root.
        var root = new SceneObject("Root");
        var deep = new SceneObject("Twin", new SceneObject("First", root));
        var hidden = new SceneObject("Twin", root, active: false);
        hidden.SetCustomData("x");

        Assert.Same(deep, root.Search("Twin"));
        // The name leads to the deep twin, which has no CustomData. The hidden twin's data is
        // reached only once the deep one is gone.
        Assert.Null(root.Get<CustomData>("Twin"));
        root.DestroyAllChildren(onlyActive: true);
        // Destruction waits for the end of the frame, so the object still exists until Stage.Step.
        Assert.True(deep.Exists());
        Stage.Step();

        Assert.False(deep.SetActiveReturn(true));
        Assert.Equal("x", root.Get<CustomData>("Twin")?.data);
    }

    /// <summary>
    /// On a tie the vertical axis wins, so (3, -3) gives 0,-1, and a zero vector gives 0,-1 too.
    /// </summary>
    static string Direction(Vector2 vector) => $"{vector.ToDir4().X},{vector.ToDir4().Y}";
}
